/*
 * Shows a rank range's name beside its prizes, wrapped as a ClientPrize so that PrizeAmounts can
 * hide the currencies it lacks.
 */
namespace Vantaro;

/// <summary>The coloured band above a rank range, with what its places win.</summary>
public sealed class LeaderboardSegmentedPrizeEntry : Box
{
    private readonly Label prizeLabel = new("", TextStyles.Outlined(27), Align.Start) { ObeysMarks = false };
    private readonly PrizeAmounts amounts = new();

    public LeaderboardSegmentedPrizeEntry() : base(default) => Add(new Row { prizeLabel.Growing(), amounts }.Padded(18, 0));

    public void Init(Lead.RankRange rankRange, Color colorBck, Color colorTop)
    {
        // The style takes the top colour first, the reverse of this method's parameters.
        Style = new BoxStyle(colorTop, colorBck, 16);
        prizeLabel.Text = rankRange.Name;
        amounts.Show(new LeaderboardsAdapter.ClientPrize(rankRange.Prizes));
    }
}
