/*
 * Carries a bare racket's shot as a frame without field names, so Send and Deserialize must keep
 * the same order. Values are checked as they are read, and one out of range drops the frame.
 * Deserialize leaves the positions in the sender's space; ConvertFromRemoteToLocalSpace turns them
 * into the receiver's.
 */
using static Vantaro.RemoteSpace;

namespace Vantaro;

/// <summary>A bare racket's shot, told by its aim rather than by its flight.</summary>
public readonly record struct MHitBall(HitBallParams Hit, bool IsBallInGame, int PingTimeMs)
{
    public static MHitBall Deserialize(QVNetwork network)
    {
        // Initializers run in the order they are written, so moving one of these lines changes
        // which field it reads.
        var hit = new HitBallParams
        {
            BallPosition = network.GetPlace(),
            LandingPosition = network.GetPlace(),
            HeightAboveNet = network.GetValue(),
            TimeToLand = network.GetValue(),
            Spinx = network.GetValue(),
            Spiny = network.GetValue(),
            IsServe = network.GetBool(),
        };
        var isBallInGame = network.GetBool();
        hit = hit with { UseNormalTime = network.GetBool() };
        var ping = network.GetPing();
        // GetScale refuses zero and negative factors, while GetValue takes anything from -1000 to
        // 1000.
        hit = hit with { AirResistance = network.GetValue(), Rebound = network.GetValue(), RacketTimeScale = network.GetScale() };
        return new(hit, isBallInGame, ping);
    }

    public MHitBall ConvertFromRemoteToLocalSpace() => this with
    {
        Hit = Hit with { BallPosition = RemoteToLocalPos(Hit.BallPosition), LandingPosition = RemoteToLocalPos(Hit.LandingPosition) },
    };

    public void Send(QVNetwork network)
    {
        network.BeginWrite(QVNetworkMessageType.HitBallMessage);
        network.AddVector3(Hit.BallPosition);
        network.AddVector3(Hit.LandingPosition);
        network.AddFloats(Hit.HeightAboveNet, Hit.TimeToLand, Hit.Spinx, Hit.Spiny);
        network.AddBool(Hit.IsServe);
        network.AddBool(IsBallInGame);
        network.AddBool(Hit.UseNormalTime);
        network.AddInt(PingTimeMs);
        network.AddFloats(Hit.AirResistance, Hit.Rebound, Hit.RacketTimeScale);
        network.EndWriteAndSend();
    }
}
