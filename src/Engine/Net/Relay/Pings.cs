using System.Buffers.Binary;

namespace Vantaro.Engine;

/// <summary>The pings of a line. Their time sets the ball's speed, so it is a median: one resend mustn't slow a rally.</summary>
public sealed class Pings
{
    public const double IntervalSeconds = 1;

    /// <summary>A game that has run no frame for so long stops pinging, or it would hold its rival for ever.</summary>
    public const double FrozenSeconds = 10;

    private const int KeptTimes = 5;

    private readonly int[] times = new int[KeptTimes];
    private int count;

    public int Milliseconds { get; private set; }

    public static byte[] Ping(double now)
    {
        var frame = RelayFrames.Of(RelayFrame.Ping, new byte[sizeof(uint)]);
        BinaryPrimitives.WriteUInt32LittleEndian(frame.AsSpan(1), StampOf(now));
        return frame;
    }

    /// <summary>False for a frame that is no answer to a ping.</summary>
    public bool TryTake(ReadOnlySpan<byte> frame, double now)
    {
        if (frame is not [(byte)RelayFrame.Pong, _, _, _, _])
            return false;
        var roundTrip = StampOf(now) - BinaryPrimitives.ReadUInt32LittleEndian(frame[1..]);
        times[count++ % KeptTimes] = (int)Math.Min(roundTrip, int.MaxValue);

        Span<int> sorted = stackalloc int[Math.Min(count, KeptTimes)];
        times.AsSpan(0, sorted.Length).CopyTo(sorted);
        sorted.Sort();
        Milliseconds = sorted[sorted.Length / 2];
        return true;
    }

    private static uint StampOf(double seconds) => (uint)(long)Math.Round(seconds * 1000);
}
