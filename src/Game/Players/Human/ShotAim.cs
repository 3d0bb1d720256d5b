namespace Vantaro;

public enum AimOutcome { OnTable, Lucky, Wide }

/// <summary>Turns a swipe or a held key into a point on the rival's half.</summary>
/// <param name="config">How swipes and keys count.</param>
/// <param name="tableSide">The sign of z on the hitter's half.</param>
/// <param name="xTableRangeMult">The racket's share in how far aside a swipe may point.</param>
public readonly struct ShotAim(HumanPlayerConfig config, float tableSide, float xTableRangeMult)
{
    private const float WidestAim = 2 * Table.HalfWidth;
    private const float WidestShot = 1.5f * Table.HalfWidth;
    private const float ServeMargin = 0.04f;
    private const float CutPerOverhang = 1.3f;

    /// <summary>Adds the side error that was drawn. Only an aim beside the table can end beside it, and luck may save that.</summary>
    public static (float X, AimOutcome Outcome) WithSideError(float x, in HitParams shot, float luckPercent, Random random)
    {
        if (shot.CanMissSide)
            return (Math.Clamp(x, -WidestShot, WidestShot), AimOutcome.OnTable);

        var outcome = MathF.Abs(x) <= Table.HalfWidth ? AimOutcome.OnTable
            : !shot.ShouldMissShot && luckPercent > random.Next(100) ? AimOutcome.Lucky
            : AimOutcome.Wide;
        var limit = outcome == AimOutcome.Wide ? WidestShot : Table.HalfWidth;
        return (Math.Clamp(x + shot.XRandomRange * Table.HalfWidth, -limit, limit), outcome);
    }

    /// <summary>From beside the table a serve must cut inwards, or it would have no room for its first bounce.</summary>
    public static float WithRoomToServe(float x, float contactX)
    {
        var outwards = MathEx.Sign(contactX);
        var overhang = MathF.Max(0, MathF.Abs(contactX) + ServeMargin - Table.HalfWidth);
        return outwards * MathF.Min(outwards * x, Table.HalfWidth - CutPerOverhang * overhang);
    }

    public Vector3 GetPositionToAimFor(Vector3 ball, in HitParams shot, GestureTracker swipe, Vector3 keys)
    {
        var depth = -tableSide * Table.HalfLength * shot.Strength;
        if (keys != Vector3.Zero)
            return new(-tableSide * keys.X * MathF.Min(config.KeyAim, shot.XRange2) * Table.HalfWidth, 0, depth);

        var direction = swipe.CalculateFirstToLastPoint().Normalized();
        if (direction == Vector3.Zero)
            return new(0, 0, -tableSide * 0.5f * Table.HalfLength);

        var pointsAtRival = direction.Z * tableSide < 0;
        var x = config.ControlWithDirection && pointsAtRival
            ? AlongTable(ball, direction, depth, shot)
            : BySlant(swipe.FirstToLastScreen(), shot);
        return new(x, 0, depth);
    }

    private float AlongTable(Vector3 ball, Vector3 direction, float depth, in HitParams shot)
    {
        var x = direction.X * MathF.Abs((depth - ball.Z) / direction.Z) + Math.Clamp(ball.X, -Table.HalfWidth, Table.HalfWidth);
        if (MathF.Abs(x) >= Table.HalfWidth * shot.XRange * xTableRangeMult)
            return Math.Clamp(x, -WidestAim, WidestAim);
        return Math.Clamp(Math.Clamp(x / Table.HalfWidth, -1, 1) * shot.XRange2, -Table.HalfWidth, Table.HalfWidth);
    }

    /// <summary>As with a sling, the ball goes to the side that the finger comes from.</summary>
    private float BySlant(Vector2 onScreen, in HitParams shot)
    {
        var slant = Math.Clamp(Vector2.Normalize(onScreen).X / config.FullDirection, -1, 1);
        return slant * tableSide * shot.XRange2 * Table.HalfWidth;
    }
}
