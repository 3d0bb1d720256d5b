namespace Vantaro;

public enum StageType
{
    OpponentChallenge,

    /// <summary>Only a name: it is the sub-stages that make a stage a tournament.</summary>
    Tournament,
    HitTargets,
    ReturnBalls,
    Tutorial,
}

/// <summary>One stage of the career map. How the player stands in it is told by <see cref="PlayerCareer"/>.</summary>
public sealed record StageDefinition
{
    /// <summary>The key of the saved stars and runs, so it must never change.</summary>
    public required string StageId { get; init; }

    public required string Name { get; init; }
    public required StageType Type { get; init; }
    public required GameConstants.Flags Flag { get; init; }
    public required string ArenaName { get; init; }

    /// <summary>On the map, with y up.</summary>
    public required Vector3 Position { get; init; }

    /// <summary>The group whose name plate leads to this stage on the map; -1 for none.</summary>
    public int PrevGroup { get; init; } = -1;

    /// <summary>The group to whose name plate this stage leads; -1 for none.</summary>
    public int NextGroup { get; init; } = -1;

    /// <summary>For a side stage: the stage whose first star opens it.</summary>
    public PlayerCareerStageId PrevStage { get; init; }

    /// <summary>The coach's message while this is the current stage.</summary>
    public string CoachSays { get; init; } = "";

    /// <summary>The lead of the opponent's mean skill from which the player is warned.</summary>
    public float MinAvgDifference { get; init; } = 10;

    /// <summary>Whether the wait already runs before the first start, from the moment the stage opens.</summary>
    public bool StartsWithTimeout { get; init; }

    public bool RequiresMyTeam { get; init; }
    public int MinMyTeamMembers { get; init; }
    public required GameParameters GameParams { get; init; }

    /// <summary>The matches of a tournament, to be won in a row.</summary>
    public ImmutableArray<SubStageDefinition> SubStages { get; init; } = [];

    /// <summary>The place in its list, which sets it.</summary>
    public int Index { get; internal init; }

    /// <summary>A side stage, which opens no other stage of the ladder; its list sets it.</summary>
    public bool IsOptional { get; internal init; }

    /// <summary>The name as titles show it.</summary>
    public string Title => TitleOf(Name);

    public bool HasSubStages => !SubStages.IsEmpty;

    public static string TitleOf(string name) => name.Replace("Level", "关卡", StringComparison.Ordinal);

    public bool HasEnoughTeamMembersToPlay(bool isLoggedIn, int teamCount)
        => !RequiresMyTeam || (isLoggedIn && teamCount >= MinMyTeamMembers);
}

public sealed record SubStageDefinition
{
    public required string Name { get; init; }
    public required GameParameters GameParams { get; init; }

    /// <summary>Without one, the match is played in its stage's hall.</summary>
    public string? ArenaName { get; init; }
}
