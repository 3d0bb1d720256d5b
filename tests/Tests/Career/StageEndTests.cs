/*
 * Follows a stage's match from its last point to the screen after it. Tests end a match by score
 * or by a direct result, run the game until a text or layer appears, and tap or press keys to move
 * on; a won match leads to the map, a lost one to the main menu. Others take reports straight from
 * SampleCareer.Play to check their wording and advice, or try the level overlay and the countdown
 * alone. Where saving matters, a second game is started from what the first has stored.
 */
namespace Vantaro.Tests;

public sealed class StageEndTests : IDisposable
{
    private readonly TestGame game = new();

    /// <summary>
    /// Set before a test can return to the menu, where the main menu tutorial would otherwise still
    /// count as not shown.
    /// </summary>
    public StageEndTests() => game.PlayerSettings.Model.ShownMainMenuTutorial = true;

    private StageDefinition First => game.Career.Ladder.Stages[0];

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_won_match_is_saved_at_once_and_leads_over_statistics_result_and_new_level_to_the_map()
    {
        var rules = EndMatch(First, own: 5, other: 0);
        rules.OnGameWon(isPlayerWinner: true);
        // Restarts before any tap, so stars that were stored only when the result screen closes
        // would be missing here.
        using (var restarted = game.StartAgain())
            Assert.Equal(3, restarted.Career.StarsOf(First));

        TapWhenShown("Tap to continue");
        Run.For(5, game);
        Assert.All(["关卡 1", "Dominated!", "+3", "+60"], text => Assert.Contains(text, game.ShownTexts));
        // The players of the match must be gone from the scene by the time the result is on show.
        Assert.Null(game.Scene.Find<TableTennisPlayerBase>());
        game.AssertTextsFit();

        game.Press(Key.Enter);
        TapWhenShown("Touch to continue");
        Run.Until(() => game.Navigation.TopLayer is PlayerCareerLayer, game, limit: 3);
        var screen = Assert.IsType<PlayerCareerLayer>(game.Navigation.TopLayer);
        // Checked as soon as the map is on top: the figure has to start at the stage just played
        // and then walk to the one it opened.
        Assert.Equal(screen.Map.FeetAt(0), screen.Figure.Offset);
        Run.Until(() => screen.Figure.Offset == screen.Map.FeetAt(1), game, limit: 3);
    }

    [Theory]
    [InlineData(5, 0, 1)]
    [InlineData(0, 5, 0)]
    public void Only_a_result_that_raises_the_level_reports_it(int own, int other, int reports)
    {
        var events = new List<string>();
        game.Analytics.Reported += report => events.Add(report.Name);

        EndMatch(First, own, other).OnGameWon(isPlayerWinner: own > other);

        // The expected name uses the level held after the match. After a loss that is the old
        // level, which must not be reported again.
        Assert.Equal(reports, events.Count(name => name == $"User:Share:Level:{game.PlayerSettings.Level()}"));
    }

    [Fact]
    public void A_win_is_saved_with_its_last_point_and_can_no_longer_be_left()
    {
        var setUp = game.Stages.GetMatchParameters(First);
        var rules = (TableTennisClassic)game.OpenMatch(setUp).GameType;
        // Puts player 0 one point and one game short of the match. The timeout of the serving
        // player 1 then gives player 0 the winning point.
        rules.Score[0] = new(setUp.PointsToWinGame - 1, setUp.PointsToWinGame - 1, setUp.GamesToWinMatch - 1);
        rules.SetServingPlayer(rules.Match.GetPlayer(1));

        rules.OnTimeOut();
        game.Press(Key.Escape);

        // GameDone is still false when Escape is pressed, so the pause has to be refused on the
        // strength of the decided score alone.
        Assert.False(game.Shows("暂停") || game.Shows("pause") || rules.Match.GameDone);
        using var restarted = game.StartAgain();
        Assert.Equal(3, restarted.Career.StarsOf(First));
    }

    [Fact]
    public void A_lost_match_brings_nothing_and_leads_to_the_main_menu()
    {
        game.PlayerSettings.Model.HasShownTrainingTutorial = true;
        EndMatch(First, own: 2, other: 5);
        TapWhenShown("Tap to continue");
        // Five seconds let the result's texts come in; checking earlier could miss a wrongly
        // granted prize.
        Run.For(5, game);
        Assert.DoesNotContain(game.ShownTexts, text => text.StartsWith('+') || text == "Dominated!");

        game.Press(Key.Escape);

        Run.Until(() => game.Menu is not null, game, limit: 3);
        Assert.IsType<MainMenuLayer>(game.Navigation.TopLayer);
        Assert.Equal((0, 0), (game.Career.MaxStageReached, game.Career.TotalNumberOfStars()));
    }

