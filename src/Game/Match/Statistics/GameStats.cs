/*
 * Collects what happened in one match so that it can be shown as rows afterwards. The four event
 * methods pass each event on to every statistic in the list, and each statistic decides for itself
 * what to count. OnGameStart has to come before OnGameEnd, since the playing time is the span
 * between the two.
 */
namespace Vantaro;

/// <param name="MissWide">The shot will not land on the other half.</param>
public readonly record struct OnBallHitParams(int HittingPlayerTag, float Quality, bool MissWide, HitParamsDB.HitType HitType);

/// <summary>The scores are those after the point.</summary>
public readonly record struct OnAwardPointParams(TableTennisScore Player1, TableTennisScore Player2, int PlayerThatWonPointIndex);

/// <summary>The statistics of one match.</summary>
public sealed class GameStats
{
    /// <summary>
    /// PointsInARow can stand in the list because property initialisers run before the
    /// constructor's body. The list and the property share that one instance, so the loops below
    /// also keep the property up to date.
    /// </summary>
    public GameStats(HitParamsDB tables) => Stats =
    [
        new ScoreCounterGameStat { ShouldDisplay = false },
        new ShotTypeCounterGameStat(ShotTypeCounterGameStat.ShotType.Smash),
        new ShotTypeCounterGameStat(ShotTypeCounterGameStat.ShotType.SmashReturn),
        new ShotQualityCounterGameStat(ShotQualityCounterGameStat.QualityType.Poor, tables),
        new ShotQualityCounterGameStat(ShotQualityCounterGameStat.QualityType.Great, tables),
        new ShotWideCounter(),
        new TimePlayedGameStat { ShouldDisplay = false },
        PointsInARow,
    ];

    /// <summary>In the order of the statistics screen's rows.</summary>
    public ImmutableArray<GameStatBase> Stats { get; }

    public PointsScoredInARowCounter PointsInARow { get; } = new();

    public void OnGameStart(DateTime now)
    {
        foreach (var stat in Stats)
            stat.OnGameStart(now);
    }

    public void OnBallHit(OnBallHitParams hit)
    {
        foreach (var stat in Stats)
            stat.OnBallHit(hit);
    }

    public void OnAwardPoint(OnAwardPointParams point)
    {
        foreach (var stat in Stats)
            stat.OnAwardPoint(point);
    }

    public void OnGameEnd(DateTime now)
    {
        foreach (var stat in Stats)
            stat.OnGameEnd(now);
    }
}
