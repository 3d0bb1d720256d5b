/*
 * Draws the 3D world and checks pixels, mostly by ranges of colour, because light and quality
 * shift the exact values. Tests of the hall, the ball and the body draw the shared game through an
 * OffscreenWindow, and At finds the pixel of a point in the world. Those of offscreen views and
 * freed textures use a WorldRenderer directly. Each test makes a window of its own and disposes of
 * it before the game.
 */
using SkiaSharp;

namespace Vantaro.Plays;

public sealed class WorldPictureTests : IDisposable
{
    private readonly ScratchGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("high")]
    [InlineData("low")]
    [InlineData("lowest")]
    public void The_hall_shows_its_table_floor_ball_and_the_shade_under_the_table(string quality)
    {
        using var window = new OffscreenWindow(GraphicsQuality.Named(quality));
        var ball = game.Scene.Add(new BallModel { Transform = { Position = new(0.4f, 1.1f, -0.8f) } });
        game.Scene.Add(new Hall());

        using var picture = window.Picture(game);

        // The point lies 0.018 above the ball's centre, on its upper side, which must be nearly
        // white.
        Assert.True(At(picture, ball.Transform.Position + Vector3.UnitY * 0.018f) is { Red: > 200, Green: > 200, Blue: > 200 });
        Assert.True(At(picture, new(-0.4f, Table.TabletopY, -1)) is { Red: < 100, Green: > 100, Blue: > 200 });
        Assert.True(At(picture, new(1.5f, 0, -1)) is { Green: < 90, Blue: > 150 });
        // Compares two points of the floor at the same depth, under the table and beside it; the
        // shade must take more than 40 from the blue.
        Assert.True(At(picture, new(0, 0, -0.7f)).Blue < At(picture, new(1.5f, 0, -0.7f)).Blue - 40);
        // OpenGL keeps an error until it is read, so one question at the end also finds an error
        // from earlier in the drawing.
        Assert.Equal(Silk.NET.OpenGL.GLEnum.NoError, window.Window.Gl.GetError());
    }

    [Fact]
    public void A_driver_that_offers_fewer_samples_still_draws_the_world()
    {
        // Far more samples than drivers offer, so the renderer has to settle for fewer.
        using var window = new OffscreenWindow(GraphicsQuality.High with { Samples = 1024 });
        game.Scene.Add(new Hall());

        using var picture = window.Picture(game);

        Assert.True(At(picture, new(-0.4f, Table.TabletopY, -1)).Blue > 200);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_ball_shines_through_a_body_but_not_through_a_wall(bool isBody)
    {
        using var window = new OffscreenWindow();
        var black = new MeshBuilder().Paint(Color.Black).Box(Vector3.Zero, Vector3.One);
        // Both cases draw the same black box in front of the ball. Having bones is what makes it a
        // body, and the single identity bone leaves its shape as it is.
        game.Scene.Add(new MeshRenderer(black.Build, new Material("flat")) { Bones = isBody ? [Matrix4x4.Identity] : null });
        var ball = game.Scene.Add(new BallModel { ShinesThrough = true, Transform = { Position = new(0, 0.1f, 1) } });

        using var picture = window.Picture(game);

        Assert.Equal(isBody, At(picture, ball.Transform.Position).Red > 80);
    }

    [Theory]
    [InlineData("high")]
    [InlineData("lowest")]
    public void The_own_body_lets_the_ball_show_only_while_it_is_in_play(string quality)
    {
        using var window = new OffscreenWindow(GraphicsQuality.Named(quality));
        var setUp = MatchParams.CreateAgainst(game, 0);
        setUp.SkipsIntro = true;
        var match = game.Scene.Add(new TableTennisGameStartScript()).StartMatch(setUp);
        game.Frame(ScratchGame.FrameSeconds);
        // A point just below the hips of the player's own avatar, well inside the outline of the
        // body.
        var hips = match.GetAvatar(0).Body.Motion.OnJoint(Joint.Hips, Skeleton.Rest(Joint.Hips)) - 0.05f * Vector3.UnitY;
        // With the match's own look switched off, the ball in the picture is the separate
        // BallModel added below.
        match.BallLook.IsEnabled = false;
        // Goes on from the camera through the hips and 0.6 beyond, so the body covers the ball and
        // both fall on the same pixel.
        var behind = hips + Vector3.Normalize(hips - game.Scene.Camera.Position) * 0.6f;
        match.BallLook.Transform.Position = behind;
        game.Scene.Add(new BallModel { Transform = { Position = behind } });

        // The same scene is drawn twice and differs in IsBallInGame, so the ball showing up the
        // second time is due to that alone.
        Assert.Equal((false, true), (IsBallSeen(isInPlay: false), IsBallSeen(isInPlay: true)));

        bool IsBallSeen(bool isInPlay)
        {
            match.Ball.IsBallInGame = isInPlay;
            game.Frame(ScratchGame.FrameSeconds);
            using var picture = window.Picture(game);
            return At(picture, behind) is { Red: > 170, Green: > 150, Blue: > 130 };
        }
    }

    [Fact]
    public void A_view_is_upright_and_clear_round_its_subject_and_changes_only_when_told()
    {
        using var window = new Window(Screen.Design, isOffscreen: true);
        using var world = new WorldRenderer(window.Gl, game.Content, GraphicsQuality.Low);
        var view = game.Scene.Add(new OffscreenView(64, 64));
        view.Camera.Place(new(0, 0, -4), Vector3.Zero, 30);
        // The box's centre is 0.6 above the middle of the view, near pixel row 14 of 64. Moved
        // down by 1.2 it is 0.6 below, near row 50. Alpha is 255 on the box and 0 on the empty
        // ground round it.
        var box = view.Add(new MeshRenderer(new MeshBuilder().Box(Vector3.UnitY * 0.6f, new(0.6f)).Build, new Material("plain")));
        Assert.Equal((255, 0), AlphaAboveAndBelow());

        box.Transform.Position = Vector3.UnitY * -1.2f;
        // The box has moved, but the view keeps its old picture until Redraw.
        Assert.Equal((255, 0), AlphaAboveAndBelow());

        view.Redraw();
        Assert.Equal((0, 255), AlphaAboveAndBelow());

        (int, int) AlphaAboveAndBelow()
        {
            using var picture = world.Photograph(view.Texture);
            return (picture.GetPixel(32, 14).Alpha, picture.GetPixel(32, 50).Alpha);
        }
    }

    [Fact]
    public void The_textures_of_a_scene_that_is_gone_are_freed()
    {
        using var window = new Window(Screen.Design, isOffscreen: true);
        using var world = new WorldRenderer(window.Gl, game.Content, GraphicsQuality.Lowest);
        var view = game.Scene.Add(new OffscreenView(64, 64));
        // The first drawing uploads the view's texture, so that there is a handle to watch.
        world.Draw(game);
        var handle = world.Textures.HandleOf(view.Texture);
        Assert.True(window.Gl.IsTexture(handle));

        // The texture must be gone after the second change of scene at the latest.
        for (var change = 0; change < 2; change++)
        {
            game.OpenScene(new GameScene());
            world.Draw(game);
        }

        Assert.False(window.Gl.IsTexture(handle));
    }

    [Fact]
    public void Every_surface_compiles()
    {
        using var window = new OffscreenWindow();
        var mesh = new MeshBuilder().Box(Vector3.UnitY, new(0.01f)).Build();
        // Takes the surfaces from the content folder, so a new shader is covered without being
        // named here. Drawing a box with each makes a shader that does not compile throw.
        foreach (var surface in game.Content.List("shaders", "*.frag"))
            game.Scene.Add(new MeshRenderer(mesh, new Material(surface)));

        Assert.Null(Record.Exception(() => window.Picture(game).Dispose()));
    }

    /// <summary>
    /// Gives the colour where the scene's camera sees the point. Whatever stands in front of the
    /// point is what gets measured, and the picture must be as large as the game's screen for the
    /// place to be right.
    /// </summary>
    private SKColor At(SKBitmap picture, Vector3 point)
    {
        var place = game.Scene.Camera.WorldToScreen(point, game.Screen.Size);
        return picture.GetPixel((int)place.X, (int)place.Y);
    }
}