    [Fact]
    public void Every_report_fits_with_the_longest_name()
    {
        game.PlayerSettings.Model.Name = "Wolfgang Maximilian";
        var cup = SampleCareer.FirstCup(game);
        // Takes the layout through a loss and a win of a plain stage, then a lost cup match, and
        // last three wins in a row that carry the cup to its end.
        foreach (var (stage, stars) in ((StageDefinition, int)[])[(First, 0), (First, 1), (cup, 0), (cup, 3), (cup, 3), (cup, 3)])
        {
            game.Navigation.Layer<CareerWinDialog>().Show(SampleCareer.Play(game, stage, stars));
            Run.For(5, game);
            game.AssertTextsFit();
        }
    }

    [Fact]
    public void A_report_claims_no_match_that_is_still_to_come_and_no_first_time_twice()
    {
        var cup = SampleCareer.FirstCup(game);
        // Thirty wins go through the cup many times over, since a won cup can be played again.
        for (var match = 0; match < 30; match++)
        {
            var report = SampleCareer.Play(game, cup, stars: 1);
            var words = report.Headline + report.Text;
            // A victory may be claimed only over the name in the report's own title, not over an
            // opponent yet to come.
            Assert.False(words.Contains("击败了") && !words.Contains($"击败了 {report.Title}"), words);
            // Counted from 0, match number SubStages.Length is the first one of a second run, so
            // nothing is a first time from there on.
            Assert.False(match >= cup.SubStages.Length && words.Contains("首次"), words);
        }
    }

    /// <summary>
    /// One digit is the stars of one match, and only the last report is checked. With "21" the
    /// advice goes by the best result, so it names the third star and not the second. With "2200"
    /// the last loss is in the first round of a new run, yet the final stays the match to buy. With
    /// "222" the sum is 6, which wins the cup but falls short of the 8 for three stars.
    /// </summary>
    [Theory]
    [InlineData(0, "1", "Win by 3 points for 2 stars", false)]
    [InlineData(0, "21", "Win by 5 points for 3 stars", false)] // the star that is still missing
    [InlineData(0, "31", "", false)]
    [InlineData(4, "2", "Next: Semi-final", false)]
    [InlineData(4, "2200", "Start again, or pay coins to go on from the Final", false)]
    [InlineData(4, "222", "Earn 8 in all rounds for 3 stars", true)]
    public void A_report_says_what_to_go_for_next(int stage, string results, string advice, bool isCupWon)
    {
        StageReport[] reports = [.. results.Select(stars => SampleCareer.Play(game, game.Career.Ladder.Stages[stage], stars - '0'))];

        Assert.Equal((advice, isCupWon), (reports[^1].Advice, reports[^1].IsCupWon));
    }

    /// <summary>
    /// No gain shows nothing. From 2.2 to 2.6 "Level 3" appears without a name, and from 2.8 to 3.1
    /// the gain passes 3, so "Regular" is named too.
    /// </summary>
    [Theory]
    [InlineData(2.4f, 2.4f, false, false)]
    [InlineData(2.2f, 2.6f, true, false)]
    [InlineData(2.8f, 3.1f, true, true)]
    public void The_level_overlay_shows_a_gain_and_names_only_a_new_level(float before, float now, bool isShown, bool isNamed)
    {
        var isDone = false;
        game.LevelUp.DoShowLevelProgress(new(before, "Learner"), new(now, "Regular"), () => isDone = true);
        Run.For(0.5f, game);
        game.Press(Key.Escape);
        Run.For(3, game);

        // Neither Escape nor the passing time may close the overlay; Enter does. Without a gain
        // the callback isn't called even then.
        Assert.False(isDone);
        Assert.Equal((isShown, isNamed), (game.Shows("Level 3"), game.Shows("Regular")));
        game.AssertTextsFit();
        game.Press(Key.Enter);
        Assert.Equal(isShown, isDone);
    }

