namespace Vantaro;

/// <summary>
/// What an <see cref="OnlineSession"/> asks of the match that it keeps in step, whatever its ball and its players are.
/// The messages of the rally come to it as a deserializer. Team tags are local: 0 is the own player.
/// </summary>
public interface IOnlineMatch : QVNetworkDeserializer
{
    /// <summary>Who has the ball to serve at this moment.</summary>
    IBallHitter? ServingPlayer { get; }

    /// <summary>The own report, but for its time and its ping.</summary>
    MRemotePosInfo DescribePositions();

    void OnRemotePosInfoUpdate(in MRemotePosInfo report);

    /// <summary>He says so every second, until both are.</summary>
    void OnOpponentReady();

    /// <summary>Both are ready: the rules may ask for the first serve.</summary>
    void BeginPlay();

    /// <summary>Both devices agree on this serve.</summary>
    void BeginServe(int teamTag);

    /// <summary>The own player hasn't served in time.</summary>
    void OnServeTimeOut();

    /// <summary>Somebody has dropped out: intro and rally end, and the rules ask for nothing until the point is settled.</summary>
    void Interrupt();

    /// <summary>Counts the interrupted point, sends the score and goes on. Without a winner the point is repeated.</summary>
    void SettleInterruptedPoint(int? winnerTag);

    /// <summary>The record is as the rival has sent it.</summary>
    void OnRemoteSync(in MGameScoreSync sync);

    /// <summary>Stops play and hands the result to <see cref="OnlineSession.Decide"/>.</summary>
    void Declare(bool isPlayerWinner);

    /// <summary>The result stands. It comes once, and a win only when the relay has granted it.</summary>
    void Book(MatchResult result);

    /// <summary>The last text has been read.</summary>
    void Complete();
}
