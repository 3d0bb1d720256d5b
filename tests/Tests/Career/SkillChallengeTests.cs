/*
 * Tests the special skill challenges, each a run of three drills that unlocks a skill when all are
 * passed. Some tests go through the menu with the helpers inherited from TrainingMenu, where a
 * scripted player does the hitting; others set up a run with ChallengesBench.Play, which takes the
 * stars of its drills. Challenges.RunOf holds the progress and rating of a run, and a challenge
 * opens once the one before it is passed.
 */
namespace Vantaro.Tests;

public sealed class SkillChallengeTests : TrainingMenu
{
    private ImmutableArray<SkillItem> Items => Game.Challenges.Tree.Skills;

    [Fact]
    public void Three_drills_in_a_row_unlock_the_loop_for_every_match_and_open_the_next_challenge()
    {
        // The second challenge is still locked, so it only shows a notice, and the way goes on to
        // the first one.
        Tap("Unlock Special Skills", "loop-2");
        See("解锁其他挑战以游玩");
        Tap("Ok", "loop-1");
        var chances = new List<float>();
        for (var drill = 0; drill < 3; drill++)
        {
            See("开始");
            Game.Press(Key.Enter);
            Run.Until(() => Game.Top is GameScreen, Game);
            chances.Add(Game.Scene.Find<TableTennisHumanPlayer>()!.LoopParams.ChanceToUse);
            // Asking in the middle of a drill must not reset the run.
            Game.Challenges.PercentPassed();
            Run.Until(() => Game.Top is not GameScreen, Game);
        }
        // The loop can't be used in the first two drills; the third one gives it a chance of 10.
        Assert.Equal([0, 0, 10], chances);
        Tap("First Loop 已解锁! 好样儿的, 你可以在赛场上使用该技能!", "Ok", "Touch to continue");
        Assert.IsType<PlayerSkillsScreen>(Game.Top);

        using var next = Game.StartAgain();
        Assert.Equal(15 + 3, next.Career.TotalNumberOfStars());
        Assert.Equal((true, 0.25f), (next.Challenges.IsActive(Items[1]), next.Challenges.PercentPassed()));
        // The unlocked loop must reach an ordinary match of the restarted game too, not just the
        // drills.
        Assert.Equal(10, next.OpenMatch(MatchParams.CreateAgainst(next, 0)).GetPlayer(0).LoopParams.ChanceToUse);
    }

    [Fact]
    public void A_drill_is_charged_once_and_its_loss_ends_the_run_which_coins_can_take_up_again()
    {
        // One star in each drill is enough to open the second challenge. There the first drill
        // gets three stars, so the coming loss happens in the second drill.
        ChallengesBench.Play(Game, Items[0], 1, 1, 1);
        ChallengesBench.Play(Game, Items[1], 3);
        var (coins, energy) = (Coins, Energy);
        // From here on the scripted player misses, which makes the drill a sure loss.
        Script.Returns = false;
        Tap("Unlock Special Skills", "loop-2");
        Hammer("开始");
        Run.Until(() => Game.Shows("击中 [FFFF00]1 次目标[-]"), Game);
        Game.Press(Key.Escape);
        Run.Until(() => Game.Top is GameScreen, Game);
        // However often the button was hit, one drill was charged: 10 coins and 5 energy.
        Assert.Equal((coins - 10, energy - 5), (Coins, Energy));

        Run.Until(() => Game.Shows("挑战失败.\n[FFFF00]1 距目标剩余[-]") && Game.Shows("Failed: 1 more to hit"), Game);
        Tap("点此开始");
        // Each of the two drills: 10 coins, and 3 for the time that its energy takes.
        See("为了从你最佳成绩处开始 (Moving targets) 需支付 43(金币)?");
        Assert.True(Game.Shows("Pay 43 coins"));
        Hammer("好");
        Run.Until(() => Game.Top is GameScreen, Game);
        var run = Game.Challenges.RunOf(Items[1]);
        // The 53 coins are the 10 of the lost drill and the 43 for going on. The three stars of
        // the first drill are still there, so the run was taken up and not begun anew.
        Assert.Equal((coins - 53, 3, 2), (Coins, run.StarsOf(Items[1].Substages[0]), run.Progress.Stage.PlayedGames));
        // Going on is paid in coins alone: the energy is no lower than after the first charge.
        Assert.True(Energy >= energy - 5);
    }

