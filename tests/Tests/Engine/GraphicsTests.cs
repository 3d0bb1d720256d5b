/*
 * Checks the geometry and the drawing lists behind a picture, without drawing one. The camera
 * tests project points and compare the results with the plain matrix arithmetic. The others put
 * components into a game, run frames where time matters, and call `Fill`, which collects the scene
 * into the shared `queue` for inspection. `Put` gives each box a material named after it, so that
 * the order in the queue can be read as names.
 */
namespace Vantaro.Tests;

public sealed class GraphicsTests
{
    private readonly Camera camera = new();
    private readonly RenderQueue queue = new(GraphicsQuality.High);

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(2560, 720)]
    [InlineData(600, 1000)]
    public void A_point_is_told_on_the_screen_where_it_is_drawn_and_its_ray_leads_back_to_it(int width, int height)
    {
        var size = new Vector2(width, height);
        var point = new Vector3(0.7f, 1.1f, -1);

        var told = camera.WorldToScreen(point, size);
        var clip = Vector4.Transform(point, camera.ViewProjection(size.X / size.Y));

        // Dividing by W gives -1 to 1 across the picture. Y points up there but down on the
        // screen, hence the minus.
        Assert.Equal((0.5f + clip.X / clip.W / 2) * width, told.X, 0.01f);
        Assert.Equal((0.5f - clip.Y / clip.W / 2) * height, told.Y, 0.01f);
        // The dot product of two unit vectors is 1 just when they point the same way.
        Assert.Equal(1, Vector3.Dot(camera.ScreenToRay(new(told.X, told.Y), size), Vector3.Normalize(point - camera.Position)), 1e-5f);
    }

    [Theory]
    [InlineData(2560, 720, 640, 0)]     // wider: more to the sides
    [InlineData(1280, 1280, 0, 280)]    // higher: more above and below
    public void No_window_cuts_off_a_corner_of_the_framed_picture(int width, int height, float x, float y)
    {
        // Takes the upper left corner of the design picture, 5 deep in the world, and looks where
        // another window shows it. In a width of 2560 the 1280 wide picture is centred, so its
        // corner lies at (2560 - 1280) / 2 = 640.
        var corner = camera.WorldToScreen(camera.ScreenToWorld(Vector2.Zero, 5, Screen.Design.Size), new(width, height));

        Assert.Equal(x, corner.X, 0.01f);
        Assert.Equal(y, corner.Y, 0.01f);
    }

    [Fact]
    public void Built_shapes_face_outwards()
    {
        var mesh = new MeshBuilder { Placement = Matrix4x4.CreateRotationX(1) }
            .Box(Vector3.Zero, Vector3.One).Sphere(Vector3.Zero, 1).Cylinder(-Vector3.One, Vector3.One, 0.5f).Build();

        foreach (var triangle in mesh.Indices.ToArray().Select(index => mesh.Vertices[index].Position).Chunk(3))
        {
            // Corner 2 comes before corner 1, which fits the winding used here; swapping them
            // turns the vector inwards.
            var outward = Vector3.Cross(triangle[2] - triangle[0], triangle[1] - triangle[0]);
            // The sum of the corners points from the origin towards the triangle. In a convex
            // solid around the origin that never runs against the outward side; the small margin
            // is for rounding.
            Assert.True(Vector3.Dot(outward, triangle[0] + triangle[1] + triangle[2]) > -1e-6f);
        }
    }

    [Fact]
    public void A_picture_leaves_out_what_is_switched_off_or_in_a_view_and_has_clear_things_last_from_far_to_near()
    {
        using var game = new TestGame();
        // The near pane is added first, so finding it last shows that the queue sorts by distance.
        Put(game.Scene, "near pane", Blending.Alpha, z: -2);
        Put(game.Scene, "far pane", Blending.Alpha, z: 2);
        Put(game.Scene, "wall", Blending.Opaque, z: 0);
        Put(game.Scene, "ghost", Blending.ShineThrough, z: 0);
        Put(game.Scene, "player", Blending.Opaque, z: 3).Bones = [Matrix4x4.Identity];
        Put(game.Scene.Add(new Component { IsEnabled = false }), "hidden", Blending.Opaque, z: 0);
        var view = game.Scene.Add(new OffscreenView(64, 64));
        Put(view, "portrait", Blending.Opaque, z: 0);

        Fill(game);

        // Bones bring the player to the front although it is farthest away, the ghost comes before
        // the wall at the same depth, and the panes end the list. The portrait is missing because
        // it belongs to the view, which is listed by its texture.
        Assert.Equal(["player", "ghost", "wall", "far pane", "near pane"], queue.Items.ToArray().Select(item => item.Material.Surface));
        Assert.Equal([view.Texture], queue.Views.ToArray());
    }

    [Theory]
    [InlineData(24)]
    [InlineData(60)]
    [InlineData(1000)]  // more frames within its time than it has points
    public void A_trail_is_as_long_as_its_time_at_any_frame_rate_and_does_not_follow_a_jump(int framesPerSecond)
    {
        using var game = new TestGame();
        var trail = game.Scene.Add(new Trail { Seconds = 0.2f, Width = 0 });
        for (var frame = 0; frame < framesPerSecond; frame++)
        {
            // Five units a second for one second: a trail of 0.2 seconds must reach from 4 to 5.
            // At 24 frames a second that is 4.8 frames, so its end has to fall between two
            // recorded positions.
            trail.Transform.Position += Vector3.UnitX * 5 / framesPerSecond;
            game.Frame(1f / framesPerSecond);
        }

        Fill(game);
        Assert.Equal(4, queue.Items[0].Mesh.Bounds.Min.X, 0.02f);
        Assert.Equal(5, queue.Items[0].Mesh.Bounds.Max.X, 0.02f);

        // Five units back within one frame is a jump, and no strip may be drawn across it.
        trail.Transform.Position = Vector3.Zero;
        game.Frame(1f / framesPerSecond);
        Fill(game);
        Assert.True(queue.Items.IsEmpty);
    }

    [Fact]
    public void Particles_stop_at_their_capacity_and_end_with_their_time()
    {
        using var game = new TestGame();
        var particles = game.Scene.Add(new Particles(new() { Capacity = 10, Seconds = 0.5f, Size = 0.1f, Colors = [Color.White] }));

        particles.Burst(Vector3.Zero, 25);
        Run.For(0.4f, game);
        Fill(game);
        // Of the 25 particles asked for, 10 exist, with two triangles each.
        Assert.Equal(20, queue.Items[0].Mesh.TriangleCount);

        Run.For(0.2f, game);
        Assert.Equal(0, particles.Count);
    }

    /// <summary>
    /// The name of a hardware driver may contain LLVM too, so that word alone must not mean
    /// software rendering. For llvmpipe the number of cores decides between the two low levels.
    /// </summary>
    [Theory]
    [InlineData("Mesa Intel(R) UHD Graphics 620", 2, "high")]
    [InlineData("AMD Radeon RX 580 (polaris10, LLVM 15.0.6)", 4, "high")]
    [InlineData("llvmpipe (LLVM 15.0.6, 256 bits)", 8, "low")]
    [InlineData("llvmpipe (LLVM 15.0.6, 256 bits)", 2, "lowest")]
    public void The_quality_fits_the_machine(string renderer, int cores, string expected)
        => Assert.Equal(expected, GraphicsQuality.For(renderer, cores).Name);

    /// <summary>
    /// Passes `Build` itself, not its result, so the renderer receives a function that makes the
    /// mesh.
    /// </summary>
    private static MeshRenderer Put(Component parent, string name, Blending blending, float z)
        => parent.Add(new MeshRenderer(new MeshBuilder().Box(new(0, 0, z), Vector3.One).Build, new Material(name, blending)));

    private void Fill(Game game) => queue.Fill(new ChildrenOf(game.Scene), camera, Screen.Design.Size);
}
