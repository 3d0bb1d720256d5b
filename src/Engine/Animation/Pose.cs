using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Vantaro.Engine;

/// <summary>
/// Targets for a whole body in character space. All are vectors, so that poses are blended, shifted and faded by one loop.
/// Turns are pitch (forward), yaw (right) and roll (left) in degrees.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Pose
{
    /// <summary>The targets' names in content files, in the order of the fields.</summary>
    public static readonly ImmutableArray<string> TargetNames =
    [
        "hips", "hipTurn", "chestTurn", "look", "headTilt", "handR", "elbowR", "wrist", "handL", "elbowL", "wristL",
        "footL", "footR", "heelL", "heelR", "kneeL", "kneeR", "shrug",
    ];

    private const int TargetCount = 18;

    public Vector3 Hips, HipTurn, ChestTurn;

    /// <summary>The point that the head turns to, and a turn on top of that.</summary>
    public Vector3 Look, HeadTilt;

    /// <summary>The right wrist's place, and the way the elbow points.</summary>
    public Vector3 HandR, ElbowR;

    /// <summary>
    /// The right hand's turn against the forearm, as a rotation vector. Stored as a direction it would whirl between keys.
    /// </summary>
    public Vector3 Wrist;

    /// <summary>The same three for the left arm.</summary>
    public Vector3 HandL, ElbowL, WristL;

    /// <summary>The balls of the feet.</summary>
    public Vector3 FootL, FootR;

    /// <summary>How far the heel is raised (x) and the foot is turned (y), in degrees.</summary>
    public Vector3 HeelL, HeelR;

    /// <summary>The ways the knees point.</summary>
    public Vector3 KneeL, KneeR;

    /// <summary>The left shoulder up (x), the right one up (y), both forward (z).</summary>
    public Vector3 Shrug;

    [UnscopedRef]
    public Span<Vector3> Targets => MemoryMarshal.CreateSpan(ref Hips, TargetCount);

    /// <summary>The same targets, number by number.</summary>
    [UnscopedRef]
    public Span<float> Values => MemoryMarshal.Cast<Vector3, float>(Targets);

    public void Add(in Pose other, float share)
    {
        var own = Targets;
        var added = MemoryMarshal.CreateReadOnlySpan(in other.Hips, TargetCount);
        for (var i = 0; i < TargetCount; i++)
            own[i] += added[i] * share;
    }
}
