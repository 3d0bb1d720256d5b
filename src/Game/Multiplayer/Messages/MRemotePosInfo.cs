namespace Vantaro;

/// <summary>The report that a game sends 15 times a second. Places and the tag are as the sender sees them.</summary>
public readonly record struct MRemotePosInfo(
    Vector3 PlayerPosition, Vector3 BallPos, float BallFlightTime, int PlayerThatHitBall,
    float RealTime, int PingTime, float FramerateScale)
{
    /// <summary>What is assumed of the rival until the first report.</summary>
    public static MRemotePosInfo None => new() { PlayerThatHitBall = -1, FramerateScale = 1 };

    /// <summary>The receiver's real time. It is not on the wire.</summary>
    public double ReceivedTimestamp { get; init; }

    public static MRemotePosInfo Deserialize(QVNetwork network, double now)
        => new(network.GetPlace(), network.GetPlace(), network.GetValue(), network.GetTagOrNobody(), network.GetFloat(), network.GetPing(),
            network.GetScale())
        { ReceivedTimestamp = now };

    public void Send(QVNetwork network)
    {
        network.BeginWrite(QVNetworkMessageType.MRacketPos);
        network.AddVector3(PlayerPosition);
        network.AddVector3(BallPos);
        network.AddFloat(BallFlightTime);
        network.AddInt(PlayerThatHitBall);
        network.AddFloat(RealTime);
        network.AddInt(PingTime);
        network.AddFloat(FramerateScale);
        network.EndWriteAndSend(reliable: false, channel: 1);
    }
}
