namespace Vantaro;

/// <summary>Asks for a rematch or accepts one, with the sender's level, tokens and rating as they are after the match.</summary>
public readonly record struct MRematchAccept(int OpponentLevel, int Coins, float EloRank)
{
    public static MRematchAccept Deserialize(QVNetwork network) => new(network.GetCount(), network.GetInt(), network.GetFloat());

    public void Send(QVNetwork network)
    {
        network.BeginWrite(QVNetworkMessageType.AcceptRematch);
        network.AddInt(OpponentLevel);
        network.AddInt(Coins);
        network.AddFloat(EloRank);
        network.EndWriteAndSend();
    }
}
