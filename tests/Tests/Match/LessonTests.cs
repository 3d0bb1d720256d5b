/*
 * Plays the tutorial from the first start of the game to the menu, and single lessons on their
 * own. Open starts a tutorial made of just the given lesson and returns that same object, so a
 * test can watch IsPassed while scripted pupils, keys or raw touches act on the game. Several
 * lessons hold the clock until the right input comes, which IsHeld reveals. Tests that leave the
 * tutorial for good finish by starting the game again, to see that the outcome was remembered.
 */
namespace Vantaro.Tests;

public sealed class LessonTests : IDisposable
{
    private readonly TestGame game = new();

    /// <summary>
    /// Searches the current scene, so it yields nothing usable once the menu has replaced the
    /// match.
    /// </summary>
    private TutorialGameType Lessons => game.Scene.Find<TutorialGameType>()!;
    private bool IsHeld => game.Clock.TimeScale.IsHeld;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The seeds vary the pupil's timing errors, for touch and for keys.
    /// </summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(false, 2)]
    [InlineData(true, 3)]
    [InlineData(true, 4)]
    public void A_newcomer_who_does_as_told_is_in_the_menu_within_three_minutes_and_is_not_taught_again(bool usesKeys, int seed)
    {
        game.Start();
        Run.Until(() => game.Scene is MatchScene, game, limit: 1);
        game.Scene.Add(new ScriptedPupil(new(seed) { TimingSpread = 0.1f, UsesKeys = usesKeys }));

        Run.Until(() => game.Top is UIDialog { IsEntered: true }, game, limit: 180);
        // The last lesson is the reminder, whose dialog is still open at this point, so it cannot
        // have passed yet.
        Assert.All(Lessons.Tutorials.SkipLast(1), lesson => Assert.True(lesson.IsPassed));
        if (usesKeys)
            game.Press(Key.Enter);
        else
            game.Tap("Ok");
        Run.Until(() => game.Menu is not null && game.Shows("Start"), game, limit: 3);

        AssertNextStartOpensMenu();
    }

    [Theory]
    [InlineData(-1, 1)]  // the greeting
    [InlineData(0, 8)]   // the ball waits
    [InlineData(1, 20)]
    [InlineData(2, 8)]
    [InlineData(3, 20)]
    [InlineData(4, 8)]
    [InlineData(5, 1)]   // over the reminder
    public void Who_never_swipes_passes_nothing_and_can_skip_at_every_step(int step, float seconds)
    {
        // Step -1 becomes lesson 0, but Open then does not wait for the lesson to begin, so the
        // greeting is still showing. The lesson is taken out of a throwaway game type and played
        // alone.
        var lesson = new TutorialGameType().Tutorials[Math.Max(0, step)];
        Open(lesson, waitsForLesson: step >= 0);
        Run.For(seconds, game);
        Assert.False(lesson.IsPassed);
        game.AssertTextsFit();

        game.Press(Key.Escape);
        Run.For(0.5f, game);
        Assert.True(game.Shows("跳过教学?"));
        game.PressByKeys("跳过");

        Assert.IsType<MenuScene>(game.Scene);
        // A lesson may be holding or slowing the time when it is skipped; the menu must run at
        // full speed.
        Assert.Equal(1, game.Clock.TimeScale.Value);
        AssertNextStartOpensMenu();
    }

    [Fact]
    public void Hammering_the_serves_key_does_not_close_the_reminder()
    {
        Open(new SummaryTutorial());
        // Ten presses 0.2 seconds apart leave the dialog open. After the last one 0.2 and 0.6
        // seconds pass, and a single press then closes it.
        for (var press = 0; press < 10; press++)
        {
            game.Press(Key.Space);
            Run.For(0.2f, game);
        }
        Assert.IsType<UIDialog>(game.Top);

        Run.For(0.6f, game);
        game.Press(Key.Space);
        Run.Until(() => game.Menu is not null, game, limit: 3);
    }

