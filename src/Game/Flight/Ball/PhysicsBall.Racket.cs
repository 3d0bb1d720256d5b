namespace Vantaro;

public sealed partial class PhysicsBall : IRacketBall
{
    float IRacketBall.FlightTime => FlightSequence.FlightTime;
    float IRacketBall.FlightDuration => FlightSequence.FlightDuration;
    float IRacketBall.ClockRate => TotalTimeScale * Game.GameTime.GameTimescale;

    public Landing? LandingOn(float tableSide)
    {
        var stages = FlightSequence.Stages;
        for (var i = 1; i < stages.Length; i++)
        {
            var stage = stages[i];
            if (stages[i - 1].HitObjectTag != HitObjectTag.Table || MathEx.Sign(stage.StartParams.Position.Z) != tableSide)
                continue;
            var rising = Math.Clamp(stage.StartParams.Velocity.Y / -SceneGravity.Y, 0, stage.Duration);
            var secondBounce = stage.HitObjectTag == HitObjectTag.Table ? stage.EndTime : float.PositiveInfinity;
            return new(stage.StartTime, stage.Flight.PositionAt(rising), stage.StartTime + rising, secondBounce);
        }
        return null;
    }

    public void TakeBall()
    {
        HitOnServe();
        LetGo();
        FlightSequence.ClearStages();
    }
}
