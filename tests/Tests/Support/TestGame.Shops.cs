namespace Vantaro.Tests;

public sealed partial class TestGame
{
    public int Coins => Wallet.CurrencyCount(CurrencyType.Coins);

    /// <summary>A regular in the main menu, with just so much money.</summary>
    public static TestGame WithMoney(int coins, int qvDollars = 0, TestGame? newGame = null)
    {
        var game = InMainMenu(newGame);
        (game.PlayerSettings.Model.Coins, game.PlayerSettings.Model.QvDollars) = (coins, qvDollars);
        game.PlayerSettings.Save();
        return game;
    }

    /// <summary>Taps, and waits until all has come to rest and takes input again.</summary>
    public void TapAndWait(string textOrName)
    {
        Tap(textOrName);
        Run.For(0.5f, this);
        Run.Until(() => !Ui.IsInputBlocked, this);
    }

    public void WatchVideo()
    {
        Tap("观看视频");
        Run.Until(() => Top is not VideoLayer && !Ui.IsInputBlocked, this);
    }

    /// <summary>On the first visit: past the coach's welcome and the looks, to the name.</summary>
    public TestGame KeepFirstLooks()
    {
        TapAndWait("Start");
        TapAndWait("DONE");
        return this;
    }

    /// <summary>The header shows this balance, and a game that was killed now would find it.</summary>
    public void AssertBalance(int expected, CurrencyType currency = CurrencyType.Coins)
    {
        Run.Frames(1, this);
        using var next = StartAgain();
        var shown = Menu!.GetCoinControlForCurrency(currency).Pill.Amount.Text;
        Assert.Equal(($"{expected}", expected), (shown, next.Wallet.CurrencyCount(currency)));
    }
}
