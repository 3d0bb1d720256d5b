/*
 * Checks when a match may be paused, that a pause freezes it without side effects, and how it ends
 * in resuming or leaving. Most tests use a match between two computer players, which goes on
 * without input, so standing still can only come from the pause. They press keys, tap buttons or
 * take the focus away, then look at the dialog, the time scale and the score.
 */
namespace Vantaro.Tests;

public sealed class PauseTests
{
    [Fact]
    public void Pausing_again_and_again_changes_nothing_about_a_match()
    {
        // Both matches are set up alike and must play out the same, so a different final score
        // means that a pause has disturbed the game.
        using var calm = new DisplayedMatch(points: 3);
        using var paused = new DisplayedMatch(points: 3);
        var game = paused.Game;

        for (var round = 0; paused.Match.Result is null; round++)
        {
            // Each round plays 0.15 seconds, so the cap allows about 150 seconds of play before
            // the test gives up instead of looping forever.
            Assert.True(round < 1000, "The match stands still.");
            game.Press(Key.Escape);
            var (ball, boards) = (paused.Match.Ball.Position, paused.Boards);
            Run.For(0.3f, game);
            Assert.Equal(0, Vector3.Distance(ball, paused.Match.Ball.Position), 1e-5f);
            Assert.Equal((boards, false), (paused.Boards, paused.Match.GameDone));
            // Alternates between the two keys that resume, Escape and Enter.
            game.Press(round % 2 == 0 ? Key.Escape : Key.Enter);
            Assert.False(game.Shows("暂停"));
            Run.For(0.15f, game);
        }

        Run.Until(() => calm.Match.GameDone, calm.Game, limit: 300);
        Assert.Equal(calm.Rules.ScoreString, paused.Rules.ScoreString);
    }

    [Theory]
    [InlineData(MatchType.SinglePlayer, false, true)]
    [InlineData(MatchType.MultiPlayer, false, false)]
    [InlineData(MatchType.MultiPlayer, true, false)]
    public void Losing_the_focus_pauses_only_offline(MatchType type, bool isMinimised, bool pauses)
    {
        using var match = new DisplayedMatch();
        // Set after the match has opened, so the type has to be read when the focus is lost.
        match.Match.Params.MatchType = type;

        match.Game.LoseFocus();
        match.Game.SetSuspended(isMinimised);

        Assert.Equal((pauses, pauses), (match.Ui.IsPauseDialogOpen, match.Game.Clock.TimeScale.IsPaused));
    }

    [Fact]
    public void A_minimised_match_waits_for_the_player()
    {
        using var match = new DisplayedMatch();
        var game = match.Game;
        match.GivePointTo(1);

        // Suspending a match that is already paused must not stack a second dialog: one tap on 继续
        // is enough to resume.
        for (var times = 0; times < 2; times++)
        {
            game.SetSuspended(true);
            game.SetSuspended(false);
            Run.For(5, game);
        }
        // Ten seconds have passed, and without the pause the next serve would have been under way.
        Assert.False(match.Match.Ball.IsBallInGame);
        game.AssertTextsFit();
        game.Tap("继续");

        Run.Until(() => match.Match.Ball.IsBallInGame, game, limit: 8);
        Assert.Equal("0:1", match.Boards);
    }

    /// <summary>
    /// Each row takes away one condition and leaves the others in place, so each has to prevent the
    /// pause by itself.
    /// </summary>
    [Theory]
    [InlineData("button hidden")]
    [InlineData("display hidden")]
    [InlineData("rules forbid")]
    [InlineData("match over")]
    public void The_back_key_does_not_always_pause(string reason)
    {
        using var match = new DisplayedMatch();
        match.Ui.SetPauseActive(reason != "button hidden");
        match.Ui.IsShown = reason != "display hidden";
        match.Rules.CanPause = reason != "rules forbid";
        if (reason == "match over")
            match.Rules.OnGameWon(isPlayerWinner: true);

        match.Game.Press(Key.Escape);

        Assert.False(match.Game.Shows("暂停"));
        Assert.False(match.Game.Clock.TimeScale.IsPaused);
    }

    [Theory]
    [InlineData("stage", "Lose match and energy")]
    [InlineData("season", "Lose match and energy")]
    [InlineData("cup", "Lose match")] // takes no energy
    public void The_pause_tells_what_leaving_loses(string way, string loss)
    {
        using var game = new TestGame();
        var seasonEvent = game.CareerStats.ActiveInterval.EventsForInterval[0];
        var tournament = game.Config.Get<EventsDB>().GetTournament(seasonEvent.EventDefinitionId)!;
        // The cup is the first ladder stage that has substages, the plain stage the first without.
        var setUp = way == "season"
            ? SeasonMatch.SetUp(game, seasonEvent, SeasonMatch.NextRound(game, seasonEvent, tournament).Tier)
            : game.Stages.GetMatchParameters(game.Career.Ladder.Stages.First(stage => stage.HasSubStages == (way == "cup")));
        // Escape has to reach the match itself and not its intro.
        setUp.SkipsIntro = true;
        game.OpenMatch(setUp);

        game.Press(Key.Escape);

        Assert.True(game.Shows("继续游戏?") && game.Shows($"(比赛失败)\n{loss}"));
        game.AssertTextsFit();
    }

    [Fact]
    public void The_menu_button_leaves_the_match_and_its_cheers_with_time_running()
    {
        using var match = new DisplayedMatch();
        var scene = match.Game.Scene;
        match.GivePointTo(1);
        Assert.True(match.Game.Audio.IsPlaying("cheer"));

        match.Game.Tap("pause");
        match.Game.Tap("菜单");
        // Pressed while the match is already being left; it must not bring the pause dialog back.
        match.Game.Press(Key.Escape);

        Assert.False(match.Game.Shows("暂停"));
        Run.Until(() => match.Game.Scene != scene, match.Game, limit: 1);
        // The pause had stopped the time and the cheer was still playing, so leaving has to undo
        // both.
        Assert.Equal((1, false), (match.Game.Clock.TimeScale.Value, match.Game.Audio.IsPlaying("cheer")));
    }
}
