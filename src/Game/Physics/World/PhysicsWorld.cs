namespace Vantaro;

/// <summary>
/// A world of spheres and segments on a level floor. Its lists are reused, so that a step allocates nothing:
/// one that it hands out changes with the next call.
/// </summary>
public sealed partial class PhysicsWorld
{
    private readonly CollisionDetection detection = new();
    private readonly SweepBroadPhase broadPhase;
    private readonly QVBetterList<Collision> collisions = new();
    private readonly QVBetterList<Collision> sphereCastCollisions = new();
    private readonly QVBetterList<Contact> contacts = new();
    private readonly SphereShape sphereCastShape = new();

    public PhysicsWorld()
    {
        broadPhase = new(Stats);
        overlapBroadPhase = new(Stats);
        SphereCastBody = new() { Type = PhysicsBody.PhysicsBodyType.DynamicBody, Shape = sphereCastShape };
    }

    public PhysicsConstants WorldConstants { get; } = new();
    public CollisionStats Stats => detection.Stats;

    /// <summary>In the order in which they were added. Only the world changes this list.</summary>
    public QVBetterList<PhysicsBody> PhysicsBodies { get; } = new();

    /// <summary>Two dynamic spheres with a smaller gap count as touching.</summary>
    public float MinDistanceForContact { get; set; } = 0.001f;

    /// <summary>The probe of the sphere casts, which is not one of the bodies.</summary>
    public PhysicsBody SphereCastBody { get; }

    public void AddPhysicsBody(PhysicsBody? body)
    {
        if (body is null || ContainsBody(body))
            return;
        PhysicsBodies.Add(body);
        broadPhase.Clear();
    }

    public void RemovePhysicsBody(PhysicsBody? body)
    {
        if (body is not null && PhysicsBodies.Remove(body))
            broadPhase.Clear();
    }

    public bool ContainsBody(PhysicsBody? body) => body is not null && PhysicsBodies.Contains(body);

    public void ClearAllBodies()
    {
        PhysicsBodies.Clear();
        broadPhase.Clear();
    }

    public QVBetterList<Collision> DetectCollisions(float deltaTime) => DetectCollisionsAndContactsBroadPhase(deltaTime, 0).Collisions;

    /// <summary>What will collide within this time, and which dynamic bodies touch now.</summary>
    public CollisionsAndContacts DetectCollisionsAndContactsBroadPhase(float deltaTime, float distanceEpsilon, float integrationDelta = 0)
    {
        collisions.Clear();
        contacts.Clear();
        broadPhase.FillPotentialCollisions(PhysicsBodies, deltaTime, integrationDelta, WorldConstants);
        foreach (ref var pair in broadPhase.PotentialCollisions)
        {
            if (detection.TryGetCollision(pair.Body1, pair.Body2, out var collision))
                collisions.Add(collision);
            if (pair.Body1.Body.IsDynamic && pair.Body2.Body.IsDynamic)
                NoteContact(pair.Body1.Body, pair.Body2.Body, distanceEpsilon);
        }
        return new(collisions, contacts);
    }

    /// <summary>All that a sphere would meet on a straight way, in the order of the bodies. Times are shares of the way.</summary>
    public QVBetterList<Collision> SphereCastAll(
        Vector3 origin, Vector3 direction, float radius, float mass, float maxDistance, PhysicsBodyDefinition definitions,
        Vector3 angularVelocity = default)
    {
        var way = direction.Normalized() * maxDistance;
        sphereCastShape.Radius = radius;
        sphereCastShape.Mass = mass;
        SphereCastBody.PhysicsDefinitions = definitions;
        SphereCastBody.Position = origin;
        SphereCastBody.MyMotion = new(way, angularVelocity);
        var probe = new ColliderBody(SphereCastBody, SphereCastBody.CurrentTransform with { Position = origin + way });
        var swept = probe.Bounds;

        sphereCastCollisions.Clear();
        foreach (var body in PhysicsBodies)
        {
            var target = new ColliderBody(body, body.CurrentTransform);
            if (body.Shape.IsActive && AABBBounds.CanCollide(swept, target.Bounds) && detection.TryGetCollision(probe, target, out var hit))
                sphereCastCollisions.Add(hit);
        }
        return sphereCastCollisions;
    }

    private void NoteContact(PhysicsBody a, PhysicsBody b, float allowedGap)
    {
        if (Vector3Ex.HorizontalDistance(a.Position, b.Position) < a.Shape.FloorDistance + b.Shape.FloorDistance + allowedGap)
            contacts.Add(new(a, b));
    }

    public readonly record struct CollisionsAndContacts(QVBetterList<Collision> Collisions, QVBetterList<Contact> Contacts);

    public sealed class PhysicsConstants
    {
        /// <summary>It presses the bodies on the floor, and nothing falls: only the size of its y counts.</summary>
        public Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

        public PhysicsBodyDefinition FloorPhysicsDefinitions { get; set; } = new();
    }
}
