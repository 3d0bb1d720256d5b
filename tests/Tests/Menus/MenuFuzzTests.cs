namespace Vantaro.Tests;

public sealed class MenuFuzzTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(7)]
    [InlineData(275)]
    public void Nothing_that_a_player_does_leaves_the_menus_stuck(int seed)
    {
        using var game = new TestGame(seed);
        OpenEveryWay(game, stagesPassed: seed % 8);
        game.PlayerSettings.Model.ShownTutorial = true;
        game.Start();

        var monkey = new Monkey(game, seed);
        for (var deed = 1; deed <= 600; deed++)
        {
            monkey.Act();
            if (game.Menu is not null)
                AssertTopScreenIsInCharge(game);
            if (deed % 150 == 0)
                AssertWayBackToMainMenu(game);
        }
    }

    /// <summary>Gifts, drinks, food, forms and the prompt to rate, so that fly-ins and dialogs get into each other's way.</summary>
    private static void OpenEveryWay(TestGame game, int stagesPassed)
    {
        game.SupportMenu = new TestPlatform(game) { HasBrowser = false };
        game.Config.Change<ConfigBase>(config => config with { CanUseRate = true });
        MenuBench.OfferForms(game);
        SampleCareer.Reach(game, game.Career.Ladder.Stages[stagesPassed]);
        game.Inventory.BuyItem("Banana", canStockpile: true);
        game.Wallet.AddCurrency(CurrencyType.Coins, 500);
        (game.PlayerSettings.Model.EnergyDrinkCount, game.PlayerSettings.Model.ArcadeGamesPlayed) = (2, 1);
        game.Energy.SetEnergy(20);
    }

    private static void AssertTopScreenIsInCharge(TestGame game)
    {
        var top = Assert.IsAssignableFrom<UILayer>(game.Top);
        Assert.True(top is { IsEntered: true, IsActive: true }, $"{top} is on top, but not entered.");
        var screens = game.Menu!.Children.OfType<UILayer>().Select(layer => layer.Root).ToHashSet();
        Assert.Same(top.Root, game.Ui.Roots.Last(screens.Contains));
        var shownScreens = game.Menu.Children.Count(child => child is MenuScreen { IsActive: true, Root.Children: [{ IsVisible: true }] });
        Assert.True(shownScreens <= 1, $"Two screens show under {top}.");
    }

    /// <summary>The back key points out the way out. A dialog's other answer may lead deeper in, and round in a circle.</summary>
    private static void Decline(TestGame game, DialogLayer dialog)
    {
        game.Press(Key.Escape);
        if (game.Top == dialog)
            game.Press(Key.Enter);
    }

    private static void AssertWayBackToMainMenu(TestGame game)
    {
        game.Input.PostReleaseOfAll();
        for (var step = 0; step < 40 && !(game.Top is MainMenuLayer && !game.Ui.IsInputBlocked); step++)
        {
            if (game.Scene.Find<TableTennisGameStartScript>()?.Match is { } match)
                match.Leave();
            else if (game.Top is DialogLayer dialog && !game.Ui.IsInputBlocked)
                Decline(game, dialog);
            else if (game.Top is DailySpinLayer && !game.Ui.IsInputBlocked)
                game.Press(Key.Enter);
            else
                game.Press(Key.Escape);
            Run.For(0.6f, game);
        }

        Assert.IsType<MainMenuLayer>(game.Top);
        Assert.Equal((1, HeaderType.CoinsCashEnergy), (game.Menu!.HistorySize, game.Menu.GetActiveHeaderType()));
        Assert.Equal(game.Top, Assert.Single(game.Menu.Children, child => child is UILayer { IsActive: true }));
        Assert.True(game.Menu.EnableEscape && !game.Ui.IsInputBlocked);
    }
}
