namespace Vantaro;

/// <summary>
/// Bends a stroke from the ball that it was made for to the real one: first the body, then the hand, last
/// the rubber's own path.
/// </summary>
public sealed class BallReach
{
    private const int RoundsPerFrame = 3;

    /// <summary>Forearm and racket turn with the hand, so a shift by the whole error would swing to and fro and never settle.</summary>
    private const float ShareOfError = 0.55f;

    private const float WidestAim = 0.45f;
    private const float WidestRacketTurn = 0.6f;
    private const float FarthestLean = 0.35f;
    private const float AimBeyondNet = 0.8f;

    private Vector3 offset, handShift;
    private float lean;

    /// <summary>The middle of the ball at the contact, in the world.</summary>
    public Vector3? Ball { get; set; }

    /// <summary>Turns the rubber towards the far half; a rotation vector.</summary>
    public Vector3 Turn { get; private set; }

    public void Start()
    {
        offset = default;
        handShift = default;
        lean = 0;
    }

    /// <summary>Works out how the contact pose must change. It settles over some frames.</summary>
    public void Aim(Stroke stroke, BodyTravel travel, float secondsLeft)
    {
        if (Ball is not { } ball || secondsLeft < 0)
            return;
        var placeThen = Vector3.Lerp(travel.Goal, travel.Place, MathEx.Hermite(1 - secondsLeft / 0.12f));
        var target = travel.DirectionToBody(ball - placeThen);
        offset = Vector3.Clamp(target - stroke.Ball, new(-0.45f), new(0.6f));

        var pose = stroke.ContactPose;
        BendBody(ref pose, 1);
        var toFarHalf = travel.DirectionToBody(-ball) + Vector3.UnitZ * AimBeyondNet;
        var aim = Math.Clamp(MathF.Atan2(toFarHalf.X, toFarHalf.Z), -WidestAim, WidestAim);
        var facing = stroke.Facing.Turned(Matrix4x4.CreateRotationY(aim));
        for (var round = 0; round < RoundsPerFrame; round++)
        {
            var racket = RacketGrip.Of(pose, new() { Shift = handShift, Turn = Turn });
            var face = racket.Face * stroke.RubberSign;
            ShiftHand(target - face * RacketGrip.BallDistance - racket.Blade, racket.Shortfall);
            TurnRacket(face, facing);
        }
    }

    public void Bend(ref Pose pose, float weight)
    {
        var shoulderBefore = new Trunk(pose).OnChest(Skeleton.Rest(Joint.ArmL));
        BendBody(ref pose, weight);
        pose.HandL += new Trunk(pose).OnChest(Skeleton.Rest(Joint.ArmL)) - shoulderBefore;
        pose.HandR += handShift * weight;
    }

    /// <summary>Around the contact the racket's direction is held, and one exact shift lays the rubber's path through the ball.</summary>
    public void Meet(ref ArmAdjustment arm, in Pose pose, Stroke stroke, float phase, BodyTravel travel, float nearness)
    {
        if (Ball is not { } ball)
            return;
        var fromContact = RacketGrip.Of(stroke.At(phase)).Blade - stroke.Blade;
        var racket = RacketGrip.Of(pose, arm);
        var blade = travel.ToBody(ball) - racket.Face * stroke.RubberSign * RacketGrip.BallDistance + fromContact;
        arm.HeldTurn = racket.HandTurn;
        arm.Shift = (blade - racket.Blade) * nearness;
    }

    private void ShiftHand(Vector3 error, float shortfall)
    {
        var share = ShareOfError;
        if (shortfall > 0.002f)
        {
            // The trunk leans on where the arm ends.
            lean = MathF.Min(FarthestLean, lean + shortfall * 0.4f);
            share *= 0.3f;
        }
        handShift = (handShift + error * share).AtMost(offset.Length() + 0.12f);
    }

    private void TurnRacket(Vector3 face, Vector3 wanted)
    {
        var axis = Vector3.Cross(face, wanted);
        if (axis.Length() < 1e-4f)
            return;
        var angle = MathF.Atan2(axis.Length(), Vector3.Dot(face, wanted));
        Turn = (Turn + Vector3.Normalize(axis) * MathF.Min(0.7f * angle, 0.06f)).AtMost(WidestRacketTurn);
    }

    /// <summary>Knees, hips and trunk take their share of low, high and wide balls.</summary>
    private void BendBody(ref Pose pose, float weight)
    {
        var way = offset * weight;
        var leaning = lean * weight;
        var height = pose.Hips.Y + way.Y * (way.Y < 0 ? 0.5f : 0.3f);
        pose.Hips.Y = Math.Clamp(height, MathF.Min(pose.Hips.Y, 0.54f), 0.83f);
        pose.Hips.X += Math.Clamp(way.X * 0.4f, -0.12f, 0.12f);
        pose.Hips.Z += Math.Clamp(way.Z * 0.4f, -0.12f, 0.12f) + leaning * 0.3f;
        pose.HipTurn.X += leaning * 30;
        pose.ChestTurn.X += leaning * 70 - way.Y * 40;
        pose.ChestTurn.Z -= Math.Clamp(way.X * 40, -12, 12);
    }
}
