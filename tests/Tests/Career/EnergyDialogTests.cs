/*
 * Drives the energy header, the refill dialogs and the energy-to-coins converter inside a running
 * TestGame, and compares energy, drinks, coins and the depth of the navigation history. The
 * constructor puts the header into the scene first, because Open and OpenFood reach their dialogs
 * by tapping it. A test then sets the state, sends taps or keys, lets frames run so that
 * animations and videos get their time, and asserts at the end.
 */
namespace Vantaro.Tests;

public sealed class EnergyDialogTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly EnergyControl header;

    public EnergyDialogTests()
    {
        header = game.Scene.Add(new EnergyControl());
        game.Scene.Add(new WidgetView(new Row { header.Pill }.At(1000, 26, 256, 44, Hang.TopRight), UiDepth.Header));
    }

    private float Energy => game.Energy.GetCurrentEnergyValue();
    private float Drinks => game.PlayerSettings.Model.EnergyDrinkCount;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(37.9f, "37/50", 0.758f)]
    [InlineData(60, "60/50", 1)]
    public void The_header_follows_the_energy(float energy, string text, float fill)
    {
        game.Energy.SetEnergy(energy);
        Run.For(2, game);

        // The text cuts the fraction off, so 37.9 reads 37, while the bar keeps it: 37.9 / 50 =
        // 0.758. Above the maximum the text goes on to 60/50, but the bar stops at 1.
        Assert.Equal(text, header.Pill.Amount.Text);
        Assert.Equal(fill, header.Pill.Bar.Fill, 0.001f);
    }

    [Fact]
    public void Spending_more_than_there_is_counts_down_to_nothing_and_spends_nothing_itself()
    {
        game.Energy.SetEnergy(4);
        string? last = null;

        // The callback catches the text at the end of the animation: 4 minus 10 stops at 0 instead
        // of showing -6. The stored energy was never touched, so the header is back at 4/50
        // afterwards.
        header.AnimateSpendEnergy(header.Pill, 10, () => last = header.Pill.Amount.Text);
        Run.For(2, game);

        Assert.Equal(("0/50", "4/50"), (last, header.Pill.Amount.Text));
    }

    [Fact]
    public void A_drink_pressed_twice_is_drunk_once_saved_and_closes_the_dialog()
    {
        // 44.9 lies just under the 45 at which a drink is refused, so this one is still accepted.
        Open(energy: 44.9f, drinks: 2);

        game.Press(Key.Enter);
        // The second Enter and the Escape arrive while the dialog is still the top layer. They
        // must neither drink again nor close a layer too many.
        game.Press(Key.Enter);
        game.Press(Key.Escape);
        Assert.Same(game.EnergyDialog, game.Navigation.TopLayer);
        Run.For(2, game);

        Assert.Equal((0, false), (game.Navigation.HistorySize, game.Ui.IsInputBlocked));
        // Reading the records back from disk shows that the drink was saved; without this the
        // assert would see just the values in memory.
        game.SavedRecords.ReloadAll();
        Assert.Equal((50, 1), (Energy, Drinks));
    }

    [Fact]
    public void No_drink_is_wasted_on_a_nearly_full_bar()
    {
        Open(energy: 45, drinks: 1);

        game.Tap("使用");

        Assert.True(game.Shows("能量几乎已满!"));
        Assert.Equal((45, 1, 1), (Energy, Drinks, game.Navigation.HistorySize));
    }

    [Theory]
    [InlineData(7, 50, 0)]
    [InlineData(46, 46, 1)] // kept as a drink
    public void A_video_pays_when_it_is_watched_to_its_end(float before, float after, float drinks)
    {
        ShortenVideo();
        Open(before, drinks: 0);

        game.Tap("观看视频");
        Run.For(1, game);
        game.AssertTextsFit();
        // One second into a video of two, nothing may be credited yet. The next three seconds take
        // it past its end.
        Assert.Equal((before, 0), (Energy, Drinks));
        Run.For(3, game);

        // From 7 the reward fills the bar to 50. At 46 the bar is too full for that, so the energy
        // stays and the reward becomes one drink, which brings up the button to use it.
        Assert.Equal((after, drinks, drinks > 0), (Energy, Drinks, game.Shows("使用")));
        Assert.Null(game.Scene.Find<ShowcaseRally>());
    }

    [Fact]
    public void A_video_closed_early_costs_nothing_and_one_that_paid_comes_back_after_an_hour()
    {
        ShortenVideo();
        Open(energy: 7, drinks: 0);
        game.Tap("观看视频");
        // Escape comes before the two seconds are over, so there is no reward and no waiting time
        // either: the same button starts the video again right below.
        game.Press(Key.Escape);
        Run.For(3, game);
        Assert.Equal(7, Energy);

        game.Tap("观看视频");
        Run.For(4, game);
        // Energy goes back to 7, so that a nearly full bar can't be the reason why the video
        // doesn't start.
        Open(energy: 7, drinks: 0);
        game.AssertTextsFit();
        game.Tap("观看视频");
        Assert.Same(game.EnergyDialog, game.Navigation.TopLayer);
        // A new OpenAD still knows the wait. The reward was paid a few seconds ago at most, hence
        // slightly less than the full 60 minutes.
        Assert.InRange(new OpenAD(game).TimeTillNextReward("WatchEnergy").TotalMinutes, 59, 60);

        game.Clock.ShiftCalendar(TimeSpan.FromHours(1));
        Run.Frames(1, game);
        game.Tap("观看视频");
        Assert.IsType<VideoLayer>(game.Navigation.TopLayer);
    }

    [Fact]
    public void Food_is_eaten_unit_by_unit_however_fast_the_taps_and_the_list_closes_with_the_last()
    {
        OpenFood("Banana", "Banana");
        game.AssertTextsFit();
        var firstRow = game.Scene.Find<EnergyRefillDialog>()!.Root.Tree().OfType<EnergyItemButton>().First();
        // ScreenRect is in UI units and PostTap takes pixels. The point is taken once: when the
        // first row is gone, taps at the same place reach the row that is left.
        var point = firstRow.Use.ScreenRect.Center * game.Ui.PixelsPerUnit;

        foreach (var (energy, rows) in new[] { (10f, 1), (20f, 0) })
        {
            for (var tap = 0; tap < 2; tap++)
            {
                game.Input.PostTap(point);
                Run.For(0.25f, game);
            }
            Assert.Equal((energy, rows), (Energy, game.ShownTexts.Count(text => text == "Banana")));
        }
        Assert.Equal(0, game.Navigation.HistorySize);
    }

    [Fact]
    public void A_row_whose_food_is_gone_gives_no_energy()
    {
        OpenFood("Water");
        // The food goes while its row is still on screen, so the tap meets a row with nothing
        // behind it. It must give no energy and still close the list.
        game.Inventory.RemoveSingleItem("Water");

        game.Tap("使用");
        Run.For(1, game);

        Assert.Equal((0, 0), (Energy, game.Navigation.HistorySize));
    }

    [Theory]
    [InlineData(9.9f, true, "Unavailable", 9.9f, 0)]
    [InlineData(10, true, "Win", 0, 40)]
    [InlineData(30, false, "Lose", 20, 0)]
    public void The_converter_trades_energy_for_coins_once_for_two_taps(float energy, bool wins, string title, float left, int gain)
    {
        game.Energy.SetEnergy(energy);
        var coins = game.Wallet.CurrencyCount(CurrencyType.Coins);
        var converter = game.Scene.Add(new EnergyToCoinsConverter(() => 40) { AlwaysWin = wins, AlwaysLose = !wins });
        game.Scene.Add(new WidgetView(converter.Button.Sized(240, 64)));

        game.Tap(title);
        // The second tap aims at the button's place and not at its title, so it doesn't depend on
        // what the button shows by then. A trade takes 10 energy, so a second one would leave 10
        // instead of 20 in the losing case.
        game.Input.PostTap(converter.Button.ScreenRect.Center * game.Ui.PixelsPerUnit);
        Run.Frames(1, game);

        Assert.Equal((left, coins + gain), (Energy, game.Wallet.CurrencyCount(CurrencyType.Coins)));
    }

    [Fact]
    public void A_game_that_dies_while_it_converts_has_the_coins_before_it_has_paid()
    {
        using var mortal = TestGame.Mortal();
        var (energy, coins) = (mortal.Energy.GetCurrentEnergyValue(), mortal.Coins);
        var converter = mortal.Scene.Add(new EnergyToCoinsConverter(() => 40) { AlwaysWin = true });

        // The game dies during the conversion, at the save of the achievements, and next is the
        // game that starts from what was on disk. It has the 40 coins and all its energy, so the
        // coins must be saved before the energy is taken: a crash in between costs the player
        // nothing.
        using var next = mortal.DieAtSaveOf(SavedFiles.GameplayAchievements, converter.Convert);

        Assert.Equal((energy, coins + 40), (next.Energy.GetCurrentEnergyValue(), next.Coins));
    }

    private void ShortenVideo() => game.Config.Change<VideoConfig>(config => config with { Seconds = 2 });

    private void Open(float energy, int drinks)
    {
        // Drinks and energy are set before the tap, so the dialog opens on the final values; the
        // half second lets it finish opening.
        game.PlayerSettings.Model.EnergyDrinkCount = drinks;
        game.Energy.SetEnergy(energy);
        game.Tap("energy plus");
        Run.For(0.5f, game);
    }

    private void OpenFood(params string[] food)
    {
        // Starting from zero makes the energy read later equal to what the food gave.
        game.Energy.SetEnergy(0);
        foreach (var name in food)
            game.Inventory.BuyItem(name, canStockpile: true);
        Run.Frames(1, game);
        game.Tap("energy");
        Run.For(0.5f, game);
    }
}
