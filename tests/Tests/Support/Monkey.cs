namespace Vantaro.Tests;

/// <summary>Does to a game what an impatient player might, at any moment: taps, keys, drags, typing, minimising, resizing.</summary>
public sealed class Monkey(TestGame game, int seed)
{
    private static readonly ImmutableArray<Key> Keys =
        [Key.Escape, Key.Escape, Key.Enter, Key.Enter, Key.Space, Key.Up, Key.Down, Key.Left, Key.Right, Key.Tab, Key.Backspace];

    private readonly Random random = new(seed);

    /// <summary>One deed, then no frame, one, or some: so deeds also meet in the same frame.</summary>
    public void Act()
    {
        switch (random.Next(20))
        {
            case < 9:
                game.Input.PostTap(SomeControl());
                break;
            case < 14:
                game.Input.PostKeyPress(Keys[random.Next(Keys.Length)]);
                break;
            case 14:
                game.Input.Post(InputEvent.Down(SomeControl(), pointer: random.Next(2)));
                break;
            case 15:
                game.Input.Post(InputEvent.Move(SomePoint(), pointer: random.Next(2)));
                break;
            case 16:
                game.Input.Post(InputEvent.Up(SomeControl(), pointer: random.Next(2)));
                break;
            case 17:
                game.Input.Post(random.Next(2) == 0 ? InputEvent.Typed("W龙[ł\n") : InputEvent.Wheel(SomePoint(), Vector2.UnitY));
                break;
            case 18:
                Minimise();
                break;
            default:
                game.Screen = new Screen(random.Next(640, 2560), random.Next(480, 1440));
                break;
        }
        Run.Frames(random.Next(3) == 0 ? random.Next(30) : random.Next(2), game);
    }

    private void Minimise()
    {
        game.Input.PostReleaseOfAll();
        game.SetSuspended(true);
        game.Clock.ShiftCalendar(TimeSpan.FromMinutes(random.Next(4) == 0 ? 300 : 0));
        game.SetSuspended(false);
    }

    private Vector2 SomePoint() => new Vector2(random.NextSingle(), random.NextSingle()) * game.Screen.Size;

    private Vector2 SomeControl()
    {
        var controls = game.ShownWidgets.OfType<Control>().Where(each => game.Ui.WidgetAt(each.ScreenRect.Center) == each).ToList();
        return controls.Count == 0 ? SomePoint() : controls[random.Next(controls.Count)].ScreenRect.Center * game.Ui.PixelsPerUnit;
    }
}
