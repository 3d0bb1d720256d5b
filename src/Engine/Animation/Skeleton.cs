namespace Vantaro.Engine;

/// <summary>The rest pose in character space (x right, y up, z forward): legs straight, arms 45 degrees down, palms to the body.</summary>
public static class Skeleton
{
    public const int JointCount = (int)Joint.ToeR + 1;
    public const float UpperArm = 0.245f;
    public const float Forearm = 0.225f;

    /// <summary>The head's matrix also scales. This one number sets how cartoonish everybody looks.</summary>
    public const float HeadScale = 1.14f;

    /// <summary>From the right shoulder towards the right hand.</summary>
    public static readonly Vector3 ArmDirection = Vector3.Normalize(new(1, -1, 0));

    /// <summary>The way the right palm faces.</summary>
    public static readonly Vector3 PalmDirection = Vector3.Normalize(new(-1, -1, 0));

    private static readonly ImmutableArray<Vector3> RestPlaces =
    [
        new(0, 0.86f, 0), new(0, 0.97f, 0), new(0, 1.08f, 0), new(0, 1.245f, -0.005f), new(0, 1.31f, 0),
        .. Arm(BodySide.Left), .. Arm(BodySide.Right), .. Leg(BodySide.Left), .. Leg(BodySide.Right),
    ];

    public static readonly float Thigh = Vector3.Distance(Rest(Joint.ThighR), Rest(Joint.ShinR));
    public static readonly float Shin = Vector3.Distance(Rest(Joint.ShinR), Rest(Joint.FootR));

    public static Vector3 Rest(Joint joint) => RestPlaces[(int)joint];

    /// <summary>Where a joint of a posed body lies.</summary>
    public static Vector3 PlaceOf(Joint joint, ReadOnlySpan<Matrix4x4> bones) => Vector3.Transform(Rest(joint), bones[(int)joint]);

    /// <summary>A place or direction of the right side, taken to the given side.</summary>
    public static Vector3 OnSide(Vector3 right, BodySide side) => right with { X = right.X * (int)side };

    private static Vector3[] Arm(BodySide side)
    {
        var shoulder = new Vector3(0.158f, 1.185f, 0);
        var elbow = shoulder + ArmDirection * UpperArm;
        Vector3[] joints = [new(0.045f, 1.195f, 0), shoulder, elbow, elbow + ArmDirection * Forearm];
        return Array.ConvertAll(joints, joint => OnSide(joint, side));
    }

    private static Vector3[] Leg(BodySide side)
    {
        Vector3[] joints = [new(0.082f, 0.84f, 0), new(0.095f, 0.465f, 0.012f), new(0.10f, 0.085f, -0.012f), new(0.105f, 0.03f, 0.11f)];
        return Array.ConvertAll(joints, joint => OnSide(joint, side));
    }
}
