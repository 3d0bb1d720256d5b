/*
 * Lets the player name a server in a modal dialog with two uses, told apart by needsServer: null
 * means the settings, anything else is the action that waits for a server. Both uses pass through
 * Open, which sets the texts, and LateUpdate then decides whether the account line or the login
 * button shows. A typed address reaches the game's server only through OnLogIn or OnDone.
 */
namespace Vantaro;

/// <summary>Names the server: from the settings, or for a feature that can't do without one. Closing it changes nothing.</summary>
public sealed class ServerDialog : UILayer
{
    private readonly DialogFrame frame;
    private readonly ServerField server = new();
    private readonly Label text = new("", TextStyles.Body(24).Colored(Color.White), Align.Start) { Wraps = true };
    private readonly Label account = new("", TextStyles.Body(), Align.Start) { Wraps = true };
    private readonly Button logIn;
    private readonly Button done;
    private Action? needsServer;
    private string loggedInText = "";

    public ServerDialog()
    {
        frame = new DialogFrame(onClose: Close);
        logIn = new Button("Log in", OnLogIn, icon: "person");
        done = new Button("", OnDone, ButtonKind.Orange, "check");
        server.Input.IsDefault = true;
        server.Input.OnSubmit = OnDone;
    }

    private static string HowToGetOne => $"[FFD64A]{ProgramNames.Server}[-] starts one and prints its address, or a friend may give you one.";

    /// <summary>Runs what needs a server: at once when one is named, else when the player has named one in the dialog.</summary>
    public static void Require(Game game, Action then)
    {
        if (game.Server.IsNamed)
            then();
        else
            game.Navigation.Layer<ServerDialog>().AskForServer(then);
    }

    /// <param name="then">Runs when a server has been named.</param>
    public void AskForServer(Action then) => Open("Server Needed", $"This needs a server. {HowToGetOne}", "Connect", then);

    public void ShowSettings() => Open("Server", $"A server brings online matches, leagues and a cloud save. {HowToGetOne}", "Done", null);

    protected override Widget Build() => new Widget
    {
        new Veil(),
        frame.Sized(760, 440).With(new Column(14)
        {
            text.Sized(0, 68),
            Add(server).View,
            new Row(24) { account.Sized(340, 80), logIn.Sized(340, 80), done.Sized(340, 80) }.Growing(),
        }),
    };

    protected override void OnBack() => Close();

    protected override void LateUpdate()
    {
        var isInSettings = needsServer is null;
        account.IsVisible = isInSettings && Game.Server.IsLoggedIn;
        // Compared anew at each update, so the warning comes and goes with the typing.
        account.Text = server.Address == Game.Server.Address ? loggedInText : "[FFD64A]Another address logs you out.[-]";
        logIn.IsVisible = isInSettings && !account.IsVisible;
        logIn.IsEnabled = server.Address is not null;
    }

    private void Open(string title, string explanation, string action, Action? then)
    {
        frame.Title = title;
        text.Text = explanation;
        done.Text = action;
        needsServer = then;
        // Put together once at opening; LateUpdate only chooses between this text and the warning.
        loggedInText = $"Logged in as\n[FFFFFF]{Game.Server.AccountName}[-]";
        Navigation.PushModal(this);
        server.Show(Game.Server.Address);
    }

    private void OnLogIn()
    {
        // The server must be named before the login starts, since the account belongs to that
        // server.
        Game.Server.Name(server.Address);
        Close();
        Game.FacebookLogin.OnClickToLogin();
    }

    private void OnDone()
    {
        // In the settings an empty field is an answer, and null goes on to Name. It is refused
        // when an action waits for a server. Text that is no address is refused in both uses.
        if (server.Address is null && (!server.IsEmpty || needsServer is not null))
        {
            server.PointOut();
            return;
        }
        Game.Server.Name(server.Address);
        Close();
        // Runs after closing, so that a layer opened by the action is not the one that Close
        // meets.
        needsServer?.Invoke();
    }
}
