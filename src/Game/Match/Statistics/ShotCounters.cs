/*
 * Sorts each reported shot into the rows for smashes, smash returns, poor, great and missed shots.
 * All of them work from OnBallHit alone, except that the smash counter also remembers the last
 * smasher between shots and forgets it when a point ends. One shot can count in several rows, as a
 * miss is both poor and wide.
 */
namespace Vantaro;

/// <summary>Counts smashes, or the answers to them. Only shots that land count.</summary>
public sealed class ShotTypeCounterGameStat(ShotTypeCounterGameStat.ShotType type) : CounterGameStat
{
    public enum ShotType { Smash, SmashReturn }

    /// <summary>Who played the last shot, if that was a smash.</summary>
    private int? smasherTag;

    public override string Description => type == ShotType.Smash ? "扣球" : "反扣球";
    public override string Gloss => type == ShotType.Smash ? "Smashes" : "Smashes returned";

    public override void OnBallHit(OnBallHitParams hit)
    {
        var isSmash = !hit.MissWide && hit.HitType == HitParamsDB.HitType.Smash;
        // With no smash before, smasherTag is null and equals neither tag. After a smash by tag 0,
        // a landing shot by tag 1 gives 0 == 1 - 1 and counts for tag 1.
        var isSmashReturn = !hit.MissWide && smasherTag == 1 - hit.HittingPlayerTag;
        if (type == ShotType.Smash ? isSmash : isSmashReturn)
            Counts[hit.HittingPlayerTag]++;
        // Set only after the check above, which needs the shot before. A smash that answers a
        // smash counts as a return and can itself be returned.
        smasherTag = isSmash ? hit.HittingPlayerTag : null;
    }

    /// <summary>
    /// A smash that won the point must not make the next rally's first shot a return.
    /// </summary>
    public override void OnAwardPoint(OnAwardPointParams point) => smasherTag = null;
}

/// <summary>Counts poor shots or great ones. A shot that misses the table is poor, however well it was timed.</summary>
public sealed class ShotQualityCounterGameStat(ShotQualityCounterGameStat.QualityType type, HitParamsDB tables) : CounterGameStat
{
    public enum QualityType { Poor, Great }

    private readonly float minForGreat = tables.LowestQualityOf(TimingRangeModifierType.Green);
    private readonly float minForGood = tables.LowestQualityOf(TimingRangeModifierType.Yellow);

    public override string Description => type == QualityType.Poor ? "一般击球" : "优秀击球";
    public override string Gloss => type == QualityType.Poor ? "Poor shots" : "Great shots";

    protected override bool IsFewerBetter => type == QualityType.Poor;

    public override void OnBallHit(OnBallHitParams hit)
    {
        // The lower bound itself is still poor and the upper one not yet great. Landing shots
        // above minForGood and up to minForGreat count in neither row.
        if (type == QualityType.Poor ? hit.MissWide || hit.Quality <= minForGood : !hit.MissWide && hit.Quality > minForGreat)
            Counts[hit.HittingPlayerTag]++;
    }
}

public sealed class ShotWideCounter : CounterGameStat
{
    public override string Description => "总失误";
    public override string Gloss => "Net or out";

    protected override bool IsFewerBetter => true;

    public override void OnBallHit(OnBallHitParams hit)
    {
        if (hit.MissWide)
            Counts[hit.HittingPlayerTag]++;
    }
}
