/*
 * Holds the state that the rest of the physics reads and writes: a pose, a motion, a shape and a
 * surface definition. Pose and motion are immutable values, so a change always replaces the whole
 * value; the setters of position and velocity do this and keep the other half, rotation or spin.
 * Pair values such as restitution are worked out by the definitions of both bodies.
 */
namespace Vantaro;

/// <summary>One object of the rigid-body world: a shape with a pose and a motion, on a level floor.</summary>
public sealed partial class PhysicsBody
{
    public enum PhysicsBodyType { StaticBody, DynamicBody }

    public PhysicsBodyType Type { get; set; }
    public bool IsDynamic => Type == PhysicsBodyType.DynamicBody;

    /// <summary>A name by which the handlers of collisions know the body.</summary>
    public string? Tag { get; set; }

    public object? UserData { get; set; }
    public Shape Shape { get; set; } = new();
    /// <summary>
    /// The object is mutable and may be shared with clones, so a change inside it reaches them too;
    /// assign a cloned definition to change one body alone.
    /// </summary>
    public PhysicsBodyDefinition PhysicsDefinitions { get; set; } = new();
    public MotionParams MyMotion { get; set; }
    public Transform CurrentTransform { get; set; } = Transform.Identity;

    public Vector3 Position
    {
        get => CurrentTransform.Position;
        set => CurrentTransform = CurrentTransform with { Position = value };
    }

    public Vector3 Velocity
    {
        get => MyMotion.Velocity;
        set => MyMotion = MyMotion with { Velocity = value };
    }

    public static float Restitution(PhysicsBody a, PhysicsBody b)
        => PhysicsBodyDefinition.Restitution(a.PhysicsDefinitions, b.PhysicsDefinitions);

    /// <summary>
    /// The speed matters only if the definition that wins uses velocity friction; otherwise its
    /// constant coefficient is returned.
    /// </summary>
    public static float DynamicFriction(PhysicsBody a, PhysicsBody b, float speed)
        => PhysicsBodyDefinition.DynamicFriction(a.PhysicsDefinitions, b.PhysicsDefinitions, speed);

    /// <summary>The copy shares shape and definitions with this body.</summary>
    public PhysicsBody Clone() => (PhysicsBody)MemberwiseClone();

    public T? GetShape<T>() where T : Shape => Shape as T;

    public T? GetUserData<T>() where T : class => UserData as T;

    /// <summary>
    /// Only the pose is set. The motion stays as it was, so the velocity doesn't show this
    /// movement.
    /// </summary>
    public void SetMotorTransform(Engine.Transform positionSource, Engine.Transform rotationSource)
        => CurrentTransform = new(positionSource.Position, rotationSource.Rotation);

    public void Stop() => MyMotion = default;

    /// <summary>A pose in the world.</summary>
    public readonly record struct Transform(Vector3 Position, Quaternion Rotation)
    {
        public static Transform Identity => new(Vector3.Zero, Quaternion.Identity);

        /// <summary>
        /// The share is clamped to 0 to 1 here for the rotation, while the position gets it as
        /// given.
        /// </summary>
        public static Transform Lerp(in Transform from, in Transform to, float t)
            => new(Vector3Ex.Lerp(from.Position, to.Position, t), Quaternion.Lerp(from.Rotation, to.Rotation, MathEx.Clamp01(t)));

        /// <summary>
        /// Rotates first, then shifts: with no rotation, a body at (1, 0, 0) puts its point (0, 0,
        /// 2) at (1, 0, 2).
        /// </summary>
        public Vector3 TransformLocalToWorld(Vector3 point) => Position + Rotation.Rotate(point);
    }

    /// <param name="AngularVelocity">About the world's axes.</param>
    public readonly record struct MotionParams(Vector3 Velocity, Vector3 AngularVelocity = default)
    {
        /// <summary>
        /// A body that spins on the spot counts as moving.
        /// </summary>
        public bool IsMoving => !Velocity.IsNearlyZero() || !AngularVelocity.IsNearlyZero();

        public MotionParams Plus(Vector3 velocity, Vector3 angularVelocity) => new(Velocity + velocity, AngularVelocity + angularVelocity);
    }

    public readonly record struct TransformAndMotion(Transform Transform, MotionParams Motion);
}
