/*
 * Connect adds a ConnectionHandler for the chosen game, and DoSendConnect waits until it is active
 * or refused. A refusal leaves the panel up until it is dismissed, while success leads to the
 * controller's screen after a short pause.
 */
namespace Vantaro;

/// <summary>Stands while a controller asks a game for its place, and leads on to the calibration. Closing it gives the place up.</summary>
public sealed class ConnectingDialog : LocalNetworkLayer
{
    private const float SecondsBeforeCalibration = 3;

    private readonly QuestionPanel panel;
    private ConnectionHandler connection = null!;

    public ConnectingDialog() => panel = new QuestionPanel(OnBack, OnBack);

    public void Connect(QVIPEndPoint server)
    {
        // Needed before the task starts, since Say reads the receiver's address from it.
        connection = Network.AddHandler(new ConnectionHandler(server));
        Navigation.PushModal(this);
        StartTask(DoSendConnect());
    }

    protected override Widget Build() => new() { new Veil(), panel };

    protected override void OnBack()
    {
        Network.RemoveHandler(connection);
        Close();
    }

    private IEnumerator<Wait> DoSendConnect()
    {
        Say("Connecting", "Cancel");
        yield return Wait.Until(() => connection.IsActive || connection.IsRefused);
        if (connection.IsRefused)
        {
            Say("That device is taken: it has a controller already.", "Ok");
            yield break;
        }

        Say("Connection established", "Cancel");
        yield return Wait.Seconds(SecondsBeforeCalibration);
        // Close rather than OnBack: OnBack would remove the handler, and the next screen looks for
        // its connection in Network.Connections.
        Close();
        Navigation.Push(Navigation.Layer<CallibrationControllerLayer>());
    }

    private void Say(string text, string button)
    {
        panel.Ask(connection.Receiver.ToString(), text, button, null);
        panel.WayOut.Kind = connection.IsRefused ? ButtonKind.Orange : ButtonKind.Blue;
        panel.Fit();
    }
}
