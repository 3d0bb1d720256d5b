/*
 * Opens the MainNavigationManager menu after collecting the daily coins.
 */
namespace Vantaro.Workbench;

public sealed class SecondMenuBench : Bench
{
    public override void Build(Game game)
    {
        game.Wallet.CollectDailyCoins();
        game.Scene.Add(new MainNavigationManager());
    }
}
