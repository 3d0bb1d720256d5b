/*
 * Announces collisions, lets handlers cancel them and applies the rest. A lone collision is
 * resolved and applied at once, while a group takes three passes: resolve, stop the bodies, add up
 * the weighted results. Between the passes the results wait in the list's own entries, which is
 * why the loops go by reference.
 */
namespace Vantaro;

// Resolving collisions, one by one or as a group, with their events.
public sealed partial class PhysicsWorld
{
    /// <summary>Raised before a collision is resolved. A handler may cancel it.</summary>
    public event OnCollisionDelegate? OnCollision;

    /// <summary>
    /// Raised at the end of ResolveCollision, so a cancelled collision does not reach it.
    /// </summary>
    public event OnCollisionDelegate? OnAfterCollision;

    public delegate void OnCollisionDelegate(ref Collision collision);

    public static int BodyCountInGroup(QVBetterList<Collision> group, PhysicsBody body)
    {
        var count = 0;
        foreach (ref var collision in group)
        {
            if (Counts(collision) && collision.ContainsBody(body))
                count++;
        }
        return count;
    }

    public void ResolveCollision(Collision collision)
    {
        Announce(ref collision);
        if (collision.IsCanceled)
            return;
        if (collision.HasDynamicBody)
            collision.ResolveCollisionAndApply();
        OnAfterCollision?.Invoke(ref collision);
    }

    public void ResolveCollisions(QVBetterList<Collision> found)
    {
        foreach (var collision in found)
            ResolveCollision(collision);
    }

    /// <summary>Collisions at one moment: a body shares its mass among its own, and leaves with the mean of their results.</summary>
    public void ResolveCollisionGroup(QVBetterList<Collision> group)
    {
        foreach (ref var collision in group)
        {
            Announce(ref collision);
            if (!Counts(collision))
                continue;
            // A body in two collisions that count enters each with a MassMult of 0.5.
            collision.Body1 = collision.Body1 with { MassMult = ShareOf(collision.CollidingBody1) };
            collision.Body2 = collision.Body2 with { MassMult = ShareOf(collision.CollidingBody2) };
            collision.ResolveCollision();
        }
        // The old motion must be gone before the first share is added. Stopping inside the next
        // loop would wipe what a body had got from an earlier collision.
        foreach (ref var collision in group)
        {
            collision.CollidingBody1.Stop();
            collision.CollidingBody2.Stop();
        }
        foreach (ref var collision in group)
        {
            if (!Counts(collision))
                continue;
            AddShare(collision.Body1);
            AddShare(collision.Body2);
        }

        // The count is at least 1, since the body comes from a collision that counts.
        float ShareOf(PhysicsBody body) => 1f / BodyCountInGroup(group, body);

        void AddShare(in CollidingBody side)
        {
            // For a body in two collisions, results of (2, 0, 0) and (0, 0, 4) add up to (1, 0,
            // 2).
            var (result, share) = (side.MotionResolution, ShareOf(side.Body));
            side.Body.MyMotion = side.Body.MyMotion.Plus(result.Velocity * share, result.AngularVelocity * share);
        }
    }

    private static bool Counts(in Collision collision) => !collision.IsCanceled && collision.HasDynamicBody;

    private void Announce(ref Collision collision)
    {
        if (collision.HasDynamicBody)
            OnCollision?.Invoke(ref collision);
    }
}
