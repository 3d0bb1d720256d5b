/*
 * Shows a racket the planned flight and lets it take the ball over.
 */
namespace Vantaro;

public sealed partial class PhysicsBall : IRacketBall
{
    float IRacketBall.FlightTime => FlightSequence.FlightTime;
    float IRacketBall.FlightDuration => FlightSequence.FlightDuration;
    float IRacketBall.ClockRate => TotalTimeScale * Game.GameTime.GameTimescale * FramerateScale;

    public Landing? LandingOn(float tableSide)
    {
        if (FlightSequence.GetStageAfterBounceOn(tableSide) is not { } stage)
            return null;
        // Time from bounce to peak, within the stage: rising at 2 under gravity -10 gives 0.2.
        var rising = Math.Clamp(stage.StartParams.Velocity.Y / -SceneGravity.Y, 0, stage.Duration);
        var secondBounce = stage.HitObjectTag == HitObjectTag.Table ? stage.EndTime : float.PositiveInfinity;
        return new(stage.StartTime, stage.Flight.PositionAt(rising), stage.StartTime + rising, secondBounce);
    }

    public void TakeBall()
    {
        // This also clears wasFlightActiveAtLastUpdate, so Advance doesn't call Die once the plan
        // is emptied.
        HitOnServe();
        LetGo();
        FlightSequence.ClearStages();
    }
}
