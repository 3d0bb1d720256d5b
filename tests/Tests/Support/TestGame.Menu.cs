namespace Vantaro.Tests;

public sealed partial class TestGame
{
    public Component? Top => Navigation.TopLayer;

    /// <summary>Starts the game as a player does who has had the lessons, and runs until a screen of the menu takes input.</summary>
    public TestGame StartToMenu()
    {
        PlayerSettings.Model.ShownTutorial = true;
        Start();
        Run.Until(() => Menu is not null && Top is not IntroScreen, this, limit: 2);
        Run.For(0.5f, this);
        return this;
    }

    /// <summary>A game of somebody who has played before, in its main menu.</summary>
    public static TestGame InMainMenu(TestGame? newGame = null)
    {
        var game = newGame ?? new TestGame();
        MenuBench.MakeRegular(game);
        return game.StartToMenu();
    }

    /// <summary>Brings the focus to a control with the arrows alone: first up or down, then sideways.</summary>
    public void ArrowTo(string textOrName)
    {
        var widget = Find(textOrName);
        var goal = widget as Control ?? widget.FindParent<Control>()!;
        for (var presses = 0; !goal.HasFocus || !(Ui.Focus.IsRingShown || goal.IsDefault); presses++)
        {
            Assert.True(presses < 20, $"The arrows don't get from {Focused} to {textOrName}.");
            var (from, to) = (Ui.Focus.Current!.ScreenRect, goal.ScreenRect);
            Press(to.Y >= from.Bottom ? Key.Down : to.Bottom <= from.Y ? Key.Up : to.X < from.X ? Key.Left : Key.Right);
        }
    }

    /// <summary>Gives up after one round, as when the screen has changed meanwhile.</summary>
    public void TabTo(Control goal)
    {
        for (var presses = 0; presses <= Ui.Focus.Reachable.Count && !(goal.HasFocus && Ui.Focus.IsRingShown); presses++)
            Press(Key.Tab);
    }

    public void PressByKeys(string textOrName)
    {
        ArrowTo(textOrName);
        ReadBeforePress(Ui.Focus.Current);
        Press(Key.Enter);
        Run.For(0.5f, this);
    }
}
