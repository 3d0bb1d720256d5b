namespace Vantaro;

/// <summary>Sets what it holds adrift without gravity: sideways and up or down, turning about z. It comes back on the other side.</summary>
public sealed class Drifter : GameComponent
{
    public float InitVelocityRange { get; init; } = 10;
    public float InitAngularVelocityRange { get; init; } = 5;

    /// <summary>How far it may get from its parent in x and y; best a little beyond the picture's edges.</summary>
    public Vector2 Reach { get; init; } = new(float.MaxValue);

    public Vector3 Velocity { get; private set; }

    /// <summary>Radians a second about z.</summary>
    public float AngularVelocity { get; private set; }

    protected override void OnStart()
    {
        Velocity = new(Draw(InitVelocityRange), Draw(InitVelocityRange), 0);
        AngularVelocity = Draw(InitAngularVelocityRange);
    }

    protected override void Update()
    {
        var x = Transform.LocalPosition.X;
        var y = Transform.LocalPosition.Y;
        var z = Transform.LocalPosition.Z;
        Transform.LocalPosition = new Vector3(Wrap(x, Reach.X), Wrap(y, Reach.Y), z) + Velocity * Game.Clock.Delta;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, AngularVelocity * Game.Clock.Delta);
        Transform.LocalRotation = Quaternion.Normalize(turn * Transform.LocalRotation);
    }

    private static float Wrap(float place, float reach) => MathF.Abs(place) > reach ? -MathF.CopySign(reach, place) : place;

    private float Draw(float range) => (Game.Random.NextSingle() - 0.5f) * range;
}
