/*
 * Shows what the style sheet does to stars, buttons and titles. Page makes one sample for each
 * style whose name has a given prefix, and each page belongs to a tab button; the tab controller
 * switches between them, while the three layers lie in one panel. UIStyleChangerButton swaps the
 * whole sheet, so that the samples can be compared under both.
 */
namespace Vantaro.Workbench;

/// <summary>The classes of the style sheet behind tabs, and a button that changes the sheet.</summary>
public sealed class StylesBench : Bench
{
    public override void Build(Game game)
    {
        var title = new Label("TRAINING", TextStyles.Display(44));
        var stars = new UITabButton(new Tab("Stars", "star"), Page("Star.", game, () => new Sprite().Sized(96)))
        {
            ActiveSpriteName = "check",
        };
        var buttons = new UITabButton("Buttons", Page("Button.", game, () => new Button("OK").Sized(190, 80)));
        var titles = new UITabButton("Titles", Page("Train.", game, () => new Label("Topspin", TextStyles.Display(44))))
        {
            // The title stands outside the pages and takes the first style while its tab is
            // active, the second while it is not.
            Styles = [new(title, "Train.TitleLabel", "Train.TitleLabel.NotActive")],
        };
        var tabs = new UITabController(stars, buttons, titles);
        game.Scene.Add(new WidgetView(new Widget
        {
            WidgetsBench.Backdrop(),
            title.At(24, 24, 300, 56),
            tabs.At(380, 24, 520, 56),
            new UIStyleChangerButton(game, nameof(UIStyle), "Gilded").At(1000, 24, 256, 56),
            new Panel { stars.Layer, buttons.Layer, titles.Layer }.At(24, 120, 1232, 400),
            new Label("WITH A GRADIENT", TextStyles.Word(64, Palette.Gold) with { HasGradient = true }).At(24, 560, 1232, 100),
        }));

        Button("Buttons", () => tabs.SelectTab(buttons));
        Button("Titles", () => tabs.SelectTab(titles));
    }

    /// <summary>
    /// The dot in the prefix keeps out names that merely begin with the same letters, and case
    /// counts. The sample is a function because every column needs a widget of its own to style.
    /// The names come from the sheet in use when the page is built; a later change of sheet doesn't
    /// list them anew.
    /// </summary>
    private static Row Page(string prefix, Game game, Func<Widget> sample) => new Row(20).With(game.Styles.Sheet.Styles
        .Where(style => style.StyleName.StartsWith(prefix, StringComparison.Ordinal))
        .Select(style => new Column(24)
        {
            sample().With(new UIStyledItem(style.StyleName)),
            new Label(style.StyleName, TextStyles.Body(20)),
        }.Sized(224, 0)));
}

/// <summary>Goes through some style sheets, one with each press.</summary>
public sealed class UIStyleChangerButton : Button
{
    private readonly Game game;
    private readonly ImmutableArray<string> styleNames;
    private int currentStyle;

    /// <summary>
    /// Needs at least one name, as the first is applied right here: making the button already
    /// changes the game's sheet.
    /// </summary>
    public UIStyleChangerButton(Game game, params ImmutableArray<string> styleNames) : base("", kind: ButtonKind.Violet, icon: "swap")
    {
        (this.game, this.styleNames) = (game, styleNames);
        Apply();
    }

    protected override void OnPressed()
    {
        // Starts over after the last name: with two, the index goes 0, 1, 0.
        currentStyle = (currentStyle + 1) % styleNames.Length;
        Apply();
    }

    private void Apply()
    {
        // The caption is also the key for the sheet, so the button shows the name of the one in
        // use.
        Text = styleNames[currentStyle];
        game.Styles.ChangeStyle(Text);
    }
}
