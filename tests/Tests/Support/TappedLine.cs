namespace Vantaro.Tests;

/// <summary>Stands between a game and its staged line, to hold a kind of frame back, or to count what the staging allocates.</summary>
public sealed class TappedLine(StagedLine line) : IRelayLine
{
    public RelayFrame? Swallows { get; init; }

    /// <summary>By the line and the relay behind it, which a real game doesn't run.</summary>
    public long AllocatedBytes { get; private set; }

    public int PingMilliseconds => line.PingMilliseconds;
    public bool IsBroken => line.IsBroken;
    public RelayClose? CloseCode => line.CloseCode;

    public void Dial(RelayCall call) => line.Dial(call);

    public void HangUp() => line.HangUp();

    public void Poll(float seconds)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        line.Poll(seconds);
        AllocatedBytes += GC.GetAllocatedBytesForCurrentThread() - before;
    }

    public void Send(ReadOnlySpan<byte> frame)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        line.Send(frame);
        AllocatedBytes += GC.GetAllocatedBytesForCurrentThread() - before;
    }

    public int Receive(Span<byte> buffer)
    {
        var length = line.Receive(buffer);
        return length > 0 && (RelayFrame)buffer[0] == Swallows ? Receive(buffer) : length;
    }
}
