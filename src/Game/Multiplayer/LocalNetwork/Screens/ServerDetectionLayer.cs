/*
 * Searches for games and turns each answer into a row to press. OnEnable restarts the socket and
 * adds a FindServersHandler, whose list Update copies into the buttons in each frame. A press
 * passes the row's address to ConnectingDialog.Connect. Rows are reused as the list grows and
 * shrinks.
 */
namespace Vantaro;

/// <summary>The controller's list of the games on its network. Coming to it drops any connection.</summary>
public sealed class ServerDetectionLayer : LocalNetworkLayer
{
    private readonly List<ServerDisplayButton> buttons = [];
    private readonly Column table = new Column(12).Padded(12, 12);
    private readonly ListNotice notice = new();
    private readonly StatusLine status = new();
    private FindServersHandler findServersHandler = null!;

    protected override Widget Build() => new()
    {
        new Veil(0.45f),
        new ScreenHeader("CHOOSE A GAME"),
        new Panel { new ScrollView(table), notice }.Padded(12, 12).At(280, 112, 720, 480, Hang.Tall),
        new Panel { status }.Padded(20, 0).At(280, 608, 720, 72, Hang.Bottom),
    };

    protected override void OnEnable()
    {
        Views.EnableView(ServerDetectionNavigation.CameraType.BackgroundView);
        // Must come before AddHandler, because starting first removes the handlers already there.
        // The new search handler begins with an empty list.
        Network.StartServer();
        findServersHandler = Network.AddHandler(new FindServersHandler());
        if (Network.Port is null)
            status.ShowFailure(NoPortText, "wifi-off");
        else
            status.ShowBusy("Looking for games. Choose GAME on the other device.");
    }

    protected override void OnBack()
    {
        // Ends the search and frees the port when the player goes back.
        Network.EndServer();
        base.OnBack();
    }

    protected override void Update()
    {
        ShowAllServers(findServersHandler.Servers);
        base.Update();
    }

    private void ShowAllServers(IReadOnlyList<QVIPEndPoint> servers)
    {
        if (servers.Count == 0)
            notice.Show("screen", "No game found yet");
        else
            notice.Hide();
        // Rows are added but not removed. When three games shrink to one, the last two rows are
        // hidden, and the first is given whichever game now leads the list.
        while (buttons.Count < servers.Count)
        {
            buttons.Add(new ServerDisplayButton(Navigation.Layer<ConnectingDialog>().Connect).Named($"{buttons.Count:00000}"));
            table.Add(buttons[^1]);
        }
        for (var index = 0; index < buttons.Count; index++)
        {
            buttons[index].IsVisible = index < servers.Count;
            if (index < servers.Count)
                buttons[index].Init(servers[index]);
        }
    }
}

/// <summary>The row of one game.</summary>
public sealed class ServerDisplayButton : Card
{
    private readonly Label serverName = new("", TextStyles.Display(34), Align.Start);
    private QVIPEndPoint server;

    public ServerDisplayButton(Action<QVIPEndPoint> connect) : base(style: Boxes.Blue)
    {
        // The field is read at the press, so a reused row connects to the game it shows at that
        // moment.
        OnPress = () => connect(server);
        Size = new(0, 84);
        Add(new Row(20) { new Sprite("screen").Sized(48), serverName.Growing(), new Sprite("next").Sized(36) }.Padded(24, 0));
    }

    public void Init(QVIPEndPoint shown)
    {
        // Init runs in each frame for a visible row, so an unchanged address must cost no new
        // text.
        if (shown == server)
            return;
        server = shown;
        serverName.Text = shown.ToString();
    }
}
