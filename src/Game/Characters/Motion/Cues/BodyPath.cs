namespace Vantaro;

/// <summary>
/// Leads a body after its root. When the rules put the root somewhere in one frame, the body runs there;
/// while the root stands still, the body may stray from it.
/// </summary>
public sealed class BodyPath(KineticPlan plan, BodyMotion motion)
{
    private const float CatchUpSpeed = 3;
    private const float FarthestCatchUp = 3;
    private const float LongestGlide = 0.4f;
    private const float TurnDegreesPerSecond = 240;

    private (Vector3 Place, float Speed)? stray;
    private float untilStraying;
    private Vector3 lastRoot;
    private float turnedDegrees;

    /// <summary>Counts for as long as the root moves towards it.</summary>
    public Vector3 WalkGoal { get; set; }

    /// <summary>How far the body is to turn from the way that the root faces, once a swing is over.</summary>
    public float AsideDegrees { get; set; }

    /// <summary>Goes to a place of its own after some seconds, and stays until the root moves or a ball is to be played.</summary>
    public void Stray(Vector3 place, float speed, float after) => (stray, untilStraying) = ((place, speed), after);

    public void Snap()
    {
        (lastRoot, stray) = (plan.Transform.Position, null);
        motion.PlaceAt(lastRoot, plan.Transform.Rotation);
    }

    public void Update(float seconds)
    {
        var travel = motion.Travel;
        var root = plan.Transform.Position;
        var rootStep = root - lastRoot;
        lastRoot = root;
        untilStraying -= seconds;
        if (!rootStep.IsNearlyZero() || plan.Count > 0)
            stray = null;
        if (stray == null && Vector3.Distance(root, travel.Root) > FarthestCatchUp)
            Snap();

        travel.Facing = plan.Transform.Rotation * Turn(seconds);
        if (stray is { } own)
        {
            var goal = untilStraying > 0 ? travel.Root : own.Place;
            Move(goal, goal, own.Speed, seconds);
        }
        else
            Move(root, GoalOfRoot(root, rootStep), motion.IsSwinging ? float.PositiveInfinity : CatchUpSpeed, seconds);
    }

    private Quaternion Turn(float seconds)
    {
        var missing = (motion.IsFollowingThrough ? 0 : AsideDegrees) - turnedDegrees;
        turnedDegrees += Math.Clamp(missing * MathF.Min(1, 9 * seconds), -TurnDegreesPerSecond * seconds, TurnDegreesPerSecond * seconds);
        return QuaternionEx.AngleAxis(turnedDegrees, Vector3Ex.Up);
    }

    private Vector3 GoalOfRoot(Vector3 root, Vector3 rootStep)
    {
        if (plan.Count > 0 && !plan.DontMove)
            return plan.GetTransformStateAfterAllAnimationsFinish().Position;
        return Vector3.Dot((WalkGoal - root).Normalized(), rootStep.Normalized()) > 0.9f ? WalkGoal : root;
    }

    private void Move(Vector3 target, Vector3 goal, float fastest, float seconds)
    {
        if (seconds <= 0)
            return;
        var travel = motion.Travel;
        var step = (target - travel.Root).AtMost(fastest * seconds);
        travel.Root += step;
        travel.Goal = goal;

        // A stroke carries the root only once it has faded in, but the feet should set out at once.
        var isAboutToGlide = step.IsNearlyZero() && motion.IsSwinging;
        travel.Speed = isAboutToGlide ? Vector3.Distance(goal, travel.Root) / LongestGlide : step.Length() / seconds;
    }
}
