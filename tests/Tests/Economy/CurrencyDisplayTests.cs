/*
 * Checks the currency counters: their text and bar, the coins that fly between a counter and the
 * button that caused the change, and the free gifts in two menus. The constructor puts a button
 * and a coin counter far apart on the screen, with 700 coins in the saved settings. An animation
 * blocks input while it runs and calls back at its end, so the tests look at the counter, the
 * input block and the number of completions at chosen moments.
 */
namespace Vantaro.Tests;

public sealed class CurrencyDisplayTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly Button cause = new Button("BUY").At(100, 500, 200, 80);
    private readonly TableTennisCoinController coins;
    private int completions;

    public CurrencyDisplayTests()
    {
        game.PlayerSettings.Model.Coins = 700;
        coins = game.Scene.Add(new TableTennisCoinController(CurrencyType.Coins));
        game.Scene.Add(new WidgetView(new Widget { cause, new Row { coins.Pill }.At(1000, 26, 256, 44) }));
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_counter_with_a_bar_shows_the_cap()
    {
        game.PlayerSettings.Model.Coins = 2_500_000;

        var pill = game.Scene.Add(new TableTennisCoinController(CurrencyType.Coins, showMax: true)).Pill;

        // The bar shows the share of the cap: 2.5 million of 100 million is 0.025.
        Assert.Equal(("2500000/100M", 0.025f), (pill.Amount.Text, pill.Bar.Fill));
    }

    /// <summary>
    /// Both cases differ from 700 by 300, and after half a second the counter has covered 125 of
    /// it: 1000 falls to 875, 400 rises to 525. The run uses time that a pause does not stop.
    /// </summary>
    [Theory]
    [InlineData(1000, 875)]
    [InlineData(400, 525)]
    public void The_counter_runs_while_coins_fly_from_the_payer_even_in_a_pause(int before, int afterHalfASecond)
    {
        game.Clock.TimeScale.IsPaused = true;
        coins.AnimateChangeMoney(cause, before, 700, () => completions++);
        Run.For(0.5f, game);

        Assert.InRange(int.Parse(coins.Pill.Amount.Text), afterHalfASecond - 1, afterHalfASecond + 1);
        // A start above 700 is spending, so coins fly from the counter to the button; otherwise
        // they go the other way.
        var (from, to) = before > 700 ? (coins.Pill.Icon, cause) : ((Widget)cause, (Widget)coins.Pill.Icon);
        var emitter = game.ShownWidgets.OfType<Particle2D>().Single();
        Assert.True(from.ScreenRect.Contains(emitter.ScreenRect.Center));
        Run.For(0.18f, game);
        // A particle's position is relative to its emitter, which starts at the payer, so the two
        // are added to find where the coin is on the screen.
        Assert.True(to.ScreenRect.Grown(60).Contains(emitter.ScreenRect.Center + emitter.Particles[0].LocalPosition));
        Assert.True(game.Ui.IsInputBlocked);

        Run.For(0.8f, game);
        Assert.Equal(("700", 1, false), (coins.Pill.Amount.Text, completions, game.Ui.IsInputBlocked));
    }

    /// <summary>
    /// However the effect ends, input must be free again. An overtaken effect still completes, so
    /// both callbacks come; leaving the scene calls none.
    /// </summary>
    [Theory]
    [InlineData("hidden", 1)]
    [InlineData("switched off", 1)]
    [InlineData("overtaken", 2)]
    [InlineData("scene left", 0)]
    public void An_effect_that_is_cut_short_frees_the_input_and_the_counter(string how, int expectedCompletions)
    {
        coins.AnimateSpendMoney(cause, 300, () => completions++);
        Run.For(0.3f, game);

        if (how == "hidden")
            coins.Pill.IsVisible = false;
        else if (how == "switched off")
            coins.IsEnabled = false;
        else if (how == "overtaken")
            coins.AnimateGetMoney(cause, 50, () => completions++);
        else
            new DialogsBench().Open(game);
        Run.For(2, game);

        Assert.Equal((expectedCompletions, false, true), (completions, game.Ui.IsInputBlocked, coins.CanUpdate));
    }

    [Fact]
    public void Free_tokens_are_collected_once_fly_to_their_counter_and_come_back_after_four_hours()
    {
        new MenuBench().Open(game);
        Run.For(1, game);
        var before = game.Wallet.CurrencyCount(CurrencyType.Diamonds);
        game.PlayerSettings.Model.TimesCollectedFreeCoins = 9;
        var button = game.Find("Collect 50");
        Assert.True(game.Shows("free coins arrow"));

        game.Tap(button);
        // The second tap comes before any frame has run and must not pay again, hence a gain of 50
        // and not 100.
        game.Tap(button);
        Assert.True(game.Menu!.Header.Tokens.Pill.IsShown);
        Run.For(2, game);
        // The header shows the token counter only for the flight and is back to its usual type
        // after two seconds.
        Assert.Equal((before + 50, HeaderType.CoinsCashEnergy), (game.Wallet.CurrencyCount(CurrencyType.Diamonds), game.Menu.Header.Type));
        game.AssertTextsFit();

        game.Tap(button);
        Assert.True(game.Shows("Free Tokens Unavailable"));
        game.Clock.ShiftCalendar(TimeSpan.FromHours(4));
        Run.Frames(1, game);
        Assert.Equal((true, false), (game.Shows("Collect 50"), game.Shows("free coins arrow")));
    }

    [Fact]
    public void The_second_menus_present_pays_once_and_its_counter_follows_the_wallet()
    {
        game.PlayerSettings.PickFlag(12);
        game.PlayerSettings.SetName("Ada");
        new SecondMenuBench().Open(game);
        Run.For(1, game);
        var (before, present) = (game.Wallet.CurrencyCount(CurrencyType.Diamonds), game.Find("+50"));

        // The same button is tapped twice: the first tap pays and the second only explains, so the
        // balance below rises by 50 once.
        foreach (var title in new[] { "Free coins!", "Not Available" })
        {
            game.Tap(present);
            Assert.True(game.Shows(title));
            game.Tap("Ok");
        }
        game.Wallet.AddCurrency(CurrencyType.Coins, 11);
        Run.For(0.6f, game);

        Assert.Equal((before + 50, true), (game.Wallet.CurrencyCount(CurrencyType.Diamonds), game.Shows("741")));
    }
}
