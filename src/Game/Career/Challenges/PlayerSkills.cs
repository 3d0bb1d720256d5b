namespace Vantaro;

public enum SkillGroup
{
    SidespinServe,
    LoopShot,
}

/// <summary>The tree of special skills, each unlocked by a chain of drills, and what each rank of them does in a match.</summary>
public sealed record PlayerSkills
{
    public required ImmutableArray<SkillItem> Skills { get; init; }
    public required ImmutableArray<SkillGroupLevel> SkillLevels { get; init; }

    public SkillItem? GetItem(string? nameId) => Skills.FirstOrDefault(item => item.NameId == nameId);

    /// <summary>The highest level of its group that an item reaches.</summary>
    public SkillGroupLevel? GetSkillGroupLevel(SkillItem? item) => SkillLevels
        .Where(level => level.SkillGroup == item?.SkillGroup && level.Index <= item.SkillGroupIndex)
        .OrderBy(level => level.Index)
        .LastOrDefault();
}

public sealed record SkillItem
{
    /// <summary>The key of the saved stars and runs, so it must never change.</summary>
    public required string NameId { get; init; }

    public required string Name { get; init; }

    /// <summary>For a skill that is no loop shot.</summary>
    public string Description { get; init; } = "";

    public required SkillGroup SkillGroup { get; init; }

    /// <summary>Its rank in the group.</summary>
    public required int SkillGroupIndex { get; init; }

    /// <summary>Its cell on the tree.</summary>
    public int Row { get; init; }
    public int Column { get; init; }

    /// <summary>The item to pass first.</summary>
    public string? Prev { get; init; }

    /// <summary>False announces it as coming soon.</summary>
    public bool IsEnabled { get; init; } = true;

    /// <summary>To be won in a row.</summary>
    public required ImmutableArray<SkillItemSubstage> Substages
    {
        get;
        init => field = [.. value.Select((substage, index) => substage with { Index = index, IsLast = index == value.Length - 1 })];
    }

    public string StageScoreId => $"SI-{NameId}";
}

public sealed record SkillItemSubstage
{
    public required string Name { get; init; }
    public required GameParameters GameParams { get; init; }

    /// <summary>It is played with the skill that the item is about to unlock.</summary>
    public bool UseSkill { get; init; }

    public int Index { get; internal init; }
    public bool IsLast { get; internal init; }
}

public sealed record SkillGroupLevel
{
    public required SkillGroup SkillGroup { get; init; }

    /// <summary>The lowest rank from which it applies.</summary>
    public required int Index { get; init; }

    public required LoopParams LoopParams { get; init; }
}
