/*
 * Plays the training drills headlessly in a test game and checks bounces, scores, ball counts and
 * allocations. Open starts a target drill whose listener writes the final result into score, which
 * stays null while the drill runs, so the scoring tests wait for it to be set or assert that it is
 * not. The two tests of the returns drill build their match parameters themselves but hook up the
 * same kind of listener. Where shots have to be returned, the shared script is added to the scene
 * after the match has been opened.
 */
namespace Vantaro.Tests;

public sealed class DrillTests : IDisposable
{
    /// <summary>
    /// Both ends of a range are given the same number here and in Easy, so size and depth do not
    /// vary from ball to ball.
    /// </summary>
    private static readonly TargetDefinition WholeHalf = new() { Width = new(2, 2) };
    /// <summary>
    /// Base drill that the tests vary through with-expressions; a value changed here shifts the
    /// expected scores of several tests.
    /// </summary>
    private static readonly HitTargetsDefinition Easy = new()
    {
        ZRange = new(0.6f, 0.6f),
        HeightAboveNet = 0.8f,
        Strength = 0.35f,
        Delay = 2.2f,
        BallsAvailable = 5,
        Targets = [WholeHalf],
    };

    private readonly TestGame game = new();
    /// <summary>
    /// Without spread the script repeats the same shot. AimX 0.4 decides the scoring cases: a
    /// target at 0.6 is hit, one at -0.6 is missed.
    /// </summary>
    private readonly ScriptedPlayer script = new() { TimingSpread = 0, AimSpreadDegrees = 0, AimX = 0.4f };
    /// <summary>
    /// Null until a listener reports the end of a drill. Open does not reset it, so a second drill
    /// in one test would still see the first result.
    /// </summary>
    private int? score;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_ball_of_every_shipped_drill_bounces_once_on_the_players_half_within_reach()
    {
        // Gathers the drills from training, career stages and challenges; OfType drops the rules
        // that have none. DistinctBy keeps the run short. A list of aims enters its key as the sum
        // of its magnitudes, so [-0.5, 0.5] and [1] count as equal if the other values match.
        var shipped = game.Config.Get<TrainingConfig>().TrainingGameDefinitions.Select(drill => drill.GameParameters)
            .Concat(game.Career.Ladder.Stages.Concat(game.Career.Ladder.OptionalStages).Select(stage => stage.GameParams))
            .Concat(game.Challenges.Tree.Skills.SelectMany(item => item.Substages).Select(substage => substage.GameParams))
            .Select(rules => rules.HitTargetsDefinition).OfType<HitTargetsDefinition>()
            .DistinctBy(drill => (drill.XRange, drill.XList.Sum(Math.Abs), drill.ZRange, drill.HeightAboveNet, drill.Strength));

        foreach (var drill in shipped)
        {
            // From one extreme straight to the other is the longest way that the player can be sent.
            var aims = drill.ChooseXFromList ? drill.XList : [drill.XRange.Min, drill.XRange.Max];
            // Forcing the list makes range drills use their two extremes as aims too, and three
            // balls replace whatever count was shipped.
            var match = Open(drill with { ChooseXFromList = true, XList = aims, BallsAvailable = 3 });
            var player = (TableTennisHumanPlayer)match.GetPlayer(0);
            var contacts = new List<(HitObjectTag, float)>();
            // Listens to all balls in the scene, so it does not matter which one is fired. A table
            // contact is stored with the sign of its Z, which tells the halves apart; other
            // contacts get 0.
            foreach (var ball in match.FindAll<PhysicsBall>())
                ball.OnCollision += (_, place, _, tag) => contacts.Add((tag, tag == HitObjectTag.Table ? Math.Sign(place.Z) : 0));

            for (var shot = 0; shot < 3; shot++)
            {
                // The flight time below 0.1 picks out a ball that has just been fired. Clearing
                // the contacts only after this wait discards what the previous ball touched.
                Run.Until(() => match.Ball.IsBallInGame && match.Ball.FlightSequence is { IsActive: true, FlightTime: < 0.1f }, game);
                contacts.Clear();
                Assert.True(player.Feedback.MarkerSphere.IsVisible, $"Out of reach: {drill}");
                Run.Until(() => contacts.Count == 2, game);
                // Nobody returns the ball, so a good shot touches the table once on the negative
                // half, where the player stands, and then the floor.
                Assert.Equal([(HitObjectTag.Table, -1), (HitObjectTag.Floor, 0)], contacts);
            }
        }
    }

