namespace Vantaro;

/// <summary>
/// Bones that only the skin knows, numbered after the skeleton's own. Blending two bones that differ much pinches the skin,
/// so each big joint gets a bone that turns half as far, and each forearm one that bends without twisting.
/// </summary>
public static class HelperBones
{
    /// <summary>Carries hair that swings.</summary>
    public const int Tail = Skeleton.JointCount;

    private const int FirstUntwisted = Tail + 1;
    private const int FirstHalfway = FirstUntwisted + 2;

    /// <summary>An elbow's helper moves so far into the crook, which would otherwise show a notch.</summary>
    private const float CrookFill = 0.005f;

    /// <summary>The forearm's twist sets in between these distances from the elbow.</summary>
    private static readonly FloatRange TwistRange = new(0.02f, 0.19f);

    private static readonly ImmutableArray<Joint> Forearms = [Joint.ForeL, Joint.ForeR];

    private static readonly ImmutableArray<Hinge> Hinges =
    [
        new(Joint.ArmL, Joint.ForeL, FirstUntwisted), new(Joint.ArmR, Joint.ForeR, FirstUntwisted + 1),
        new(Joint.Chest, Joint.ArmL), new(Joint.Chest, Joint.ArmR),
        new(Joint.Hips, Joint.ThighL), new(Joint.Hips, Joint.ThighR),
        new(Joint.ThighL, Joint.ShinL), new(Joint.ThighR, Joint.ShinR),
    ];

    /// <summary>How many bones there are, with the skeleton's.</summary>
    public static int TotalCount => FirstHalfway + Hinges.Length;

    /// <summary>Hands a part of the skeleton's shares in a point of the rest pose on to the helpers.</summary>
    public static void TakeShares(Vector3 point, Span<float> shares)
    {
        for (var i = 0; i < Forearms.Length; i++)
        {
            var forearm = Forearms[i];
            var elbow = Skeleton.Rest(forearm);
            var fromElbow = Vector3.Dot(point - elbow, Vector3.Normalize(Skeleton.Rest(forearm + 1) - elbow));
            shares[FirstUntwisted + i] = shares[(int)forearm] * (1 - TwistRange.InverseLerp(fromElbow));
            shares[(int)forearm] -= shares[FirstUntwisted + i];
        }
        for (var i = 0; i < Hinges.Length; i++)
        {
            var (above, below) = ((int)Hinges[i].Parent, Hinges[i].Bone);
            var common = Math.Min(shares[above], shares[below]);
            shares[above] -= common;
            shares[below] -= common;
            shares[FirstHalfway + i] = 2 * common;
        }
    }

    /// <summary>Makes the helpers follow the skeleton's bones.</summary>
    public static void Pose(Span<Matrix4x4> bones, in Matrix4x4 tailSwing)
    {
        bones[Tail] = tailSwing * bones[(int)Joint.Head];
        for (var i = 0; i < Forearms.Length; i++)
        {
            var forearm = Forearms[i];
            var elbow = Skeleton.PlaceOf(forearm, bones);
            var bend = ShortestTurn(elbow - Skeleton.PlaceOf(forearm - 1, bones), Skeleton.PlaceOf(forearm + 1, bones) - elbow);
            bones[FirstUntwisted + i] = TurnAround(forearm, bend * TurnOf(bones[(int)forearm - 1]), bones);
        }
        for (var i = 0; i < Hinges.Length; i++)
        {
            var hinge = Hinges[i];
            var halfway = Quaternion.Lerp(TurnOf(bones[(int)hinge.Parent]), TurnOf(bones[hinge.Bone]), 0.5f);
            bones[FirstHalfway + i] = TurnAround(hinge.Joint, halfway, bones);
        }
        for (var i = 0; i < Forearms.Length; i++)
        {
            var elbow = Skeleton.PlaceOf(Forearms[i], bones);
            var inwards = (Skeleton.PlaceOf(Forearms[i] - 1, bones) - elbow) / Skeleton.UpperArm
                + (Skeleton.PlaceOf(Forearms[i] + 1, bones) - elbow) / Skeleton.Forearm;
            bones[FirstHalfway + i].Translation += inwards * CrookFill;
        }
    }

    /// <summary>Turns one direction into another. Opposite directions have no shortest turn.</summary>
    public static Quaternion ShortestTurn(Vector3 from, Vector3 to)
        => Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), from.Length() * to.Length() + Vector3.Dot(from, to)));

    private static Quaternion TurnOf(in Matrix4x4 bone) => Quaternion.CreateFromRotationMatrix(bone);

    private static Matrix4x4 TurnAround(Joint joint, Quaternion turn, ReadOnlySpan<Matrix4x4> bones)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(turn);
        matrix.Translation = Skeleton.PlaceOf(joint, bones) - turn.Rotate(Skeleton.Rest(joint));
        return matrix;
    }

    /// <summary>A joint with the bone above it and the one that carries the skin just below it.</summary>
    private readonly record struct Hinge(Joint Parent, Joint Joint, int Bone)
    {
        public Hinge(Joint parent, Joint joint) : this(parent, joint, (int)joint)
        {
        }
    }
}
