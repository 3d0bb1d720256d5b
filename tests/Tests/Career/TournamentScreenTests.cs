/*
 * Checks the cup's screen and the shortcuts that buy a way past its waits or back to the furthest
 * match. The constructor brings the career to the first cup; Play books results one digit at a
 * time, and Open also shows them on the tournament layer. Prices and the current match are read
 * through TournamentRun, while taps on cards and answers test the same rules on screen. Moving the
 * calendar lets waits run out without playing on.
 */
namespace Vantaro.Tests;

public sealed class TournamentScreenTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly StageDefinition cup;

    public TournamentScreenTests()
    {
        cup = SampleCareer.FirstCup(game);
        SampleCareer.Reach(game, cup);
    }

    private int Coins => game.Wallet.CurrencyCount(CurrencyType.Coins);
    /// <summary>
    /// Built anew at each use, so what it tells comes from the game's stored state and not from an
    /// object kept by the test.
    /// </summary>
    private TournamentRun CupRun => new(game, cup);

    public void Dispose() => game.Dispose();

    // The cup's matches are 3 minutes apart, and an hour costs 70 coins.
    [Theory]
    [InlineData("", 0, 0, null)]
    [InlineData("2", 0, 1, 4)]
    [InlineData("2", 120, 1, 1)]
    [InlineData("2", 180, 1, null)]
    [InlineData("2", 0, 0, null)]    // played
    [InlineData("2", 0, 2, null)]    // never reached
    [InlineData("220", 0, 2, 17)]    // three waits times 1.65
    [InlineData("220", 999, 2, 12)]  // a wait that is over earns no rebate
    [InlineData("220", 0, 1, null)]  // only the furthest match can be bought
    [InlineData("222", 0, 0, null)]  // a cup that is won never waits
    public void A_shortcut_is_priced_by_the_time_that_it_saves(string results, int secondsLater, int index, int? price)
    {
        // 3 minutes cost 3.5 coins, asked as 4, and the last 60 seconds 1.17, asked as 1. After
        // "220" three waits make 10.5 x 1.65 = 17.3, so 17; once the first is over, 7 x 1.65 =
        // 11.55 gives 12.
        Play(results);
        game.Clock.ShiftCalendar(TimeSpan.FromSeconds(secondsLater));
        // A lost run has to begin again before the shortcut from its first match to the furthest
        // one is priced.
        CupRun.RestartIfOver();

        Assert.Equal(price, CupRun.ShortcutTo(index)?.Price);
    }

    [Theory]
    [InlineData("2", "00001", "立即开始", 1)]
    [InlineData("320", "此处开始", "是", 2)]
    public void A_shortcut_is_paid_once_however_often_it_is_pressed(string results, string card, string yes, int index)
    {
        Open(results);
        var price = CupRun.ShortcutTo(index)!.Value.Price;
        var expected = Coins - price;
        // Found before the question opens, as these are the places that get tapped while the match
        // is starting.
        var places = (Widget[])[game.Find(card), game.Find("00000"), game.Find("back")];
        game.Tap(card);
        Run.For(0.3f, game);
        game.AssertTextsFit();
        Assert.True(game.Shows($"Pay {price} coins"));

        var answer = game.Find(yes).ScreenRect.Center * game.Ui.PixelsPerUnit;
        // Both taps are waiting before the game handles either, so the second one arrives while
        // the first is still being carried out.
        game.Input.PostTap(answer);
        game.Input.PostTap(answer);
        // The menu is gone once the match scene is there. Until then taps on the card, another
        // card and back, along with Enter, try to pay again or leave.
        for (var frame = 0; game.Menu is not null; frame++)
        {
            Assert.True(frame < 300, "The match never started.");
            game.Input.PostTap(places[frame % places.Length].ScreenRect.Center * game.Ui.PixelsPerUnit);
            game.Press(Key.Enter);
        }

        Assert.Equal(expected, Coins);
        // Same instance, so the match really is the round that was bought. Earlier rounds keep
        // their stars: "320" at index 2 still has "32".
        Assert.Same(cup.SubStages[index].GameParams, game.Scene.Find<TableTennisMatchController>()!.Params.GameParams);
        Assert.Equal(results[..index], string.Concat(Enumerable.Range(0, index).Select(CupRun.StarsOf)));
    }

    [Fact]
    public void A_shortcut_that_is_paid_outlasts_a_restart()
    {
        Play("320");
        CupRun.RestartIfOver();
        Assert.True(CupRun.TryBuy(CupRun.ShortcutTo(2)!.Value));

        using var restarted = game.StartAgain();
        var run = new TournamentRun(restarted, cup);
        // After the restart the bought match is the current one, has nothing left to buy, and the
        // coins match those of the first game.
        Assert.Equal((2, null, Coins), (run.Current, run.ShortcutTo(2), restarted.Wallet.CurrencyCount(CurrencyType.Coins)));
    }

    [Fact]
    public void Too_few_coins_change_nothing_and_open_the_store()
    {
        Open("320");
        // Spends all but one coin, so the price can't be met; the run must then stay at its first
        // match.
        game.Wallet.BuyItemCoins(Coins - 1);

        game.Tap("此处开始");
        game.Tap("是");
        Run.For(2, game);

        Assert.Equal((1, 0), (Coins, CupRun.Current));
        Assert.IsType<CurrencyPurchaseLayer>(game.Navigation.TopLayer);
    }

    /// <summary>
    /// The price is worked out again at the answer. The first row had one wait, now over, so it is
    /// free; the second drops from 17 to 12.
    /// </summary>
    [Theory]
    [InlineData("2", "00001", "立即开始", 0)]
    [InlineData("220", "此处开始", "是", 12)] // 17 were asked
    public void A_wait_that_runs_out_under_the_question_costs_nothing(string results, string card, string yes, int price)
    {
        Open(results);
        var before = Coins;
        game.Tap(card);
        game.Clock.ShiftCalendar(TimeSpan.FromMinutes(3));

        game.Tap(yes);

        Run.Until(() => game.Scene is MatchScene, game, limit: 3);
        Assert.Equal(before - price, Coins);
    }

    [Theory]
    [InlineData("00000", "已完成")]
    [InlineData("00002", "未解锁")]
    public void A_match_that_is_not_next_only_tells_why(string card, string title)
    {
        // One win leaves match 0 played, match 1 next and match 2 locked, and the two cards tapped
        // are those on either side of the next.
        Open("2");
        Assert.True(game.Shows("Club Cup - Semi-final"));
        game.AssertTextsFit();

        game.Tap(card);

        Assert.True(game.Shows(title));
    }

    /// <summary>
    /// Books one match for each digit, which is its stars, with 0 as a loss; an empty string plays
    /// none.
    /// </summary>
    private void Play(string results)
    {
        foreach (var result in results)
            SampleCareer.Play(game, cup, result - '0');
    }

    /// <summary>
    /// Results are booked and the tutorial marked as shown before the menu scene opens, so the
    /// screen is built from the finished state. The second that follows lets it settle before a
    /// test looks for cards.
    /// </summary>
    private void Open(string results)
    {
        Play(results);
        game.PlayerSettings.Model.ShownMainMenuTutorial = true;
        game.OpenScene(new MenuScene());
        game.Navigation.Layer<TournamentLayer>().Show(cup);
        Run.For(1, game);
    }
}
