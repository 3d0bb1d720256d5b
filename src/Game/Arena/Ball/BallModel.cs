namespace Vantaro;

/// <summary>A ball at this transform, with a mark that shows its spin. It is never too small to be seen.</summary>
public sealed class BallModel : GameComponent, IVisual
{
    private const float ContourSize = 1.25f;

    private readonly Material contour = new("flat", Blending.Alpha) { Order = 1 };
    private readonly Material skin = new("ball") { CastsShadow = false };
    private readonly Material ghost = new("ghost", Blending.ShineThrough);
    private readonly ShadowSpot shadow = new();
    private Mesh? sphere;

    /// <summary>Whether it can be seen through a player who covers it.</summary>
    public bool ShinesThrough { get; init; }

    /// <summary>The shadow lies straight below, whatever the light: that tells best where the ball is and how high.</summary>
    public bool HasShadow { get; init; } = true;

    private BallLookConfig Config => field ??= Game.Config.Get<BallLookConfig>();

    public void Submit(RenderQueue queue)
    {
        sphere ??= Game.Scenery.Get("ball", () => new MeshBuilder().Paint(Config.ContourColor).Sphere(Vector3.Zero, 1, sides: 20).Build());
        var position = Transform.Position;
        var radius = MathF.Max(Config.Radius, queue.MetresPerPixel(position) * Config.LeastPixels / 2);
        var ground = Table.IsPosOnTable(position) && position.Y > Table.TabletopY ? Table.TabletopY : 0;

        // Drawn larger than it is, a ball that lies on something would sink into it.
        var world = Matrix4x4.CreateScale(radius) * Matrix4x4.CreateFromQuaternion(Transform.Rotation);
        world.Translation = position with { Y = MathF.Max(position.Y, ground + radius) };
        queue.Add(sphere, skin, world);
        // Turned inside out, the larger ball shows only its far half, which the ball itself covers but for a rim.
        queue.Add(sphere, contour, Matrix4x4.CreateScale(-ContourSize) * world);
        if (ShinesThrough)
            queue.Add(sphere, ghost, world);
        if (HasShadow)
            SubmitShadow(queue, position with { Y = ground }, position.Y - ground, radius);
    }

    protected override void OnCreate() => skin.Set("tint0", Config.Color).Set("tint1", Config.MarkColor);

    private void SubmitShadow(RenderQueue queue, Vector3 below, float height, float radius)
    {
        shadow.Reach = below.Y > 0 ? new(Table.HalfWidth, Table.HalfLength) : ShadowSpot.Unbounded;
        var shade = Config.ShadowColor.WithAlpha(Config.ShadowColor.A / (1 + 0.9f * height));
        shadow.Submit(queue, below, radius * (1.35f + 0.8f * height), shade);
    }
}
