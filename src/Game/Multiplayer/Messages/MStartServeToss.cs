/*
 * Carries a ping and a framerate scale under the StartServeToss type; Deserialize must read them
 * in the order that Send writes.
 */
namespace Vantaro;

public readonly record struct MStartServeToss(int PingTimeMs, float FramerateScale)
{
    public static MStartServeToss Deserialize(QVNetwork network) => new(network.GetPing(), network.GetScale());

    public void Send(QVNetwork network)
    {
        network.BeginWrite(QVNetworkMessageType.StartServeToss);
        network.AddInt(PingTimeMs);
        network.AddFloat(FramerateScale);
        network.EndWriteAndSend();
    }
}
