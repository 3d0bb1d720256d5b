namespace Vantaro;

/// <summary>
/// A spinning ball under gravity, lift and drag: the model with which shots are planned.
/// It can only be stepped; to ask where the ball is at some time, record it with the <see cref="FlightSimulator"/>.
/// </summary>
public sealed class MagnusForceAndAirResistanceSquaredBallFlight(BallFlightConstants constants) : BallFlight
{
    private FlightParams currentBallData;
    private Vector3 lastTotalForce;

    private float SilhouetteArea => MathF.PI * Radius * Radius;
    private float BallLift => SilhouetteArea * (constants.LiftCoeff * 0.5f * constants.AirDensity);
    private float BallDrag => SilhouetteArea * (constants.DragCoeff * 0.5f * constants.AirDensity);

    public override void Reset()
    {
        base.Reset();
        lastTotalForce = Vector3.Zero;
        currentBallData = InitialConditions;
    }

    public override void Update(float deltaTime)
    {
        base.Update(deltaTime);
        var velocity = currentBallData.Velocity;
        lastTotalForce = MeanForce(velocity, deltaTime);
        var acceleration = lastTotalForce / Mass;
        currentBallData = currentBallData with
        {
            Position = currentBallData.Position + (velocity * deltaTime + 0.5f * acceleration * deltaTime * deltaTime),
            Velocity = velocity + acceleration * deltaTime,
        };
    }

    public override Vector3 Position() => currentBallData.Position;

    public override Vector3 Velocity() => currentBallData.Velocity;

    public override Vector3 AngularVelocity() => currentBallData.AngularVelocity;

    /// <summary>How long ago the falling ball was at a height, going by the force of the latest step; 0 when it never was.</summary>
    public float GetTimeToRollBackToHeight(float height)
    {
        var acceleration = lastTotalForce.Y / Mass;
        var speed = Velocity().Y;
        var time = (speed + MathF.Sqrt((height - Position().Y) * 2 * acceleration + speed * speed)) / acceleration;
        return float.IsFinite(time) ? time : 0;
    }

    /// <summary>The ball as it was at that moment; all zero before the first step.</summary>
    public FlightParams GetParamsAtHeight(float height)
    {
        if (lastTotalForce.IsNearlyZero())
            return default;

        var acceleration = lastTotalForce / Mass;
        var time = GetTimeToRollBackToHeight(height);
        var position = GravityBallFlight.ParabolaPosition(Position(), Velocity(), acceleration, -time);
        return new(position.OnGround(height), Velocity() - acceleration * time, AngularVelocity());
    }

    public void RollBackToHeight(float height)
    {
        if (lastTotalForce.IsNearlyZero())
            return;

        FlightTime -= GetTimeToRollBackToHeight(height);
        currentBallData = GetParamsAtHeight(height);
    }

    /// <summary>The air's force is averaged between now and the predicted end of the step, which keeps long steps accurate.</summary>
    private Vector3 MeanForce(Vector3 velocity, float deltaTime)
    {
        var weight = Mass * SceneGravity.Vector;
        var airNow = AirForce(velocity);
        var airThen = AirForce(velocity + (weight + airNow) / Mass * deltaTime);
        return weight + (airNow + airThen) / 2;
    }

    private Vector3 AirForce(Vector3 velocity)
    {
        var surfaceSpeed = currentBallData.AngularVelocity * (MathF.Tau * Radius);
        return BallLift * Vector3.Cross(surfaceSpeed, velocity) - BallDrag * velocity.Length() * velocity;
    }
}
