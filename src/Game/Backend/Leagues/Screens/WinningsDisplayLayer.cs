/*
 * Shows one prize as its name, coins and cash; UpdateWinnings rewrites all three labels each time,
 * so nothing of an earlier prize stays.
 */
namespace Vantaro;

/// <summary>What the player's place in the shown leaderboard wins.</summary>
public sealed class WinningsDisplayLayer : Panel
{
    private readonly Label place = new("", TextStyles.Display(25), Align.Start) { ObeysMarks = false };
    private readonly Label coins = new("", TextStyles.Display(27));
    private readonly Label cash = new("", TextStyles.Display(27));

    public WinningsDisplayLayer() : base(20) => Add(new Row(18)
    {
        place.Growing(),
        new Row(6) { new Sprite("coin").Sized(34), coins },
        new Row(6) { new Sprite("cash").Sized(38), cash },
    }.Padded(22, 0));

    public void UpdateWinnings(LeaderboardsAdapter.ClientPrize? prize)
    {
        // No prize and a prize that is nothing both count as no win. When this is true, prize
        // can't be null, which the name below relies on.
        var hasWon = prize is { IsNothing: false };
        place.Text = hasWon ? prize!.Name : "No Winnings";
        place.Color = hasWon ? Palette.Yellow : Palette.Pale;
        coins.Text = QVFormat.FormatWinnings(prize?.Coins ?? 0);
        cash.Text = QVFormat.FormatWinnings(prize?.Cash ?? 0);
    }
}