    [Fact]
    public void A_space_bar_that_is_hammered_past_a_drills_end_pays_for_no_other_one()
    {
        Script.Returns = false;
        Tap("Unlock Special Skills", "loop-1");
        See("开始");
        Game.Press(Key.Enter);
        Run.Until(() => Game.Top is GameScreen, Game);
        Run.Until(() => Game.Scene.Find<TableTennisMatchController>() is { GameDone: true }, Game);

        var energy = Energy;
        // Twenty presses, 0.3 seconds apart, run past the result and back to the training layer,
        // where they must not start or pay for another drill.
        for (var press = 0; press < 20; press++)
        {
            Game.Press(Key.Space);
            Run.For(0.3f, Game);
        }
        Assert.IsType<PlayerSkillTrainLayer>(Game.Top);
        Assert.True(Energy >= energy && !Game.Ui.IsInputBlocked);

        // After a pause without presses, a single Space counts again; the blocked input shows that
        // the drill is starting.
        Run.For(0.6f, Game);
        Game.Press(Key.Space);
        Assert.True(Game.Ui.IsInputBlocked);
    }

    /// <summary>
    /// The rating is the rounded average of the stars: 3, 3, 2 gives 2.67 and so 3, while 3, 2, 2
    /// gives 2.33 and so 2. A drill with no star fails the whole run, whatever the others earned.
    /// </summary>
    [Theory]
    [InlineData(new[] { 3, 3, 2 }, 3)]
    [InlineData(new[] { 3, 2, 2 }, 2)]
    [InlineData(new[] { 2, 2, 1 }, 2)]
    [InlineData(new[] { 2, 1, 1 }, 1)]
    [InlineData(new[] { 3, 3, 0 }, 0)]
    public void A_run_is_rated_by_its_stars_and_a_worse_one_takes_nothing_away(int[] stars, int rating)
    {
        ChallengesBench.Play(Game, Items[0], stars);
        Assert.Equal(rating, Game.Challenges.RunOf(Items[0]).Stars);
        ChallengesBench.Play(Game, Items[0], 1, 1, 1);
        // The second run is worth one star. It lifts a failed skill from 0 to 1 but leaves a
        // better rating alone.
        Assert.Equal(Math.Max(1, rating), Game.Challenges.RunOf(Items[0]).Stars);
    }

    [Theory]
    [InlineData(2, "你已解锁该技能. 你想要再次挑战以取得更多星星吗?")]
    [InlineData(3, "You have all three stars of this skill. Play it again, just for practice?")]
    public void A_passed_skill_is_played_again_for_more_stars_only_where_some_are_left(int stars, string question)
    {
        ChallengesBench.Play(Game, Items[0], stars, stars, stars);
        // Puts the finished run back to its start, so the menu asks about playing again; the stars
        // earned before still decide which question it is.
        Game.Challenges.RunOf(Items[0]).RestartIfOver();
        Tap("Unlock Special Skills", "loop-1");
        See(question);
        Game.AssertTextsFit();
    }

    /// <summary>
    /// A minimum of 0.5 excludes nothing worth naming, 1.5 leaves good and great timing, and 2
    /// leaves great alone. With the switch off, even a minimum of 2 is not mentioned.
    /// </summary>
    [Theory]
    [InlineData(false, 2, "", "")]
    [InlineData(true, 0.5f, "", "")]
    [InlineData(true, 1.5f, "\n只有 [00FF00]不错和上好时机[-] 的击球作数!", " with good timing")]
    [InlineData(true, 2, "\n只有 [00FF00]上好时机[-] 的击球作数!", " with great timing")]
    public void The_objective_names_the_quality_that_counts(bool usesQuality, float quality, string line, string timing)
    {
        var drill = new HitTargetsDefinition { UseMinQuality = usesQuality, MinQuality = quality };
        var rules = new GameParameters { PointDifferenceOneStars = 4, HitTargetsDefinition = drill };
        Assert.Equal("击中 [FFFF00]4 次目标[-]" + line, SkillMatchLoading.ChallengeObjectiveString(rules));
        Assert.Equal("Hit 4 targets" + timing, SkillMatchLoading.ObjectiveGloss(rules));
    }
}
