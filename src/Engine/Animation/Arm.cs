using static Vantaro.Engine.Kinematics;

namespace Vantaro.Engine;

/// <summary>One arm of a pose, bent so that the wrist is at its target.</summary>
public readonly struct Arm
{
    private const float RelaxedReach = (Skeleton.UpperArm + Skeleton.Forearm) * 0.93f;
    private const float ShoulderGive = 0.08f;
    private const float ForearmShareOfTwist = 0.6f;

    private readonly BodySide side;
    private readonly Vector3 lift, shoulder, elbow, hinge;

    public Arm(in Trunk trunk, in Pose pose, BodySide side, in ArmAdjustment adjustment = default)
    {
        this.side = side;
        var isLeft = side == BodySide.Left;
        var target = (isLeft ? pose.HandL : pose.HandR) + adjustment.Shift;
        lift = new(0, isLeft ? pose.Shrug.X : pose.Shrug.Y, pose.Shrug.Z);
        shoulder = GiveWay(trunk.OnChest(Skeleton.Rest(Collarbone + 1) + lift), target);

        var axis = Vector3.Normalize(target - shoulder);
        ElbowDirection = LimitSwivel((isLeft ? pose.ElbowL : pose.ElbowR).Across(axis), axis, adjustment);
        (elbow, Wrist) = Bend(shoulder, target, Skeleton.UpperArm, Skeleton.Forearm, ElbowDirection);
        Shortfall = Vector3.Distance(target, Wrist);
        hinge = Vector3.Cross(axis, ElbowDirection);

        ForearmDirection = Vector3.Normalize(Wrist - elbow);
        ForearmTurn = Map(RestDirection, RestHinge, ForearmDirection, hinge);
        HandTurn = adjustment.HeldTurn
            ?? FromRotationVector(isLeft ? pose.WristL : pose.Wrist) * ForearmTurn * FromRotationVector(adjustment.Turn);
    }

    public Vector3 Wrist { get; }
    public Vector3 ElbowDirection { get; }
    public Vector3 ForearmDirection { get; }
    public Matrix4x4 ForearmTurn { get; }
    public Matrix4x4 HandTurn { get; }

    /// <summary>By how much the arm is too short for its target.</summary>
    public float Shortfall { get; }

    private Joint Collarbone => side == BodySide.Left ? Joint.ClavL : Joint.ClavR;
    private Vector3 RestDirection => Skeleton.OnSide(Skeleton.ArmDirection, side);
    private Vector3 RestHinge => Vector3.Cross(RestDirection, -Vector3.UnitZ);

    /// <summary>Where the hand carries a place of the rest pose.</summary>
    public Vector3 OnHand(Vector3 restPlace) => Wrist + (restPlace - Skeleton.Rest(Collarbone + 3)).Turned(HandTurn);

    /// <summary>The wrist that twists the straight hand until its palm faces a way.</summary>
    public Vector3 WristForPalm(Vector3 palm)
    {
        var untwisted = Skeleton.OnSide(Skeleton.PalmDirection, side).Turned(ForearmTurn);
        return RestDirection * AngleAround(ForearmDirection, untwisted, palm.Across(ForearmDirection));
    }

    public void Write(in Trunk trunk, Span<Matrix4x4> bones)
    {
        var first = Collarbone;
        var thumbOfForearm = Vector3.UnitZ.Turned(ForearmTurn).Across(ForearmDirection);
        var thumb = Vector3.UnitZ.Turned(HandTurn).Across(ForearmDirection);
        var twist = AngleAround(ForearmDirection, thumbOfForearm, thumb) * ForearmShareOfTwist;

        bones[(int)first] = Skin(first, trunk.ChestTurn, trunk.OnChest(Skeleton.Rest(first) + lift / 2));
        bones[(int)first + 1] = Skin(first + 1, Map(RestDirection, RestHinge, elbow - shoulder, hinge), shoulder);
        bones[(int)first + 2] = Skin(first + 2, ForearmTurn * Matrix4x4.CreateFromAxisAngle(ForearmDirection, twist), elbow);
        bones[(int)first + 3] = Skin(first + 3, HandTurn, Wrist);
    }

    private static Vector3 GiveWay(Vector3 shoulder, Vector3 target)
    {
        var way = target - shoulder;
        return shoulder + way.AtMost(Math.Clamp(way.Length() - RelaxedReach, 0, ShoulderGive));
    }

    private static Vector3 LimitSwivel(Vector3 wanted, Vector3 axis, in ArmAdjustment adjustment)
    {
        if (adjustment.LastElbow is not { } lastElbow)
            return wanted;
        var last = lastElbow.Across(axis);
        var angle = AngleAround(axis, last, wanted);
        return MathF.Abs(angle) <= adjustment.MaxSwivel
            ? wanted
            : last.Turned(Matrix4x4.CreateFromAxisAngle(axis, MathF.CopySign(adjustment.MaxSwivel, angle)));
    }
}

/// <summary>What the moment adds to an arm's targets.</summary>
public record struct ArmAdjustment
{
    public Vector3 Shift { get; set; }

    /// <summary>Turns the hand; a rotation vector.</summary>
    public Vector3 Turn { get; set; }

    /// <summary>The hand keeps this turn, whatever the forearm does.</summary>
    public Matrix4x4? HeldTurn { get; set; }

    /// <summary>Where the elbow pointed a frame ago. It swivels at most <see cref="MaxSwivel"/> around the arm from there.</summary>
    public Vector3? LastElbow { get; set; }

    public float MaxSwivel { get; set; }
}
