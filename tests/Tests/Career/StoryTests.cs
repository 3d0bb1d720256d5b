/*
 * Goes through the story's talks from the main menu and checks their timing, texts, rewards and
 * reports. A talk is opened from the list of goals, led on by keys or skipped, and returns to that
 * list; hearing it pays once. Goals are then met by a finished game, played or simply reported,
 * which makes the next talk available. The tests share the dollar count and, for the full run, the
 * HearTalk helper.
 */
namespace Vantaro.Tests;

public sealed class StoryTests : IDisposable
{
    private readonly TestGame game = TestGame.InMainMenu();

    private int Dollars => game.Wallet.CurrencyCount(CurrencyType.QVDollars);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Spaces and punctuation count as letters, so the whole line has 8 and stays at 8 however long
    /// it runs. At 0.49 seconds "Hi," stands, and the next letter follows only by 0.51.
    /// </summary>
    [Theory]
    [InlineData(0.24f, 0)]
    [InlineData(0.26f, 1)]
    [InlineData(0.49f, 3)] // it rests after the comma
    [InlineData(0.51f, 4)]
    [InlineData(9, 8)]
    public void A_line_ticks_in(float seconds, int letters)
    {
        Assert.Equal(letters, Typewriter.LettersAt("Hi, you!", seconds));
        Assert.Equal(1.5f, Typewriter.DurationOf("Hi, you!"), 0.001f);
    }

    [Fact]
    public void A_talk_goes_on_after_the_name_screen_with_the_name_in_its_text()
    {
        game.PressByKeys("Story");
        game.PressByKeys("1 A Table in the Club");
        game.Press(Key.Enter);
        Assert.True(game.Shows("go on"));
        game.Press(Key.Enter);
        Run.For(0.5f, game);
        Assert.True(game.Shows("What do we call you?"));
        game.AssertTextsFit();

        // The typed text is added to the name already in the field, which is how the later
        // greeting comes to end in "II".
        game.Type(" II");
        game.Tap("DONE");

        Assert.True(game.Shows("Good to meet you, Maximilian II. Show me a few serves."));
        Assert.True(game.Achievements.Story[0].IsFinished);
    }

    [Fact]
    public void A_skipped_talk_is_reported_once_and_paid_once()
    {
        var events = new List<string>();
        game.Analytics.Reported += report => events.Add(report.Name);
        var before = Dollars;
        game.PressByKeys("Story");

        // The first viewing pays 10 and the second nothing. The list with the second talk follows
        // each time.
        for (var viewing = 0; viewing < 2; viewing++)
        {
            game.Tap("1 A Table in the Club");
            game.Press(Key.Escape);
            // Continue must not be there right after the skip; it comes with the reward a moment
            // later.
            Assert.False(game.Shows("Continue"));
            Run.For(1, game);
            Assert.Equal(viewing == 0, game.Shows("+10"));
            game.Tap("Continue");
            Run.For(0.5f, game);
        }
        game.Tap("2 The First Stranger");

        // The second talk is not open yet, so tapping it leaves the list on top and adds no event.
        Assert.IsType<AchivementsLayer>(game.Top);
        Assert.Equal(["Story2:Show:0:skipped:1"], events);
        using var again = game.StartAgain();
        // Reporting again after a restart must find the reward already paid, which holds only if
        // that was saved.
        again.Achievements.Story[0].ReportAll();
        Assert.Equal(before + 10, again.Wallet.CurrencyCount(CurrencyType.QVDollars));
    }

    [Fact]
    public void Enter_alone_leads_through_the_whole_story_as_its_goals_are_reached()
    {
        var before = Dollars;
        // A win made by hand and passed to the goals directly, so dozens of matches needn't be
        // played.
        var win = new GameFinishedParams(MatchParams.CreateDefault(game), IsPlayerWinner: true, CoinsWon: 45);
        game.PressByKeys("Story");
        foreach (var goal in game.Achievements.Story)
        {
            Assert.True(AchivementsLayer.HasNews(game));
            // The list was built before the last goal was met and has to be loaded again to offer
            // the next talk.
            game.Navigation.ReloadActiveLayer();
            Run.For(0.3f, game);
            game.AssertTextsFit();
            HearTalk();
            Assert.True(goal.IsReported);
            // Goals that the talk itself finishes skip this loop; the limit of 30 keeps an
            // unreachable one from hanging the test.
            for (var match = 0; match < 30 && !goal.IsFinished; match++)
                goal.ReportGameFinished(win);
        }

        Assert.False(AchivementsLayer.HasNews(game));
        Assert.Equal(before + 60, Dollars);
    }

    [Fact]
    public void The_results_show_what_a_match_has_done_for_the_next_goal()
    {
        // The second match follows straight from the first one's results and must show the next
        // goal, not the one just met.
        foreach (var mission in (string[])["Win a match", "Win 3 matches"])
        {
            TestGame.EndMatch(game.OpenMatch(MatchParams.CreateAgainst(game, 0)), own: 11, other: 8);
            Run.Until(() => game.Shows(mission), game, limit: 5);
        }
    }

    [Fact]
    public void Every_goal_has_a_talk_of_known_speakers()
    {
        var talks = game.Config.Get<Conversations>();
        // A goal without a talk fails here on the null.
        var speeches = game.Achievements.Story.SelectMany(goal => talks.GetDialogueTreeForAchivement(goal)!.Nodes);

        // Nodes that offer options are left out, so the speaker is checked for the others only.
        Assert.All(speeches.Where(node => node.Options.IsEmpty), node => Assert.Contains(node.Actor, talks.Actors.Keys));
    }

    /// <summary>
    /// The first Enter opens the talk from the list, which is why the check for the list comes at
    /// the end of the loop. More than 20 presses count as a hang, and the message then tells which
    /// texts were on screen.
    /// </summary>
    private void HearTalk()
    {
        var presses = 0;
        do
        {
            Assert.True(presses++ < 20, $"The talk hangs at: {string.Join(" | ", game.ShownTexts)}");
            game.Press(Key.Enter);
            Run.For(0.4f, game);
            game.AssertTextsFit();
        }
        while (game.Top is not AchivementsLayer);
    }
}
