using System.Globalization;

namespace Vantaro.Engine;

/// <summary>What a text input does: one line with a caret, typed into while it has the focus.</summary>
public abstract class TextField : Control
{
    private string text = "";
    private int caret;
    private int firstShown;
    private float blinkTime;

    protected TextField(TextStyle style)
    {
        Label = new Label("", style, Align.Start) { ObeysMarks = false };
        Add(Label);
    }

    /// <summary>Setting it tells nobody, and puts the caret at the end.</summary>
    public string Text
    {
        get => text;
        set => Show(value, value.Length);
    }

    public int MaxLength { get; set; } = 64;

    /// <summary>Of a longer text only so many characters are seen, and they follow the caret.</summary>
    public int ShownLength { get; init; } = int.MaxValue;

    /// <summary>Shows a dot for each character.</summary>
    public bool IsSecret { get; init; }

    /// <summary>Characters that can't be typed. Neither can line breaks and direction marks.</summary>
    public string Forbidden { get; set; } = "";

    public Action<string>? OnChange { get; set; }

    /// <summary>Told when Enter is pressed.</summary>
    public Action? OnSubmit { get; set; }

    protected Label Label { get; }

    /// <summary>Where the caret stands in the area, or null while it isn't seen.</summary>
    protected float? CaretX => HasFocus && blinkTime % 1 < 0.6f ? XOf(caret) : null;

    // The caret steps over what looks like one character as a whole: a surrogate pair, a joined emoji.
    private int BeforeCaret => StringInfo.ParseCombiningCharacters(Text).LastOrDefault(start => start < caret);
    private int AfterCaret => caret + StringInfo.GetNextTextElementLength(Text, caret);

    protected internal override void OnPointerDown(Vector2 point)
    {
        (caret, blinkTime) = (firstShown, 0);
        while (caret < firstShown + Label.Text.Length && point.X > (XOf(caret) + XOf(AfterCaret)) / 2)
            caret = AfterCaret;
    }

    protected internal override bool OnText(string text)
    {
        var typed = string.Concat(TypedText.Characters(text, Forbidden).Take(MaxLength - Text.EnumerateRunes().Count()));
        Replace(caret, 0, typed);
        return true;
    }

    protected internal override bool OnKey(Key key)
    {
        blinkTime = 0;
        switch (key)
        {
            case Key.Backspace when caret > 0:
                Replace(BeforeCaret, caret - BeforeCaret, "");
                break;
            case Key.Delete when caret < Text.Length:
                Replace(caret, AfterCaret - caret, "");
                break;
            case Key.Left or Key.Right:
                caret = key == Key.Left ? BeforeCaret : AfterCaret;
                break;
            case Key.Home or Key.End:
                caret = key == Key.Home ? 0 : Text.Length;
                break;
            case Key.Enter:
                OnSubmit?.Invoke();
                break;
        }
        Show(text, caret);
        // Letters and blanks arrive as text; as keys they must mean nothing to the game meanwhile.
        return key is not (Key.Up or Key.Down or Key.Tab or Key.Escape);
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        blinkTime += seconds;
    }

    private void Replace(int start, int length, string text)
    {
        if (length == 0 && text.Length == 0)
            return;
        Show(Text.Remove(start, length).Insert(start, text), start + text.Length);
        blinkTime = 0;
        OnChange?.Invoke(Text);
    }

    private void Show(string whole, int caretAt)
    {
        (text, caret) = (whole, caretAt);
        var length = Math.Min(ShownLength, text.Length);
        firstShown = Math.Min(Math.Clamp(firstShown, caret - length, caret), text.Length - length);
        Label.Text = IsSecret ? new string('•', length) : text.Substring(firstShown, length);
    }

    private float XOf(int index)
    {
        var drawn = 0;
        foreach (var character in Label.Text.AsSpan(0, Math.Clamp(index - firstShown, 0, Label.Text.Length)))
            drawn += TextShaper.IsDrawn(character) ? 1 : 0;
        var letters = Label.Layout.Letters;
        return Label.Bounds.X + (drawn < letters.Length ? letters[drawn].Position.X : Label.Layout.Size.X);
    }
}
