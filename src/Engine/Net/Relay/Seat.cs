namespace Vantaro.Engine;

/// <summary>The way from the relay to one game. Neither method may wait, or call back into the relay.</summary>
public interface IPeer
{
    void Send(ReadOnlySpan<byte> frame);

    void Close(RelayClose why);
}

/// <summary>One connection, as the relay knows it.</summary>
/// <param name="label">The game's version. Names, lobbies and claims count within one label.</param>
/// <param name="link">A random number of this run of the game.</param>
/// <param name="dial">Counts the link's tries to connect; 0 for a game that doesn't count them.</param>
public sealed class Seat(IPeer peer, long player, string label, long link, int dial)
{
    public IPeer Peer => peer;
    public long Player => player;
    public string Label => label;
    public long Link => link;
    public int Dial => dial;
    public Room? Room { get; internal set; }

    internal double HeardAt { get; set; }

    /// <summary>While the game hasn't seen that its rival left, its bytes are meant for that one, and not for a successor.</summary>
    internal int UnseenLeavings { get; set; }

    // The bursts matter: after a stall of 5 s an honest game delivers 90 frames at once.
    internal Allowance Frames { get; } = new(perSecond: 64, burst: 256);
    internal Allowance Bytes { get; } = new(perSecond: 8 * 1024, burst: 32 * 1024);
    internal Allowance Requests { get; } = new(perSecond: 5, burst: 20);

    /// <summary>A match number is the label and a player's id; only that player can create its room.</summary>
    public bool MayCreate(string name) => !IsMatchNumber(name) || name == $"{label}{player}";

    internal bool IsMatchNumber(string name) => name.Length > label.Length
        && name.StartsWith(label, StringComparison.Ordinal)
        && !name.AsSpan(label.Length).ContainsAnyExceptInRange('0', '9');
}
