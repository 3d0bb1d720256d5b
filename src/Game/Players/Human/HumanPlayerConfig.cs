namespace Vantaro;

public sealed record HumanPlayerConfig
{
    /// <summary>How far a finger must move before it swipes, in layout units.</summary>
    public required float SwipeDeadZone { get; init; }

    /// <summary>The swipe's direction on the table aims. Without it, its slant on the screen does.</summary>
    public required bool ControlWithDirection { get; init; }

    /// <summary>The sideways share of a swipe on the screen that aims at the full width.</summary>
    public required float FullDirection { get; init; }

    /// <summary>Where a held key aims, in half widths of the table.</summary>
    public required float KeyAim { get; init; }

    /// <summary>The chance that a shot which was aimed wide lands all the same.</summary>
    public required float LuckShotPercent { get; init; }

    /// <summary>Without it the player is carried only in depth, and steers sideways by keys.</summary>
    public required bool AutoMove { get; init; }

    /// <summary>The player tosses and swings without a touch.</summary>
    public required bool AutoPilot { get; init; }

    public required bool ShowQuality { get; init; }
    public required bool ShowPoints { get; init; }
    public required bool ShowArrow { get; init; }
    public required float FingerTrailRendererTime { get; init; }

    /// <summary>With it each hit slows the game, as a network delay of <see cref="PingTime"/> milliseconds would.</summary>
    public required bool TestPing { get; init; }

    public required float PingTime { get; init; }

    public required PowerConfig Power { get; init; }
    public required HumanServeConfig Serve { get; init; }
}

public sealed record PowerConfig
{
    /// <summary>The swipe sets a shot's power, not its timing.</summary>
    public required bool UsePowerControl { get; init; }

    /// <summary>Power grows while the swing waits for the ball, by the lower end of <see cref="TimeMultRange"/> a second.</summary>
    public required bool TimeIsPower { get; init; }

    public required float StartPower { get; init; }
    public required FloatRange TimeMultRange { get; init; }

    /// <summary>The lengths of swipes from no power to full power, in heights of the screen.</summary>
    public required FloatRange MouseSpeedRange { get; init; }
}

public sealed record HumanServeConfig
{
    /// <summary>How far the server may step to either side, in half widths of the table.</summary>
    public required float ServeMoveTableHalfFraction { get; init; }

    public required float MinServeHitTime { get; init; }
    public required float ServeDelay { get; init; }

    /// <summary>A curved swipe gives side spin.</summary>
    public required bool CanHaveSpinShotsInServe { get; init; }
}
