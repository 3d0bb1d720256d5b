/*
 * Flash stores the place and size of a burst and restarts its age, which Update advances by the
 * game clock. While the age is below StarSeconds, Submit rebuilds one mesh of seven quads, each
 * shaped by Shape from the burst's progress. The corners are world positions laid out along the
 * camera's right and up, so the star faces the viewer and is queued with an identity matrix. A new
 * Flash replaces a burst that is still showing.
 */
namespace Vantaro;

/// <summary>Thin rays that burst from where a racket meets the ball.</summary>
public sealed class ContactStar : GameComponent, IVisual
{
    private const int Rays = 7;
    private const float ShortestRay = 0.10f;
    private const float LongestRay = 0.26f;
    private const float RayWidth = 0.011f;
    private const float GoldenTurn = 0.618f;

    private readonly Material material = new("flat", Blending.Alpha) { IsTwoSided = true, Order = 1 };
    private Mesh? mesh;
    private Vector3 center;
    private float size;
    /// <summary>
    /// Infinite age puts progress past 1, so nothing is drawn before the first Flash.
    /// </summary>
    private float age = float.PositiveInfinity;
    private int flashes;

    private BallLookConfig Config => field ??= Game.Config.Get<BallLookConfig>();

    public void Flash(Vector3 position, float scale)
    {
        center = position;
        size = scale;
        age = 0;
        flashes++;
    }

    public void Submit(RenderQueue queue)
    {
        var progress = age / Config.StarSeconds;
        if (progress >= 1)
            return;

        mesh ??= Mesh.ForQuads(Rays);
        for (var ray = 0; ray < Rays; ray++)
            Shape(ray, progress, queue.Camera, mesh.Edit()[(4 * ray)..]);
        mesh.CommitQuads(Rays);
        queue.Add(mesh, material, Matrix4x4.Identity);
    }

    protected override void Update() => age += Game.Clock.Delta;

    private void Shape(int ray, float progress, Camera camera, Span<Vertex> quad)
    {
        // Each flash turns the whole fan by 0.618 of the gap between rays, about 32 degrees, so
        // successive stars differ without random numbers.
        var (sine, cosine) = float.SinCosPi(2f * (ray + flashes * GoldenTurn) / Rays);
        // The remainder spreads the lengths unevenly: on the first flash ray 0 gets 0.618, about
        // 0.20 long, and ray 1 gets 0.236, about 0.14, before scaling.
        var length = float.Lerp(ShortestRay, LongestRay, (ray + flashes) * GoldenTurn % 1) * size;
        var along = (camera.Right * cosine + camera.Up * sine) * length;
        var across = (camera.Up * cosine - camera.Right * sine) * RayWidth * size * (1 - 0.7f * progress);
        // The root starts slowly and the tip fast, so the ray flies outward and shortens: it spans
        // 0.12 to 0.65 of its length at first, 0.30 to 0.97 halfway, and 0.85 to 1.1 at the end.
        var root = center + along * float.Lerp(0.12f, 0.85f, progress * progress);
        var tip = center + along * float.Lerp(0.65f, 1.1f, MathF.Sqrt(progress));
        var widest = Vector3.Lerp(root, tip, 0.3f);

        quad[0] = new(root, Vector3.UnitY);
        quad[1] = new(widest + across, Vector3.UnitY);
        quad[2] = new(tip, Vector3.UnitY) { Color = Config.StarColor };
        quad[3] = new(widest - across, Vector3.UnitY);
    }
}
