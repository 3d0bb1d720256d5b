/*
 * Builds the trunk from the hips up: the constructor places spine and chest, each by the turn of
 * the joint below. Other limbs can then be hung on the chest through OnChest. Write fills the five
 * joint matrices, with neck and head turned towards the point the pose looks at.
 */
using static Vantaro.Engine.Kinematics;

namespace Vantaro.Engine;

/// <summary>Hips, spine, chest, neck and head of a pose.</summary>
public readonly struct Trunk
{
    private const float WidestHeadTurnDegrees = 75;
    private static readonly Vector3 EyesAboveHeadJoint = new(0, 0.13f, 0);

    private readonly Matrix4x4 hipTurn, spineTurn;
    private readonly Vector3 spine, chest;

    public Trunk(in Pose pose)
    {
        hipTurn = Euler(pose.HipTurn);
        // The spine bends halfway between hips and chest, which spreads a twist over two joints.
        spineTurn = Euler((pose.HipTurn + pose.ChestTurn) / 2);
        ChestTurn = Euler(pose.ChestTurn);
        spine = pose.Hips + Bone(Joint.Hips, Joint.Spine).Turned(hipTurn);
        chest = spine + Bone(Joint.Spine, Joint.Chest).Turned(spineTurn);
    }

    public Matrix4x4 ChestTurn { get; }

    /// <summary>Where the chest carries a place of the rest pose.</summary>
    public Vector3 OnChest(Vector3 restPlace) => chest + (restPlace - Skeleton.Rest(Joint.Chest)).Turned(ChestTurn);

    public void Write(in Pose pose, Span<Matrix4x4> bones)
    {
        bones[(int)Joint.Hips] = Skin(Joint.Hips, hipTurn, pose.Hips);
        bones[(int)Joint.Spine] = Skin(Joint.Spine, spineTurn, spine);
        bones[(int)Joint.Chest] = Skin(Joint.Chest, ChestTurn, chest);
        WriteHead(pose, bones);
    }

    private void WriteHead(in Pose pose, Span<Matrix4x4> bones)
    {
        // The eyes are placed as if the neck were at rest on the chest, since the neck's real turn
        // depends on this result.
        var sight = pose.Look - OnChest(Skeleton.Rest(Joint.Head)) - EyesAboveHeadJoint;
        // Wrapping finds the short way round: sight at 170 and chest at -170 degrees differ by
        // 340, which becomes -20 and not a clamped 75.
        var fromChest = MathF.IEEERemainder(MathF.Atan2(sight.X, sight.Z) / Degree - pose.ChestTurn.Y, 360);
        var aside = Math.Clamp(fromChest, -WidestHeadTurnDegrees, WidestHeadTurnDegrees);
        var down = Math.Clamp(-MathF.Atan2(sight.Y, float.Hypot(sight.X, sight.Z)) / Degree, -35, 40);
        // The neck goes part of the way: with 60 degrees aside it turns 30 beyond the chest, and
        // the head 60.
        var neckTurn = Euler(new((pose.ChestTurn.X + down) / 2, pose.ChestTurn.Y + aside / 2, pose.ChestTurn.Z / 2));
        var headTurn = Euler(new Vector3(down * 0.8f, pose.ChestTurn.Y + aside, 0) + pose.HeadTilt);

        var neck = OnChest(Skeleton.Rest(Joint.Neck));
        var head = neck + Bone(Joint.Neck, Joint.Head).Turned(neckTurn);
        bones[(int)Joint.Neck] = Skin(Joint.Neck, neckTurn, neck);
        bones[(int)Joint.Head] = Skin(Joint.Head, Matrix4x4.CreateScale(Skeleton.HeadScale) * headTurn, head);
    }

    private static Vector3 Bone(Joint from, Joint to) => Skeleton.Rest(to) - Skeleton.Rest(from);
}
