namespace Vantaro.Tests;

public sealed class HitTablesTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly GaussDistribution gauss = new(new Random(1));

    private HitParamsDB Tables => game.Config.Get<HitParamsDB>();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 0, 1, "Great", 3)]
    [InlineData(-0.03f, 0, 1, "Great", 2.5)]
    [InlineData(0.095f, 0, 1, "Late", 1.5)]
    [InlineData(-0.095f, 0, 1, "Early", 1.5)]
    [InlineData(-0.165f, 0, 1, "Too Soon", 0.5)]
    [InlineData(5, 0, 1, "Too Late", 0)]
    [InlineData(0.12f, 10, 1, "Great", 2.2)]    // skill widens the best band from 60 to 150 ms
    [InlineData(0.05f, -2, 1, "Late", 1.81)]    // a lack of it narrows that to 40 ms
    [InlineData(0.05f, 0, 0.1f, "Late", 1.43)]  // a ball that leaves only 0.1 s halves the window
    public void Timing_and_skill_give_band_and_quality(
        float seconds, float skillDifference, float timeAvailable, string message, double quality)
    {
        var judged = Tables.Judge(seconds, skillDifference, timeAvailable);

        Assert.Equal(message, judged.Band.Message);
        Assert.Equal(quality, judged.Quality, 0.01);
    }

    [Theory]
    [InlineData(0, 5, 0.42, 0.2)]  // 35 % of the balls that don't miss fly high
    [InlineData(0, 0, 0, 0.35)]    // nobody misses before the rally has begun
    [InlineData(3, 5, 0, 0)]       // a green shot never misses by chance
    public void Shots_miss_and_fly_high_as_often_as_the_table_says(float quality, int shotsInPoint, double misses, double lobs)
    {
        var hit = Tables.GetHit(HitParamsDB.HitType.TopspinHit);
        var shots = Enumerable.Range(0, 10_000).Select(_ => hit.GetHitParams(0, quality, shotsInPoint, gauss)).ToArray();

        Assert.Equal(misses, shots.Average(shot => shot.ShouldMissShot ? 1 : 0), 0.015);
        Assert.Equal(lobs, shots.Average(shot => shot.HeightAboveNet > 2 ? 1 : 0), 0.015);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 0.674)]
    [InlineData(0.95f, 1.96)]
    [InlineData(1, 3.09)]
    public void A_chance_becomes_a_deviation(float chance, double deviation)
        => Assert.Equal(deviation, GaussDistribution.GetStandardDeviationForProbability(chance), 0.002);

    [Theory]
    [InlineData(-3, 15)]
    [InlineData(-9, 20)]
    [InlineData(0, 10)]
    [InlineData(4, 10)]  // leaning to the worst is switched off
    public void A_setting_leans_with_the_score(int scoreDiff, float expected)
    {
        var setting =
            new GaussParamsExtended(10, 0) { UseScoreAdjustForBest = true, BestMedian = 20, ScoreDiffForBest = 6, ScoreDiffForWorst = 1 };

        Assert.Equal(expected, setting.Random(gauss, scoreDiff));
    }
}
