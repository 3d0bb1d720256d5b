namespace Vantaro;

/// <summary>Factors that make a strike livelier or tamer than physics would.</summary>
public sealed record StrikeMultipliers
{
    public static StrikeMultipliers Neutral { get; } = new();

    public float TorqueXZ { get; init; } = 1;
    public float TorqueY { get; init; } = 1;
    public float TopspinForce { get; init; } = 1;
    public float BackspinForce { get; init; } = 1;
    public float TopspinLinearAcceleration { get; init; } = 1;
    public float BackspinLinearAcceleration { get; init; } = 1;
}

public sealed partial class PhysicsBody
{
    public void ApplyForce(MotionParams newMotion) => MyMotion = newMotion;

    /// <summary>Strikes a dynamic body. Off its centre that gives it spin, and a strike with topspin drives it less.</summary>
    /// <param name="radiusVectGlobal">From the centre towards the point that is struck.</param>
    /// <param name="time">How long the force acts.</param>
    public void ApplyForce(Vector3 force, Vector3 radiusVectGlobal, float time, StrikeMultipliers multipliers)
    {
        if (!IsDynamic || time == 0)
            return;

        var arm = radiusVectGlobal.Normalized() * Shape.GetDistanceToSurface(radiusVectGlobal);
        var torque = Vector3.Cross(arm, force);
        var spin = arm.IsNearlyZero() ? Vector3.Zero : torque * time / Shape.MomentOfInertia();
        spin *= new Vector3(multipliers.TorqueXZ, multipliers.TorqueY, multipliers.TorqueXZ);

        // Topspin drives the point that touches the floor backwards, against the force.
        var backspin = Vector3.Dot(FloorVelocityFromSpin(spin).Normalized(), force.Normalized());
        var rollFactor = backspin < 0 ? multipliers.TopspinForce : multipliers.BackspinForce;
        MyMotion = MyMotion.Plus(Vector3.Zero, spin * new Vector3(rollFactor, 1, rollFactor));

        if (backspin < 0)
        {
            var forceToRoll = FloorVelocityFromSpin(MyMotion.AngularVelocity).Length() * Math.Abs(Shape.Mass / time);
            var forceLeft = force.Length() - torque.OnGround().Length() / arm.Length();
            force = force.Normalized() * Math.Max(forceToRoll, forceLeft) * multipliers.TopspinLinearAcceleration;
        }
        else if (backspin > 0)
        {
            force *= multipliers.BackspinLinearAcceleration;
        }
        Velocity += force.OnGround() * time / Shape.Mass;
    }
}
