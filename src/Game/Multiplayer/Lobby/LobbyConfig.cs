namespace Vantaro;

public sealed record LobbyConfig
{
    /// <summary>The boards come in. A rival who is found meanwhile waits for its end.</summary>
    public required float OpeningSeconds { get; init; }

    /// <summary>From the end of the opening.</summary>
    public required float SecondsBeforeWarmUp { get; init; }

    /// <summary>From a rival's being shown to the match, in a room with a fee.</summary>
    public required float PotSeconds { get; init; }

    public required float FreePotSeconds { get; init; }
    public required bool ShowTrivia { get; init; }

    /// <summary>Where a match by number is played.</summary>
    public required string FriendsArenaName { get; init; }

    public required HitTargetsDefinition WarmUp { get; init; }
}
