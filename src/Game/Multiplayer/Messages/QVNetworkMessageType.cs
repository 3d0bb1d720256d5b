namespace Vantaro;

/// <summary>
/// The numbers are on the wire. With every change of a message, or of the ball's flight, the number in
/// <see cref="ConfigBase.MatchServerApp"/> must rise, so that unequal games never meet.
/// </summary>
public enum QVNetworkMessageType
{
    HandShakeMessage = 0,
    Intro = 1,
    AcceptRematch = 2,
    DeclineRematch = 3,
    HideIntro = 4,
    MarkerUpdate = 5,
    MultiplayerMessage = 6,
    HitBallMessage = 7,
    MRacketPos = 8,
    GameScoreSync = 9,
    StartServe = 10,
    StartServeRecived = 11,
    InitGameSync = 12,
    HitBallPhysicsMessage = 13,
    StartSwipe = 14,
    StartServeToss = 15,

    /// <summary>The sender had dropped out, and is back.</summary>
    ReconnectSync = 16,
}
