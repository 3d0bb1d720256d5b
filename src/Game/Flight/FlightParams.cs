namespace Vantaro;

/// <summary>The ball at one instant.</summary>
/// <param name="Position">The middle of the ball.</param>
/// <param name="Velocity">Metres per second.</param>
/// <param name="AngularVelocity">Spin about the world's axes, in revolutions per second.</param>
/// <param name="OptionalNormal">The contact normal after a bounce off the net, else zero.</param>
public readonly record struct FlightParams(Vector3 Position, Vector3 Velocity, Vector3 AngularVelocity, Vector3 OptionalNormal = default)
{
    public static FlightParams Lerp(in FlightParams from, in FlightParams to, float t) => new(
        Vector3Ex.Lerp(from.Position, to.Position, t),
        Vector3Ex.Lerp(from.Velocity, to.Velocity, t),
        Vector3Ex.Lerp(from.AngularVelocity, to.AngularVelocity, t));

    public static FlightParams CatmullRomLerp(
        in FlightParams p1, in FlightParams p2, in FlightParams p3, in FlightParams p4, float t) => new(
        Vector3Ex.CatmullRomLerp(p1.Position, p2.Position, p3.Position, p4.Position, t),
        Vector3Ex.CatmullRomLerp(p1.Velocity, p2.Velocity, p3.Velocity, p4.Velocity, t),
        Vector3Ex.CatmullRomLerp(p1.AngularVelocity, p2.AngularVelocity, p3.AngularVelocity, p4.AngularVelocity, t));

    /// <summary>A stand-in for the missing sample beyond this one: its neighbour, mirrored at it.</summary>
    public FlightParams Mirrored(in FlightParams neighbour) => new(
        2 * Position - neighbour.Position,
        2 * Velocity - neighbour.Velocity,
        2 * AngularVelocity - neighbour.AngularVelocity);
}
