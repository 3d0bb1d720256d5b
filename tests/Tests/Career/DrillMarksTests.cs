/*
 * Plays the drills of the career ladder in trial runs and holds their scores against the star
 * limits. The theory hands over just stage ids, so each case builds the ladder again and finds its
 * drill by id; the keys test takes the target drills and judges the average of four runs.
 */
namespace Vantaro.Tests;

public sealed class DrillMarksTests
{
    private const int Runs = 15;

    public static TheoryData<string> Stages => [.. LadderDrills().Select(stage => stage.StageId)];

    [Theory]
    [MemberData(nameof(Stages))]
    public void A_newcomer_who_aims_passes_four_runs_of_five_and_mostly_misses_the_third_star(string stageId)
    {
        var stage = LadderDrills().Single(drill => drill.StageId == stageId);
        var stars = DrillTrial.Scores(stage, Runs).Select(stage.GameParams.GetStarCountWithZero).ToList();

        // Integer arithmetic on 15 runs: at least 12 must earn a star, and at most 7 may earn
        // three.
        Assert.InRange(stars.Count(count => count > 0), Runs * 4 / 5, Runs);
        Assert.InRange(stars.Count(count => count == 3), 0, Runs / 2);
    }

    [Fact]
    public void Every_target_drill_of_the_ladder_can_be_passed_by_keys_alone() => Assert.All(
        LadderDrills().Where(stage => stage.Type == StageType.HitTargets),
        stage => Assert.True(DrillTrial.Scores(stage, runs: 4, usesKeys: true).Average() >= stage.GameParams.PointDifferenceOneStars));

    private static List<StageDefinition> LadderDrills()
    {
        using var game = new TestGame();
        return [.. DrillTrial.LadderDrills(game.Career.Ladder)];
    }
}
