namespace Vantaro;

/// <summary>
/// What keeps a standing body from looking frozen: breath, and now and then a shift of weight, a glance, a
/// turn of the racket.
/// </summary>
public sealed class Fidgets(Random random)
{
    private const float BreathsPerSecond = 0.3f;
    private const float ShiftSeconds = 1.1f;

    private Pose from, to;
    private float time = 10 * random.NextSingle();
    private float sinceShift, rest = 2.5f;

    /// <summary>Leans the chest back a little with each breath; shoulders and hands rise with it.</summary>
    public static void Breathe(ref Pose pose, float time)
    {
        var breath = MathF.Sin(time * MathF.Tau * BreathsPerSecond);
        pose.ChestTurn.X -= 1.5f * breath;
        pose.Shrug += new Vector3(0.003f, 0.003f, 0) * breath;
        pose.HandL.Y += 0.003f * breath;
        pose.HandR.Y += 0.005f * breath;
    }

    public void Apply(ref Pose pose, float seconds)
    {
        time += seconds;
        sinceShift += seconds;
        if (sinceShift > rest)
        {
            from = to;
            to = NextShift();
            sinceShift = 0;
            rest = 2.5f + 3 * random.NextSingle();
        }

        var share = new CubicWeights(MathF.Min(1, sinceShift / ShiftSeconds));
        pose.Add(from, share.Start);
        pose.Add(to, share.End);
        Breathe(ref pose, time);
    }

    private Pose NextShift()
    {
        var weight = Draw();
        var sway = new Vector3(0.018f * weight, -0.005f * MathF.Abs(weight), 0);
        return new()
        {
            Hips = sway,
            HipTurn = new(0, 2 * Draw(), 2 * weight),
            ChestTurn = new(0, 3 * Draw(), -weight),
            HandL = sway,
            HandR = sway + new Vector3(Draw(), Draw(), Draw()) * 0.008f,
            Wrist = new Vector3(Draw(), Draw(), Draw()) * 0.1f,
            HeadTilt = new(2 * Draw(), 4 * Draw(), 3 * Draw()),
            Look = random.Next(4) == 0 ? new(0.9f * Draw(), 0.2f * Draw(), 0) : default,
        };
    }

    private float Draw() => 2 * random.NextSingle() - 1;
}
