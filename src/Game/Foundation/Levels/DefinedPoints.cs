namespace Vantaro;

/// <summary>One named player level.</summary>
public sealed record DefinedPoints
{
    /// <summary>Its number on the experience scale. Keep it equal to the place in the list, which is the level everywhere else.</summary>
    public required int Level { get; init; }

    public required string LevelName { get; init; }
    public required int StarsNeededToNextLevel { get; init; }

    /// <summary>The stars with which it begins; the level system adds them up.</summary>
    public int TotalStars { get; internal init; }
}

/// <summary>Where a number of stars stands among the player levels.</summary>
public readonly record struct CurrentDefinedPointLevelInfo(
    int LevelIndex, DefinedPoints DefinedPoint, float SubProgress, int TotalCollectedStars);
