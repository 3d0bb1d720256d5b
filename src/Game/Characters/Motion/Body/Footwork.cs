namespace Vantaro;

/// <summary>
/// Legs play no clips. A foot stands still in the world until the body has left it behind, then steps to where the body will be.
/// Side steps, running and the way back all come out of that one rule.
/// </summary>
public sealed class Footwork(BodyTravel travel)
{
    private const float ShortestStep = 0.065f;
    private const float WidestStride = 0.6f;
    private const float RunningSpeed = 0.9f;
    private const float StrollingStepSeconds = 0.24f;
    private const float ShortestRun = 0.55f;
    private const float WidestRunDegrees = 58;
    private static readonly Vector3 WiderAfterHop = new(1.1f, 1, 1);

    private float runDegrees;

    /// <summary>A foot lands, with the body at this speed.</summary>
    public event Action<float>? OnStep;

    public Foot Left { get; } = new();
    public Foot Right { get; } = new();
    public Hop Hop { get; } = new();

    /// <summary>Between points the steps are longer and slower than an athlete's.</summary>
    public bool IsAtEase { get; set; }

    private float StepSeconds => IsAtEase && travel.Speed <= RunningSpeed
        ? StrollingStepSeconds
        : Math.Clamp(0.20f - travel.Speed * 0.035f, 0.13f, 0.20f);

    public void Plant(in Pose pose)
    {
        Left.Plant(travel.ToWorld(pose.FootL), pose.HeelL.Y);
        Right.Plant(travel.ToWorld(pose.FootR), pose.HeelR.Y);
    }

    /// <param name="pose">Tells how the feet should be turned.</param>
    /// <param name="stance">Where the feet belong, seen from the body.</param>
    /// <param name="areHeld">No new step may start.</param>
    /// <param name="seconds">The time since the last update.</param>
    public void Update(in Pose pose, (Vector3 Left, Vector3 Right) stance, bool areHeld, float seconds)
    {
        TurnTowardsRun(seconds);
        Hop.Update(seconds);
        var turn = Matrix4x4.CreateRotationY(runDegrees * Kinematics.Degree);
        var left = new Home(Left, stance.Left.Turned(turn), pose.HeelL.Y + runDegrees);
        var right = new Home(Right, stance.Right.Turned(turn), pose.HeelR.Y + runDegrees);
        if (Left.Update(left.TurnDegrees, seconds) | Right.Update(right.TurnDegrees, seconds))
            OnStep?.Invoke(travel.Velocity.Length());

        if (!areHeld && Hop.IsTakingOff)
        {
            Jump(left);
            Jump(right);
        }
        else if (!areHeld && CanStep())
            StepWithEither(left, right);
        StepIfOverstretched(left, pose.Hips);
        StepIfOverstretched(right, pose.Hips);
    }

    /// <summary>Each arm swings with the other side's leg, and the hips sway over the foot that stands.</summary>
    public void SwingAlong(ref Pose pose)
    {
        var stride = (travel.DirectionToBody(Left.Place - Right.Place) - (pose.FootL - pose.FootR)).Z;
        var swing = Math.Clamp(stride, -0.3f, 0.3f) * MathF.Min(1, travel.Velocity.Length() / 0.5f);
        pose.HandL.Z -= 0.3f * swing;
        pose.HandR.Z += 0.2f * swing;
        pose.HipTurn.Y += 20 * swing;
        pose.Hips.X += 0.012f * (MathEx.Hill(Left.Progress, 0, 0.5f, 1) - MathEx.Hill(Right.Progress, 0, 0.5f, 1));
    }

    /// <summary>Puts the pose's feet where these are, and lays the run and the hop on top of it.</summary>
    public void Place(ref Pose pose)
    {
        (pose.FootL, pose.FootR) = (travel.ToBody(Left.Place), travel.ToBody(Right.Place));
        pose.HeelL = new(pose.HeelL.X + Left.HeelDegrees, Left.TurnDegrees, 0);
        pose.HeelR = new(pose.HeelR.X + Right.HeelDegrees, Right.TurnDegrees, 0);
        pose.HipTurn.Y += runDegrees * 0.75f;
        pose.ChestTurn.Y += runDegrees * 0.4f;
        pose.Hips.Y += Hop.Rise;
        pose.HandL.Y += Hop.Rise * 0.7f;
        pose.HandR.Y += Hop.Rise * 0.7f;
    }

    /// <summary>On long ways to the side the legs turn towards the run.</summary>
    private void TurnTowardsRun(float seconds)
    {
        var way = travel.DirectionToBody(travel.Goal - travel.Root);
        var isRunning = way.Length() > ShortestRun && travel.Speed > RunningSpeed && MathF.Abs(way.X) > MathF.Abs(way.Z);
        var wanted = isRunning ? MathF.CopySign(MathF.Min((way.Length() - 0.45f) * 130, WidestRunDegrees), way.X) : 0;
        runDegrees = float.Lerp(runDegrees, wanted, MathF.Min(1, seconds * 11));
    }

    /// <summary>One foot at a time; in a run the next one starts before the first has landed.</summary>
    private bool CanStep() => MathF.Min(Left.Progress, Right.Progress) >= (travel.Velocity.Length() > RunningSpeed ? 0.6f : 1);

    private void Jump(in Home home)
    {
        var landing = travel.Ahead(Hop.SecondsInAir) + travel.DirectionToWorld(home.Place * WiderAfterHop);
        home.Foot.Step(landing, home.TurnDegrees, Hop.SecondsInAir, Hop.Height * 0.7f);
    }

    /// <summary>A foot that the leg is about to lose doesn't wait for its turn.</summary>
    private void StepIfOverstretched(in Home home, Vector3 hips)
    {
        var hipsSoon = travel.ToWorld(hips) + travel.Velocity * 0.03f;
        if (Vector3Ex.HorizontalDistance(hipsSoon, home.Foot.Place) > WidestStride && WayHome(home).Length() > 2 * ShortestStep)
            Step(home);
    }

    private void StepWithEither(in Home left, in Home right)
    {
        var (leftWay, rightWay) = (WayHome(left), WayHome(right));
        var (leftLength, rightLength) = (leftWay.Length(), rightWay.Length());
        if (MathF.Max(leftLength, rightLength) < ShortestStep)
            return;

        // The foot on the side of the way goes first, unless the other one is far behind.
        var isOneBehind = MathF.Min(leftLength, rightLength) < ShortestStep || MathF.Abs(leftLength - rightLength) > 0.12f;
        var isLeftFirst = isOneBehind
            ? leftLength > rightLength
            : Vector3.Dot(travel.DirectionToWorld(left.Place - right.Place), leftWay + rightWay) > 0;
        Step(isLeftFirst ? left : right);
    }

    private void Step(in Home home)
    {
        var way = WayHome(home);
        home.Foot.Step(home.Foot.Place + way, home.TurnDegrees, StepSeconds, 0.025f + 0.06f * way.Length());
    }

    private Vector3 WayHome(in Home home)
        => home.Foot.IsInAir ? default : travel.Ahead(StepSeconds + 0.09f) + travel.DirectionToWorld(home.Place) - home.Foot.Place;

    private readonly record struct Home(Foot Foot, Vector3 Place, float TurnDegrees);
}
