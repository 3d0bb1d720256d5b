namespace Vantaro;

/// <summary>The back button and the title at a screen's upper left. It stays in place while the other parts slide in.</summary>
public sealed class ScreenHeader : Widget
{
    private readonly Label title = new Label("", TextStyles.Title, Align.Start).At(100, 20, 640, 58, Hang.TopLeft);

    /// <param name="onBack">Without it the button does what the back key does.</param>
    public ScreenHeader(string title = "", Action? onBack = null)
    {
        Title = title;
        Back = Button.WithIcon("back", onBack ?? (() => ((Game)Ui!.App).Navigation.GoBack())).At(24, 20, 56, 54, Hang.TopLeft);
        Back.Sound = onBack is null ? null : "back";
        this.With(Back, this.title);
    }

    public Button Back { get; }

    public string Title
    {
        get => title.Text;
        set
        {
            title.Text = value;
            // Chinese characters fill their whole line, and look much larger than capitals.
            title.Style = TextStyles.Title with { Size = value.Any(FontSet.IsChinese) ? 35 : 44 };
        }
    }
}
