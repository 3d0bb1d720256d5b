namespace Vantaro;

/// <summary>How far the hands must give way to stay out of the table, and the racket out of the player's own big head.</summary>
public static class Clearance
{
    private const float AroundTable = 0.11f;
    private const float AboveTable = 0.013f;
    private const float HandRadius = 0.045f;
    private const float FromMiddleOfHead = 0.29f;

    private static readonly Vector3 MiddleOfHead = Skeleton.Rest(Joint.Head) + new Vector3(0, 0.15f, 0);

    public static Vector3 OfRacket(in Pose pose, in ArmAdjustment arm, BodyTravel travel)
    {
        var racket = RacketGrip.Of(pose, arm);
        var rim = RacketGrip.BladeRadius * MathF.Sqrt(1 - MathF.Min(1, racket.Face.Y * racket.Face.Y));
        var fist = racket.Blade + (RacketGrip.Fist - RacketGrip.Blade).Turned(racket.HandTurn);
        var lift = MathF.Max(LiftOverTable(travel.ToWorld(racket.Blade), rim), LiftOverTable(travel.ToWorld(fist), HandRadius));
        return Vector3.UnitY * lift + AwayFromHead(pose, racket.Blade);
    }

    /// <summary>The fingers reach well beyond the wrist, so this hand is given twice the room.</summary>
    public static Vector3 OfFreeHand(in Pose pose, BodyTravel travel)
        => Vector3.UnitY * LiftOverTable(travel.ToWorld(pose.HandL + Vector3.UnitZ * HandRadius), 2 * HandRadius);

    /// <summary>For something that reaches so far below its middle. What is well below the top is left there.</summary>
    private static float LiftOverTable(Vector3 middle, float reach)
    {
        var inside = AroundTable + MathF.Min(Table.HalfWidth - MathF.Abs(middle.X), Table.HalfLength - MathF.Abs(middle.Z));
        var depth = Math.Clamp(Table.TabletopY + AboveTable + reach - middle.Y, 0, 0.14f);
        return depth * MathEx.Hermite(inside / 0.12f) * MathEx.Hermite((middle.Y - 0.58f) / 0.12f);
    }

    private static Vector3 AwayFromHead(in Pose pose, Vector3 blade)
    {
        var away = blade - new Trunk(pose).OnChest(MiddleOfHead);
        var depth = FromMiddleOfHead - away.Length();
        return depth > 0 ? Vector3.Normalize(away) * depth * MathEx.Hermite(0.5f + depth / 0.1f) : default;
    }
}
