/*
 * Checks how raw pointer events become tracked fingers, swipes, pad directions and a stored
 * setting. Tests of InputTracker use the Frame helper, which posts events, runs one frame and then
 * polls the tracker; the scene's own controls are updated by the frame itself, so they pass null.
 * Tests with widgets run one frame before the first press so that the widgets are in place.
 * Pointer numbers tell the fingers apart.
 */
namespace Vantaro.Tests;

public sealed class TouchTests
{
    private static readonly Vector2 Left = new(300, 400);
    private static readonly Vector2 Right = new(960, 360);

    [Fact]
    public void A_tracker_follows_the_last_finger_to_land_and_no_other_until_it_lifts()
    {
        using var game = new TestGame();
        var tracker = new InputTracker(InputTracker.WholeScreen);

        // Both fingers land in one frame. The tracker reports just one event, from the second, so
        // the first leaves no trace.
        Frame(game, tracker, InputEvent.Down(Left, 1), InputEvent.Down(Right, 2));
        Assert.Equal(2, Assert.Single(tracker.Events.ToArray()).Pointer);

        // Finger 3 lands while finger 2 is still down and must not take over. The offset of one
        // pixel each way belongs to finger 2.
        Frame(game, tracker, InputEvent.Up(Left, 1), InputEvent.Down(Left, 3), InputEvent.Move(Right + Vector2.One, 2));
        Assert.Equal((2, Vector2.One), (tracker.TrackingFingerId, tracker.OffsetFromFirstTouch));

        // Finger 3 has been down since the last frame, but a move doesn't start tracking; only a
        // new press could.
        Frame(game, tracker, InputEvent.Up(Right, 2), InputEvent.Move(Right, 3));
        Assert.False(tracker.TrackingTouch);
    }

    [Fact]
    public void A_tracker_takes_no_press_outside_its_area_or_on_a_button()
    {
        using var game = new TestGame();
        var tracker = new InputTracker(new Rect(0.5f, 0, 0.5f, 1));
        game.Scene.Add(new WidgetView(new Button("Pause").Around(Right.X, Right.Y, 100, 100)));
        Run.Frames(1, game);

        // The first press is left of the area, which covers the right half of the screen; the
        // second is inside it but on the button.
        Frame(game, tracker, InputEvent.Down(Left, 1), InputEvent.Down(Right, 2));
        Assert.False(tracker.TrackingTouch);

        Frame(game, tracker, InputEvent.Down(new(1280, 180), 3));
        // The press at 180 of 720 pixels down gives 0.25, and the right edge gives 1.
        Assert.Equal(new Vector2(1, 0.25f), tracker.ViewportPosition);
    }

    [Fact]
    public void A_release_that_a_tracker_never_saw_frees_it_all_the_same()
    {
        using var game = new TestGame();
        var tracker = new InputTracker(InputTracker.WholeScreen);
        Frame(game, tracker, InputEvent.Down(Left, 1));
        game.Input.Post(InputEvent.Up(Left, 1));
        // This frame runs without a poll, so the tracker misses the release and still believes
        // finger 1 is down.
        Run.Frames(1, game);

        Frame(game, tracker, InputEvent.Down(Right, 2));

        Assert.Equal(2, tracker.TrackingFingerId);
        // The lost finger is ended by a cancel before the new press is reported, so whoever reads
        // the events sees the old touch close first.
        Assert.Equal([InputKind.PointerCancel, InputKind.PointerDown], tracker.Events.ToArray().Select(input => input.Kind));
    }

    [Fact]
    public void A_touch_is_tracked_from_its_press_to_the_end_of_the_frame_of_its_release()
    {
        using var game = new TestGame();
        var control = game.Scene.Add(new InputControl());

        Frame(game, null, InputEvent.Down(Left, 1), InputEvent.Down(Right, 2), InputEvent.Up(Right, 2));
        // ButtonUp stays false although finger 2 has lifted, because finger 1 is still down.
        Assert.Equal((true, false, 1), (control.ButtonDown, control.ButtonUp, control.FirstDownTouch.Id));
        // The lifted finger can still be asked for in this frame. In the next one the list holds
        // finger 1 alone.
        Assert.Equal(new(Right, 2, IsDown: false, IsUp: true), control.GetTouch(2));

        Frame(game, null, InputEvent.Move(Right, 1));
        Assert.Equal([new(Right, 1, IsDown: false, IsUp: false)], control.TrackedTouches);
        Assert.Equal((false, true), (control.ButtonDown, control.MouseButton));

        Frame(game, null, InputEvent.Up(Right, 1));
        Assert.Equal((true, false), (control.ButtonUp, control.MouseButton));
    }

    [Fact]
    public void A_camera_that_backs_away_does_not_turn_a_swipe_round()
    {
        using var game = new TestGame();
        var swipe = new Swipe(game, deadZone: 8);

        swipe.Follow(InputEvent.Down(Right), 0);
        // The camera moves between the press and the move. If the press were kept as a point seen
        // from the old place, this shift could outweigh the ten pixels upwards and reverse the
        // swipe. Ten pixels are also just enough to leave the dead zone of 8.
        game.Scene.Camera.Position -= Vector3.UnitZ;
        swipe.Follow(InputEvent.Move(Right - 10 * Vector2.UnitY), 0);

        Assert.True(swipe.Way.Z > 0);
    }

    [Fact]
    public void The_pad_sums_its_held_buttons_and_tells_each_press_of_the_hit_key_once()
    {
        using var game = new TestGame();
        ImmutableArray<DirectionControl> buttons =
        [
            new DirectionControl { DesiredDirection = -Vector3.UnitX }.Around(Left.X, Left.Y, 80, 80),
            new DirectionControl { DesiredDirection = Vector3.UnitZ, IsKey1 = true }.Around(Right.X, Right.Y, 80, 80),
        ];
        var pad = game.Scene.Add(new DirectionPad(buttons));
        // The pad and the view share the same buttons: the view lets them be touched, and the pad
        // reads what they hold.
        game.Scene.Add(new WidgetView(new Widget().With(buttons)));
        Run.Frames(1, game);

        Frame(game, null, InputEvent.Down(Left, 1), InputEvent.Down(Right, 2));
        Assert.Equal((new Vector3(-1, 0, 1), true), (pad.Direction, pad.Key1Down));

        // A frame without events: the key is still held, but its press was told in the frame
        // before and must not come again.
        Frame(game, null);
        Assert.Equal((false, true), (pad.Key1Down, pad.Key1Pressed));

        Frame(game, null, InputEvent.Up(Right, 2));
        Assert.Equal((-Vector3.UnitX, true), (pad.Direction, pad.Key1Up));
    }

    [Fact]
    public void The_chosen_hand_survives_a_restart()
    {
        using var game = new TestGame();
        game.Scene.Add(new WidgetView(new HandednessControl(game).At(400, 300, 320, 56)));
        Run.Frames(1, game);

        // The tap falls in the left part of the control, 50 of its 320 pixels from the edge and
        // halfway down.
        game.Input.PostTap(new(450, 328));
        Run.Frames(1, game);

        // The second game has to read the choice from what the first one stored, as nothing is set
        // on it here.
        using var again = game.StartAgain();
        Assert.Equal(HandednessSettings.LeftHand, again.PlayerSettings.Model.Handedness);
    }

    private static void Frame(Game game, InputTracker? tracker, params ReadOnlySpan<InputEvent> events)
    {
        foreach (var input in events)
            game.Input.Post(input);
        Run.Frames(1, game);
        // Polling comes after the frame that took in the events, once for each frame; a skipped
        // poll makes the tracker miss them.
        tracker?.Poll(game);
    }
}
