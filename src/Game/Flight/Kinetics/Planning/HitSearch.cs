namespace Vantaro;

/// <summary>
/// A flight that is sampled in steps of <paramref name="SymDeltaTime"/> for one clip, on the side with the
/// sign of <paramref name="Side"/>.
/// </summary>
public readonly record struct HitSearch(FlightSequence Flight, float Side, float SymDeltaTime, HitAnimationInfo HitInfo)
{
    public FlightSequence.FlightPlanStage? Stage { get; } = Flight.GetStageAfterBounceOn(Side);

    /// <summary>The flight time from which the stroke is planned: a swipe's own moment, which lies before its frame.</summary>
    public float Now { get; init; } = Flight.FlightTime;

    /// <summary>The first time of the stage at which the clip, played at a speed, can be at its contact.</summary>
    public float EarliestContact(float animatorSpeed)
        => MathF.Max(0, HitInfo.HitTime / animatorSpeed + Now - (Stage?.StartTime ?? 0));

    internal Samples From(float stageTime) => new(this, stageTime);

    internal struct Samples(HitSearch search, float next)
    {
        public HitSample Current { get; private set; }

        public readonly Samples GetEnumerator() => this;

        public bool MoveNext()
        {
            if (search.Stage is not { } stage || next >= stage.Duration)
                return false;
            Current = new(search, stage, next);
            next += search.SymDeltaTime;
            return true;
        }
    }
}

/// <summary>Where a character will stand when its plan has played out, and how quick it is.</summary>
/// <param name="Position">That place.</param>
/// <param name="MaxHitAnimatorSpeed">The fastest that the clip may play.</param>
/// <param name="MaxSpeed">The fastest run.</param>
/// <param name="MaxJumpSpeed">The fastest that the clip's own stretch may move it.</param>
public readonly record struct PlayerReach(Vector3 Position, float MaxHitAnimatorSpeed, float MaxSpeed, float MaxJumpSpeed);

/// <summary>The ball at one moment of a search, and where a character would have to stand to hit it then.</summary>
internal readonly struct HitSample
{
    private readonly HitAnimationInfo clip;
    private readonly FlightSequence.FlightPlanStage stage;

    public HitSample(in HitSearch search, FlightSequence.FlightPlanStage stage, float time)
    {
        clip = search.HitInfo;
        this.stage = stage;
        Time = time;
        Ball = stage.Flight.PositionAt(time);
        SecondsAhead = FlightTime - search.Now;
        Spot = (Ball - KineticPlan.FacingNet(search.Side).Rotate(clip.HitPosition)).OnGround();
    }

    /// <summary>From the start of the stage.</summary>
    public float Time { get; }

    public float FlightTime => stage.StartTime + Time;
    public float SecondsAhead { get; }
    public Vector3 Ball { get; }
    public Vector3 Spot { get; }

    public bool IsAtHittableHeight => clip.HittableHeights.IsIncluding(Ball.Y);
    public bool IsClearOfTable => IsBehindTableBy(clip.MinDistanceFromTable);

    public bool IsBehindTableBy(float distance) => MathF.Abs(Spot.Z) >= Table.HalfLength + distance;

    /// <summary>How far a player must go towards the net or away from it.</summary>
    public float DepthOffset(Vector3 player)
        => MathF.Abs(MathF.Abs(Ball.Z + MathEx.Sign(player.Z) * clip.HitPosition.Z) - MathF.Abs(player.Z));

    /// <summary>A way within the ranges is a jump, any other a run.</summary>
    public (float Jump, float Run) SpeedsFor(Vector3 way, FloatRange xAdjustRange, FloatRange zAdjustRange)
        => xAdjustRange.IsIncluding(way.X) && zAdjustRange.IsIncluding(way.Z)
            ? (way.Length() / SecondsAhead, 0)
            : (0, way.Length() / SecondsAhead);

    public HitPoint ChosenIn(HitPoint point)
        => point with { FoundHitPosition = true, MaxTime = Time, MaxPosition = Ball, HitAnimationStartPosition = Spot };

    public HitPoint ReachedIn(HitPoint point, Vector3 place, bool isFirst) => point with
    {
        MinReachFlightTime = isFirst ? FlightTime : point.MinReachFlightTime,
        MinReachPosition = isFirst ? place : point.MinReachPosition,
        MaxReachFlightTime = FlightTime,
        MaxReachPosition = place,
    };
}
