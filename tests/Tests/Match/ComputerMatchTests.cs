/*
 * Lets computer players meet in whole matches and checks the outcome: shares of points, rally
 * lengths, final score, forfeits and replayed points. Statistics come from BotMatch.Play, while
 * the tests of single rules open a match scene through Start and work on the rules object found in
 * it. A further test checks how the start script picks the rules for a match type.
 */
namespace Vantaro.Tests;

public sealed class ComputerMatchTests
{
    [Theory]
    [InlineData(1, 0, 0, 0.35, 0.65)]
    [InlineData(2, 11, 11, 0.35, 0.65)]
    [InlineData(3, 0, 23, 0, 0.3)]
    [InlineData(4, 23, 0, 0.7, 1)]
    public void Computer_players_rally_and_the_better_one_wins(int seed, int near, int far, double leastShare, double mostShare)
    {
        var result = BotMatch.Play(points: 100, seed, near, far);

        // The share is that of player 0: two equals may split 100 points as far as 35 to 65, while
        // a gap of 23 must leave the weaker one 30 or fewer.
        Assert.InRange(result.ShareOf(0), leastShare, mostShare);
        Assert.InRange(result.MedianRally, 4, 20);
        Assert.InRange(result.ServeFaults, 0, 12);
        Assert.InRange(result.SlowPoints, 0, 1);
    }

    [Fact]
    public void A_match_ends_once_and_its_points_add_up()
    {
        using var game = new TestGame();
        var listener = new Listener();
        var setUp = BotMatch.SetUp(game, 2, 3);
        setUp.PointsToWinGame = 5;
        setUp.GamesToWinMatch = 2;
        setUp.EventsDelegate = listener;
        var rules = Start(game, setUp);
        var points = 0;
        // Has to be attached before the game runs, or the first points would be missing from the
        // sum below.
        rules.OnPoint += _ => points++;

        Run.Until(() => listener.Completions > 0, game, limit: 900);
        // Goes on after the end, so that a second completion or booking would show.
        Run.For(10, game);

        Assert.Equal(1, listener.Completions);
        // The grade is the lead of player 0 over all sets, so it is negative when that player
        // scored fewer points.
        Assert.Equal(rules.Score[0].TotalPoints - rules.Score[1].TotalPoints, Assert.Single(listener.Booked).Grade);
        Assert.Equal(2, rules.Score[rules.PlayerThatWon!.TeamTag].Games);
        Assert.Equal(points, rules.Score[0].TotalPoints + rules.Score[1].TotalPoints);
    }

    /// <summary>
    /// Random choices outside the seed, or state left over from the first run, would make the two
    /// lists differ.
    /// </summary>
    [Fact]
    public void The_same_seed_gives_the_same_match()
        => Assert.Equal(BotMatch.Play(points: 10, seed: 7, 4, 5).Rallies, BotMatch.Play(points: 10, seed: 7, 4, 5).Rallies);

    [Fact]
    public void One_time_out_too_many_forfeits_the_match()
    {
        using var game = new TestGame();
        var rules = Start(game, BotMatch.SetUp(game, 0, 0));

        // Sets the count straight to one above the limit instead of waiting for that many
        // time-outs.
        rules.TimeoutCount[0] = game.Config.Get<MatchConfig>().MaxMultiplayerServeTimeouts + 1;
        rules.OnTimeOut();
        Run.Until(() => rules.Match.GameDone, game);

        Assert.True(rules.Match.Result is { IsWon: false, End: MatchEnd.TimeOuts });
    }

    [Theory]
    [InlineData(9, 0)]
    [InlineData(10, 1)]     // from deuce on the serve changes all the same
    public void A_point_that_both_have_dropped_out_of_is_played_again(int points, int server)
    {
        using var game = new TestGame();
        var rules = Start(game, BotMatch.SetUp(game, 0, 0));
        // The score is written by hand and leaves the serve with player 0. At 9 all the replayed
        // point stays with that server; at 10 all it passes to player 1.
        rules.Score[0] = rules.Score[1] = new(points, points, 0);

        rules.Match.AwardPoint(rules.AwardPointAfterDisconnect(null));
        Run.Until(() => rules.Match.GetPlayer(server).IsInServe, game, limit: 5);

        Assert.Equal($"{points} - {points}", rules.ScoreString);
    }

    [Theory]
    [InlineData(MatchType.Tutorial, false, 1)]
    [InlineData(MatchType.Tutorial, true, 0)]
    [InlineData(MatchType.PassAndPlay, false, 2)]
    public void Rules_are_chosen_for_a_test_then_by_type_then_by_the_last_default(MatchType type, bool isTest, int expected)
    {
        var starter = new TableTennisGameStartScript { TestMatch = isTest };
        GameTypeConfig[] added =
        [
            new(MatchType.Tutorial, () => new TableTennisClassic()) { IsTestMatch = true },
            new(MatchType.Tutorial, () => new TableTennisClassic()),
            new(MatchType.ReturnBalls, () => new TableTennisClassic()) { IsDefault = true },
        ];
        // Existing entries for the type could be chosen before the added ones. Appending also puts
        // the added default last, which is the one that PassAndPlay falls back to.
        starter.GameTypes.RemoveAll(rules => rules.MatchType == MatchType.Tutorial);
        starter.GameTypes.AddRange(added);

        // Compares by reference, as the entries build the same kind of rules and only identity
        // tells them apart.
        Assert.Same(added[expected], starter.GetGameTypeForMatch(type));
    }

    private static TableTennisClassic Start(Game game, MatchParams setUp)
    {
        game.OpenScene(new MatchScene(setUp));
        return game.Scene.Find<TableTennisClassic>()!;
    }

    private sealed class Listener : MatchEventsDelegate
    {
        public int Completions { get; private set; }

        public List<MatchResult> Booked { get; } = [];

        public void BookResult(TableTennisMatchController match, MatchResult result) => Booked.Add(result);

        public void MatchComplete(TableTennisMatchController match, MatchResult result) => Completions++;
    }
}
