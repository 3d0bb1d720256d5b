/*
 * Turns a polled lobby message into a callback: an intro is read and handed over, while a
 * handshake is only signalled, without reading any field.
 */
namespace Vantaro;

/// <summary>Reads the messages of a lobby, and skips all others.</summary>
public sealed class StandardDeserializer : QVNetworkDeserializer
{
    public Action? OnHandShake { get; set; }
    public Action<QVNetworkMessageType>? OnAllActionMessages { get; set; }
    public Action<MIntro>? OnIntro { get; set; }

    public void Deserialize(QVNetworkMessageType type, QVNetwork network)
    {
        // Without a subscriber the intro isn't even read, and EndRead then skips its bytes.
        if (type == QVNetworkMessageType.Intro)
            OnIntro?.Invoke(MIntro.Deserialize(network));
        else if (type == QVNetworkMessageType.HandShakeMessage)
            CallOnActionMessage(OnHandShake, type);
    }

    public void CallOnActionMessage(Action? action, QVNetworkMessageType type)
    {
        OnAllActionMessages?.Invoke(type);
        action?.Invoke();
    }
}
