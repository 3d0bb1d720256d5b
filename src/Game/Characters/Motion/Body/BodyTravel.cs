namespace Vantaro;

/// <summary>Where the body is on the floor. The rules' root glides evenly and stops dead; the body follows it on a damped spring.</summary>
public sealed class BodyTravel
{
    private const float Stiffness = 22;
    private const float FarthestLookAhead = 0.42f;

    /// <summary>Where the rules have the character.</summary>
    public Vector3 Root { get; set; }

    /// <summary>Where its walk ends; the root, when it stands.</summary>
    public Vector3 Goal { get; set; }

    /// <summary>The speed of that walk.</summary>
    public float Speed { get; set; }

    public Quaternion Facing { get; set; } = Quaternion.Identity;
    public Vector3 Place { get; private set; }
    public Vector3 Velocity { get; private set; }
    public Vector3 Acceleration { get; private set; }

    public Vector3 ToWorld(Vector3 place) => Place + DirectionToWorld(place);

    public Vector3 ToBody(Vector3 place) => DirectionToBody(place - Place);

    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Facing);

    public Vector3 DirectionToBody(Vector3 direction) => Vector3.Transform(direction, Quaternion.Conjugate(Facing));

    public void PlaceAt(Vector3 place, Quaternion facing)
    {
        Root = place;
        Goal = place;
        Place = place;
        Velocity = Acceleration = default;
        (Facing, Speed) = (facing, 0);
    }

    /// <summary>Where the body will be if it walks on.</summary>
    public Vector3 Ahead(float seconds)
        => Place + (Goal - Place).AtMost(MathF.Min(MathF.Max(Speed, Velocity.Length()) * seconds, FarthestLookAhead));

    public void Update(float seconds)
    {
        if (seconds <= 0)
            return;
        var before = Velocity;
        var away = Place - Root;
        var change = (Velocity + away * Stiffness) * seconds;
        var decay = MathF.Exp(-Stiffness * seconds);
        Velocity = (Velocity - change * Stiffness) * decay;
        Place = Root + (away + change) * decay;
        Acceleration = Vector3.Lerp(Acceleration, (Velocity - before) / seconds, MathF.Min(1, seconds * 12));
    }
}
