namespace Vantaro;

/// <summary>One step of a simulated flight with the samples around it: a curve on which the moment of a contact is found.</summary>
internal readonly record struct FlightStep(FlightParams Before, FlightParams From, FlightParams To, FlightParams After)
{
    public FlightParams At(float share) => FlightParams.CatmullRomLerp(Before, From, To, After, share);

    public Vector3 PositionAt(float share) => Vector3Ex.CatmullRomLerp(Before.Position, From.Position, To.Position, After.Position, share);

    /// <summary>The share of the step after which the ball is in the plane of the net.</summary>
    public float ShareAtNet() => ShareAt(Before.Position.Z, From.Position.Z, To.Position.Z, After.Position.Z, 0);

    public float ShareAtHeight(float height) => ShareAt(Before.Position.Y, From.Position.Y, To.Position.Y, After.Position.Y, height);

    private static float ShareAt(float before, float from, float to, float after, float value)
    {
        var straightGuess = from == to ? 0 : Math.Abs(value - from) / Math.Abs(to - from);
        return MathEx.CatmullRomInverseLerp(before, from, to, after, value, straightGuess);
    }
}