    [Theory]
    [InlineData(2, -1, "惜败!", "就差点! 对板: ")]
    [InlineData(2, 0, "关卡 3", "对板: ")]
    [InlineData(7, -1, "失败", "反击: ")]
    [InlineData(7, 0, "关卡 8", "最大回击数: ")]
    public void A_drill_earns_nothing_below_its_first_mark(int index, int beyondMark, string headline, string count)
    {
        var drill = game.Career.Ladder.Stages[index];
        SampleCareer.Reach(game, drill);
        // Coins are read after Reach, so whatever the earlier stages paid stays out of the
        // difference.
        var (coins, score) = (game.PlayerSettings.Model.Coins, drill.GameParams.PointDifferenceOneStars + beyondMark);
        // IsWon is true even below the mark, so the score alone has to decide that nothing is
        // earned.
        game.OpenMatch(game.Stages.GetMatchParameters(drill)).End(new MatchResult(IsWon: true, score));
        Run.For(4, game);

        // One below the mark gives -1 + 1 = 0 stars, the mark itself 0 + 1 = 1. The same number is
        // added to the index, as the first star opens the next stage.
        var stars = beyondMark + 1;
        Assert.Equal((stars, index + stars), (game.Career.StarsOf(drill), game.Career.MaxStageReached));
        Assert.Equal(drill.GameParams.GetCoinsForStars(stars), game.PlayerSettings.Model.Coins - coins);
        Assert.Contains(headline, game.ShownTexts);
        // The space after the score keeps a longer number with the same first digits from
        // matching.
        Assert.Contains(game.ShownTexts, text => text.StartsWith($"{count}{score} "));
        game.AssertTextsFit();
    }

    /// <summary>
    /// Space works again only after a rest: presses 0.4 seconds apart are ignored, while one after
    /// a further 0.6 seconds is taken. Enter needs no rest.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 0, Key.Enter)]
    [InlineData(0.2f, 0.6f, Key.Space)]
    [InlineData(2, 0.6f, Key.Space)]
    public void A_space_bar_that_is_still_hammered_or_held_leaves_the_result_until_it_has_rested(float held, float rest, Key wayOn)
    {
        game.Ui.Focus.ShowRing();
        var match = game.OpenMatch(game.Stages.GetMatchParameters(game.Career.Ladder.Stages[2]));
        // Space goes down before the match ends and is still down when the result appears, as for
        // someone caught in the middle of play.
        game.Input.Post(InputEvent.KeyDown(Key.Space));
        Run.Frames(1, game);
        match.End(new MatchResult(IsWon: true, 0));

        Run.For(held, game);
        game.Input.Post(InputEvent.KeyUp(Key.Space));
        for (var press = 0; press < 5; press++)
        {
            Run.For(0.4f, game);
            game.Press(Key.Space);
        }
        Assert.IsType<CareerWinDialog>(game.Top);

        Run.For(rest, game);
        game.Press(wayOn);
        Run.Until(() => game.Menu is not null, game, limit: 3);
    }

    [Fact]
    public void The_next_match_counts_down_to_its_start()
    {
        var cup = SampleCareer.FirstCup(game);
        SampleCareer.Reach(game, cup);
        SampleCareer.Play(game, cup, stars: 1);
        game.Scene.Add(new WidgetView(new NextMatchDisplay(game)));

        Run.For(2.5f, game);
        // The wait of 3 minutes has run for 2.5 seconds, leaving 177.5, which is shown as 02:57.
        Assert.Equal(["Semi-final", "Starts in: 02:57"], game.ShownTexts);
        game.Clock.ShiftCalendar(TimeSpan.FromMinutes(3));
        Run.Frames(1, game);
        Assert.True(game.Shows("Starts Now!"));
    }

    /// <summary>
    /// Plays the stage to the given score and hands back its rules, so a test can report the win on
    /// them. The cast fails for a stage with another kind of game.
    /// </summary>
    private TableTennisClassic EndMatch(StageDefinition stage, int own, int other)
    {
        var match = game.OpenMatch(game.Stages.GetMatchParameters(stage));
        TestGame.EndMatch(match, own, other);
        return (TableTennisClassic)match.GameType;
    }

    /// <summary>
    /// Waits up to five seconds for the text and a further 0.3 before tapping, so that the tap
    /// doesn't fall in the first frame of its appearance.
    /// </summary>
    private void TapWhenShown(string text)
    {
        Run.Until(() => game.Shows(text), game, limit: 5);
        Run.For(0.3f, game);
        game.Tap(text);
    }
}
