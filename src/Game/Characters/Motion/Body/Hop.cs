namespace Vantaro;

/// <summary>A jump with both feet: the knees give, the body flies, and the knees catch it.</summary>
public sealed class Hop
{
    public const float SplitStepHeight = 0.055f;
    public const float JoyHeight = 0.16f;
    public const float CrouchSeconds = 0.08f;

    private const float CrouchDepth = 0.03f;
    private const float CatchSeconds = 0.2f;
    private const float SplitStepSeconds = 0.14f;

    private float time = float.PositiveInfinity;

    public float Height { get; private set; }
    public float SecondsInAir => Height <= SplitStepHeight ? SplitStepSeconds : 2 * MathF.Sqrt(2 * Height / 9.81f);

    /// <summary>True in the one frame in which the feet leave the floor.</summary>
    public bool IsTakingOff { get; private set; }

    /// <summary>How much higher the hips are for it.</summary>
    public float Rise => (time - CrouchSeconds) switch
    {
        < 0 => -CrouchDepth * MathEx.Hermite(time / CrouchSeconds),
        var flown when flown < SecondsInAir => Height * MathF.Sin(flown / SecondsInAir * MathF.PI) - CrouchDepth,
        var flown => -CrouchDepth * MathEx.Hermite(1 - (flown - SecondsInAir) / CatchSeconds),
    };

    public void Start(float height) => (time, Height) = (0, height);

    public void Update(float seconds)
    {
        IsTakingOff = time < CrouchSeconds && time + seconds >= CrouchSeconds;
        time += seconds;
    }
}
