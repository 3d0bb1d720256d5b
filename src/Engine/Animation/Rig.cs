namespace Vantaro.Engine;

/// <summary>From a pose's targets to one skinning matrix for each joint, in character space.</summary>
public static class Rig
{
    public static void Solve(in Pose pose, Span<Matrix4x4> bones) => Solve(pose, default, default, bones);

    /// <returns>The ways both elbows point, to limit their swivel in the next frame.</returns>
    public static (Vector3 Left, Vector3 Right) Solve(in Pose pose, in ArmAdjustment left, in ArmAdjustment right, Span<Matrix4x4> bones)
    {
        var trunk = new Trunk(pose);
        var leftArm = new Arm(trunk, pose, BodySide.Left, left);
        var rightArm = new Arm(trunk, pose, BodySide.Right, right);
        trunk.Write(pose, bones);
        leftArm.Write(trunk, bones);
        rightArm.Write(trunk, bones);
        new Leg(pose, BodySide.Left).Write(bones);
        new Leg(pose, BodySide.Right).Write(bones);
        return (leftArm.ElbowDirection, rightArm.ElbowDirection);
    }
}
