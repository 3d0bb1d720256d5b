/*
 * Plans a stroke that misses a good ball. At follows the flight after its bounce on the player's
 * half until the ball is close in front of the root, picks forehand or backhand by its side, and
 * splits the way to it into a sidestep and a reach, both limited.
 */
namespace Vantaro;

/// <summary>A lunge that comes a moment too late and a little too short. A rival who only watches a good ball looks switched off.</summary>
public readonly record struct VainTry(Stroke Stroke, Vector3 Target, float FlightTime, Vector3 Place)
{
    public const float LungeSpeed = 1.1f;
    public const float LungeSeconds = 0.45f;

    private const float SecondsLate = 0.07f;
    private const float LongestLunge = 0.35f;
    private const float ShortOfBall = 0.18f;
    private const float SampleSeconds = 0.02f;
    /// <summary>
    /// Limits, in the root's space, how far the racket may stray from the stroke's own ball.
    /// </summary>
    private static readonly Vector3Range Reach = new(new(-0.2f, -0.25f, -0.1f), new(0.15f, 0.4f, 0.3f));

    /// <summary>None for a ball that doesn't land on the player's half.</summary>
    public static VainTry? At(FlightSequence flight, Transform root, MotionLibrary library)
    {
        if (StageAfterBounce(flight, root.Position.Z) is not { } stage)
            return null;
        var time = stage.StartTime;
        // Goes on in steps of 0.02 seconds until the ball is at most 0.35 in front of the root, or
        // the stage ends.
        while (time < stage.EndTime && root.ToLocal(flight.PositionAt(time)).Z > 0.35f)
            time += SampleSeconds;

        var ball = root.ToLocal(flight.PositionAt(time));
        var isForehand = ball.X > 0.1f;
        var state = isForehand ? HitAnimationsStateEnum.ForehandTopspin3 : HitAnimationsStateEnum.BackhandTopspin2;
        var stroke = library.Stroke(state.ToString());
        var missing = ball - Vector3.UnitX * (isForehand ? ShortOfBall : -ShortOfBall) - stroke.Ball;
        // The body takes up to 0.35 sideways and the arm gets the rest. With ball.X 1.0 and
        // stroke.Ball.X 0.3, 0.52 is missing: the lunge takes 0.35, the reach 0.15 of the other
        // 0.17, and the target lies at 0.8.
        var lunge = Vector3.UnitX * Math.Clamp(missing.X, -LongestLunge, LongestLunge);
        return new(stroke, root.ToWorld(lunge + stroke.Ball + Reach.Clamp(missing - lunge)), time + SecondsLate, root.ToWorld(lunge));
    }

    private static FlightSequence.FlightPlanStage? StageAfterBounce(FlightSequence flight, float side)
    {
        var stage = flight.GetStageAfterBounceOn(side);
        var index = stage == null ? 0 : flight.GetStageIndexForTime(stage.StartTime);
        // Index 0 stands for no stage and also for one without a predecessor, which keeps index -
        // 1 valid.
        return index > 0 && flight.GetHitObjectTag(index - 1) == HitObjectTag.Table ? stage : null;
    }
}
