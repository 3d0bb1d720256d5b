namespace Vantaro.Tests;

// Uses the screen as a player does: with real pointer events, and only what can be seen.
public sealed partial class TestGame
{
    /// <summary>All that is visible, from below, also under a dialog's veil.</summary>
    public IEnumerable<Widget> ShownWidgets
    {
        get
        {
            Ui.Arrange();
            return Ui.Roots.SelectMany(root => root.Tree()).Where(widget => widget.IsShown).ToList();
        }
    }

    public IEnumerable<string> ShownTexts => ShownWidgets.OfType<Label>().Select(label => label.Text).Where(text => text.Length > 0);

    /// <summary>A text on the control that has the keys, or else its name.</summary>
    public string? Focused => Ui.Focus.Current is { } control
        ? control.Tree().OfType<Label>().FirstOrDefault(label => label.IsShown && label.Text.Length > 0)?.Text ?? control.ToString()
        : null;

    public bool Shows(string textOrName) => ShownWidgets.Any(widget => Matches(widget, textOrName));

    /// <summary>The topmost visible widget with this text or name.</summary>
    public Widget Find(string textOrName) => ShownWidgets.LastOrDefault(widget => Matches(widget, textOrName))
        ?? throw new InvalidOperationException($"\"{textOrName}\" is not on the screen. It shows: {string.Join(" | ", ShownTexts)}");

    public void Tap(string textOrName) => Tap(Find(textOrName));

    /// <summary>Scrolls to a widget, taps it and runs that frame. Fails when its control is covered or off the screen.</summary>
    public void Tap(Widget widget)
    {
        var control = widget as Control ?? widget.FindParent<Control>();
        ReadBeforePress(control);
        if (widget.FindParent<ScrollView>() is { } list && !list.ScreenRect.Contains(widget.ScreenRect.Center))
            list.ScrollTo(widget, Align.Center, atOnce: true);
        Ui.Arrange();

        var point = widget.ScreenRect.Center;
        var hit = new Rect(Vector2.Zero, Ui.Size).Contains(point) ? Ui.WidgetAt(point) : null;
        Assert.True(control is null || hit == control, $"A tap at {widget} reaches {hit?.ToString() ?? "nothing"}.");
        Input.PostTap(point * Ui.PixelsPerUnit);
        Run.Frames(1, this);
    }

    /// <summary>Between two points in interface units, over some frames.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Input.Post(InputEvent.Down(from * Ui.PixelsPerUnit));
        for (var frame = 1; frame <= frames; frame++)
        {
            Input.Post(InputEvent.Move(Vector2.Lerp(from, to, (float)frame / frames) * Ui.PixelsPerUnit));
            Run.Frames(1, this);
        }
        Input.Post(InputEvent.Up(to * Ui.PixelsPerUnit));
        Run.Frames(1, this);
    }

    public void Type(string text)
    {
        Input.Post(InputEvent.Typed(text));
        Run.Frames(1, this);
    }

    /// <summary>Fails when, in any shape of window, a text is cut off, lacks a letter, leaves the screen or lies on another.</summary>
    public void AssertTextsFit()
    {
        var faults = TextFaults.InAllWindows(this);
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Nobody reads a price or a question in less time.</summary>
    private void ReadBeforePress(Control? control)
    {
        if (control is { IsGuarded: true })
            Run.For(0.3f, this);
    }

    private static bool Matches(Widget widget, string textOrName) => widget.Name == textOrName || (widget as Label)?.Text == textOrName;
}
