/*
 * Builds dynamic balls, line segments and worlds in the plane y = 0, so that a test spells out
 * just what matters to it.
 */
namespace Vantaro.Tests;

/// <summary>Bodies for the tests of the rigid-body world.</summary>
public static class Bodies
{
    /// <summary>
    /// Left at its defaults the ball rests, and a restitution of 1 lets it bounce without loss.
    /// </summary>
    public static PhysicsBody Ball(float x, float z, Vector3 velocity = default, float radius = 0.1f, float restitution = 1) => new()
    {
        Type = PhysicsBody.PhysicsBodyType.DynamicBody,
        Shape = new SphereShape { Radius = radius },
        PhysicsDefinitions = new() { RestitutionCoefficient = restitution },
        Position = new(x, 0, z),
        Velocity = velocity,
    };

    /// <summary>From x = -1 to 1, at a z.</summary>
    public static LineShape Line(float z) => new() { Point1 = new(-1, 0, z), Point2 = new(1, 0, z) };

    /// <summary>
    /// Bodies enter in argument order, which tests rely on when they compare lists of hits.
    /// </summary>
    public static PhysicsWorld World(params PhysicsBody[] bodies)
    {
        var world = new PhysicsWorld();
        foreach (var body in bodies)
            world.AddPhysicsBody(body);
        return world;
    }
}
