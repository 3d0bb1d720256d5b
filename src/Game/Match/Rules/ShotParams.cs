namespace Vantaro;

public enum RallyVerdict { PlayOn, Let, PointToHitter, PointToReceiver }

/// <summary>Why a shot was not good.</summary>
public enum ShotFault { None, Net, Out, WrongHalf }

/// <summary>What the ball has touched since it was last hit, and what the rules of table tennis make of it.</summary>
/// <param name="hitterSide">The sign of z on the hitter's half.</param>
public struct ShotParams(bool isServeShot, float hitterSide)
{
    private int touchesInTable;
    private bool hitNet;

    public readonly bool IsServeShot => isServeShot;

    public ShotFault Fault { get; private set; }

    /// <summary>A good shot has bounced exactly this often when the receiver has to play.</summary>
    private readonly int RequiredTouches => isServeShot ? 2 : 1;

    public RallyVerdict Touch(HitObjectTag hitObject, float z)
    {
        if (hitObject == HitObjectTag.Net)
        {
            // Only a net on the way over counts, not one that the ball runs back into afterwards.
            hitNet |= touchesInTable < RequiredTouches;
            return RallyVerdict.PlayOn;
        }
        if (hitObject == HitObjectTag.Floor)
            return touchesInTable == RequiredTouches ? RallyVerdict.PointToHitter : Fail(ShotFault.Out, z);

        // After a good bounce the receiver has had the chance to play, on whichever half the ball comes down next.
        if (touchesInTable == RequiredTouches)
            return RallyVerdict.PointToHitter;

        var isOwnHalf = MathEx.Sign(z) == hitterSide;
        if (isOwnHalf != (isServeShot && touchesInTable == 0))
            return Fail(ShotFault.WrongHalf, z);
        touchesInTable++;
        return isServeShot && hitNet && touchesInTable == RequiredTouches ? RallyVerdict.Let : RallyVerdict.PlayOn;
    }

    /// <summary>Makes all the touches of a whole flight at once, as they come if nobody plays the ball.</summary>
    public RallyVerdict Foresee(FlightSequence flight)
    {
        foreach (var stage in flight.Stages)
        {
            var hitObject = stage.HitObjectTag == HitObjectTag.None ? HitObjectTag.Floor : stage.HitObjectTag;
            if (Touch(hitObject, flight.PositionAt(stage.EndTime).Z) is not RallyVerdict.PlayOn and var verdict)
                return verdict;
        }
        return Touch(HitObjectTag.Floor, flight.PositionAt(flight.FlightDuration).Z);
    }

    /// <summary>The net is to blame only when the ball has not got over it.</summary>
    private RallyVerdict Fail(ShotFault fault, float z)
    {
        Fault = hitNet && MathEx.Sign(z) == hitterSide ? ShotFault.Net : fault;
        return RallyVerdict.PointToReceiver;
    }
}
