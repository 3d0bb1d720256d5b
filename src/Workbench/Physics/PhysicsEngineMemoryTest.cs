using System.Diagnostics;

namespace Vantaro.Workbench;

/// <summary>Casts and steps in a world of its own in every frame, so that their cost and their memory can be watched.</summary>
public sealed class PhysicsEngineMemoryTest : Component
{
    public int NumBodies { get; set; } = 20;
    public PhysicsWorld World { get; init; } = new();
    public PhysicsBodyDefinition DefaultBodyDefinition { get; init; } = new();

    public bool SphereCastOnUpdate { get; set; }
    public int SphereCastTimes { get; set; } = 1;
    public bool UpdateWorld { get; set; }
    public int UpdateTimes { get; set; } = 1;

    /// <summary>What the work of the last frame has cost.</summary>
    public TimeSpan LastTime { get; private set; }

    public long LastBytes { get; private set; }

    public static void CastThrough(PhysicsWorld world, PhysicsBodyDefinition definitions)
        => world.SphereCastAll(Vector3.Zero, Vector3Ex.Forward, radius: 10, mass: 10, maxDistance: 10, definitions);

    /// <summary>All lie on one point, which is the most work for sort and sweep.</summary>
    public void InitWithBodies()
    {
        World.ClearAllBodies();
        while (World.PhysicsBodies.Count < NumBodies)
            World.AddPhysicsBody(new() { Shape = new SphereShape(), PhysicsDefinitions = DefaultBodyDefinition });
    }

    protected override void OnStart() => InitWithBodies();

    protected override void Update()
    {
        var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        for (var cast = 0; SphereCastOnUpdate && cast < SphereCastTimes; cast++)
            CastThrough(World, DefaultBodyDefinition);
        for (var step = 0; UpdateWorld && step < UpdateTimes; step++)
            World.Step(App.Clock.Delta);
        LastBytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        LastTime = Stopwatch.GetElapsedTime(start);
    }
}
