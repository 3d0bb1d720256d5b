/*
 * Checks how dragging turns the character on display and moves its camera. The view joins the
 * scene in the constructor; each test picks a view, posts pointer events through Drag, runs frames
 * and reads the rotation or the camera. Drag leaves the pointer down, so a swing after letting go
 * needs a separate Up event.
 */
namespace Vantaro.Tests;

public sealed class CharacterDisplayTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly CharacterDisplayView view;

    public CharacterDisplayTests() => view = game.Scene.Add(new CharacterDisplayView(game));

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The drag covers 420 - 100 = 320 pixels, a quarter of a screen 1280 wide, and gives 90
    /// degrees. A press at 700 lies beyond the middle at 640 and turns nothing.
    /// </summary>
    [Theory]
    [InlineData(true, 100, 90)]     // a quarter of the screen is a quarter turn
    [InlineData(true, 700, 0)]      // pressed outside the character's half
    [InlineData(false, 100, 0)]
    public void A_drag_circles_the_character(bool rotationEnabled, float pressX, float expectedDegrees)
    {
        view.ShowCharacter(0.5f);
        view.ShowView(ViewType.ProfileView, rotationEnabled);

        Drag(new(pressX, 300), new(420, 300));
        Run.For(1, game);

        Assert.Equal(expectedDegrees, view.RotationController.Rot.X, 0.01f);
        var chest = view.Character.Transform.Position + Vector3.UnitY;
        // The camera circles the character, so whatever the angle, the chest stays in the middle
        // of the left half, at 320.
        Assert.Equal(320, game.Scene.Camera.WorldToScreen(chest, game.Screen.Size).X, 8f);
    }

    [Fact]
    public void A_flick_swings_on_and_comes_to_rest()
    {
        view.ShowView(ViewType.ProfileView, rotationEnabled: true);
        Drag(new(100, 300), new(164, 300));
        game.Input.Post(InputEvent.Up(new(164, 300)));

        Run.For(1, game);
        var rest = view.RotationController.Rot.X;
        Run.For(1, game);

        // The 64 pixels alone are worth 18 degrees; the rest comes from the swing after release.
        // The exact comparison that follows demands a real standstill, not just a slow drift.
        Assert.InRange(rest, 50, 55);
        Assert.Equal(rest, view.RotationController.Rot.X);
    }

    [Fact]
    public void No_view_lets_the_camera_sink_to_the_floor()
    {
        var config = game.Config.Get<CharacterDisplayConfig>();
        foreach (var shown in config.Views.Values.Concat(config.LookViews.Values))
        {
            view.ShowView(shown, rotationEnabled: true);
            // Drags over the full height of the screen, which tries to push the camera as low as
            // it will go. It has to stay above 0.4 and not rise over the height set for the view.
            Drag(new(100, 719), new(300, 0));
            Assert.InRange(game.Scene.Camera.Position.Y, 0.4f, shown.Camera.Y + 0.001f);
        }
    }

    /// <summary>
    /// Press and move get a frame each, so the press is handled at its own place before the pointer
    /// has travelled.
    /// </summary>
    private void Drag(Vector2 from, Vector2 to)
    {
        game.Input.Post(InputEvent.Down(from));
        Run.Frames(1, game);
        game.Input.Post(InputEvent.Move(to));
        Run.Frames(1, game);
    }
}
