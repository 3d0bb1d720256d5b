namespace Vantaro;

public sealed partial record RacketSettings
{
    /// <summary>One band of finger speeds.</summary>
    public sealed record RacketRangeSettings : SwipeRanges
    {
        private const float WidestX = 1.5f * Table.HalfWidth;

        /// <summary>With more slant than this the ball goes straight on, and only the forward speed counts.</summary>
        public float ForwardSpinLimit { get; init; } = 0.7f;

        /// <summary>The depth at which the slant is turned into a distance, in half lengths.</summary>
        public float AimZ { get; init; }

        public float AimXMult { get; init; } = 1;
        public bool UseNormalTime { get; init; } = true;

        /// <summary>The flight time follows from the way along the table alone.</summary>
        public bool UseLengthForDistance { get; init; }

        public float AirResistance { get; init; }
        public float Rebound { get; init; } = 1;

        /// <summary>The share of the half width that a landing on the table may use.</summary>
        public float TableXRange { get; init; } = 1;

        /// <summary>An aim within so many half widths is pulled back onto the table.</summary>
        public float SafetyRange { get; init; } = 1.2f;

        public HitBallParams HitBall(in RacketSwipe swipe)
        {
            var ball = swipe.BallPosition;
            var slant = MathF.Abs(swipe.Slant);
            var speed = slant > ForwardSpinLimit ? swipe.ForwardSpeed : swipe.Velocity.OnGround().Length() / Table.Length;
            var share = FingerSpeedRange.InverseLerp(speed);
            var goesStraight = slant > NormalizedSpinLimit && slant > ForwardSpinLimit;
            var x = goesStraight ? ball.X : ball.X + MathF.Abs(ball.Z - swipe.Depth(AimZ)) * swipe.Slant * AimXMult;
            var landing = new Vector3(Secured(x, swipe.Overhang), Table.TabletopY, swipe.Depth(ZLandingPosRange.Lerp(share)));
            return ShotAt(goesStraight ? Middling : share, ball, landing) with { Spinx = SideSpinOf(swipe) };
        }

        public override HitBallParams ShotAt(float share, Vector3 ballPosition, Vector3 landing)
            => base.ShotAt(share, ballPosition, landing) with
            {
                TimeToLand = GetTimeToLand(share, landing, ballPosition),
                UseNormalTime = UseNormalTime,
                AirResistance = AirResistance,
                Rebound = Rebound,
            };

        public float GetTimeToLand(float share, Vector3 landingPos, Vector3 ballPos)
        {
            var distance = UseLengthForDistance ? MathF.Abs(landingPos.Z - ballPos.Z) : Vector3Ex.HorizontalDistance(ballPos, landingPos);
            return distance / Table.Length * BallVelocityRange.Lerp(share);
        }

        private float Secured(float x, float overhang)
        {
            var margin = Table.HalfWidth * SafetyRange + overhang;
            var aside = MathF.Abs(x);
            if (aside > Table.HalfWidth && aside < margin)
                aside -= margin - Table.HalfWidth;
            if (aside < Table.HalfWidth)
                aside = MathF.Min(aside, Table.HalfWidth * TableXRange);
            return MathEx.Sign(x) * MathF.Min(aside, WidestX);
        }
    }
}
