/*
 * Carries a chat line as one string, sent reliably on the caller's channel and read back with
 * MaxLength handed to GetPlainText.
 */
namespace Vantaro;

/// <summary>A line of chat.</summary>
public readonly record struct MPresetMessage(string Msg)
{
    public const int MaxLength = 120;

    public static MPresetMessage Deserialize(QVNetwork network) => new(network.GetPlainText(MaxLength));

    public void Send(QVNetwork network, byte channel)
    {
        network.BeginWrite(QVNetworkMessageType.MultiplayerMessage);
        network.AddString(Msg);
        network.EndWriteAndSend(reliable: true, channel);
    }
}
