/*
 * Exercises the window's event handling, the rehearsal and the game loop. For input, a test pushes
 * events into SDL's queue, WindowEvents posts them to the game, and the game's next frame makes
 * them take effect, so these three steps must come in that order. The crash test runs the real
 * loop with a launch that fails on its first start and quits on its second.
 */
using SDL;
using static SDL.SDL_EventType;

namespace Vantaro.Plays;

public sealed class WindowTests
{
    [Fact]
    public void Quick_clicks_fingers_and_keys_all_arrive_in_their_order()
    {
        using var screen = new OffscreenWindow();
        using var game = new ScratchGame();

        Push(Click(SDL_EVENT_MOUSE_BUTTON_DOWN));
        Push(Click(SDL_EVENT_MOUSE_BUTTON_UP));
        // Finger ids are arbitrary, so they are mapped to pointers 1 and 2 in the order of
        // touching, and lifting 77 must give pointer 1 again. The place comes as a fraction of the
        // window: 0.5 of 1280 is 640, 0.25 of 720 is 180.
        Push(Finger(SDL_EVENT_FINGER_DOWN, 77));
        Push(Finger(SDL_EVENT_FINGER_DOWN, 5));
        Push(Finger(SDL_EVENT_FINGER_UP, 77));
        Push(new SDL_Event { key = { type = SDL_EVENT_KEY_DOWN, scancode = SDL_Scancode.SDL_SCANCODE_AC_BACK } });
        new WindowEvents(screen.Window).PostTo(game);
        game.Frame(ScratchGame.FrameSeconds);

        // The time is set to zero, since it is no part of what is compared here.
        Assert.Equal(
            [
                InputEvent.Down(new(10, 20)), InputEvent.Up(new(10, 20)),
                InputEvent.Down(new(640, 180), 1), InputEvent.Down(new(640, 180), 2), InputEvent.Up(new(640, 180), 1),
                InputEvent.KeyDown(Key.Escape),
            ],
            game.Input.Events.ToArray().Select(input => input with { Time = 0 }));
    }

    [Fact]
    public void Pasting_types_one_line_as_far_as_the_field_holds_it()
    {
        using var screen = new OffscreenWindow();
        using var game = new ScratchGame();
        var events = new WindowEvents(screen.Window);
        var field = new TextInput("A") { MaxLength = 6 };
        game.Scene.Add(new WidgetView(field));
        game.Frame(ScratchGame.FrameSeconds);
        events.PostTo(game);

        // The field holds "A", so without the line break the text would become "Ada Lovelace", of
        // which six characters fit.
        SDL3.SDL_SetClipboardText("da\n Lovelace");
        // Here just the keycode names the key, but for the back key above just the scancode, so
        // WindowEvents has to heed both.
        Push(new SDL_Event { key = { type = SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_V, mod = SDL_Keymod.SDL_KMOD_LCTRL } });
        events.PostTo(game);
        game.Frame(ScratchGame.FrameSeconds);

        Assert.Equal("Ada Lo", field.Text);
    }

    [Fact]
    public async Task The_rehearsal_runs_to_its_end()
    {
        using var rehearsal = new Rehearsal(isFirstStart: true);

        Assert.Null(await Record.ExceptionAsync(() => rehearsal.Completion));
    }

    [Fact]
    public void A_crash_leaves_a_report_and_the_game_starts_again()
    {
        // This game is here for its data folder, which the launch below uses too.
        using var folder = new ScratchGame();
        using var window = new Window(Screen.Design, isOffscreen: true);
        using var presenter = new Presenter(window, GraphicsQuality.Lowest);
        var launch = new CrashingOnce(new CommandLine { DataFolder = folder.DataFolder });

        // Returns once the second start has quit; a loop that did not start again would leave
        // Starts at 1.
        new GameLoop(window, presenter, launch).Run();

        Assert.Equal(2, launch.Starts);
        var report = Assert.Single(Directory.GetFiles(Path.Combine(folder.DataFolder, "crashes")));
        Assert.Contains("the net has fallen over", File.ReadAllText(report));
    }

    /// <summary>
    /// SDL copies the event into its queue, so the address of the parameter need not outlive the
    /// call.
    /// </summary>
    private static unsafe void Push(SDL_Event next) => Assert.True(SDL3.SDL_PushEvent(&next));

    private static SDL_Event Click(SDL_EventType type)
        => new() { button = { type = type, button = (byte)SDLButton.SDL_BUTTON_LEFT, x = 10, y = 20 } };

    private static SDL_Event Finger(SDL_EventType type, ulong id)
        => new() { tfinger = { type = type, fingerID = (SDL_FingerID)id, x = 0.5f, y = 0.25f } };

    private sealed class CrashingOnce(CommandLine line) : Launch(line)
    {
        public int Starts { get; private set; }

        /// <summary>
        /// The scene's first frame does the deed: a crash at start 1, quitting at start 2, which
        /// ends the loop.
        /// </summary>
        public override void OpenFirstScene(Game game)
            => game.Scene.Add(new EachFrame(++Starts == 1 ? Crash : game.Quit));

        private static void Crash() => throw new InvalidOperationException("the net has fallen over");
    }
}
