namespace Vantaro;

/// <summary>A person's shot between the hit tables and its flight.</summary>
/// <param name="Drawn">What the tables gave.</param>
/// <param name="Contact">Where the racket meets the ball.</param>
/// <param name="AttackPoints">The skill that flies with the ball.</param>
/// <param name="IsServe">It must bounce on both halves.</param>
public readonly record struct HumanShot(HitParams Drawn, Vector3 Contact, float AttackPoints, bool IsServe)
{
    private const float LoopSpin = 30;
    private const int HeightRetries = 2;
    private const float OverHit = 1.3f;

    public Vector3 Target { get; init; }
    public AimOutcome Outcome { get; init; }
    public bool IsLoop { get; init; }

    /// <summary>About the upright axis, in turns a second.</summary>
    public float SideSpin { get; init; }

    public float SimDeltaTime => ShotQuery.StepOf(IsServe);
    public bool IsForcedMiss => Drawn.ShouldMissShot || Drawn.Strength > 1 || MathF.Abs(Target.X) > Table.HalfWidth;

    /// <summary>As the racket shapes it. Only a topspin that will land can become a loop.</summary>
    public HumanShot With(RacketAdapter racket, LoopParams? loop)
    {
        if (IsServe || Drawn.ShouldMissShot || Drawn.RacketInfluenceGreen <= 0 || racket.IsNull)
            return this;

        var spin = Drawn.Spin > 0 ? Drawn.Spin * racket.TopspinMult : Drawn.Spin;
        var shaped = Drawn with { HeightAboveNet = Drawn.HeightAboveNet * racket.HeightMult, Spin = spin };
        if (loop is null || spin <= 0)
            return this with { Drawn = shaped };
        return this with
        {
            Drawn = shaped with { Spin = spin + LoopSpin },
            AttackPoints = AttackPoints * (loop.UseAttackPointMult ? loop.AttackPointMult : 1),
            IsLoop = true,
        };
    }

    public FlightParams FindLaunch(ShotSearch search)
    {
        var (shot, slowest) = FindAim(search);
        var fastest = search.FindSpeed(shot, OptimumSearchType.SearchMax).Magnitude;
        var speed = float.Lerp(slowest, fastest, IsForcedMiss ? Drawn.Strength * OverHit : Drawn.Strength);

        // This error comes after the search, which would only have found a speed that makes up for it.
        if (Drawn.CanMissSide)
            shot = shot with { Way = shot.Way + Vector3Ex.Right * Drawn.XRandomRange * Table.HalfWidth };
        return shot.Launch(speed, SideSpin);
    }

    /// <summary>An aim that is too low for any speed is raised.</summary>
    private (ShotQuery Shot, float SlowestSpeed) FindAim(ShotSearch search)
    {
        for (var retry = 0; ; retry++)
        {
            var height = Drawn.HeightAboveNet + retry * MathF.Abs(Drawn.HeightAboveNet);
            var shot = new ShotQuery(Contact, Target - Contact, height, Drawn.Spin, IsServe);
            var slowest = search.FindSpeed(shot, OptimumSearchType.SearchMin);
            if (slowest.IsIn || IsForcedMiss || retry == HeightRetries)
                return (shot, slowest.Magnitude);
        }
    }
}
