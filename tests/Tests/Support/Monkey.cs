namespace Vantaro.Tests;

/// <summary>
/// Does to a game what an impatient player might, at any moment: taps, keys, drags, typing, minimising, resizing, and playing on.
/// It is curious: what it has pressed least tempts it most, and so it finds the screens that lie deep.
/// </summary>
/// <param name="hasPointer">Without one it has the keys alone.</param>
public sealed class Monkey(TestGame game, int seed, bool hasPointer = true)
{
    private const float LongestPlaySeconds = 90;

    private static readonly ImmutableArray<Key> Keys =
        [Key.Escape, Key.Escape, Key.Enter, Key.Enter, Key.Space, Key.Up, Key.Down, Key.Left, Key.Right, Key.Tab, Key.Backspace];

    private readonly Random random = new(seed);
    private readonly Dictionary<string, int> presses = [];

    /// <summary>Called whenever it has waited.</summary>
    public Action Watch { get; set; } = () => { };

    private bool IsInPlay => game.Top is null or GameScreen
        && game.Scene.FindAll<MatchControllerUiInteface>().Any(match => !match.IsGameWon && match is Component { IsActive: true });

    /// <summary>One deed, then no frame, one, or some: so deeds also meet in the same frame.</summary>
    public void Act()
    {
        switch (random.Next(24))
        {
            case < 12 when IsInPlay && random.Next(3) > 0:
                PlayOn();
                break;
            case < 12 when hasPointer:
                game.Input.PostTap(SomeControl());
                break;
            case < 12:
                PressSomeControlByKeys();
                break;
            case < 16:
                game.Input.PostKeyPress(Keys[random.Next(Keys.Length)]);
                break;
            case < 20 when hasPointer:
                game.Input.Post(SomePointerEvent());
                break;
            case 20:
                game.Input.Post(InputEvent.Typed("W龙[ł\n"));
                break;
            case 21:
                Minimise();
                break;
            case 22:
                game.Screen = new Screen(random.Next(640, 2560), random.Next(480, 1440));
                break;
            case 23:
                Wait(random.Next(180));
                break;
        }
        Wait(random.Next(3) == 0 ? random.Next(30) : random.Next(2));
    }

    /// <summary>Seeks the way out by keys: Escape, and Enter where that has changed nothing. From a pause it leaves the match.</summary>
    public void StepBack()
    {
        var before = (game.Scene, game.Top);
        if (game.Top is PauseDialog)
            game.Press(Key.Left);
        else
            game.Press(Key.Escape);
        Wait(20);
        if (before != (game.Scene, game.Top))
            return;
        game.Press(Key.Enter);
        Wait(20);
    }

    public void Wait(int frames)
    {
        Run.Frames(frames, game);
        Watch();
    }

    /// <summary>With a good or a poor hand, to the end of the match or for a moment.</summary>
    private void PlayOn()
    {
        game.Input.PostReleaseOfAll();
        var script = new ScriptedPlayer(random.Next()) { UsesKeys = !hasPointer, Returns = random.Next(3) > 0, AimsAway = true };
        Component hand = game.Scene.Add<Component>(game.Scene.Find<RacketHand>() is null ? script : new ScriptedHand(random.Next()));
        for (var left = LongestPlaySeconds * random.NextSingle(); left > 0 && IsInPlay; left -= 0.5f)
            Wait(30);
        hand.Destroy();
    }

    private void Minimise()
    {
        game.Input.PostReleaseOfAll();
        game.SetSuspended(true);
        game.Clock.ShiftCalendar(TimeSpan.FromMinutes(random.Next(4) == 0 ? 300 : 0));
        game.SetSuspended(false);
    }

    private void PressSomeControlByKeys()
    {
        if (Choose(game.Ui.Focus.Reachable) is not { } goal)
            return;
        game.TabTo(goal);
        game.Input.PostKeyPress(goal is Pressable || random.Next(3) == 0 ? Key.Enter : random.Next(2) == 0 ? Key.Left : Key.Right);
    }

    private InputEvent SomePointerEvent() => random.Next(4) switch
    {
        0 => InputEvent.Down(SomeControl(), pointer: random.Next(2)),
        1 => InputEvent.Move(SomePoint(), pointer: random.Next(2)),
        2 => InputEvent.Up(SomeControl(), pointer: random.Next(2)),
        _ => InputEvent.Wheel(SomePoint(), Vector2.UnitY),
    };

    private Vector2 SomePoint() => new Vector2(random.NextSingle(), random.NextSingle()) * game.Screen.Size;

    private Vector2 SomeControl()
    {
        var controls = game.ShownWidgets.OfType<Control>().Where(each => game.Ui.WidgetAt(each.ScreenRect.Center) == each).ToList();
        return Choose(controls) is { } control ? control.ScreenRect.Center * game.Ui.PixelsPerUnit : SomePoint();
    }

    private Control? Choose(IReadOnlyList<Control> controls)
    {
        var chosen = controls.MinBy(each => (1 + presses.GetValueOrDefault(NameOf(each))) * random.NextSingle() / (each.IsDefault ? 3 : 1));
        if (chosen is not null)
            presses[NameOf(chosen)] = presses.GetValueOrDefault(NameOf(chosen)) + 1;
        return chosen;
    }

    private string NameOf(Control control) => $"{game.Top?.GetType().Name} {control.GetType().Name} {control.Name} {control.Bounds.Min}";
}
