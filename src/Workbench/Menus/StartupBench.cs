/*
 * Opens the main menu with its startup panel in the no-server state. The buttons put the panel
 * into another state and push it again, or push an intro that waits for a tap.
 */
namespace Vantaro.Workbench;

public sealed class StartupBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        var panel = menu.StartupLayer;
        Show(panel.DisplayCantReachServer);

        Button("Syncing", () => Show(panel.Init));
        Button("Logging in", () => Show(panel.LogIn));
        Button("No server", () => Show(panel.DisplayCantReachServer));
        Button("Old version", () => Show(panel.DisplayVersionOutOfDate));
        Button("Intro that waits", () => menu.Push(new IntroScreen { WaitsForTap = true }));

        void Show(Action state)
        {
            state();
            menu.Push(panel);
        }
    }
}
