namespace Vantaro;

/// <summary>The ups and downs of a racket-mode serve: down to the server's half, then one arc over the net.</summary>
/// <param name="StartHeight">Of the ball above the table top.</param>
/// <param name="Bounciness">Of the ball; above zero.</param>
/// <param name="ArcHeight">Of the arc's top above the table top.</param>
/// <param name="Gravity">The whole vertical acceleration.</param>
internal readonly record struct ServeArcs(float StartHeight, float Bounciness, float ArcHeight, float Gravity)
{
    /// <summary>The arc is at least a tenth higher than that of a ball that was only dropped.</summary>
    private const float LeastHeightOverDrop = 1.1f;

    /// <summary>Upwards, just after the bounce.</summary>
    public float BounceSpeed => MathF.Sqrt(-2 * Gravity * ArcHeight);

    public float TimeToBounce => MathEx.FindParabolaNullPoints(-Gravity / 2, -ArrivalSpeed, StartHeight).OnlyPositive.Min;
    public float ArcTime => -2 * BounceSpeed / Gravity;
    public float TotalTime => TimeToBounce + ArcTime;

    /// <summary>Upwards, at the hit; negative, since a serve is hit down.</summary>
    public float LaunchSpeed => -Gravity * TimeToBounce - ArrivalSpeed;

    private float ArrivalSpeed => BounceSpeed / Bounciness;

    // With B = 1 / Bounciness, these are (B + 2)² and (B + 2)² - B² of the equation "TotalTime = wanted time".
    private float TimeFactor => (1 / Bounciness + 2) * (1 / Bounciness + 2);
    private float HeightFactor => TimeFactor - 1 / (Bounciness * Bounciness);

    /// <summary>A serve that would be too slow gets a stronger pull; one that would be too fast, a higher arc.</summary>
    public static ServeArcs Fit(float startHeight, float bounciness, float wantedHeight, float wantedTime)
    {
        var leastHeight = LeastHeightOverDrop * startHeight * bounciness * bounciness;
        var arcs = new ServeArcs(startHeight, bounciness, Math.Max(wantedHeight, leastHeight), SceneGravity.Y);
        return arcs.TotalTime > wantedTime ? arcs.PulledDownTo(wantedTime * wantedTime) : arcs.RaisedTo(wantedTime * wantedTime);
    }

    private ServeArcs PulledDownTo(float timeSquared)
    {
        var e = -2 * StartHeight - 2 * ArcHeight * HeightFactor;
        var pulls = MathEx.FindParabolaNullPoints(timeSquared * timeSquared, 2 * timeSquared * (e + 4 * TimeFactor * ArcHeight), e * e)
            .Clamp(float.NegativeInfinity, 0);
        return pulls.Count == 0 ? this : this with { Gravity = pulls.Max < Gravity ? pulls.Max : pulls.Min };
    }

    private ServeArcs RaisedTo(float timeSquared)
    {
        var e = Gravity * timeSquared - 2 * StartHeight;
        var linear = 2 * (-2 * HeightFactor * e + 4 * timeSquared * TimeFactor * Gravity);
        var heights = MathEx.FindParabolaNullPoints(4 * HeightFactor * HeightFactor, linear, e * e);
        return this with { ArcHeight = Math.Max(ArcHeight, heights.Max) };
    }
}
