namespace Vantaro;

/// <summary>What a finger speed makes of a shot. The ranges run from the slowest swipe to the fastest.</summary>
public abstract record SwipeRanges
{
    /// <summary>A sideways swipe has no say in height and time, which are those of this share.</summary>
    protected const float Middling = 0.5f;

    /// <summary>In table lengths a second.</summary>
    public FloatRange FingerSpeedRange { get; init; } = new(2, 5);

    /// <summary>In half lengths from the net.</summary>
    public FloatRange ZLandingPosRange { get; init; } = new(0.3f, 0.8f);

    /// <summary>Seconds: of a simple racket's whole shot, or for each table length of a band's.</summary>
    public FloatRange BallVelocityRange { get; init; } = new(0.3f, 0.05f);

    /// <summary>Nothing tests the net, so a ball that is too low flies through it.</summary>
    public FloatRange HeightOverNet { get; init; } = new(-3, 1);

    public FloatRange DownSpin { get; init; }

    /// <summary>A swipe with more slant than this gives the side spin.</summary>
    public float NormalizedSpinLimit { get; init; } = 0.7f;

    public float Spin { get; init; } = 5;

    /// <summary>The shot of a share of the speeds, before what only one kind of racket adds.</summary>
    public virtual HitBallParams ShotAt(float share, Vector3 ballPosition, Vector3 landing) => new()
    {
        LandingPosition = landing,
        HeightAboveNet = Table.NetHeight + HeightOverNet.Lerp(share),
        TimeToLand = BallVelocityRange.Lerp(share),
        Spiny = DownSpin.Lerp(share),
        UseNormalTime = true,
        Rebound = 1,
        RacketTimeScale = 1,
    };

    protected float SideSpinOf(in RacketSwipe swipe)
        => MathF.Abs(swipe.Slant) > NormalizedSpinLimit ? Spin * swipe.TableSide * MathEx.Sign(swipe.Slant) : 0;
}
