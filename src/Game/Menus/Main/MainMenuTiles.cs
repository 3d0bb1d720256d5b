/*
 * Holds the main menu's buttons and computes their layout. The owner first sets the actions and
 * the right column's widgets, then calls Build, which drops whatever has no action or is null.
 * What is connected after Build doesn't appear.
 */
namespace Vantaro;

/// <summary>The main menu's buttons and their places. One that leads nowhere isn't there, and the others close up.</summary>
public sealed class MainMenuTiles
{
    /// <summary>
    /// The left column's height of 322 is its content exactly: 112 + 84 + 76, and two gaps of 25.
    /// </summary>
    private const float LeftWidth = 400;
    private const float RightWidth = 256;

    public Button Career { get; } = new Button("CAREER", null, ButtonKind.Orange, "trophy").Sized(LeftWidth, 112);
    public Button Multiplayer { get; } = new Button("MULTIPLAYER", null, ButtonKind.Teal, "globe").Sized(LeftWidth, 84);
    /// <summary>
    /// Training and Season share the 400 of their row: 192 each beside the gap of 16, or the whole
    /// width for one alone.
    /// </summary>
    public Button Training { get; } = new Button("TRAINING", null, ButtonKind.Violet, "target") { TextSize = 28 }.Growing();
    public Button Season { get; } = new Button("SEASON", null, ButtonKind.Blue, "calendar") { TextSize = 28 }.Growing();

    public MenuTile Looks { get; } = new("Looks", "shirt");
    public MenuTile Shop { get; } = new("Shop", "bag");
    public MenuTile Friends { get; } = new("Friends", "friends");
    public MenuTile Awards { get; } = new("Awards", "medal");
    public MenuTile Story { get; } = new("Story", "chat");
    public MenuTile Inbox { get; } = new("Inbox", "mail");

    // The right column, from the top. Its widgets belong to their features.
    public Widget? Competition { get; set; }
    public Widget? Ads { get; set; }
    public Widget? FreeTokens { get; set; }
    public Widget? DailyGift { get; set; }

    /// <summary>
    /// The bottom row's 608 holds six tiles of 88 with five gaps of 16, and the lower right
    /// column's 202 is 72 + 26 + 104. Another tile or a greater height needs these numbers changed
    /// too.
    /// </summary>
    public Widget[] Build() =>
    [
        new Column(25, Align.Start)
            .With(InUse(Career, Multiplayer))
            .With(new Row(16).Sized(LeftWidth, 76).With(InUse(Training, Season)))
            .At(24, 216, LeftWidth, 322, Hang.Left),
        new Row(16, Align.Start).With(InUse(Looks, Shop, Friends, Awards, Story, Inbox)).At(24, 588, 608, 88, Hang.BottomLeft),
        RightColumn(16, Align.Start, (Competition, 132), (Ads, 0)).At(1000, 108, RightWidth, 300, Hang.TopRight),
        RightColumn(26, Align.End, (FreeTokens, 72), (DailyGift, 104)).At(1000, 468, RightWidth, 202, Hang.BottomRight),
    ];

    /// <summary>
    /// Judged by OnPress alone, which is null until a tile is connected.
    /// </summary>
    private static IEnumerable<Widget> InUse(params Pressable[] tiles) => tiles.Where(tile => tile.OnPress is not null);

    /// <summary>A height of 0 leaves the widget the one that it asks for.</summary>
    private static Column RightColumn(float gap, Align justify, params (Widget? Widget, float Height)[] parts)
        => new Column(gap, justify).With(parts.Select(part => part.Widget?.Sized(RightWidth, part.Height)).OfType<Widget>());
}
