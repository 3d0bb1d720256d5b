namespace Vantaro;

/// <summary>A prize to the last digit: one pill for each currency that it holds.</summary>
public sealed class PrizeAmounts : Row
{
    private const float Height = 34;

    private readonly Pill cash = new("cash", "", Height);
    private readonly Pill coins = new("coin", "", Height);
    private readonly Pill tokens = new("token", "", Height);

    public PrizeAmounts() : base(6, Align.End) => this.With(cash, coins, tokens);

    public void Show(LeaderboardsAdapter.ClientPrize prize)
    {
        Show(cash, prize.Cash);
        Show(coins, prize.Coins);
        Show(tokens, prize.Tokens);
    }

    private static void Show(Pill pill, int amount)
    {
        pill.Label.Text = $"{amount}";
        pill.IsVisible = amount > 0;
    }
}
