namespace Vantaro;

/// <summary>A body with the pose that it will have at the end of the step.</summary>
public readonly record struct ColliderBody(PhysicsBody Body, PhysicsBody.Transform NextTransform)
{
    public AABBBounds Bounds => Body.Shape.GetBounds(Body.CurrentTransform, NextTransform);
}

/// <summary>Two bodies that rest against each other.</summary>
public readonly record struct Contact(PhysicsBody Body1, PhysicsBody Body2);

/// <summary>One side of a collision: what the detection has found, and what the resolution makes of it.</summary>
public readonly record struct CollidingBody(PhysicsBody Body, PhysicsBody.Transform TransformAtCollision)
{
    public PhysicsBody.MotionParams MotionBeforeCollision { get; init; } = Body.MyMotion;
    public PhysicsBody.MotionParams MotionResolution { get; init; }
    public PhysicsBody.Transform TransformResolution { get; init; } = PhysicsBody.Transform.Identity;

    /// <summary>The share of its mass that a body gives to this collision, when it is in several at once.</summary>
    public float MassMult { get; init; } = 1;

    public float Mass => Body.Shape.Mass * MassMult;

    public void ApplyResolution()
    {
        Body.CurrentTransform = TransformResolution;
        Body.MyMotion = MotionResolution;
    }
}

/// <summary>Two bodies that meet within a step; the first is always a sphere. The default value is no collision.</summary>
/// <param name="CollisionPoint">In the ground plane.</param>
/// <param name="TimeOfImpact">The share of the step, from 0 to 1, that has passed when they meet.</param>
public record struct Collision(CollidingBody Body1, CollidingBody Body2, Vector3 CollisionPoint, float TimeOfImpact)
{
    public bool IsColliding { get; } = true;

    /// <summary>A handler of the world's <c>OnCollision</c> sets it to keep the collision from being resolved.</summary>
    public bool IsCanceled { get; set; }

    public readonly PhysicsBody CollidingBody1 => Body1.Body;
    public readonly PhysicsBody CollidingBody2 => Body2.Body;
    public readonly bool HasDynamicBody => CollidingBody1.IsDynamic || CollidingBody2.IsDynamic;

    public readonly bool ContainsTag(string tag) => CollidingBody1.Tag == tag || CollidingBody2.Tag == tag;

    public readonly CollidingBody CollidingBodyForTag(string tag) => CollidingBody1.Tag == tag ? Body1 : Body2;

    public readonly bool ContainsBody(PhysicsBody body) => body == CollidingBody1 || body == CollidingBody2;

    public readonly CollidingBody CollidingBodyForBody(PhysicsBody body) => body == CollidingBody1 ? Body1 : Body2;

    public readonly CollidingBody OtherCollidingBody(PhysicsBody body) => body == CollidingBody1 ? Body2 : Body1;

    public readonly PhysicsBody OtherBody(PhysicsBody body) => OtherCollidingBody(body).Body;

    public void ResolveCollision() => CollisionResolution.ResolveCollision3(ref this);

    public void ResolveCollisionAndApply()
    {
        ResolveCollision();
        Body1.ApplyResolution();
        Body2.ApplyResolution();
    }
}
