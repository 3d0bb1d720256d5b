namespace Vantaro;

public sealed record IntroConfig
{
    public required float SecondsBeforeFirstRow { get; init; }
    public required float SecondsPerRow { get; init; }

    /// <summary>An online match starts this long after the prompt has come, whoever has entered.</summary>
    public required float MaxMultiplayerIntroSeconds { get; init; }

    /// <summary>Lifts the rally over the names and skills.</summary>
    public required CameraFraming IntroFraming { get; init; }

    /// <summary>Puts the two players left and right of the statistics.</summary>
    public required CameraFraming StatisticsFraming { get; init; }

    public required float SecondsBetweenRallies { get; init; }

    /// <summary>Who plays a showcase rally that stands by itself, by their places in the roster.</summary>
    public required int ShowcaseLeftPlayer { get; init; }

    public required int ShowcaseRightPlayer { get; init; }
}
