namespace Vantaro;

public sealed partial class AnalyticFlightTrajectory
{
    /// <param name="Ball">The shot starts where it is.</param>
    /// <param name="LandingPos">The aim; the ball lands there at the height of the table top.</param>
    /// <param name="HeightOverNet">Above the table top: at the net for a return, at the top of the second arc for a serve.</param>
    /// <param name="TimeToLand">The wanted seconds from the hit to the landing.</param>
    /// <param name="SpinX">A sideways acceleration, as the hitter sees it.</param>
    /// <param name="SpinY">A downward acceleration of a return; on a serve it is only seen.</param>
    public readonly record struct SequenceSimulationParams(
        IRacketBall Ball,
        Vector3 LandingPos,
        float HeightOverNet,
        float TimeToLand,
        float SpinX,
        float SpinY)
    {
        /// <summary>How strongly the ball brakes along its way.</summary>
        public float AirResistance { get; init; }

        /// <summary>Whether a return may take the time that its height asks for, instead of the wanted one.</summary>
        public bool UseNormalTime { get; init; } = true;

        /// <summary>The share of its horizontal speed that the ball keeps at the landing.</summary>
        public float Rebound { get; init; } = 1;

        internal Vector3 VisibleSpin => new(SpinX, SpinY, 0);

        /// <summary>Side spin and air as one constant acceleration.</summary>
        internal Vector3 HorizontalAcceleration
        {
            get
            {
                var way = (LandingPos - Ball.Position).OnGround();
                return MathEx.Sign(way.Z) * SpinX * Vector3Ex.Right - 2 * AirResistance / (TimeToLand * TimeToLand) * way;
            }
        }

        public static SequenceSimulationParams DefaultRecordFlightParams(
            IRacketBall ball,
            Vector3 landingPos,
            float heightAboveNet,
            float timeToLand,
            float spinX,
            float spinY)
            => new(ball, landingPos, heightAboveNet, timeToLand, spinX, spinY);
    }
}
