/*
 * Holds a widget for each kind of line and shows the one that fits, so a row can change its kind
 * without being rebuilt. Show first sets the visibility of all five, then fills the one that is
 * seen. Ranked and Unranked lines share the player entry, which is filled in two different ways.
 */
namespace Vantaro;

/// <summary>A row of the table that can show any kind of line.</summary>
public sealed class LeagueRow : Widget
{
    private readonly LeaderboardEntry entry;
    private readonly LeaderboardSegmentedPrizeEntry prize = new();
    private readonly PrizeHeader header = new();
    private readonly EntriesBehindPlayer behind = new();
    private readonly Box gap = new(Boxes.Well) { new Row(12) { Dot(), Dot(), Dot() } };

    public LeagueRow(Game game)
    {
        entry = new LeaderboardEntry(game);
        this.With(entry, prize, header, behind, gap);
    }

    public void Show(LeagueLine line)
    {
        entry.IsVisible = line is LeagueLine.Ranked or LeagueLine.Unranked;
        prize.IsVisible = line is LeagueLine.PrizeRange;
        header.IsVisible = line is LeagueLine.Header;
        behind.IsVisible = line is LeagueLine.Behind;
        gap.IsVisible = line is LeagueLine.Gap;
        // A gap has no case because its dots don't change. A new kind of line needs a visibility
        // line above as well as a case here, or the row stays blank.
        switch (line)
        {
            case LeagueLine.Ranked ranked:
                entry.InitEntry(ranked.Ranking, ranked.IsPlayer, ranked.Tint);
                break;
            case LeagueLine.Unranked:
                entry.InitUnranked();
                break;
            case LeagueLine.PrizeRange range:
                prize.Init(range.Range, range.Background, range.Top);
                break;
            case LeagueLine.Header head:
                // Only coins and cash are passed on, so tokens in the prize don't appear in the
                // header.
                header.Init(head.Name, head.Prize.Coins, head.Prize.Cash);
                break;
            case LeagueLine.Behind more:
                behind.ChangeText($"{more.Count} more players");
                break;
        }
    }

    private static Box Dot() => new Box(new BoxStyle(Palette.Pale, 5)).Sized(10);
}

/// <summary>The last line, which counts the players below those that are listed.</summary>
public sealed class EntriesBehindPlayer : Box
{
    private readonly Label label = new("", TextStyles.Body());

    public EntriesBehindPlayer() : base(Boxes.Well) => Add(label);

    /// <summary>
    /// Takes the finished sentence, which LeagueRow builds from the count.
    /// </summary>
    public void ChangeText(string text) => label.Text = text;
}
