namespace Vantaro.Engine;

/// <summary>Relay frames on their way from one thread to another. Their buffers are used again, so a match allocates nothing.</summary>
internal sealed class FrameQueue
{
    /// <summary>Far more than gather while a scene loads. Only a dead or hostile other end fills it.</summary>
    private const int Capacity = 1024;

    private readonly Lock gate = new();
    private readonly Queue<(byte[] Buffer, int Length)> waiting = new();
    private readonly Stack<byte[]> spare = new();

    public bool IsEmpty
    {
        get
        {
            lock (gate)
                return waiting.Count == 0;
        }
    }

    public bool TryAdd(ReadOnlySpan<byte> frame)
    {
        lock (gate)
        {
            if (waiting.Count == Capacity)
                return false;
            var buffer = spare.TryPop(out var used) ? used : new byte[RelayFrames.MaxLength];
            frame.CopyTo(buffer);
            waiting.Enqueue((buffer, frame.Length));
            return true;
        }
    }

    /// <returns>The frame's length, or 0 when there is none.</returns>
    public int Take(Span<byte> into)
    {
        lock (gate)
        {
            if (!waiting.TryDequeue(out var frame))
                return 0;
            frame.Buffer.AsSpan(0, frame.Length).CopyTo(into);
            spare.Push(frame.Buffer);
            return frame.Length;
        }
    }
}
