namespace Vantaro.Engine;

/// <summary>A hollow ball that falls, bounces and rolls among fixed shapes while it is in a <see cref="RigidBodyWorld"/>.</summary>
public sealed class SphereBody(float radius, SphereBodySettings settings, ImmutableArray<ICollider> surroundings)
{
    /// <summary>A shell's moment of inertia over its mass and the square of its radius.</summary>
    private const float ShellInertia = 2 / 3f;

    private const int MaxSubsteps = 32;

    /// <summary>On a steeper slope or an edge a slow sphere rolls on.</summary>
    private const float LevelEnough = 0.999f;

    private Vector3 positionBeforeStep;

    /// <summary>Raised with the speed at which the sphere ran into a shape.</summary>
    public event Action<ICollider, float>? OnBounce;

    public Vector3 Position { get; private set; }
    public Vector3 Velocity { get; set; }

    /// <summary>In radians per second.</summary>
    public Vector3 AngularVelocity { get; set; }

    /// <summary>Puts the sphere somewhere without a way in between.</summary>
    public void MoveTo(Vector3 position)
    {
        Position = position;
        positionBeforeStep = position;
    }

    /// <summary>Where to show the sphere in a frame that falls between two steps.</summary>
    public Vector3 PositionBetweenSteps(float share) => Vector3.Lerp(positionBeforeStep, Position, share);

    internal void Step(float seconds)
    {
        positionBeforeStep = Position;
        // It never moves further than its radius at once, so it can't pass through anything, however thin.
        var substeps = Math.Clamp((int)MathF.Ceiling(Velocity.Length() * seconds / radius), 1, MaxSubsteps);
        for (var substep = 0; substep < substeps; substep++)
            Move(seconds / substeps);
    }

    private void Move(float seconds)
    {
        Velocity += SceneGravity.Vector * seconds;
        Position += Velocity * seconds;
        foreach (var collider in surroundings)
        {
            if (collider.Touch(Position, radius) is { } contact)
                Collide(collider, contact, seconds);
        }
    }

    private void Collide(ICollider collider, Contact contact, float seconds)
    {
        Position += contact.Normal * contact.Depth;
        var approachSpeed = -Vector3.Dot(Velocity, contact.Normal);
        if (approachSpeed <= 0)
            return;

        var isBounce = approachSpeed >= settings.LeastBounceSpeed;
        var push = approachSpeed * (isBounce ? 1 + settings.Bounciness : 1);
        Velocity += contact.Normal * push;
        Grip(contact.Normal, settings.Friction * push);
        if (isBounce)
            OnBounce?.Invoke(collider, approachSpeed);
        else
            Roll(contact.Normal, seconds);
    }

    /// <summary>Friction trades speed against spin until the sphere no longer slides.</summary>
    private void Grip(Vector3 normal, float mostSpeedChange)
    {
        var toContact = -normal * radius;
        var sliding = Velocity + Vector3.Cross(AngularVelocity, toContact);
        sliding -= normal * Vector3.Dot(sliding, normal);
        var change = -sliding * (ShellInertia / (1 + ShellInertia));
        if (change.Length() > mostSpeedChange)
            change *= mostSpeedChange / change.Length();

        Velocity += change;
        AngularVelocity += Vector3.Cross(toContact, change) / (ShellInertia * radius * radius);
    }

    private void Roll(Vector3 normal, float seconds)
    {
        var stops = normal.Y > LevelEnough && Velocity.Length() < settings.RestSpeed;
        var kept = stops ? 0 : MathF.Pow(1 - settings.RollingLoss, seconds);
        Velocity *= kept;
        AngularVelocity *= kept;
    }
}
