/*
 * Shows the credits held in the configuration as a scrolling list. Build reads the Credits record,
 * BuildSection makes a panel of each section, and BuildLine makes a row of each line. The records
 * carry only data, so new entries need no change to the layer.
 */
namespace Vantaro;

public sealed record Credits
{
    public required ImmutableArray<Section> Sections { get; init; }

    public sealed record Section
    {
        public required string Title { get; init; }
        public required ImmutableArray<Line> Lines { get; init; }
    }

    public sealed record Line
    {
        public required string Name { get; init; }

        /// <summary>Who made it, or under which licence it is used.</summary>
        public required string Detail { get; init; }
    }
}

public sealed class CreditsLayer() : MenuScreen("Credits")
{
    protected override Widget Build() => new Widget
    {
        Veil.FromLeft(900),
        new ScreenHeader("CREDITS"),
        new ScrollView(new Column(16).With(Game.Config.Get<Credits>().Sections.Select(BuildSection)).Padded(12, 12))
            .At(12, 100, 736, 608, Hang.Left | Hang.Tall),
    };

    private static Widget BuildSection(Credits.Section section)
    {
        var title = new Label(section.Title, TextStyles.Display(30).Colored(Palette.Yellow), Align.Start).Sized(0, 42);
        // The title is the first child of the column, so a section with an empty list of lines
        // still shows its title.
        return new Panel { new Column(0) { title }.With(section.Lines.Select(BuildLine)) }.Padded(28, 16);
    }

    /// <summary>
    /// The name takes the width that is left over, which moves the detail to the right edge.
    /// </summary>
    private static Widget BuildLine(Credits.Line line) => new Row
    {
        new Label(line.Name, TextStyles.Display(26), Align.Start).Growing(),
        new Label(line.Detail, TextStyles.Body(), Align.End),
    }.Sized(0, 38);
}
