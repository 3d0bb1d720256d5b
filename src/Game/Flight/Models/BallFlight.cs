namespace Vantaro;

/// <summary>A model of the ball's way through the air. All times count from the start of this flight.</summary>
public abstract class BallFlight
{
    public const float BallMass = 0.0027f;
    public const float BallRadius = 0.02f;

    public float Mass { get; init; } = BallMass;
    public float Radius { get; init; } = BallRadius;
    public Vector3 Gravity { get; set; } = SceneGravity.Vector;
    public FlightParams InitialConditions { get; private set; }
    public float FlightTime { get; protected set; }

    /// <summary>The pool that handed this flight out, if one did.</summary>
    public FlightPool? Pool { get; internal set; }

    /// <summary>When a flight under gravity alone would be at its top; negative for a ball that starts downwards.</summary>
    public float ApexTime => Gravity.Y == 0 ? 0 : -InitialConditions.Velocity.Y / Gravity.Y;

    public virtual void ReturnToPool() => Pool?.ReturnFlightToPool(this);

    /// <summary>Takes effect with the next <see cref="Reset"/>.</summary>
    public void SetInitialConditions(in FlightParams initialConditions) => InitialConditions = initialConditions;

    /// <summary>How far its clock went in the last update. In a hitch that is less than the frame's time.</summary>
    public float LastStep { get; private set; }

    public virtual void Reset() => FlightTime = 0;

    /// <summary>Starts anew from the given state.</summary>
    public void Launch(in FlightParams initialConditions)
    {
        SetInitialConditions(initialConditions);
        Reset();
    }

    public virtual void Update(float deltaTime)
    {
        FlightTime += deltaTime;
        LastStep = deltaTime;
    }

    public virtual Vector3 Position() => PositionAt(FlightTime);

    public virtual Vector3 Velocity() => VelocityAt(FlightTime);

    public virtual Vector3 AngularVelocity() => AngularVelocityAt(FlightTime);

    public FlightParams FlightParams() => new(Position(), Velocity(), AngularVelocity());

    /// <summary>Zero for a model that can only be stepped; so are the two queries below.</summary>
    public virtual Vector3 PositionAt(float time) => Vector3.Zero;

    public virtual Vector3 VelocityAt(float time) => Vector3.Zero;

    public virtual Vector3 AngularVelocityAt(float time) => Vector3.Zero;

    /// <summary>
    /// The last time at which the ball passes a height, from samples <paramref name="symDelta"/> apart; -1 when it never does.
    /// </summary>
    public float GetMaxTimeWhenCrossesPlane(float height, float duration, float symDelta)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(symDelta);

        var crossing = -1f;
        var before = PositionAt(0).Y;
        for (var time = symDelta; time < duration; time += symDelta)
        {
            var after = PositionAt(time).Y;
            if (Math.Min(before, after) <= height && height <= Math.Max(before, after))
                crossing = time - symDelta + symDelta * MathEx.InverseLerp(before, after, height);
            before = after;
        }
        return crossing;
    }
}
