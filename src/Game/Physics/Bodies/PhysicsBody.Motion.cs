namespace Vantaro;

// How a body slides, rolls and spins between two impacts.
public sealed partial class PhysicsBody
{
    private const float SlowestSkid = 0.001f;
    private const float RollingTolerance = 0.01f;

    public bool IsRolling
    {
        get
        {
            var againstMotion = Vector3.Dot(Velocity.Normalized(), FloorVelocityFromSpin(MyMotion.AngularVelocity));
            return againstMotion < 0 && Math.Abs(Velocity.Length() + againstMotion) < RollingTolerance;
        }
    }

    /// <summary>A pose moved on by a motion that doesn't change meanwhile.</summary>
    public static Transform TransformAfterDelta(float deltaTime, in Transform transform, in MotionParams motion)
    {
        if (deltaTime == 0 || !motion.IsMoving)
            return transform;

        var turn = motion.AngularVelocity * deltaTime;
        var rotation = Quaternion.CreateFromAxisAngle(turn.Normalized(), turn.Length()) * transform.Rotation;
        return new(transform.Position + motion.Velocity * deltaTime, Quaternion.Normalize(rotation));
    }

    public Transform TransformAfterDelta(float deltaTime) => TransformAfterDelta(deltaTime, CurrentTransform, MyMotion);

    /// <summary>With the floor's friction, taken in slices of the integration time; without any for a time of 0.</summary>
    public Transform TransformAfterDelta(float deltaTime, float integrationTime, PhysicsWorld.PhysicsConstants constants)
        => integrationTime == 0
            ? TransformAfterDelta(deltaTime)
            : TransformAndMotionAfterDelta(deltaTime, integrationTime, constants).Transform;

    /// <param name="integrationDelta">The length of a slice. With 0 or less the whole time is one.</param>
    public TransformAndMotion TransformAndMotionAfterDelta(float deltaTime, float integrationDelta, PhysicsWorld.PhysicsConstants constants)
    {
        var (transform, motion) = (CurrentTransform, MyMotion);
        var slice = integrationDelta > 0 ? integrationDelta : deltaTime;
        for (var remaining = deltaTime; remaining > 0 && motion.IsMoving; remaining -= slice)
        {
            var step = Math.Min(remaining, slice);
            transform = TransformAfterDelta(step, transform, motion);
            AdvanceMotion(step, constants, ref motion);
        }
        return new(transform, motion);
    }

    public void AdvanceTransform(float deltaTime) => CurrentTransform = TransformAfterDelta(deltaTime);

    public void AdvanceTransformAndMotion(float deltaTime, float integrationDelta, PhysicsWorld.PhysicsConstants constants)
        => (CurrentTransform, MyMotion) = TransformAndMotionAfterDelta(deltaTime, integrationDelta, constants);

    public void AdvanceMotion(float deltaTime, PhysicsWorld.PhysicsConstants constants)
    {
        var motion = MyMotion;
        AdvanceMotion(deltaTime, constants, ref motion);
        MyMotion = motion;
    }

    public void AdvanceMotion(float deltaTime, PhysicsWorld.PhysicsConstants constants, ref MotionParams motion)
    {
        if (deltaTime == 0 || !motion.IsMoving)
            return;

        var onFloor = new MotionParams(motion.Velocity.OnGround(), motion.AngularVelocity.OnGround());
        var floor = constants.FloorPhysicsDefinitions;
        var gravityStep = Math.Abs(constants.Gravity.Y) * deltaTime;

        // A body without a radius has nothing to roll on, and glides.
        if (Shape.FloorDistance != 0)
        {
            onFloor = Slide(onFloor, floor.DynamicFrictionCoefficient * gravityStep)
                ?? Roll(onFloor.Velocity, floor.RollingFrictionCoefficient * gravityStep);
        }

        var spin = motion.AngularVelocity.Y;
        var spinLeft = Math.Max(0, Math.Abs(spin) - PhysicsDefinitions.RotationAroundYAxisDragDeceleration * deltaTime);
        motion = onFloor with { AngularVelocity = onFloor.AngularVelocity.OnGround(MathEx.Sign(spin) * spinLeft) };
    }

    /// <returns>None when the body doesn't skid, or stops skidding within this step.</returns>
    private MotionParams? Slide(in MotionParams motion, float speedLoss)
    {
        var skid = Skid(motion);
        if (skid.Length() <= SlowestSkid)
            return null;

        var direction = skid.Normalized();
        var loss = Math.Min(skid.Length(), speedLoss);
        var spinGain = Vector3.Cross(Vector3Ex.Up, direction) * (loss * Shape.FloorDistance / Shape.MomentOfInertiaWithoutMass());
        var slid = motion.Plus(-direction * loss, spinGain);
        return Vector3.Dot(direction, Skid(slid)) > 0 ? slid : null;
    }

    private MotionParams Roll(Vector3 velocity, float speedLoss)
    {
        var rolling = velocity.Normalized() * Math.Max(0, velocity.Length() - speedLoss);
        return new(rolling, Vector3.Cross(Vector3Ex.Up, rolling / Shape.FloorDistance));
    }

    /// <summary>The velocity of the point that touches the floor.</summary>
    private Vector3 Skid(in MotionParams motion) => motion.Velocity + FloorVelocityFromSpin(motion.AngularVelocity);

    /// <summary>What a spin adds to the velocity of the point that touches the floor.</summary>
    internal Vector3 FloorVelocityFromSpin(Vector3 angularVelocity) => Vector3.Cross(angularVelocity, -Vector3Ex.Up * Shape.FloorDistance);
}
