/*
 * Shows solids from MeshBuilder, a ring of instanced spheres, a transparent pane and a painted
 * sign in one scene. The renderers are given functions that make the meshes, not finished meshes.
 * Both sliders replace scene.Lighting with a changed copy, so moving one keeps what the other has
 * set.
 */
namespace Vantaro.Workbench;

/// <summary>The simple shapes under a light that can be moved, with a painted sign, a see-through pane and a ring of instances.</summary>
public sealed class ShapesBench : Bench
{
    public override void Build(Game game)
    {
        var scene = game.Scene;
        scene.Camera.Place(new(0, 2.4f, -5.2f), new(0, 0.5f, 0), 35);
        scene.Add(new MeshRenderer(Shapes, new Material("plain")));
        // One small sphere mesh serves for 40 places; position and tint come from the instances.
        scene.Add(new MeshRenderer(new MeshBuilder().Sphere(Vector3.Zero, 0.08f).Build, new Material("plain")) { Instances = Ring(40) });
        // The pane's colour has an alpha of 0.35, so this material needs blending for the shapes
        // behind to show through.
        scene.Add(new MeshRenderer(Pane, new Material("flat", Blending.Alpha)));

        // The sides, 1.2 to 0.3, have the same ratio of 4 to 1 as the painting of 1024 by 256, so
        // the lettering is not stretched.
        var sign = new MeshBuilder().Quad(new(0, 1.3f, 1.5f), new(1.2f, 0, 0), new(0, 0.3f, 0));
        scene.Add(new MeshRenderer(sign.Build, new Material("printed").Set("texture0", new Painting(1024, 256, PaintSign))));

        // SinPi and CosPi count in half turns, hence the division by 180: at 90 degrees the
        // direction is (1, 1.6, 0). The fixed height keeps the slope of the light the same all the
        // way round.
        Slider("Sun", -180, 180, -140, degrees => scene.Lighting = scene.Lighting with
        {
            KeyDirection = new(float.SinPi(degrees / 180), 1.6f, float.CosPi(degrees / 180)),
        });
        Slider("Haze", 0, 0.3f, scene.Lighting.HazePerMetre, density => scene.Lighting = scene.Lighting with { HazePerMetre = density });
    }

    private static Mesh Shapes() => new MeshBuilder()
        .Paint(Color.Hex(0x3B3590)).Cylinder(new(0, -0.1f, 0), Vector3.Zero, 2.6f, 48)
        .Paint(Color.Hex(0xFF5A3C)).Box(new(-1.5f, 0.35f, 0), new(0.7f))
        .Paint(Color.Hex(0xFFC62E), shine: 0.5f).Sphere(new(-0.5f, 0.4f, 0), 0.4f, 32)
        .Paint(Color.Hex(0x12B5A6)).Cylinder(new(0.5f, 0, 0), new(0.5f, 0.8f, 0), 0.3f, 24)
        .Paint(Color.Hex(0xB06BFF), glow: 0.3f)
        .Lathe(new(1.5f, 0, 0), Vector3.UnitY, [new(0.4f, 0), new(0.15f, 0.3f), new(0.35f, 0.6f), new(0, 1)])
        .Build();

    private static Mesh Pane() => new MeshBuilder()
        .Paint(Color.Hex(0x9FE8FF, 0.35f)).Quad(new(0, 0.25f, -0.9f), new(0.7f, 0, 0), new(0, 0.25f, 0)).Build();

    /// <summary>
    /// The left matrix applies first, so a sphere is moved 2.3 outwards and then turned about the
    /// middle; the other order would put them all in one spot. Forty instances stand 9 degrees
    /// apart.
    /// </summary>
    private static Instance[] Ring(int count) =>
    [
        .. Enumerable.Range(0, count).Select(i => new Instance(
            Matrix4x4.CreateTranslation(2.3f, 0.08f, 0) * Matrix4x4.CreateRotationY(MathF.Tau * i / count),
            Color.Lerp(Color.White, Color.Hex(0xFF5A3C), (float)i / count))),
    ];

    /// <summary>
    /// Positions are in the painting's own 1024 by 256 units, so Y = 128 is the middle line that
    /// the arrow and both texts share.
    /// </summary>
    private static void PaintSign(IPainter painter)
    {
        painter.Gradient(Vector2.Zero, new(1024, 256), isDownward: true, Color.Hex(0x5B7BFF), Color.Hex(0x17245C));
        painter.Polygon(Color.Hex(0xFFC62E), new(40, 60), new(130, 128), new(40, 196));
        painter.Text("Łukasz", new(380, 128), new(120, Color.White) { OutlineWidth = 8, OutlineColor = Color.Hex(0x10143C) });
        painter.Text("乒乓球", new(800, 128), new(120, Color.White));
    }
}
