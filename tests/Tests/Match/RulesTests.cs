using static Vantaro.RallyVerdict;

namespace Vantaro.Tests;

public sealed class RulesTests
{
    // The hitter stands on the near side. "own" and "far" are bounces on the two halves, "middle" one at z = 0.
    [Theory]
    [InlineData(true, "own far", PlayOn)]
    [InlineData(true, "own far floor", PointToHitter)]
    [InlineData(true, "own far far", PointToHitter)]
    [InlineData(true, "far", PointToReceiver, ShotFault.WrongHalf)]
    [InlineData(true, "own own", PointToReceiver, ShotFault.WrongHalf)]
    [InlineData(true, "own floor", PointToReceiver, ShotFault.Out)]
    [InlineData(true, "own net far", Let)]
    [InlineData(true, "own net own", PointToReceiver, ShotFault.Net)]    // no let unless the serve is good otherwise
    [InlineData(true, "own net floor", PointToReceiver, ShotFault.Out)]
    [InlineData(false, "far floor", PointToHitter)]
    [InlineData(false, "far far", PointToHitter)]
    [InlineData(false, "floor", PointToReceiver, ShotFault.Out)]
    [InlineData(false, "own", PointToReceiver, ShotFault.WrongHalf)]
    [InlineData(false, "net far", PlayOn)]                // a net ball counts in a rally
    [InlineData(false, "net own", PointToReceiver, ShotFault.Net)]
    [InlineData(false, "net net floor", PointToReceiver, ShotFault.Out)]
    [InlineData(false, "middle floor", PointToHitter)]    // the middle belongs to the far half
    [InlineData(false, "far net own", PointToHitter)]     // it has spun back over the net, and nobody has played it
    public void A_ball_story_ends_as_the_rules_say(bool isServe, string story, RallyVerdict expected, ShotFault fault = ShotFault.None)
    {
        var shot = new ShotParams(isServe, hitterSide: -1);

        var verdicts = story.Split(' ').Select(touch => touch switch
        {
            "own" => shot.Touch(HitObjectTag.Table, -0.7f),
            "middle" => shot.Touch(HitObjectTag.Table, 0),
            "far" => shot.Touch(HitObjectTag.Table, 0.7f),
            "net" => shot.Touch(HitObjectTag.Net, 0),
            _ => shot.Touch(HitObjectTag.Floor, 3),
        }).ToArray();

        Assert.All(verdicts[..^1], verdict => Assert.Equal(PlayOn, verdict));
        Assert.Equal(expected, verdicts[^1]);
        Assert.Equal(fault, shot.Fault);
    }

    // Sets go to 3 points, the match to 2 sets. Each digit is a point for that player, and then who serves after it.
    [Theory]
    [InlineData("00", "01", "2:0 sets 0:0 game point")]
    [InlineData("000", "011", "0:0 sets 1:0")]
    [InlineData("0101", "0110", "2:2 sets 0:0")]
    [InlineData("01010", "01101", "3:2 sets 0:0 game point")]  // from deuce on the serve changes with every point
    [InlineData("01010111", "01101010", "0:0 sets 0:1")]
    [InlineData("000111111", "011100011", "0:0 sets 1:2 won by 1")]
    public void Points_make_sets_and_move_the_serve(string winners, string servers, string expected)
    {
        var score = new MatchScore(pointsToWin: 3, gamesToWin: 2);

        var served = string.Concat(winners.Select(winner =>
        {
            score.AwardPoint(winner - '0');
            return score.ServerTag;
        }));

        Assert.Equal(servers, served);
        Assert.Equal(expected, $"{score[0].Points}:{score[1].Points} sets {score[0].Games}:{score[1].Games}"
            + (score.IsGamePoint ? " game point" : "") + (score.WinnerTag is { } tag ? $" won by {tag}" : ""));
    }

    [Fact]
    public void Statistics_count_smashes_within_a_point_and_never_praise_a_miss()
    {
        using var game = new TestGame();
        var stats = new GameStats(game.Config.Get<HitParamsDB>());

        stats.OnBallHit(new(0, 3, MissWide: false, HitParamsDB.HitType.Smash));
        stats.OnBallHit(new(1, 2, MissWide: false, HitParamsDB.HitType.Smash));
        stats.OnAwardPoint(new(default, default, 1));
        stats.OnBallHit(new(0, 1, MissWide: false, HitParamsDB.HitType.Serve));
        stats.OnBallHit(new(1, 3, MissWide: true, HitParamsDB.HitType.Smash));
        foreach (var winner in new[] { 0, 0, 0, 1, 0 })
            stats.OnAwardPoint(new(default, default, winner));

        Assert.Equal(["扣球 1 1", "反扣球 0 1", "一般击球 1 1", "优秀击球 1 0", "总失误 0 1", "连胜球 3 1"],
            stats.Stats.Where(stat => stat.ShouldDisplay).Select(stat => $"{stat.Description} {stat.ValueOf(0)} {stat.ValueOf(1)}"));
    }
}
