/*
 * Plays the daily spin, the daily coins and the prize screen through the menu and checks what
 * reaches the balance. The games start with no coins, so a balance is the sum of what the test
 * collected. Time passes in two ways: running frames moves the animations and countdowns, while
 * shifting the calendar jumps over hours or days. Tests that need a prize which is not due yet
 * collect the daily coins first, because that starts the wait for the next one.
 */
namespace Vantaro.Tests;

public sealed class DailyGiftTests
{
    [Theory]
    [InlineData(12, 1 / 60f)]
    [InlineData(12, 1 / 30f)]
    [InlineData(8, 10)]       // a hitch in every frame
    [InlineData(5, 1 / 60f)]  // fewer entries than the slow part covers
    public void The_wheel_stops_on_the_prize_that_is_paid_with_the_days_coins(int entries, float frameSeconds)
    {
        using var game = TestGame.WithMoney(0);
        game.Config.Change<DailySpinConfig>(spin => spin with { Prizes = [.. Enumerable.Range(1, entries).Select(n => 1000 * n)] });
        game.TapAndWait("DAILY SPIN");
        var wheel = ((DailySpinLayer)game.Top!).Wheel;

        // The second press falls on a wheel that has already been started and must neither spin
        // nor pay again. The restarted game is made before the loop below turns the wheel to its
        // end, so its coins show that the prize is saved when the spin starts.
        game.Press(Key.Enter);
        game.Press(Key.Enter);
        using var killed = game.StartAgain();
        // The limit of 600 frames ends the loop for a wheel that doesn't stop; the checks below
        // then fail instead of hanging.
        for (var frame = 0; frame < 600 && !game.Shows("DONE"); frame++)
            game.Frame(frameSeconds);

        // The prizes are distinct thousands, so a total such as 3030 tells the entry (3000) apart
        // from the day's coins (30).
        var won = game.Config.Get<DailySpinConfig>().PrizeForIndex(wheel.Index) + 30;
        Assert.Equal((0, won, won), (wheel.Travel, game.Coins, killed.Coins));
        Assert.True(game.Shows($"{won}"));
        game.TapAndWait("DONE");
        Assert.True(game.Shows("DAILY PRIZE"));
    }

    [Theory]
    [InlineData(60, false)]
    [InlineData(160, true)]
    public void The_lever_spins_only_when_it_is_let_go_beyond_its_middle(float pull, bool spins)
    {
        using var game = TestGame.WithMoney(0);
        game.TapAndWait("DAILY SPIN");
        var ball = new Vector2(1120, 254);

        game.Drag(ball, ball + new Vector2(0, pull));
        // Escape must leave the spin on top in both cases. With no coins at the start, a balance
        // above zero can come only from a spin.
        game.Press(Key.Escape);

        Assert.Equal((spins, true), (game.Coins > 0, game.Top is DailySpinLayer));
    }

    [Fact]
    public void Who_may_leave_without_a_spin_has_the_days_coins_all_the_same()
    {
        using var game = TestGame.WithMoney(0);
        // Two wins are enough for Escape to close the spin, which it refuses to do in the lever
        // test.
        game.PlayerSettings.Model.MultiplayerWins = 2;

        game.TapAndWait("DAILY SPIN");
        game.Press(Key.Escape);

        Assert.IsType<MainMenuLayer>(game.Top);
        game.AssertBalance(30);
    }

    [Fact]
    public void The_prize_screen_pays_once_and_closes_with_its_dialog()
    {
        using var game = TestGame.WithMoney(0);
        game.Navigation.Push(game.Navigation.Layer<DailyPrizeLayer>());

        game.TapAndWait("Click to collect");
        Assert.True(game.Shows("You won $30! Return tomorrow for $40!"));
        game.TapAndWait("Ok");
        // The prize is already collected here, so neither this tap nor Enter may add to the 30
        // coins.
        game.TapAndWait("DAILY PRIZE");
        game.AssertTextsFit();
        game.Press(Key.Enter);

        Assert.IsType<MainMenuLayer>(game.Top);
        game.AssertBalance(30);
    }

    [Fact]
    public void A_prize_screen_that_was_left_open_for_days_tells_what_it_pays()
    {
        using var game = TestGame.WithMoney(0);
        game.Wallet.CollectDailyCoins();
        game.Menu!.PushDailyGift();
        Run.For(1, game);
        // The shift comes while the screen is open. After three days the chain is broken, so the
        // prize is 30 again and not the 40 that a punctual return would bring.
        game.Clock.ShiftCalendar(TimeSpan.FromDays(3));
        Run.For(0.1f, game);

        game.TapAndWait("Click to collect");

        Assert.True(game.Shows("You won $30! Return tomorrow for $40!"));
        game.AssertBalance(30 + 30);
    }

    [Fact]
    public void The_prize_screen_counts_down_and_offers_the_prize_when_it_is_due()
    {
        using var game = TestGame.WithMoney(0);
        game.Wallet.CollectDailyCoins();
        // Five seconds are left when the screen opens: after one it must still count down, after
        // six the prize is due.
        game.Clock.ShiftCalendar(game.Wallet.TimeTillDailyCoinsActive - TimeSpan.FromSeconds(5));
        game.Menu!.PushDailyGift();
        Run.For(1, game);
        Assert.False(game.Shows("Click to collect"));

        Run.For(5, game);

        Assert.True(game.Shows("Click to collect"));
    }

    [Fact]
    public void The_second_menu_brings_the_spin_on_arrival_and_on_a_later_day_once_no_dialog_is_open()
    {
        using var game = TestGame.WithMoney(0);
        game.OpenScene(new PlainMenuScene());
        Run.For(1, game);
        game.Press(Key.Enter);
        Run.Until(() => game.Shows("DONE"), game);
        game.TapAndWait("DONE");

        game.Dialog.ShowOk("", "A question", "Ok");
        // The day changes while the game is suspended and a dialog is open, so the spin has to
        // wait until Ok has closed the dialog.
        game.SetSuspended(true);
        game.Clock.ShiftCalendar(TimeSpan.FromDays(2));
        game.SetSuspended(false);
        game.TapAndWait("Ok");

        Assert.IsType<DailySpinLayer>(game.Top);
    }
}
