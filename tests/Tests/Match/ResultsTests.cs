/*
 * Plays a match to its end, or hands made-up results straight to the results screen, and checks
 * what is told, shown and left behind. The first test goes through a whole match until its scene
 * is left. The others build GameParams by hand, so that winner, prize, mission and level can be
 * mixed freely. Screen tests let game time run before they look or tap, since the screen builds up
 * in steps.
 */
using GameParams = Vantaro.MultiplayerGameDone.GameParams;

namespace Vantaro.Tests;

public sealed class ResultsTests
{
    [Theory]
    [InlineData(0, "2 : 0")]
    [InlineData(1, "0 : 2")]
    public void A_match_ends_with_its_winner_and_leads_on(int winner, string score)
    {
        using var match = new DisplayedMatch(points: 2);
        var (game, scene) = (match.Game, match.Game.Scene);
        match.GivePointTo(winner);
        match.GivePointTo(winner);
        Run.Until(() => match.Match.GameDone, game);

        // Keys that are still being pressed for the rally must not skip the results.
        game.Press(Key.Space);
        // Calling the handler directly makes the screen itself turn down a request that comes too
        // early, whatever the key did.
        match.Ui.GameDone.OnContinue();
        Run.Until(() => game.Shows("Touch to continue"), game, limit: 4);

        Assert.True(game.Shows(score));
        // 640 is the middle of a view 1280 wide, so player 0 must be praised on the left and
        // player 1 on the right.
        Assert.Equal(winner == 0, game.Find("WINNER!").ScreenRect.Center.X < 640);
        Assert.False(game.Shows("Rematch") || game.Shows("pause"));
        Assert.Single(game.ShownTexts, text => text.StartsWith("Rating: "));
        // Winner 1 means that player 0 has lost, and only then may the menu offer the training
        // tutorial.
        Assert.Equal(winner == 1, game.ScreenNavigation.MenuParams.ShowTrainingTutorial);
        Assert.True(game.PlayerSettings.Model.ShownTutorial);

        game.Press(Key.Enter);
        Run.Until(() => game.Scene != scene, game, limit: 1);
    }

    [Theory]
    [InlineData(-1, 0, 0, 2.8f, "GameComplete")]
    [InlineData(1, 0, 0.5f, 2.8f, "PronounceWinner MissionAnim MissionExitAnim")]
    [InlineData(0, 50, 0, 2.9f, "PronounceWinner AddCoins AddSkill ExitSkillLevel")]
    [InlineData(0, 0, 1, 3.1f, "PronounceWinner MissionAnim MissionPassedAnim MissionExitAnim AddSkill NewSkillLevel ExitSkillLevel")]
    public void Only_what_has_happened_is_told(int winner, int winnings, float mission, float level, string expected)
    {
        var results = new GameParams
        {
            WinnerIndex = winner,
            Winnings = winnings,
            CurMissionProgress = mission,
            PrevLevel = 2.8f,
            CurrentLevel = level,
        };

        // Joining the names checks their order too. From 2.8 to 2.9 only AddSkill is due, but 3.1
        // passes the whole number 3 and adds NewSkillLevel. In the same way mission progress of
        // 0.5 is shown without MissionPassedAnim, which needs 1.
        Assert.Equal(expected, string.Join(' ', results.Cutscenes()));
    }

    [Fact]
    public void Prize_and_new_level_stand_at_the_end_and_are_gone_in_the_next_showing()
    {
        using var game = new TestGame();
        var screen = game.Scene.Add(new MultiplayerGameDone(onRematch: () => { }));
        var draw = new GameParams { Name1 = "WOLFGANG-AMADEUS", Elo1 = "1543", Level1 = "3", PrevLevel = 2.8f, PrevLevelName = "Rookie" };

        screen.ShowAnim(draw with { WinnerIndex = 0, Winnings = 25_000, CurrentLevel = 3.1f, NewLevelName = "Talent" });
        Run.Until(() => screen.AnimFinished, game);
        Run.For(0.5f, game);

        Assert.All(["25k", "Talent", "Level 4", "4", "Rating: 1543"], text => Assert.Contains(text, game.ShownTexts));
        // The fraction of the level fills the bar, and the whole part plus one is the level shown:
        // 3.1 gives 0.1 and "Level 4".
        Assert.Equal(0.1f, game.ShownWidgets.OfType<Bar>().Single().Fill, 0.001f);
        game.AssertTextsFit();

        // The same screen is used again on purpose, as a prize or winner left over from the first
        // showing could not turn up on a new one.
        screen.ShowDrawAnim(draw);
        Assert.All(["Draw", "Rookie", "Touch to continue"], text => Assert.Contains(text, game.ShownTexts));
        Assert.All(["25k", "WINNER!"], text => Assert.DoesNotContain(text, game.ShownTexts));
    }

    [Fact]
    public void A_rematch_is_sent_once_until_the_rival_answers()
    {
        using var game = new TestGame();
        var presses = 0;
        var screen = game.Scene.Add(new MultiplayerGameDone(onRematch: () => presses++));
        screen.ShowAnim(new GameParams());
        Run.For(0.5f, game);

        game.Tap("Rematch");
        // The callback only counts, so the test has to report the sending itself. The tap on
        // "Sent" must then add nothing, until Declined opens the button again for a second press.
        screen.RematchSent();
        game.Tap("Sent");
        Assert.Equal(1, presses);

        screen.UpdateButtons(RematchStatus.Declined);
        game.Tap("Rematch Declined");
        Assert.Equal(2, presses);
    }
}
