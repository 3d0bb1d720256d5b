namespace Vantaro;

public sealed partial record RacketSettings
{
    /// <summary>A simple racket has one set of ranges, its own; the other kind has a band of them for each speed.</summary>
    public sealed record Racket : SwipeRanges
    {
        /// <summary>An aim beside the table is pulled in by this much at most, and no farther than to <see cref="SafeX"/>.</summary>
        private const float Forgiveness = 0.35f * Table.Width;

        private const float SafeX = 0.9f * Table.HalfWidth;

        public SettingsType Type { get; init; }

        /// <summary>By rising finger speed.</summary>
        public ImmutableArray<RacketRangeSettings> Ranges { get; init; } = [];

        /// <summary>The band of a fire shot.</summary>
        public RacketRangeSettings Super { get; init; } = new();

        public int AreaMarkerHits { get; init; } = 1;

        /// <summary>Of the ball after the computer's shots, and after those of a racket with bands.</summary>
        public float TimeScale { get; init; } = 0.75f;

        public float PaddleWidth { get; init; } = 0.4f;
        public Color Rubber { get; init; }

        public float TopFingerSpeed => (IsSimple ? FingerSpeedRange : Ranges[^1].FingerSpeedRange).Max;

        private bool IsSimple => Type == SettingsType.SimpleSettings;

        public bool IsSuperShot(int markerHits) => markerHits >= (IsSimple ? 1 : AreaMarkerHits);

        public RacketRangeSettings? GetSettingsForRange(float forwardSpeed)
            => Ranges.FirstOrDefault(band => band.FingerSpeedRange.Max >= forwardSpeed) ?? Ranges.LastOrDefault();

        /// <summary>The ranges that hold at a forward speed.</summary>
        public SwipeRanges RangesFor(float forwardSpeed) => IsSimple ? this : GetSettingsForRange(forwardSpeed)!;

        public HitBallParams HitBall(in RacketSwipe swipe)
            => (IsSimple ? HitBallSimple(swipe) : HitBallRange(swipe)) with { IsServe = swipe.IsServe };

        private HitBallParams HitBallSimple(in RacketSwipe swipe)
        {
            var ball = swipe.BallPosition;
            var share = FingerSpeedRange.InverseLerp(MathF.Abs(swipe.ForwardSpeed));
            var z = swipe.Depth(ZLandingPosRange.Lerp(share));
            var isSideways = MathF.Abs(swipe.Slant) > NormalizedSpinLimit;
            var x = isSideways ? ball.X : ball.X + MathF.Abs(ball.Z - z) * swipe.Slant;
            if (MathF.Abs(x) > Table.HalfWidth)
                x -= MathEx.Sign(x) * MathF.Min(Forgiveness + swipe.Overhang, MathF.Abs(x) - SafeX);

            var shot = ShotAt(isSideways ? Middling : share, ball, new(x, Table.TabletopY, z)) with { Spinx = SideSpinOf(swipe) };
            return IsSuperShot(swipe.MarkerHits)
                ? shot with { HeightAboveNet = HeightOverNet.Lerp(Middling), Spiny = 2 * DownSpin.Max }
                : shot;
        }

        private HitBallParams HitBallRange(in RacketSwipe swipe)
        {
            var band = IsSuperShot(swipe.MarkerHits) ? Super : GetSettingsForRange(swipe.ForwardSpeed)!;
            return band.HitBall(swipe) with { RacketTimeScale = TimeScale };
        }
    }
}
