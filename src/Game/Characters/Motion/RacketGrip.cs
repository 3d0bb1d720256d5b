using static Vantaro.Engine.Kinematics;

namespace Vantaro;

/// <summary>How the racket lies in the right hand. Places and directions are those of the rest pose.</summary>
public static class RacketGrip
{
    /// <summary>From the blade's middle to that of a ball that touches it: half the blade, a rubber and the ball's radius.</summary>
    public const float BallDistance = 0.0275f;

    public const float BladeRadius = 0.088f;

    private const float WidestWristBend = 55 * Degree;
    private const float TiltTowardsThumb = 26 * Degree;

    /// <summary>The way the forehand rubber faces.</summary>
    public static readonly Vector3 Face = Skeleton.PalmDirection;

    /// <summary>The way the blade points.</summary>
    public static readonly Vector3 Tip = Skeleton.ArmDirection * 0.6f + Vector3.UnitZ * 0.8f;

    /// <summary>Where the fist closes around the handle.</summary>
    public static readonly Vector3 Fist = Skeleton.Rest(Joint.HandR) + Skeleton.ArmDirection * 0.06f + Face * 0.03f;

    /// <summary>The middle of the blade.</summary>
    public static readonly Vector3 Blade = Fist + Tip * 0.15f;

    public static RacketPose Of(in Pose pose, in ArmAdjustment adjustment = default)
    {
        var arm = new Arm(new Trunk(pose), pose, BodySide.Right, adjustment);
        return new(arm.OnHand(Blade), Face.Turned(arm.HandTurn), arm.HandTurn, arm.Shortfall);
    }

    /// <summary>
    /// The wrist that makes the forehand rubber face a way, as far as a wrist bends.
    /// Without a tip the blade goes on along the forearm.
    /// </summary>
    public static Vector3 WristFor(in Pose pose, Vector3 face, Vector3? tip)
    {
        var arm = new Arm(new Trunk(pose), pose, BodySide.Right);
        var normal = Vector3.Normalize(face);
        var onwards = arm.ForearmDirection.Across(normal);
        var naturalTip = onwards * MathF.Cos(TiltTowardsThumb) + Vector3.Cross(normal, onwards) * MathF.Sin(TiltTowardsThumb);
        var hand = Map(Tip, Face, tip ?? naturalTip, normal);

        var fingers = Skeleton.ArmDirection.Turned(hand);
        var excess = MathF.Acos(Math.Clamp(Vector3.Dot(fingers, arm.ForearmDirection), -1, 1)) - WidestWristBend;
        if (excess > 0)
            hand *= Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(fingers, arm.ForearmDirection)), excess);
        return ToRotationVector(hand * Matrix4x4.Transpose(arm.ForearmTurn));
    }
}

/// <summary>The racket of a pose: the blade's middle, the way the forehand rubber faces, and by how much the arm is too short.</summary>
public readonly record struct RacketPose(Vector3 Blade, Vector3 Face, Matrix4x4 HandTurn, float Shortfall);
