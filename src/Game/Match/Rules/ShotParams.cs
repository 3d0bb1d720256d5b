namespace Vantaro;

public enum RallyVerdict { PlayOn, Let, PointToHitter, PointToReceiver }

/// <summary>What the ball has touched since it was last hit, and what the rules of table tennis make of it.</summary>
/// <param name="hitterSide">The sign of z on the hitter's half.</param>
public struct ShotParams(bool isServeShot, float hitterSide)
{
    private int touchesInTable;
    private bool hitNet;

    /// <summary>A good shot has bounced exactly this often when the receiver has to play.</summary>
    private readonly int RequiredTouches => isServeShot ? 2 : 1;

    public RallyVerdict Touch(HitObjectTag hitObject, float z)
    {
        if (hitObject == HitObjectTag.Net)
        {
            // Only a net on the serve's way over makes a let, not one that the ball runs back into afterwards.
            hitNet |= isServeShot && touchesInTable < RequiredTouches;
            return RallyVerdict.PlayOn;
        }
        if (hitObject == HitObjectTag.Floor)
            return touchesInTable == RequiredTouches ? RallyVerdict.PointToHitter : RallyVerdict.PointToReceiver;

        // After a good bounce the receiver has had the chance to play, on whichever half the ball comes down next.
        if (touchesInTable == RequiredTouches)
            return RallyVerdict.PointToHitter;

        var isOwnHalf = MathEx.Sign(z) == hitterSide;
        if (isOwnHalf != (isServeShot && touchesInTable == 0))
            return RallyVerdict.PointToReceiver;
        touchesInTable++;
        return hitNet && touchesInTable == RequiredTouches ? RallyVerdict.Let : RallyVerdict.PlayOn;
    }
}