    [Fact]
    public void The_waiting_ball_stays_through_a_hasty_swipe_and_the_pause()
    {
        Open(new ReturnBallTutorial());
        Run.Until(() => IsHeld, game);
        var place = Lessons.Match.Ball.Position;

        // Pressed the moment the ball is held, which is too hasty to count as the return.
        game.Press(Key.Space);
        game.Tap("pause");
        Run.For(1, game);
        // Closes the pause dialog and must not also swing at the ball: the position below is still
        // the same.
        game.Press(Key.Space);
        Run.For(1, game);
        Assert.False(Lessons.Match.Ui.IsPauseDialogOpen);
        Assert.Equal(place, Lessons.Match.Ball.Position);

        // The third press is the real return. It counts as great timing, and play goes on at 0.9
        // of full speed.
        game.Press(Key.Space);
        Run.Until(() => Lessons.NumShotsInPoint == 2, game, limit: 1);
        Assert.True(Lessons.HumanPlayer.LastTiming!.Value.IsGreat);
        Assert.Equal(0.9f, game.Clock.TimeScale.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_topspin_does_not_pass_the_backspin_lesson(bool usesKeys)
    {
        var lesson = Open(new DefenseShotReturnTutorial());
        var pupil = game.Scene.Add(new ScriptedPupil(new() { UsesKeys = usesKeys }) { SwipesDown = false });
        // The wrong stroke brings a remark but does not end the lesson, so the same pupil can pass
        // it after changing its swipe.
        Run.Until(() => game.Shows("那是上旋球 亲爱的 :)"), game, limit: 15);

        pupil.SwipesDown = true;
        Run.Until(() => lesson.IsPassed, game, limit: 20);
    }

    /// <summary>
    /// Negative lateness is early. Good timing passes after 4 hits, fair timing after 7, and even a
    /// pupil who is always too early or too late gets through after 20.
    /// </summary>
    [Theory]
    [InlineData(0, "好时机", 4)]
    [InlineData(0.09f, "不错的时机", 7)]
    [InlineData(-0.17f, "太早了，晚些滑动", 20)]
    [InlineData(0.16f, "太晚了，早些滑动", 20)]
    public void Good_timing_passes_soon_and_any_timing_in_the_end(float lateness, string verdict, int hitsNeeded)
    {
        var lesson = Open(new ShowTimingTutorial());
        game.Scene.Add(new ScriptedPlayer { TimingSpread = 0, Lateness = lateness, AimX = 0, UsesKeys = true });
        var hits = 0;
        Lessons.HumanPlayer.OnHit += _ => hits++;

        Run.Until(() => hits == 1, game);
        Assert.True(game.Shows(verdict));
        Run.Until(() => lesson.IsPassed, game, limit: 150);
        Assert.Equal(hitsNeeded, hits);
    }

    [Fact]
    public void Two_shots_past_a_short_target_bring_the_guided_backspin_which_hits_it()
    {
        // Keeps the last marker setup alone, so the lesson has one target.
        game.Config.Change<TutorialConfig>(config => config with { MarkerSetups = [config.MarkerSetups[^1]] });
        var lesson = Open(new DefenseAndAttackShotsAimTutorial());
        var script = game.Scene.Add(new ScriptedPlayer { TimingSpread = 0, AimX = 0 });
        var hits = 0;
        Lessons.HumanPlayer.OnHit += _ => hits++;

        Run.Until(() => game.Shows("Aim Backspin"), game, limit: 20);
        Assert.Equal(2, hits);
        // The script has to go before the drag, or its own shots would mix with the guided one.
        // The drag runs down the screen, from 300 to 450, which makes it a backspin.
        script.Destroy();
        Run.For(1, game);
        game.Drag(new(800, 300), new(800, 450));
        Run.Until(() => lesson.IsPassed, game, limit: 8);
    }

    [Fact]
    public void The_last_target_stays_won_when_the_same_bounce_ends_the_point()
    {
        game.Config.Change<TutorialConfig>(config => config with { MarkerSetups = [config.MarkerSetups[^1]] });
        var lesson = Open(new DefenseAndAttackShotsAimTutorial());
        game.Scene.Add(new ScriptedPlayer { TimingSpread = 0, AimX = 0 });
        Run.Until(() => Lessons.NumShotsInPoint == 2, game);

        // Reports two bounces on the far half directly. The second, at 0.5, hits the short target
        // and ends the point at once, and the point's end must not undo the hit.
        foreach (var depth in new[] { 1.3f, 0.5f })
            Lessons.Match.OnBallHitObject(Lessons.Match.Ball, new(0, Table.TabletopY, depth), default, HitObjectTag.Table);

        // Half a second is too short to win the target again in a new rally.
        Run.Until(() => lesson.IsPassed, game, limit: 0.5f);
    }

    [Fact]
    public void The_tossed_ball_waits_until_a_slow_hand_has_shown_where_it_is_to_go()
    {
        const int finger = 1;
        var lesson = Open(new ShowServeTutorial());
        Run.Until(() => game.Shows("抛球"), game);
        game.Drag(new(800, 500), new(800, 400));
        Run.Until(() => IsHeld, game, limit: 2);
        Run.For(0.5f, game);
        game.AssertTextsFit();

        // A finger that rests on the screen for a second gives no direction yet, so the ball keeps
        // waiting. The move alone releases it; the finger is never lifted.
        game.Input.Post(InputEvent.Down(new(800, 500), finger));
        Run.For(1, game);
        Assert.True(IsHeld);
        game.Input.Post(InputEvent.Move(new(800, 400), finger));
        Run.Until(() => lesson.IsPassed, game, limit: 8);
    }

    [Fact]
    public void A_double_click_within_one_slow_frame_serves_and_the_lesson_goes_on()
    {
        var lesson = Open(new ShowServeTutorial());
        Run.Until(() => game.Shows("抛球"), game);

        // Both taps are queued before a frame runs, so the game meets them together.
        game.Input.PostTap(new(800, 500));
        game.Input.PostTap(new(800, 500));

        Run.Until(() => lesson.IsPassed, game, limit: 15);
    }

    [Fact]
    public void The_side_stage_after_the_first_gives_three_stars_and_opens_no_other()
    {
        MenuBench.MakeRegular(game);
        var stage = game.Career.Ladder.OptionalStages.Single(side => side is { Type: StageType.Tutorial, PrevStage.Index: 0 });
        // Taken before the lessons are played, to show that winning this side stage does not
        // advance the career.
        var reached = game.Career.MaxStageReached;
        game.OpenMatch(game.Stages.GetMatchParameters(stage));
        game.Scene.Add(new ScriptedPupil(new()));

        Run.Until(() => game.Top is UIDialog { IsEntered: true }, game, limit: 180);
        game.Tap("Ok");
        Run.Until(() => game.Top is CareerWinDialog, game, limit: 2);

        Assert.Equal((3, reached), (game.Career.StarsOf(stage), game.Career.MaxStageReached));
        Assert.False(game.Scene.Find<LessonBoard>() is { IsActive: true });
    }

    [Fact]
    public void Before_the_first_win_the_map_offers_the_lessons_and_is_come_back_to()
    {
        game.PlayerSettings.Model.ShownMainMenuTutorial = true;
        game.ScreenNavigation.MenuParams.ScreenToShow = MenuParams.ShowScreen.Career;
        game.OpenScene(new MenuScene());
        Run.For(1, game);

        game.PressByKeys("Lessons");
        Run.For(1, game);
        game.TapAndWait("pause");
        game.TapAndWait("跳过");

        // Skipping leads back to the map from which the lessons were opened.
        Run.Until(() => game.Top is PlayerCareerLayer, game, limit: 2);
    }

    /// <summary>
    /// Pass false for waitsForLesson to get control before the lesson has become active.
    /// </summary>
    private Tutorial Open(Tutorial lesson, bool waitsForLesson = true)
    {
        var setUp = MatchParams.CreateTutorialParams(game);
        setUp.CreateGameType = () => new TutorialGameType(lesson);
        game.OpenMatch(setUp);
        Run.Until(() => !waitsForLesson || lesson.IsActive, game);
        return lesson;
    }

    /// <summary>
    /// Starts a second game from what the first one has stored. A newcomer would land in a match,
    /// so the menu proves that the lessons count as done.
    /// </summary>
    private void AssertNextStartOpensMenu()
    {
        using var again = game.StartAgain();
        again.Start();
        Run.For(1, again);
        Assert.IsType<MenuScene>(again.Scene);
    }
}
