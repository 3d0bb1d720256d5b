namespace Vantaro;

/// <summary>What all players at the table have in common.</summary>
public sealed record PlayersConfig
{
    /// <summary>The step of the search for a place to hit from.</summary>
    public required float SymDeltaTime { get; init; }

    /// <summary>The skill of a player who has no skills of their own.</summary>
    public required float SkillPoints { get; init; }

    /// <summary>Where a player on the far side stands for a serve.</summary>
    public required Vector3 ServeCentralPosition { get; init; }

    /// <summary>Where the ball lies in the hand.</summary>
    public required Vector3 ServeOffsetPosition { get; init; }

    public required float ServeTossAnimSpeed { get; init; }

    /// <summary>How high above the floor a toss rises.</summary>
    public required float MaxServeHeight { get; init; }

    /// <summary>The computer's shots show their skill points as the person's do.</summary>
    public required bool ShowComputerPoints { get; init; }
}
