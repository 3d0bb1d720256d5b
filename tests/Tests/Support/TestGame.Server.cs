namespace Vantaro.Tests;

public sealed partial class TestGame
{
    public const string Password = "top secret";

    /// <summary>Of a game that was made by <see cref="On"/>.</summary>
    public TestNetwork Http => (TestNetwork)Options.HttpHandler!;

    /// <summary>A game of somebody who has played before and has named this server. It isn't started yet.</summary>
    public static TestGame On(TestServer server, int seed = 1)
    {
        var http = new TestNetwork();
        var game = new TestGame(seed, connect: options => options with { HttpHandler = http });
        MenuBench.MakeRegular(game);
        game.Server.Name(ServerAddress.Parse(server.Address.ToString()));
        return game;
    }

    /// <summary>Online, players' pictures take the place of flags, as they don't by default.</summary>
    public TestGame ShowPictures()
    {
        Config.Change<ConfigBase>(config => config with { UseProfilePictureInMultiplayer = true });
        return this;
    }

    /// <summary>Has the backend client run a request, until it calls back.</summary>
    public T Finish<T>(T request) where T : ServerRequest
    {
        var hasEnded = false;
        Backend.Run(request, _ => hasEnded = true);
        Run.Until(() => hasEnded, this);
        return request;
    }

    /// <summary>From a menu, through the dialogs. It returns when the first synchronisation has ended, perhaps with its question.</summary>
    public TestGame LogIn(string account, bool isNew)
    {
        FacebookLogin.OnClickToLogin();
        Tap("Login");
        SignIn(account, Password, isNew);
        return this;
    }

    /// <summary>Fills the open account panel in.</summary>
    public void SignIn(string account, string password, bool isNew)
    {
        foreach (var (field, text) in new[] { ("account name", account), ("password", password) })
        {
            ((TextInput)Find(field)).Text = "";
            Tap(field);
            Type(text);
        }
        Tap(isNew ? "New account" : "Log in");
        Run.For(0.5f, this);
    }
}
