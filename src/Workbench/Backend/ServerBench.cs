/*
 * Puts the menu on the scene and gives each step of naming a server, logging in and liking the
 * page its own button. The buttons share one game, so a server named by one press is there for the
 * next. Menu dialogs are reached through the layers of the navigation added here.
 */
namespace Vantaro.Workbench;

/// <summary>Naming a server and logging in. With ./serve running they all work; without it they show how they fail.</summary>
public sealed class ServerBench : Bench
{
    private const string LocalServer = "localhost:8470";

    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        Button("Server needed", () => menu.Layer<ServerDialog>().AskForServer(() => game.Log.Info("A server is named.")));
        // Names the server directly, without the dialog that the button above opens.
        Button("Name a server", () => game.Server.Name(ServerAddress.Parse(LocalServer)));
        Button("Settings", menu.Layer<ServerDialog>().ShowSettings);
        Button("Log in", game.FacebookLogin.OnClickToLogin);
        Button("Account panel", game.Facebook.OnTryConnect);
        Button("Fake login", game.FacebookLogin.FakeLogin);
        Button("Like button", () => menu.PushModal(new WidgetView(new Widget { new Veil(), new FBLikeButton(game).Sized(240, 88) })));
        Button("Page liked", () => game.NotificationCenter.Broadcast(NotificationNames.LikeSuccess));
    }
}
