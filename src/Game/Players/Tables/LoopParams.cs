namespace Vantaro;

/// <summary>When a player's good topspin becomes a loop. Without the skill it never does.</summary>
public sealed record LoopParams
{
    /// <summary>In percent.</summary>
    public float ChanceToUse { get; init; }

    /// <summary>After more great shots in a row than this a loop is certain; 0 for never.</summary>
    public int GreatShotsTillLoop { get; init; }

    public bool UseAttackPointMult { get; init; }
    public float AttackPointMult { get; init; } = 1;
}
