namespace Vantaro;

public sealed partial class FlightSequence
{
    /// <summary>The way from one contact to the next. Stages are reused: keep none beyond the next hit.</summary>
    public sealed class FlightPlanStage
    {
        private BallFlight? flight;

        public BallFlight Flight => flight ?? throw new InvalidOperationException("This stage belongs to a shot that is over.");

        public FlightParams StartParams { get; private set; }

        /// <summary>What the ball reaches at the end of the stage.</summary>
        public HitObjectTag HitObjectTag { get; private set; }

        /// <summary>Seconds from the hit to the start of the stage.</summary>
        public float StartTime { get; private set; }

        public float Duration { get; private set; }

        public float EndTime => StartTime + Duration;

        internal void Fill(BallFlight stageFlight, in FlightParams startParams, float startTime, float duration, HitObjectTag hitObjectTag)
        {
            flight = stageFlight;
            StartParams = startParams;
            StartTime = startTime;
            Duration = duration;
            HitObjectTag = hitObjectTag;
        }

        internal void Clear()
        {
            flight?.ReturnToPool();
            flight = null;
        }
    }

    /// <summary>Where the latest planned bounce off the net is, and how the net faces the ball there.</summary>
    public readonly record struct NetHit(Vector3 OptionalNetHitNormal, Vector3 Position);
}
