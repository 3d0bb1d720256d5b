namespace Vantaro;

/// <summary>The report of a whole character's hit.</summary>
public readonly record struct HitBallParamsPhysicsFlight
{
    public HitParamsDB.HitType HitType { get; init; }

    /// <summary>The shot was drawn as a miss.</summary>
    public bool MissWide { get; init; }
}
