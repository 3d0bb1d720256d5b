namespace Vantaro;

/// <summary>A curve on which the points grow with the square of the level, given by its top.</summary>
public sealed record QuadraticReferencePoint
{
    public required int Level { get; init; }
    public required int TotalXPAtLevel { get; init; }

    private float Factor => MathF.Sqrt(TotalXPAtLevel) / Level;

    public int PointsForLevel(int level)
    {
        var root = Factor * level;
        return (int)MathF.Ceiling(root * root);
    }

    public int CappedPointsForLevel(int level) => Math.Min(PointsForLevel(level), TotalXPAtLevel);

    public int LevelFor(float points) => Math.Min((int)(MathF.Sqrt(Math.Max(0, points)) / Factor), Level);

    /// <summary>The part of the way to the next level; 1 at the top.</summary>
    public float ProgressFor(float points)
    {
        var level = LevelFor(points);
        var start = CappedPointsForLevel(level);
        var end = CappedPointsForLevel(level + 1);
        return start == end ? 1 : Math.Clamp((points - start) / (end - start), 0, 1);
    }
}

public sealed record AttributeLevelReferenceInfo
{
    public required AttributeType AttrType { get; init; }
    public required QuadraticReferencePoint ReferencePoint { get; init; }
}

public sealed record SkillLevelReferenceInfo
{
    public required SkillType SkillType { get; init; }
    public required QuadraticReferencePoint ReferencePoint { get; init; }
}
