namespace Vantaro.Engine;

/// <summary>
/// Which control the keys work. It is the reachable one that was chosen last, so a screen that comes back has its focus where it was.
/// A default control counts as chosen when it first appears.
/// </summary>
public sealed class KeyFocus
{
    private readonly UserInterface ui;
    private readonly List<Control> reachable = [];
    private long choices;

    /// <summary>A list with nothing to focus in it. Arrows that lead nowhere else scroll it.</summary>
    private ScrollView? readingList;

    internal KeyFocus(UserInterface ui) => this.ui = ui;

    public Control? Current { get; private set; }

    /// <summary>The ring appears with the first key and goes when the mouse moves or a finger touches.</summary>
    public bool IsRingShown { get; private set; }

    public IReadOnlyList<Control> Reachable => reachable;

    /// <summary>Lets a screen that is opened anew start on its default control again.</summary>
    public static void Forget(Widget screen)
    {
        foreach (var control in screen.Tree().OfType<Control>())
            control.ChosenAt = 0;
    }

    /// <summary>For what a key of its own has opened: the next Enter then presses, where it would only bring the ring.</summary>
    public void ShowRing() => IsRingShown = true;

    internal void HideRing() => IsRingShown = false;

    internal void Begin()
    {
        reachable.Clear();
        readingList = null;
    }

    internal void Collect(Widget widget)
    {
        if (!widget.IsVisible || !widget.TakesInput)
            return;
        if (widget.IsModal)
            Begin();
        if (widget is Lift { Target: { IsShown: true } lifted })
            Collect(lifted);
        if (widget is Control { IsEnabled: true, IsFocusable: true } control && (widget.LiftedBy is null || !reachable.Contains(control)))
            reachable.Add(control);

        var countBefore = reachable.Count;
        foreach (var child in widget)
            Collect(child);
        if (widget is ScrollView { MaxPosition: > 0 } list && reachable.Count == countBefore)
            readingList = list;
    }

    internal void Settle()
    {
        for (var index = reachable.Count - 1; index >= 0; index--)
        {
            if (reachable[index] is { IsDefault: true, ChosenAt: 0 } newcomer)
                newcomer.ChosenAt = ++choices;
        }

        Current = null;
        foreach (var control in reachable)
        {
            if (control.WantsFocus)
                (control.WantsFocus, control.ChosenAt) = (false, ++choices);
            if (Current is null || control.ChosenAt > Current.ChosenAt)
                Current = control;
        }
    }

    /// <returns>Whether the widgets have taken the event.</returns>
    internal bool Take(in InputEvent input)
    {
        if (input is { Kind: InputKind.KeyDown, Key: Key.Escape })
            IsRingShown = true;
        if (Current is not { CanAct: true } current || (input.Key == Key.Space && ui.IsSpaceAtPlay))
            return false;
        if (input.Kind == InputKind.Text)
            return current.OnText(input.Text!);

        // A held Enter must not answer the dialog that it has just opened.
        var confirms = input.Key is Key.Enter or Key.Space;
        if (input.Kind != InputKind.KeyDown && (input.Kind != InputKind.KeyRepeat || confirms))
            return false;

        if (IsRingShown || current.IsDefault || current is TextField)
        {
            if ((confirms && ui.IsHasty(input, current)) || current.OnKey(input.Key) || Move(current, input.Key))
                return IsRingShown = true;
        }
        else if (input.Key is Key.Enter or Key.Tab || DirectionOf(input.Key) != Vector2.Zero)
        {
            return IsRingShown = true;
        }
        return false;
    }

    private static Vector2 DirectionOf(Key key) => key switch
    {
        Key.Left => -Vector2.UnitX,
        Key.Right => Vector2.UnitX,
        Key.Up => -Vector2.UnitY,
        Key.Down => Vector2.UnitY,
        _ => Vector2.Zero,
    };

    private bool Move(Control from, Key key)
    {
        var direction = DirectionOf(key);
        if (key == Key.Tab)
            Choose(reachable[(reachable.IndexOf(from) + (ui.App.Input.IsHeld(Key.Shift) ? reachable.Count - 1 : 1)) % reachable.Count]);
        else if (direction == Vector2.Zero)
            return false;
        else if (from.FindParent<ScrollView>() is { } list && Nearest(from, direction, list) is { } nextRow)
            Choose(nextRow);
        else if (Nearest(from, direction, null) is { } neighbour)
            Choose(neighbour);
        else
            readingList?.TurnWheel(Vector2.Dot(direction, readingList.Axes));
        return true;
    }

    private static void Choose(Control control)
    {
        control.Focus();
        control.FindParent<ScrollView>()?.Reveal(control);
    }

    private Control? Nearest(Control from, Vector2 direction, Widget? within)
    {
        var origin = from.ScreenRect;
        var across = Vector2.One - Vector2.Abs(direction);
        var (nearest, lowestCost) = ((Control?)null, float.MaxValue);
        foreach (var control in reachable)
        {
            var rect = control.ScreenRect;
            var between = rect.Center - origin.Center;
            var gaps = Vector2.Abs(between) - (rect.Size + origin.Size) / 2;
            var (ahead, aside) = (Vector2.Dot(gaps, Vector2.Abs(direction)), Vector2.Dot(gaps, across));
            var isBeside = ahead < -0.5f * Vector2.Dot(Vector2.Min(rect.Size, origin.Size), Vector2.Abs(direction)) && aside > ahead;
            // A control that is partly level with this one, but far off to the side, is not where the arrow points either.
            isBeside |= ahead < 0 && aside > Vector2.Dot(rect.Size + origin.Size, across);
            if (Vector2.Dot(between, direction) < 1 || isBeside || (within is not null && !control.IsInside(within)))
                continue;

            // What lies straight ahead wins over what is nearer but off to the side.
            var cost = Math.Max(ahead, 0) + 3 * Math.Max(aside, 0) + 0.1f * (between * across).Length();
            if (cost < lowestCost)
                (nearest, lowestCost) = (control, cost);
        }
        return nearest;
    }
}
