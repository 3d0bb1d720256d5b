/*
 * Shows the common widgets side by side on one screen, to be looked at more than used. Build sets
 * a header and a row of counters above three columns, and a static method makes each column with
 * fixed sample values. Backdrop is shared with other benches.
 */
namespace Vantaro.Workbench;

/// <summary>Every common widget in every state.</summary>
public sealed class WidgetsBench : Bench
{
    /// <summary>
    /// The columns reach from 24 to 424, 464 to 840 and 880 to 1256, with 40 between them; who
    /// widens one has to move its neighbour.
    /// </summary>
    public override void Build(Game game) => game.Scene.Add(new WidgetView(new Widget
    {
        Backdrop(),
        new ScreenHeader("TITLE"),
        new Row(14, Align.End) { Counter("coin", "128450"), Counter("cash", "1265"), EnergyCounter() }.At(656, 26, 600, 44, Hang.TopRight),
        Buttons().At(24, 106, 400, 590, Hang.Left),
        Lists().At(464, 106, 376, 590),
        Panels().At(880, 110, 376, 586, Hang.Right),
    }));

    /// <summary>
    /// A new box at each call, because callers pad it and put their own widgets into it.
    /// </summary>
    public static Box Backdrop() => new(new BoxStyle(Color.Hex(0x232476), Color.Hex(0x16154E)));

    /// <summary>
    /// The eight samples fill four rows of two. Their width of 0 leaves it to the grid how wide
    /// they get.
    /// </summary>
    private static Column Buttons() => new(16, Align.Start)
    {
        Note("orange: the next step, once on a screen"),
        new Button("PLAY", kind: ButtonKind.Orange, icon: "play").Sized(0, 104),
        Note("others, a switch, and not possible now"),
        new Grid(2, 16) { Gap = new Vector2(16, 22) }.With(
            new Button("BLUE").Sized(0, 72),
            new Button("TEAL", kind: ButtonKind.Teal).Sized(0, 72),
            new Button("训练", kind: ButtonKind.Violet, icon: "target").Sized(0, 72),
            new Button("DONE", kind: ButtonKind.Green, icon: "check").Sized(0, 72),
            new Button("GIFT", kind: ButtonKind.Gold, icon: "present").Sized(0, 72),
            new Button("Quit", kind: ButtonKind.Red) { Detail = "Forfeit" }.Sized(0, 72),
            new Toggle("SWITCH").Sized(0, 72),
            new Button("NOT NOW") { IsEnabled = false }.Sized(0, 72)),
    };

    /// <summary>
    /// Twelve rows of 64 need 768 and the view is 252 high, so there is something to scroll.
    /// Counting starts at 1 because the number is shown as the place.
    /// </summary>
    private static Column Lists() => new(12, Align.Start)
    {
        Note("tabs: white is chosen"),
        new Tabs(["World", "Poland", new Tab("Friends")]),
        Note("rows: your own is green"),
        new ScrollView(new Column().Padded(0, 4).With(Enumerable.Range(1, 12).Select(Place))).Sized(0, 252),
        new TextInput("Łukasz") { MaxLength = 16 }.Sized(0, 64),
        new Slider(0.64f),
        new Row(12) { new Pill("token", "12 480"), new Pill("clock", "02:14"), new LoadingRing().Sized(40) },
    };

    /// <summary>
    /// The three parts are stacked by hand: the dialog ends at 300, the panel goes from 320 to 476
    /// and the bubble from 498 to 564. The dialog's callback is empty, so it stays where it is.
    /// </summary>
    private static Widget Panels() => new()
    {
        new DialogFrame("Header", () => { })
        {
            new Column(12)
            {
                // The text grows and takes the height that is left, which keeps the buttons at the
                // bottom.
                new Label("Text of 24, on the panel of [FFFF00]every[-] dialog.", TextStyles.Body(24)) { Wraps = true }.Growing(),
                new Row(16) { new Button("NO").Sized(0, 66).Growing(), new Button("YES", kind: ButtonKind.Green).Sized(0, 66).Growing() },
            },
        }.At(0, 0, 376, 300),
        new Panel
        {
            new Label("Panel", TextStyles.Display(28), Align.Start).At(20, 14, 200, 32),
            new Label("Never below 18", TextStyles.Body(18), Align.Start).At(20, 48, 200, 24),
            new Card { new Sprite("paddle3").Sized(60) }.At(276, 16, 80, 76),
            new Bar { Fill = 0.66f }.At(20, 84, 236, 16),
            new Bar(Boxes.BlueFill) { Fill = 0.4f, Gain = 0.55f }.At(20, 112, 160, 24),
            new Bar(Boxes.RedFill) { Fill = 0.5f, IsReversed = true }.At(196, 112, 160, 24),
        }.At(0, 320, 376, 156),
        new SpeechBubble(new Vector2(60, 88), 20) { new Label("Win three in a row!", TextStyles.Dark(26)) }.At(0, 498, 376, 66),
    };

    /// <summary>
    /// The place decides everything in the row. Place 2 stands for the player, with a style and a
    /// name of its own, and has 13,000 - 2 * 517 = 11,966 points; by place 12 they are down to
    /// 6,796, so the list stays in order.
    /// </summary>
    private static Card Place(int place) => new Card(style: place == 2 ? Boxes.Yours : Boxes.Glass)
    {
        new Row(12)
        {
            // The first place alone gets a golden box behind its number.
            new Box(place == 1 ? Boxes.Gold.Rounded(12) : Boxes.Well.Rounded(12)) { new Label($"{place}.", TextStyles.Outlined(25)) }
                .Sized(52, 42),
            new Sprite(GameConstants.CountryForFlag(place + 6).SpriteName).Sized(46, 31),
            new Label(place == 2 ? "Maximilian" : $"Player {place}", TextStyles.Display(25), Align.Start).Growing(),
            new Label($"{13_000 - 517 * place}", TextStyles.Display(25)),
            new Sprite("token").Sized(32),
        }.Padded(13, 0),
    }.Sized(0, 64);

    /// <summary>
    /// The inner braces set the text of the label that the pill already has, and don't replace the
    /// label.
    /// </summary>
    private static CurrencyPill Counter(string icon, string amount) => new(icon, () => { }) { Amount = { Text = amount } };

    /// <summary>
    /// The text and the bar don't know of each other: 0.74 is 37 / 50 worked out by hand, so change
    /// both together.
    /// </summary>
    private static CurrencyPill EnergyCounter()
        => new("energy", () => { }) { Amount = { Text = "37/50" }, Bar = { IsVisible = true, Fill = 0.74f } };

    private static Label Note(string text) => new(text, TextStyles.Body(20), Align.Start);
}
