namespace Vantaro.Engine;

/// <summary>What a text input does: one line with a caret, typed into while it has the focus.</summary>
public abstract class TextField : Control
{
    private int caret;
    private float blinkTime;

    protected TextField(TextStyle style)
    {
        Label = new Label("", style, Align.Start) { ObeysMarks = false };
        Add(Label);
    }

    /// <summary>Setting it tells nobody, and puts the caret at the end.</summary>
    public string Text
    {
        get => Label.Text;
        set => (Label.Text, caret) = (value, value.Length);
    }

    public int MaxLength { get; set; } = 64;

    /// <summary>Characters that can't be typed. Neither can line breaks and what lies outside the fonts' range, such as emoji.</summary>
    public string Forbidden { get; set; } = "";

    public Action<string>? OnChange { get; set; }

    /// <summary>Told when Enter is pressed.</summary>
    public Action? OnSubmit { get; set; }

    protected Label Label { get; }

    /// <summary>Where the caret stands in the area, or null while it isn't seen.</summary>
    protected float? CaretX => HasFocus && blinkTime % 1 < 0.6f ? XOf(caret) : null;

    protected internal override void OnPointerDown(Vector2 point)
    {
        (caret, blinkTime) = (0, 0);
        while (caret < Text.Length && point.X > (XOf(caret) + XOf(caret + 1)) / 2)
            caret++;
    }

    protected internal override bool OnText(string text)
    {
        var typed = string.Concat(text.Where(CanHold).Take(MaxLength - Text.Length));
        Replace(caret, 0, typed);
        return true;
    }

    protected internal override bool OnKey(Key key)
    {
        blinkTime = 0;
        switch (key)
        {
            case Key.Backspace when caret > 0:
                Replace(caret - 1, 1, "");
                break;
            case Key.Delete when caret < Text.Length:
                Replace(caret, 1, "");
                break;
            case Key.Left or Key.Right:
                caret = Math.Clamp(caret + (key == Key.Left ? -1 : 1), 0, Text.Length);
                break;
            case Key.Home or Key.End:
                caret = key == Key.Home ? 0 : Text.Length;
                break;
            case Key.Enter:
                OnSubmit?.Invoke();
                break;
        }
        // Letters and blanks arrive as text; as keys they must mean nothing to the game meanwhile.
        return key is not (Key.Up or Key.Down or Key.Tab or Key.Escape);
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        blinkTime += seconds;
    }

    private bool CanHold(char character) => !char.IsControl(character) && !char.IsSurrogate(character) && !Forbidden.Contains(character);

    private void Replace(int start, int length, string text)
    {
        if (length == 0 && text.Length == 0)
            return;
        Label.Text = Text.Remove(start, length).Insert(start, text);
        (caret, blinkTime) = (start + text.Length, 0);
        OnChange?.Invoke(Text);
    }

    private float XOf(int index)
    {
        var letters = Label.Layout.Letters;
        return Label.Bounds.X + (index < letters.Length ? letters[index].Position.X : Label.Layout.Size.X);
    }
}
