/*
 * Joins the converter's button, its energy price and a short verdict into one view for the event
 * screen. The converter does the trade and reports back through OnConverted, where 0 coins means a
 * loss. It takes the prize from the coinsForWin function, while Show only writes the number on the
 * button, so the caller has to keep the two in step.
 */
namespace Vantaro;

/// <summary>The event screen's trade of energy for coins: the converter's button with its price, and a word on how it went.</summary>
public sealed class EnergyTrade : GameComponent
{
    private const float VerdictSeconds = 1.6f;

    private readonly Pill verdict = new("", "") { Alpha = 0 };
    private readonly Button button;

    public EnergyTrade(Game game, int energyCost, Func<int> coinsForWin)
    {
        button = Add(new EnergyToCoinsConverter(coinsForWin) { EnergyCost = energyCost, OnConverted = ShowVerdict }).Button;
        var price = new EnergyCost(game);
        price.Show(energyCost);
        button.Name = "trade";
        button.Icon = "coin";
        View = new Widget
        {
            button,
            new Row(0, Align.End) { price }.At(40, -28, 214, 40),
            new Row(0, Align.End) { verdict }.At(-146, 12, 138, 40),
        };
    }

    public Widget View { get; }

    public void Show(int coinsForWin) => button.Detail = $"{coinsForWin} coins or nothing";

    private void ShowVerdict(int coins)
    {
        verdict.Label.Text = coins > 0 ? $"+{coins}" : "No luck";
        verdict.Label.Color = coins > 0 ? Palette.Yellow : Palette.Quiet;
        verdict.Alpha = 1;
        verdict.Pop(from: 1.4f);
        // The pill rests at full alpha for 1.6 s and then fades for 0.3 s, so it is gone after
        // about 1.9 s.
        verdict.FadeTo(0, 0.3f).After(VerdictSeconds);
        App.Audio.Play(coins > 0 ? "purchase" : "denied");
        // Coins fly to the header only after a win, and only if there is a menu to show them.
        if (coins > 0)
            Game.Menu?.Header.Coins.AnimateGetMoney(View, coins);
    }
}