    /// <summary>
    /// A minimum quality of 0 switches the check off, which is why a shot 0.12 late still scores 5
    /// in the fourth row, while the same shot scores 0 in the fifth, where the minimum is 2.
    /// </summary>
    [Theory]
    [InlineData(0.6f, 0, 0, 5)]
    [InlineData(-0.6f, 0, 0, 0)] // on the table, but beside the target
    [InlineData(0.6f, 2, 0, 5)]
    [InlineData(0.6f, 0, 0.12f, 5)]
    [InlineData(0.6f, 2, 0.12f, 0)] // in the target, but not well enough
    public void A_return_scores_in_the_target_when_it_is_good_enough(float targetX, float minQuality, float lateness, int expected)
    {
        var half = new TargetDefinition { Width = new(1, 1), X = new(targetX, targetX) };
        Open(Easy with { Targets = [half], UseMinQuality = minQuality > 0, MinQuality = minQuality });
        game.Scene.Add(script).Lateness = lateness;
        Run.Until(() => score is not null, game);
        Assert.Equal(expected, score);
        Assert.Equal($"{expected}", ((Label)game.Find("score")).Text);
        // No balls are left, so a score of 5 means one point for each of the five.
        Assert.True(game.Shows("0/5"));
    }

    /// <summary>
    /// An expected null means that no result has been reported after 20 seconds.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(-1, null)]
    public void Without_balls_one_is_fired_and_with_a_negative_count_there_is_no_end(int balls, int? expected)
    {
        Open(Easy with { BallsAvailable = balls });
        game.Scene.Add(script);
        Run.For(20, game);
        Assert.Equal(expected, score);
    }

    [Fact]
    public void A_running_drill_allocates_nothing_between_its_shots()
    {
        // The moving target and its text are included so that their work per frame is measured as
        // well.
        var match = Open(Easy with { Targets = [WholeHalf with { ShouldMove = true, Text = "Topspin" }] });
        Run.Until(() => match.Ball.IsBallInGame, game);
        // Five frames of flight go by before measuring, which keeps the one-off work of the launch
        // out of the count.
        Run.Frames(5, game);
        Allocations.AssertNone(() => Run.Frames(5, game));
    }

    [Fact]
    public void The_returns_drill_scores_its_longest_rally_and_a_missed_toss_costs_no_ball()
    {
        var setUp = MatchParams.CreateAgainst(game, 0);
        (setUp.MatchType, setUp.BallsAvailable) = (MatchType.ReturnBalls, 3);
        setUp.EventsDelegate = new DrillListener(result => score = result);
        var match = game.OpenMatch(setUp);
        // The display must read 2/3 after the missed toss; it reaches 0/3 at the end of the drill.
        match.OnMissedServe();
        Assert.True(game.Shows("2/3") && game.Shows("camera"));

        game.Scene.Add(script);
        var longest = 0;
        Run.Until(() =>
        {
            // Sampled while the rally runs, because the count belongs to the current point. As
            // longest never falls, the script stops returning for good once it reaches 5, and the
            // remaining balls end the drill quickly.
            longest = Math.Max(longest, match.GameType.NumShotsInPoint);
            script.Returns = longest < 5;
            return score is not null;
        }, game);
        Assert.InRange(longest, 3, 7);
        Assert.Equal((longest, true), (score, game.Shows("0/3")));
    }

    [Fact]
    public void The_partner_of_the_returns_drill_errs_only_once_all_stars_are_won()
    {
        // With 40 stars to win and one ball, the rally has to last at least 40 shots. The upper
        // bound of 80 and the time limit prove that the partner does err in the end.
        var rules = new GameParameters { MatchType = MatchType.ReturnBalls, BallsAvailable = 1, PointDifferenceTreeStars = 40 };
        var setUp = rules.GetMatchParameters(game);
        setUp.EventsDelegate = new DrillListener(result => score = result);
        game.OpenMatch(setUp);
        game.Scene.Add(script).AimX = 0;
        Run.Until(() => score is not null, game, limit: 90);
        Assert.InRange(score!.Value, 40, 80);
    }

    /// <summary>
    /// Opens a target drill and returns its match; the result arrives later in score.
    /// </summary>
    private TableTennisMatchController Open(HitTargetsDefinition drill)
    {
        var setUp = MatchParams.CreateDefault(game);
        setUp.MatchType = MatchType.HitTargets;
        setUp.HitTargetsDefinition = drill;
        setUp.EventsDelegate = new DrillListener(result => score = result);
        return game.OpenMatch(setUp);
    }
}
