/*
 * Corrects a finished pose in place, once per frame, after the feet have been put into it.
 * Acceleration tilts the chest, then the table pushes the hips back and folds the trunk over it.
 * The legs are checked last because the table step can move the hips back or up, away from the
 * feet. Only the sinking of the hips is carried between frames.
 */
namespace Vantaro;

/// <summary>
/// Keeps the trunk where a body can be: leaning into a change of speed, behind the table's edge, and within
/// reach of both feet.
/// </summary>
public sealed class Balance
{
    private const float HipsFromTable = 0.13f;
    private const float NeckAboveTable = 0.2f;
    private const float HighestHeelDegrees = 55;
    private const float HeelDegreesPerMetre = 420;
    private static readonly float LongestLeg = (Skeleton.Thigh + Skeleton.Shin) * 0.985f;

    private float sink;

    public void Apply(ref Pose pose, BodyTravel travel, float seconds)
    {
        var push = travel.DirectionToBody(travel.Acceleration);
        pose.ChestTurn.X += Math.Clamp(push.Z * 0.25f, -4, 4);
        pose.ChestTurn.Z -= Math.Clamp(push.X * 0.35f, -5, 5);
        LeanOverTable(ref pose, travel.Place);
        KeepFeetInReach(ref pose, seconds);
    }

    private static void LeanOverTable(ref Pose pose, Vector3 place)
    {
        var besideTable = MathF.Abs(place.X) - Table.HalfWidth;
        var depth = MathF.Max(0, Table.HalfLength + HipsFromTable + pose.Hips.Z - MathF.Abs(place.Z));
        // The push fades with the distance beside the table: full up to 0.05 past its side, gone
        // at 0.25.
        depth *= MathEx.Hermite((0.25f - besideTable) / 0.2f);
        pose.Hips.Z -= depth;
        pose.HipTurn.X += MathF.Min(14, depth * 50);
        pose.ChestTurn.X += MathF.Min(22, depth * 75);

        var neck = new Trunk(pose).OnChest(Skeleton.Rest(Joint.Neck));
        var overTable = MathF.Min(neck.Z + Table.HalfLength - MathF.Abs(place.Z), 0.1f - besideTable) + 0.1f;
        pose.Hips.Y += MathF.Max(0, Table.TabletopY + NeckAboveTable - neck.Y) * MathEx.Hermite(overTable / 0.2f);
    }

    /// <summary>A leg that would be too short lifts its heel first; then the hips sink.</summary>
    private void KeepFeetInReach(ref Pose pose, float seconds)
    {
        var height = pose.Hips.Y;
        // Sinking for one leg changes the other's length, hence a second round.
        for (var round = 0; round < 2; round++)
        {
            Stretch(ref pose, ref pose.HeelL, BodySide.Left);
            Stretch(ref pose, ref pose.HeelR, BodySide.Right);
        }
        var needed = height - pose.Hips.Y;
        // Sinks faster than it rises: at 60 frames a second, 40% of the gap per frame against 15%.
        sink = float.Lerp(sink, needed, MathF.Min(1, seconds * (needed > sink ? 24 : 9)));
        pose.Hips.Y = height - sink;
    }

    /// <summary>
    /// The heel must be the pose's own field for that side, so that the second Span sees it raised.
    /// </summary>
    private static void Stretch(ref Pose pose, ref Vector3 heel, BodySide side)
    {
        var excess = Span(pose, side).Length() - LongestLeg;
        if (excess <= 0)
            return;
        // An excess of 0.05 asks for 21 degrees; a heel already higher stays.
        heel.X = MathF.Max(heel.X, MathF.Min(HighestHeelDegrees, heel.X + excess * HeelDegreesPerMetre));

        var span = Span(pose, side);
        var highest = MathF.Sqrt(MathF.Max(0.04f, LongestLeg * LongestLeg - span.X * span.X - span.Z * span.Z));
        pose.Hips.Y -= MathF.Max(0, span.Y - highest);
    }

    private static Vector3 Span(in Pose pose, BodySide side)
    {
        var leg = new Leg(pose, side);
        return leg.Hip - leg.Ankle;
    }
}
