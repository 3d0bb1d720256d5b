namespace Vantaro;

/// <summary>Keeps the racket out of the table and out of the player's own big head.</summary>
public static class RacketClearance
{
    private const float AroundTable = 0.06f;
    private const float AboveTable = 0.013f;
    private const float FromMiddleOfHead = 0.29f;
    private static readonly Vector3 MiddleOfHead = Skeleton.Rest(Joint.Head) + new Vector3(0, 0.15f, 0);

    /// <summary>How far the right hand must give way.</summary>
    public static Vector3 Shift(in Pose pose, in ArmAdjustment arm, BodyTravel travel)
    {
        var racket = RacketGrip.Of(pose, arm);
        return Vector3.UnitY * LiftOverTable(travel.ToWorld(racket.Blade), racket.Face) + AwayFromHead(pose, racket.Blade);
    }

    private static float LiftOverTable(Vector3 blade, Vector3 face)
    {
        var inside = AroundTable + MathF.Min(Table.HalfWidth - MathF.Abs(blade.X), Table.HalfLength - MathF.Abs(blade.Z));
        var rim = blade.Y - RacketGrip.BladeRadius * MathF.Sqrt(1 - MathF.Min(1, face.Y * face.Y));
        var depth = Math.Clamp(Table.TabletopY + AboveTable - rim, 0, 0.10f);

        // A racket well below the top is left there.
        return depth * MathEx.Hermite(inside / 0.10f) * MathEx.Hermite((blade.Y - 0.62f) / 0.12f);
    }

    private static Vector3 AwayFromHead(in Pose pose, Vector3 blade)
    {
        var away = blade - new Trunk(pose).OnChest(MiddleOfHead);
        var depth = FromMiddleOfHead - away.Length();
        return depth > 0 ? Vector3.Normalize(away) * depth * MathEx.Hermite(0.5f + depth / 0.1f) : default;
    }
}
