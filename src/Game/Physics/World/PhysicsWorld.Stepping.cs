namespace Vantaro;

public sealed partial class PhysicsWorld
{
    private readonly QVBetterList<Collision> collisionGroups = new();

    /// <summary>Bounds the passes of a step that stop at an impact: 1 and 2 allow one of them, 3 and 4 two, and so on.</summary>
    public int MaxCollisionSubsteps { get; set; }

    /// <summary>The earliest; of several at one time the first in the list.</summary>
    public static Collision GetFirstCollision(QVBetterList<Collision> found)
    {
        var first = default(Collision);
        foreach (ref var collision in found)
        {
            if (!first.IsColliding || collision.TimeOfImpact < first.TimeOfImpact)
                first = collision;
        }
        return first;
    }

    public static int ContactCount(QVBetterList<Contact> found, PhysicsBody body)
    {
        var count = 0;
        foreach (var contact in found)
        {
            if (contact.Body1 == body || contact.Body2 == body)
                count++;
        }
        return count;
    }

    /// <summary>The collisions that are resolved together with the first: that one alone.</summary>
    public QVBetterList<Collision> GetCollisionGroup(in Collision first)
    {
        collisionGroups.Clear();
        if (first.IsColliding)
            collisionGroups.Add(first);
        return collisionGroups;
    }

    /// <summary>
    /// Each pass moves all up to the earliest impact and resolves it. When no more passes are allowed, the last one resolves
    /// all that it has found, and those bodies stay where they met.
    /// </summary>
    public void Step(float deltaTime)
    {
        for (var pass = 0; ; pass++)
        {
            var first = GetFirstCollision(DetectCollisionsAndContactsBroadPhase(deltaTime, MinDistanceForContact).Collisions);
            var isLast = !first.IsColliding || 2 * pass + 1 > MaxCollisionSubsteps;
            var advance = isLast ? deltaTime : deltaTime * first.TimeOfImpact;
            AdvanceBodies(advance, except: first);

            if (HitsCluster(first))
                ResolveCollisionGroupForce(GetCollisionGroup(first));
            else if (isLast)
                ResolveCollisions(collisions);
            else
                ResolveCollision(first);

            deltaTime -= advance;
            if (isLast || deltaTime <= 0)
                return;
        }
    }

    /// <summary>A long step in short slices, which follows the curves that friction gives to the paths.</summary>
    /// <param name="integrateDeltaTime">The length of a slice. With 0 or less the whole time is one.</param>
    public void Step(float symDeltaTime, float integrateDeltaTime)
    {
        var slice = integrateDeltaTime > 0 ? integrateDeltaTime : symDeltaTime;
        while (symDeltaTime > 0)
        {
            if (DetectCollisionsAndContactsBroadPhase(symDeltaTime, MinDistanceForContact, slice).Collisions.Count > 0)
            {
                symDeltaTime -= StepToImpact(symDeltaTime, slice);
                continue;
            }

            foreach (var body in PhysicsBodies)
            {
                if (IsMovable(body))
                    body.AdvanceTransformAndMotion(symDeltaTime, slice, WorldConstants);
            }
            return;
        }
    }

    /// <summary>Changes the motion first and moves by the new one, unlike a step.</summary>
    public void Integrate(PhysicsBody body, float deltaTime)
    {
        body.AdvanceMotion(deltaTime, WorldConstants);
        body.AdvanceTransform(deltaTime);
    }

    private static bool IsMovable(PhysicsBody body) => body.IsDynamic && body.Shape.IsActive;

    private bool HitsCluster(in Collision first)
        => first.IsColliding && UseForceResolution && first.CollidingBody1.IsDynamic && first.CollidingBody2.IsDynamic
        && (ContactCount(contacts, first.CollidingBody1) > 1 || ContactCount(contacts, first.CollidingBody2) > 1);

    private void AdvanceBodies(float deltaTime, in Collision except = default)
    {
        foreach (var body in PhysicsBodies)
        {
            if (!IsMovable(body) || except.ContainsBody(body))
                continue;
            body.AdvanceTransform(deltaTime);
            body.AdvanceMotion(deltaTime, WorldConstants);
        }
    }

    /// <summary>Takes slices until one holds a collision of those that were found, or the time is over.</summary>
    /// <returns>The time that has passed.</returns>
    private float StepToImpact(float timeLeft, float slice)
    {
        for (var count = 1; ; count++)
        {
            if (AnyFoundPairMeetsWithin(slice))
            {
                Step(slice);
                return count * slice;
            }
            AdvanceBodies(slice);
            if (count * slice >= timeLeft)
                return count * slice;
        }
    }

    private bool AnyFoundPairMeetsWithin(float slice)
    {
        foreach (ref var collision in collisions)
        {
            var (a, b) = (collision.CollidingBody1, collision.CollidingBody2);
            if (detection.TryGetCollision(new(a, a.TransformAfterDelta(slice)), new(b, b.TransformAfterDelta(slice)), out _))
                return true;
        }
        return false;
    }
}
