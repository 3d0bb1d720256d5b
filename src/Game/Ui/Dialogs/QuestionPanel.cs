namespace Vantaro;

/// <summary>A dialog's text with one or two buttons under it. A longer text makes it higher, around its middle.</summary>
public sealed class QuestionPanel : DialogFrame
{
    private const float Width = 640;
    private const float TextWidth = 568;
    private const float SmallestTextHeight = 112;
    private const float LargestTextHeight = 420;

    private readonly Label text = new() { Wraps = true };
    private readonly Button yes;
    private readonly Button no;

    public QuestionPanel(Action onYes, Action onNo) : base(onClose: onNo)
    {
        yes = new Button("", onYes, ButtonKind.Orange);
        no = new Button("", onNo).Sized(280, 80);
        Size = new Vector2(Width, 0);
        Add(new Column(18) { text, new Row(24) { no, yes } });
    }

    public Button WayOut => no.IsVisible ? no : yes;

    /// <param name="noText">Null for a dialog with one button.</param>
    public void Ask(string? title, string body, string yesText, string? noText, bool hasClose = false)
    {
        Title = title ?? "";
        text.Text = body;
        yes.ShowAnswer(yesText);
        yes.Size = new Vector2(noText is null ? 300 : 280, 80);
        no.ShowAnswer(noText ?? "");
        no.IsVisible = noText is not null;
        yes.IsGuarded = no.IsGuarded = no.IsVisible;
        Close.IsVisible = hasClose;
    }

    /// <summary>Sizes the panel for its text; it must be on the screen for that.</summary>
    public void Fit()
    {
        var large = TextStyles.Body(32).Colored(Color.White);
        text.Size = Vector2.Zero;
        text.Style = large;
        if (text.Measure(TextWidth).Y > 3 * large.Size * large.LineSpacing)
            text.Style = large with { Size = 24 };
        text.Size = new Vector2(TextWidth, Math.Clamp(text.Measure(TextWidth).Y + 16, SmallestTextHeight, LargestTextHeight));
        Size = new Vector2(Width, MathF.Ceiling(text.Size.Y / 2) * 2 + 218);
    }
}
