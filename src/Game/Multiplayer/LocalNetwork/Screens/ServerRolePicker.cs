/*
 * Offers the two roles. Choosing GAME starts the socket with one handler that answers searches and
 * one that accepts connections, and each new connection opens the calibration screen. Choosing
 * CONTROLLER pushes the list of games. ShowRole derives the button's colour and the status from
 * the network's present state, both after a press and whenever the screen is enabled.
 */
namespace Vantaro;

/// <summary>Lets this device be the game or the controller. As the game it waits here until a controller connects.</summary>
public sealed class ServerRolePicker : LocalNetworkLayer
{
    private readonly StatusLine status = new();
    private readonly Button gameButton;
    private AcceptConnectionsHandler? gameRole;

    public ServerRolePicker() => gameButton = new Button("GAME", OnPickGameRole, icon: "screen");

    public void OnPickGameRole()
    {
        // Comes first because it removes the handlers of any earlier role. Pressing GAME again
        // therefore starts over, dropping a controller that was connected.
        Network.StartServer();
        Network.AddHandler(new DiscoveryHandler());
        gameRole = Network.AddHandler(new AcceptConnectionsHandler());
        // The handler is new at each press, so it carries this subscription just once.
        gameRole.OnNewConnection += () => Navigation.Layer<CallibrationGameLayer>().BeginAnew();
        ShowRole();
    }

    protected override Widget Build()
    {
        var controller = new Button("CONTROLLER", () => Navigation.Push(Navigation.Layer<ServerDetectionLayer>()), icon: "phone");
        return new Widget
        {
            new Veil(0.45f),
            new ScreenHeader("LOCAL NETWORK"),
            new Label("Turn a racket on one device with another. What is this one?", TextStyles.Outlined(32)).At(140, 140, 1000, 56),
            Choice(gameButton, "Shows the racket, and waits for a controller on your network.").At(180, 224, 448, 280),
            Choice(controller, "Finds a game and turns its racket. Drag with the mouse, and roll with the wheel.").At(652, 224, 448, 280),
            new Panel { status }.Padded(20, 0).At(180, 528, 920, 72),
        };
    }

    protected override void OnEnable()
    {
        Views.EnableView(ServerDetectionNavigation.CameraType.BackgroundView);
        ShowRole();
    }

    protected override void OnBack() => Game.ScreenNavigation.LoadMain();

    private static Panel Choice(Button button, string text) => new()
    {
        button.At(24, 24, 400, 112),
        new Label(text, TextStyles.Body(26)) { Wraps = true }.At(24, 156, 400, 104),
    };

    private void ShowRole()
    {
        // The field outlives the role, so IsRegistered decides. Opening the controller's list, for
        // example, restarts the socket and unregisters this handler. Handlers are registered even
        // when no port was free, which is why the missing port is a separate case below.
        var isGame = gameRole is { IsRegistered: true };
        gameButton.Kind = isGame ? ButtonKind.Red : ButtonKind.Green;
        if (!isGame)
            status.ShowHint("Start the game on two devices, or in two windows, and give each its role. No server is needed.");
        else if (Network.Port is not { } port)
            status.ShowFailure(NoPortText, "wifi-off");
        else if (Network.Connections.Count > 0)
            status.ShowHint("A controller was connected. Press GAME to wait for a new one.");
        else
            status.ShowBusy($"Waiting for a controller, on port {port}. Choose CONTROLLER on the other device.");
    }
}
