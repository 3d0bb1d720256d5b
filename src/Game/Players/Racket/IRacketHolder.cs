namespace Vantaro;

/// <summary>A player of either generation who is a bare racket, as the steps that both generations share see it.</summary>
public interface IRacketHolder : IBallHitter
{
    BareRacket Racket { get; }

    /// <summary>The match's ball, whoever is to play it.</summary>
    IRacketBall MatchBall { get; }

    /// <summary>From the rival's hit or the start of the own serve until the own hit or the end of the point.</summary>
    bool HasBall { get; }

    bool IsInServe { get; }
    bool IsRivalServing { get; }

    MatchParams SetUp { get; }
    MatchUI Ui { get; }
    GaussDistribution Gauss { get; }
    Random Random { get; }
    int ShotsInPoint { get; }

    /// <summary>The own points less the rival's, in the running set.</summary>
    int ScoreDifference { get; }

    /// <summary>Launches the ball from where it is, and reports the hit.</summary>
    void HitBall(in HitBallParams shot);

    /// <summary>Lets the running flight go faster or slower, to make up for a delay.</summary>
    void SetFlightRate(float rate);

    /// <summary>By how much a delay would lengthen the flight of the own shot up to its bounce; 1 when it has none.</summary>
    float DelayFactor(float milliseconds)
        => MatchBall.LandingOn(-TableSide) is { Time: > 0 } landing && Racket.Game.Clock.TimeScale.Value is > 0 and var timeScale
            ? 1 + milliseconds / 1000 / timeScale / landing.Time
            : 1;
}
