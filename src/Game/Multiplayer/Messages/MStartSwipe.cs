/*
 * Carries a planned swing, with the sender's timing figures, from one game to the other. Send and
 * Deserialize share one fixed field order, with no names or tags on the wire, so a field added to
 * one must go to the same place in the other. Positions arrive in the sender's view, and
 * ConvertFromRemoteToLocalSpace must run once before they are used here.
 */
using static Vantaro.RemoteSpace;

namespace Vantaro;

/// <summary>The start of a swing, so that the other side can swing along before it hears of the hit.</summary>
/// <param name="Player2Position">Where the sender sees the other player going.</param>
public readonly record struct MStartSwipe(
    SwipeToHitParams Swipe, Vector3 Player2Position, float CurrentBallFlightTime, float GameTimescale, int PingTimeMs, float FramerateScale)
{
    /// <summary>The swing will meet the ball.</summary>
    public bool IsHit => !Swipe.IsBallNull && !Swipe.IsChosenHitPlanNull;

    public static MStartSwipe Deserialize(QVNetwork network)
    {
        // Both places come first on the wire, ahead of the rest of the swipe, so they are read
        // before the initializer. Its members are read from top to bottom, which makes their order
        // part of the format.
        var (player1, player2) = (network.GetPlace(), network.GetPlace());
        var swipe = new SwipeToHitParams
        {
            PlayerMoveEndPos = player1,
            HitName = network.GetString(),
            TimeOfHit = network.GetValue(),
            UseDesiredEndPosition = network.GetBool(),
            DesiredEndPosition = network.GetPlace(),
            HitType = network.GetHitType(),
        };
        var flightTime = network.GetValue();
        var timescale = network.GetScale();
        var ping = network.GetPing();
        // The rest of the swipe follows the three timing figures on the wire, so it is filled in
        // by a second step.
        swipe = swipe with
        {
            HitPoint = network.GetPlace(),
            IsBallNull = network.GetBool(),
            BallNullSwipeGesture = network.GetDirection(),
            IsChosenHitPlanNull = network.GetBool(),
        };
        return new(swipe, player2, flightTime, timescale, ping, network.GetScale());
    }

    /// <summary>
    /// Turns the gesture too, as a half turn suits directions as well as places. Calling it twice
    /// gives the sender's view again.
    /// </summary>
    public MStartSwipe ConvertFromRemoteToLocalSpace() => this with
    {
        Swipe = Swipe with
        {
            PlayerMoveEndPos = RemoteToLocalPos(Swipe.PlayerMoveEndPos),
            DesiredEndPosition = RemoteToLocalPos(Swipe.DesiredEndPosition),
            HitPoint = RemoteToLocalPos(Swipe.HitPoint),
            BallNullSwipeGesture = RemoteToLocalPos(Swipe.BallNullSwipeGesture),
        },
        Player2Position = RemoteToLocalPos(Player2Position),
    };

    public void Send(QVNetwork network)
    {
        network.BeginWrite(QVNetworkMessageType.StartSwipe);
        network.AddVector3(Swipe.PlayerMoveEndPos);
        network.AddVector3(Player2Position);
        network.AddString(Swipe.HitName);
        network.AddFloat(Swipe.TimeOfHit);
        network.AddBool(Swipe.UseDesiredEndPosition);
        network.AddVector3(Swipe.DesiredEndPosition);
        network.AddInt((int)Swipe.HitType);
        network.AddFloats(CurrentBallFlightTime, GameTimescale);
        network.AddInt(PingTimeMs);
        network.AddVector3(Swipe.HitPoint);
        network.AddBool(Swipe.IsBallNull);
        network.AddVector3(Swipe.BallNullSwipeGesture);
        network.AddBool(Swipe.IsChosenHitPlanNull);
        network.AddFloat(FramerateScale);
        network.EndWriteAndSend();
    }
}
