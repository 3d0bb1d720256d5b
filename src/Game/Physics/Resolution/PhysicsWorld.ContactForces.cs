/*
 * Works from the group's first collision: its pair gives the stiffness and the contact time, then
 * SpreadImpact moves the dynamic bodies slice by slice, and PushApart turns each overlap into two
 * opposite impulses. A push changes velocities alone; the next slice turns them into movement. The
 * contacts list is shared with a step's detection, so its former content is lost here.
 */
namespace Vantaro;

// An impact on a cluster of touching spheres. It lasts a short while, as Hertz has it, and in small steps of that while
// all that overlap push each other apart. So the blow spreads through the cluster at once, not from pair to pair.
public sealed partial class PhysicsWorld
{
    /// <summary>The elasticity of a hard resin, in pascals.</summary>
    private const float Elasticity = 4.672e10f / 13.266f;

    private const float HertzTimeFactor = 2.94f;
    private const int StepsBeforeEarlyExit = 5;

    private readonly SweepBroadPhase overlapBroadPhase;
    private readonly QVBetterList<PhysicsBody> dynamicBodies = new();

    public bool UseForceResolution { get; set; }
    public bool ExitOnFirstChanceInForceResolution { get; set; }
    public int TotalStepsInForceResolution { get; set; } = 20;

    /// <summary>The exponent of an overlap of more than a metre.</summary>
    public float BreakStiffnessPower { get; set; } = 1;

    public void ResolveCollisionGroupForce(QVBetterList<Collision> group)
    {
        if (group.Count == 0 || !group[0].IsColliding)
            return;
        var first = group[0];
        OnCollision?.Invoke(ref first);
        var speed = Vector3.Distance(first.Body1.MotionBeforeCollision.Velocity, first.Body2.MotionBeforeCollision.Velocity);
        // A handler's cancel shows in this copy, not in the group. At speed 0 the division below
        // would give an endless contact time.
        if (first.IsCanceled || speed == 0)
            return;

        // A step leaves the colliding pair out of its advance, so the bodies are placed here where
        // they meet.
        foreach (ref var collision in group)
        {
            if (!collision.HasDynamicBody)
                continue;
            collision.CollidingBody1.CurrentTransform = collision.Body1.TransformAtCollision;
            collision.CollidingBody2.CurrentTransform = collision.Body2.TransformAtCollision;
        }

        var shape = first.CollidingBody1.Shape;
        // Half the radius and half the mass are the reduced values of two equal spheres, so one
        // shape stands for both. Radius 0.02, mass 0.2 and speed 1 give a contact time of about
        // 0.00045 s, or 0.000022 s for each of 20 steps.
        var stiffness = MathF.Sqrt(shape.FloorDistance / 2) * Elasticity;
        var reducedMass = shape.Mass / 2;
        var contactTime = HertzTimeFactor * MathF.Pow(reducedMass * reducedMass / (stiffness * stiffness * speed), 0.2f);
        SpreadImpact(stiffness, contactTime / TotalStepsInForceResolution);
    }

    /// <summary>The pairs that overlap now. The list is the world's own.</summary>
    public QVBetterList<Contact> DetectContactsBroadPhase(QVBetterList<PhysicsBody> bodies, float deltaTime)
    {
        contacts.Clear();
        overlapBroadPhase.FillPotentialCollisions(bodies, deltaTime, 0, WorldConstants);
        foreach (ref var pair in overlapBroadPhase.PotentialCollisions)
            NoteContact(pair.Body1.Body, pair.Body2.Body, 0);
        return contacts;
    }

    /// <summary>
    /// The direction must have length 1. With a limit of 5, a body at (4, 0, 0) that gains 4 along
    /// z would reach 5.7, so it leaves with (0, 0, 5).
    /// </summary>
    private static void Push(PhysicsBody body, Vector3 direction, float impulse, float maxSpeed)
    {
        body.Velocity += direction * Math.Min(impulse / body.Shape.Mass, maxSpeed);
        if (body.Velocity.LengthSquared() > maxSpeed * maxSpeed)
            body.Velocity = direction * maxSpeed;
    }

    private void SpreadImpact(float stiffness, float timeStep)
    {
        // Taken before the first push, so that no push sends a body off faster than the fastest
        // one came.
        var maxSpeed = 0f;
        dynamicBodies.Clear();
        overlapBroadPhase.Clear();
        foreach (var body in PhysicsBodies)
        {
            if (!body.IsDynamic)
                continue;
            dynamicBodies.Add(body);
            maxSpeed = Math.Max(maxSpeed, body.Velocity.Length());
        }

        for (var step = 0; step < TotalStepsInForceResolution; step++)
        {
            // Bodies move before contacts are sought, because a pair that only just touches has no
            // overlap to push on.
            foreach (var body in dynamicBodies)
                body.AdvanceTransform(timeStep);
            var touching = DetectContactsBroadPhase(dynamicBodies, timeStep);
            if (touching.Count == 0 && step >= StepsBeforeEarlyExit && ExitOnFirstChanceInForceResolution)
                return;
            foreach (var contact in touching)
                PushApart(contact, stiffness * timeStep, maxSpeed);
        }
    }

    private void PushApart(Contact contact, float impulseForOverlap, float maxSpeed)
    {
        var (a, b) = contact;
        var apart = (a.Position - b.Position).OnGround();
        var overlap = a.Shape.FloorDistance + b.Shape.FloorDistance - apart.Length();
        var impulse = impulseForOverlap * (overlap > 1 ? MathF.Pow(overlap, BreakStiffnessPower) : overlap);
        Push(a, apart.Normalized(), impulse, maxSpeed);
        Push(b, -apart.Normalized(), impulse, maxSpeed);
    }
}
