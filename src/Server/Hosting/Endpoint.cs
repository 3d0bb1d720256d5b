namespace Vantaro.Server;

/// <summary>A path, what the gate demands of its callers, and the rule behind it.</summary>
public sealed record Endpoint(string Path, Needs Needs, Func<Call, Task<Reply>> Answer)
{
    public const int SmallBody = 16 * 1024;

    /// <summary>In bytes. With a body the method is POST, without one GET.</summary>
    public int MaxBody { get; init; }

    /// <summary>For what could be guessed at or flooded: such calls are counted by the minute.</summary>
    public bool IsScarce { get; init; }

    /// <summary>Whether the tool that fills a league may call it for its made-up players.</summary>
    public bool TakesTestPlayers { get; init; }

    public string Method => MaxBody > 0 ? "POST" : "GET";
}

[Flags]
public enum Needs
{
    Nothing = 0,
    Signature = 1,

    /// <summary>An install's key, which may be a new one.</summary>
    Key = 2,

    KnownKey = Key | 4,

    /// <summary>Signed, and "pid" is the player whom the key belongs to.</summary>
    Player = Signature | KnownKey | 8,

    Account = Player | 16,
}
