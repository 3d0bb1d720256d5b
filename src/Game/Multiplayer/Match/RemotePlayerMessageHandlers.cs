namespace Vantaro;

/// <summary>The replica of an online rival, whole character or bare racket. A kind leaves out what the other's messages ask.</summary>
public interface RemotePlayerMessageHandlers
{
    /// <summary>The share of the rival's ping by which his toss is slowed.</summary>
    float ServeTimeOffsetFraction => 0;

    /// <summary>This alone comes as the rival sees it; all other messages have been turned.</summary>
    void SetPosition(in MRemotePosInfo report);

    /// <summary>It reports the hit to the match itself.</summary>
    void HitBall(PhysicsBall ball, in MHitBall hit) => ball.Game.Debug.Log("Not implemented for this player");

    /// <returns>False when it hasn't played the hit.</returns>
    bool HitBall(PhysicsBall ball, in MHitBallAvatar hit) => false;

    void SwipeToHit(in MStartSwipe swipe, PhysicsBall ball) { }
    void DoStartServe(in MStartServeToss serveToss) { }
}
