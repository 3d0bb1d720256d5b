namespace Vantaro;

/// <summary>The steps of the results screen.</summary>
public enum ResultsCutscene
{
    PronounceWinner,
    GameComplete,
    AddCoins,
    MissionAnim,
    MissionPassedAnim,
    MissionExitAnim,
    AddSkill,
    NewSkillLevel,
    ExitSkillLevel,
}

public sealed record MatchResultsConfig
{
    public required ImmutableDictionary<ResultsCutscene, float> CutsceneSeconds { get; init; }

    /// <summary>Where the rival stands; the player stands as far to the left.</summary>
    public required Vector3 Place { get; init; }

    public required float TurnInwardsDegrees { get; init; }

    /// <summary>The camera comes to rest at the eye, from so much farther away.</summary>
    public required Vector3 Approach { get; init; }

    public required Vector3 Eye { get; init; }
    public required Vector3 Target { get; init; }
    public required float FieldOfViewDegrees { get; init; }
}
