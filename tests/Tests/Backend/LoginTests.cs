/*
 * Drives the dialogs for naming a server and logging in as a player would, by keys, taps and typed
 * text, against a real server. Each test starts from a game that already stands in the menu and
 * has its server named; where the way to a server is the subject, Name(null) takes it away first.
 * The results are read from the texts on the screen, from the state of the game's server object
 * and, for accounts, through a second client. The remaining tests cover failures, listeners that
 * outlive their scene, and the address of the bug form.
 */
namespace Vantaro.Tests;

public sealed class LoginTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly TestGame game;

    public LoginTests() => game = TestGame.On(server).StartToMenu();

    /// <summary>
    /// The game goes first, because it may still be talking to the server.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Keys_alone_lead_from_the_settings_to_a_named_server_and_an_account()
    {
        game.Server.Name(null);
        game.PressByKeys("gear");
        game.PressByKeys("SERVER");
        game.Type(server.Address.Authority);
        // The typed address isn't confirmed by a key: the dialog tries it by itself, and this time
        // lets the answer come in.
        Run.For(0.6f, game);
        Assert.True(game.Shows($"{server.Address.Authority} answers."));
        game.AssertTextsFit();

        game.PressByKeys("Log in");
        game.PressByKeys("Login");
        game.Type("Ada");
        game.Press(Key.Enter);
        game.Type(TestGame.Password);
        // The panel has to name the server that will get the password, and must not show the
        // password itself.
        Assert.Contains(game.ShownTexts, text => text.Contains(server.Address.Authority));
        Assert.DoesNotContain(game.ShownTexts, text => text.Contains(TestGame.Password));
        game.AssertTextsFit();
        game.PressByKeys("New account");

        Assert.True(game.Top is SettingsLayer && game.Shows("Logged in"));
        Assert.Equal((true, "Ada"), (game.Server.IsLoggedIn, game.Server.AccountName));
        // The account was made as "Ada" and is opened as "ada", so names don't depend on case. The
        // files found there show that the new account received the profile.
        Assert.NotEmpty(new TestPlayer(server).LogIn("ada").Load().Files);
        Assert.DoesNotContain(game.Log.Recent, line => line.Contains(TestGame.Password) || line.Contains(game.Server.Key!));
    }

    [Fact]
    public void A_feature_that_needs_a_server_asks_for_one_and_then_goes_on()
    {
        var runs = 0;
        game.Server.Name(null);
        ServerDialog.Require(game, () => runs++);
        game.Press(Key.Enter);
        // An address without encryption is refused with a hint at the right form. Escape then
        // leaves without a server and without running the action.
        game.Type("http://example.org");
        game.Press(Key.Enter);
        Assert.Contains(game.ShownTexts, text => text.Contains("https://"));
        game.Press(Key.Escape);
        Assert.Equal((0, false), (runs, game.Server.IsNamed));

        server.Stop();
        ServerDialog.Require(game, () => runs++);
        game.Type(server.Address.ToString());
        Run.For(1, game);
        Assert.True(game.Shows($"No answer from {server.Address.Authority}."));
        server.Start();
        // Nothing is typed again after the server has started, so the dialog must repeat its
        // attempt by itself within 4 seconds.
        Run.Until(() => game.Shows($"{server.Address.Authority} answers."), game, limit: 4);
        game.Press(Key.Enter);

        // One run in all: the cancelled dialog dropped its action and didn't keep it for later.
        Assert.Equal((1, true), (runs, game.Top is MainMenuLayer));
    }

    /// <summary>
    /// The account "ada" exists beforehand. A password of 5 characters is below the minimum of 8,
    /// and "ADA" is taken because case doesn't count. "rong" leaves out the first letter, so the
    /// message may begin with the word or contain it.
    /// </summary>
    [Theory]
    [InlineData("ada", "short", true, NetworkFault.None, "8 to 128")]
    [InlineData("ADA", TestGame.Password, true, NetworkFault.None, "taken")]
    [InlineData("ada", "not the one", false, NetworkFault.None, "rong")]
    [InlineData("ada", TestGame.Password, false, NetworkFault.Fail, "can't be reached")]
    public void The_panel_says_why_it_does_not_log_in_and_can_be_tried_again(
        string name, string password, bool isNew, NetworkFault fault, string why)
    {
        new TestPlayer(server).SignUp("ada");
        game.FacebookLogin.OnClickToLogin();
        game.Tap("Login");
        game.Http.Fault = fault;

        game.SignIn(name, password, isNew);
        Assert.Contains(game.ShownTexts, text => text.Contains(why));
        game.AssertTextsFit();

        // The same panel is used again without being reopened, so a refusal must leave its fields
        // and buttons usable.
        game.Http.Fault = NetworkFault.None;
        game.SignIn("ada", TestGame.Password, isNew: false);
        Assert.True(game.Server.IsLoggedIn);
    }

    /// <summary>
    /// The fault is bound to the login path. Here the panel closes with a dialog, and CanCloudSync
    /// has to stay false, since a profile marked for synchronisation would have no account behind
    /// it.
    /// </summary>
    [Fact]
    public void A_login_that_fails_closes_the_panel_and_leaves_the_profile_alone()
    {
        (game.Http.Fault, game.Http.FaultPath) = (NetworkFault.Fail, ServerPaths.Login);

        game.LogIn("ada", isNew: true);

        Assert.True(game.Shows("Vantaro login failed!"));
        game.Tap("Ok");
        Assert.True(game.Top is MainMenuLayer && !game.PlayerSettings.Model.CanCloudSync);
    }

    [Fact]
    public void A_scene_that_is_gone_hears_no_more_of_the_login_and_one_that_is_there_hears_it_once()
    {
        var failures = 0;
        game.Analytics.Reported += report => failures += report.Name == "Facebook:LoginFail" ? 1 : 0;
        // Each attempt is cancelled and should report one failure. A listener left over from the
        // first would hear the second as well and make the count 3.
        for (var attempt = 0; attempt < 2; attempt++)
        {
            game.FacebookLogin.OnClickToLogin();
            game.Tap("Login");
            game.Press(Key.Escape);
            game.Tap("Ok");
        }

        game.OpenScene(new MenuScene());
        // The menu that listened has been replaced by now, so this message must not raise the
        // count above 2.
        game.Facebook.OnPlayerDisconnectSuccess();

        Assert.Equal(2, failures);
    }

    [Fact]
    public void The_forms_are_the_servers_and_name_the_player()
    {
        Uri? opened = null;
        // The browser is replaced by a function that keeps the address, so that nothing is opened.
        game.SupportMenu.Browser = address => opened = address;
        game.LogIn("ada", isNew: true);

        SupportForms.OpenBugReport(game);

        // A second client logs in to the same account to learn the id that the form should carry.
        var id = new TestPlayer(server).LogIn("ada").Id;
        Assert.Equal($"{server.Address}bug?player_name=Maximilian&game=vantaro&player_id={id}", opened?.AbsoluteUri);
    }
}
