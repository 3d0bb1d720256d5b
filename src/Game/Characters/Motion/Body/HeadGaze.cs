namespace Vantaro;

/// <summary>The head follows the ball, not too fast, and lets go of it once it has passed.</summary>
public sealed class HeadGaze
{
    private const float FastestTurnPerSecond = 10;
    private const float NearestInFront = 0.15f;
    private static readonly Vector3 Eyes = new(0, 1.35f, 0);

    private float aside, up;

    /// <summary>Where the head looks, in character space.</summary>
    public Vector3 Point => Eyes + 2.5f * new Vector3(MathF.Sin(aside) * MathF.Cos(up), MathF.Sin(up), MathF.Cos(aside) * MathF.Cos(up));

    public void Follow(Vector3 target, float seconds)
    {
        var sight = target - Eyes;
        if (sight.Z <= NearestInFront)
            return;
        aside += TurnBy(MathF.Atan2(sight.X, sight.Z) - aside, seconds);
        up += TurnBy(MathF.Atan2(sight.Y, float.Hypot(sight.X, sight.Z)) - up, seconds);
    }

    private static float TurnBy(float angle, float seconds)
        => Math.Clamp(angle * MathF.Min(1, seconds * 20), -FastestTurnPerSecond * seconds, FastestTurnPerSecond * seconds);
}
