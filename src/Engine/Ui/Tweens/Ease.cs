namespace Vantaro.Engine;

public enum Ease
{
    Linear,
    In,
    Out,
    InOut,

    /// <summary>Goes a fifth of the way too far and comes back.</summary>
    Overshoot,

    /// <summary>Falls to the end and hops twice.</summary>
    Bounce,
}

public static class Easing
{
    /// <summary>The share of the way at a share of the time; exactly 0 before the start and 1 after the end.</summary>
    public static float At(this Ease ease, float time) => time switch
    {
        <= 0 => 0,
        >= 1 => 1,
        _ => ease switch
        {
            Ease.In => time * time * time,
            Ease.Out => 1 - MathF.Pow(1 - time, 3),
            Ease.InOut => time * time * (3 - 2 * time),
            Ease.Overshoot => 1 + 3.6f * MathF.Pow(time - 1, 3) + 2.6f * MathF.Pow(time - 1, 2),
            Ease.Bounce => Bounce(time),
            _ => time,
        },
    };

    private static float Bounce(float time) => time switch
    {
        < 0.5f => 4 * time * time,
        < 0.8f => 1 - 6 * (time - 0.5f) * (0.8f - time),
        _ => 1 - 4 * (time - 0.8f) * (1 - time),
    };
}
