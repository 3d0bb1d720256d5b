/*
 * Lays out its medal, texts and amounts once, and Init refills them for one prize. The large
 * figure is the cash if there is any, else the coins; tokens show up only in the small pills. A
 * prize of nothing turns into a plain grey row with a podium.
 */
namespace Vantaro;

/// <summary>One leaderboard's prize in the pop-up: its medal, its name, and the cash or else the coins in large.</summary>
public sealed class WinningsEntry : Box
{
    private readonly Sprite medal = new();
    private readonly Label prizeName = new("", TextStyles.Outlined(36), Align.Start) { ObeysMarks = false };
    private readonly Label compName = new("", TextStyles.Outlined(23), Align.Start) { ObeysMarks = false };
    private readonly Label winnings = new("", TextStyles.Outlined(48));
    private readonly Sprite currency = new();
    private readonly PrizeAmounts amounts = new();

    public WinningsEntry() : base(Boxes.Well) => Add(new Row(14)
    {
        medal.Sized(76),
        new Column(0) { prizeName, compName }.Growing(),
        new Column(2) { new Row(8, Align.End) { winnings, currency.Sized(52) }, amounts },
    }.Padded(18, 0));

    public void Init(LeaderboardsAdapter.ClientPrize prize, string competition, SettingsUIConfig.LayeredSpriteColor colors)
    {
        Style = prize.IsNothing ? Boxes.Well : new BoxStyle(colors.ColorFront, colors.ColorBck, 22).Lined(Color.White.Faded(0.5f), 3);
        medal.SpriteName = prize.IsNothing ? "podium" : colors.SpriteName ?? "";
        medal.Color = prize.IsNothing ? Palette.Quiet : Color.White;
        prizeName.Text = prize.IsNothing ? "No Winnings" : prize.Name;
        compName.Text = $"{competition} League";

        // With 5 cash and 300 coins the figure is 5 and the icon cash. Tokens alone leave 0 coins
        // here, which blanks the figure and hides the icon.
        var (amount, icon) = prize.Cash > 0 ? (prize.Cash, "cash") : (prize.Coins, "coin");
        winnings.Text = amount > 0 ? QVFormat.FormatWinnings(amount) : "";
        currency.SpriteName = icon;
        currency.IsVisible = amount > 0;

        // The small pills would only repeat a large amount that tells all.
        amounts.Show(prize);
        // 500 coins alone sum to 500, so the pills go if the figure reads "500"; 20 tokens more
        // make it 520 and they stay. The cast to long keeps the sum from overflowing.
        amounts.IsVisible = winnings.Text != $"{(long)prize.Cash + prize.Coins + prize.Tokens}";
    }
}
