/*
 * Collects lines and spheres from the scene's components once a frame and paints them as flat
 * shapes over the picture. LateUpdate empties the shared Gizmos, walks the component tree and then
 * lets the bench add its own; the Sheet widget later projects whatever the list holds through the
 * scene's camera.
 */
namespace Vantaro.Workbench;

/// <summary>Draws the gizmos of all active components of its scene over the picture, as the scene's camera sees them.</summary>
/// <param name="draw">What a bench draws besides, without a component of its own.</param>
public sealed class GizmoOverlay(Action<Gizmos>? draw = null) : UiComponent(UiDepth.World)
{
    public Gizmos Gizmos { get; } = new();

    /// <summary>Which components are asked.</summary>
    public Func<IDrawsGizmos, bool> Shows { get; init; } = _ => true;

    protected override int Order => FrameOrder.Overlays;

    protected override Widget Build() => new Sheet(Gizmos, Scene.Camera) { TakesInput = false };

    protected override void LateUpdate()
    {
        // Without this the shapes of earlier frames would pile up.
        Gizmos.Clear();
        Collect(Scene);
        draw?.Invoke(Gizmos);
    }

    private void Collect(Component component)
    {
        // A disabled component hides its whole subtree, even children that are enabled themselves.
        if (!component.IsEnabled)
            return;
        if (component is IDrawsGizmos drawer && Shows(drawer))
            drawer.DrawGizmos(Gizmos);
        for (var index = 0; index < component.Children.Count; index++)
            Collect(component.Children[index]);
    }

    private sealed class Sheet(Gizmos gizmos, Camera camera) : Widget
    {
        private const float LineWidth = 1.6f;

        protected override void Draw(Canvas canvas)
        {
            var size = new Vector2(Bounds.Width, Bounds.Height);
            foreach (var (from, to, color) in gizmos.Lines)
            {
                var (start, end) = (camera.WorldToScreen(from, size), camera.WorldToScreen(to, size));
                // A line with one end nearer than the near plane is left out whole, not clipped,
                // because the projection of that end is of no use.
                if (start.Z > camera.Near && end.Z > camera.Near)
                    canvas.Line(start.AsVector2(), end.AsVector2(), LineWidth, color);
            }
            foreach (var (center, radius, color) in gizmos.Spheres)
            {
                // Dividing by the world length of one screen unit at that depth turns the radius
                // into screen units, so far spheres become smaller.
                if (camera.WorldToScreen(center, size) is var place && place.Z > camera.Near)
                    canvas.Disc(place.AsVector2(), radius / camera.UnitAt(place.Z, size), color);
            }
        }
    }
}
