/*
 * Tries two transports by hand. Loop sends a message into the loopback and reads it back at once,
 * while the direct sender passes its message to a receiver in the same scene after a settable
 * delay. The readout shows the last result of each, along with the sender's state.
 */
namespace Vantaro.Workbench;

/// <summary>The two transports that the game doesn't select: the loopback, and a direct connection with a delay.</summary>
public sealed class TransportsBench : ToolBench
{
    private string looped = "nothing yet";
    private string delivered = "nothing yet";

    protected override void SetUp()
    {
        var loopback = new QVNetworkDebug(Game);
        var receiver = new QVNetworkMotor(Game, Scene.Add(new QVNetworkMotorManager()));
        // The receiver has to exist first, because the sender's manager is pointed at the
        // receiver's.
        var sender = new QVNetworkMotor(Game, Scene.Add(new QVNetworkMotorManager { OtherSide = receiver.Manager, Delay = 0.5f }));
        var deserializer = new StandardDeserializer { OnAllActionMessages = type => delivered = $"{type} at {Game.Clock.RealTime:0.00} s" };
        // A message shows up in the readout only through this chain: arrival raises the event,
        // PollMessage hands it to the deserializer, and that one notes type and time.
        receiver.OnMessageReceived += network => network.PollMessage(deserializer);

        Button("Send through the loopback", () => Loop(loopback));
        Button("Send directly", () => sender.Send(QVNetworkMessageType.HandShakeMessage));
        Slider("Delay", 0, 2, sender.Manager.Delay, seconds => sender.Manager.Delay = seconds);
        Button("Connect", sender.Manager.OnConnectedToServer);
        Button("Fail to connect", sender.Manager.OnFailedToConnect);
        Button("Disconnect", sender.Manager.OnDisconnectedFromServer);
        Readout(() => $"Loopback: {looped}\nDirect: {delivered}\nState: {sender.Manager.State}");
    }

    /// <summary>
    /// The reads must keep this order after BeginRead: first the number, then the type as an
    /// integer.
    /// </summary>
    private void Loop(QVNetworkDebug loopback)
    {
        loopback.Send(QVNetworkMessageType.HandShakeMessage);
        loopback.BeginRead();
        looped = $"number {loopback.GetInt()}, {(QVNetworkMessageType)loopback.GetInt()}";
    }
}
