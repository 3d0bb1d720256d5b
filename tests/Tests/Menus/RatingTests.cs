/*
 * Tests when the prompt to rate the game is due, what each answer to it leaves in the profile, and
 * how it and the support forms open. The tests write the counters straight into the models, act
 * through taps and keys, and start the game again where saved values matter. A TestPlatform stands
 * in for the system and records the pages that were opened.
 */
namespace Vantaro.Tests;

public sealed class RatingTests
{
    /// <summary>
    /// The rows sit on both sides of each limit: 5 games and 1 stage for the first prompt, then 15
    /// games for a player who enjoys it, while one who doesn't is still left alone at 15 and asked
    /// at 30. Having rated, or three prompts, ends it however much is played.
    /// </summary>
    [Theory]
    [InlineData(0, false, false, 4, 1, false)]
    [InlineData(0, false, false, 5, 0, false)]
    [InlineData(0, false, false, 5, 1, true)]
    [InlineData(1, true, false, 14, 2, false)]
    [InlineData(1, true, false, 15, 2, true)]
    [InlineData(1, false, false, 15, 2, false)]  // who doesn't enjoy it is left alone for longer
    [InlineData(1, false, false, 30, 3, true)]
    [InlineData(1, true, true, 99, 9, false)]
    [InlineData(3, true, false, 99, 9, false)]   // asked often enough
    public void The_prompt_is_due_after_enough_play(int shown, bool enjoys, bool hasRated, int games, int stages, bool isDue)
    {
        using var game = new TestGame();
        var record = game.RateSettings.Model;
        record.TimesRateShown = shown;
        record.IsUserEnjoying = enjoys;
        record.UserRatedApp = hasRated;
        (record.PlayerGamesSinceLastRate, record.StagesPassedSinceLastRate) = (games - 1, stages);
        // Counts the last game itself, which is why the record was set to one fewer: for the row
        // with 5 games it holds 4 before this call.
        game.RateSettings.OnGameStarted();

        using var again = game.StartAgain();
        Assert.Equal(isDue, again.RateSettings.ShouldShowRate());
    }

    /// <summary>
    /// The answers are tapped one after the other, so "No,No" answers two dialogs that both have
    /// such a button. A null page means that nothing may be opened.
    /// </summary>
    [Theory]
    [InlineData("Yes,Support Us!", "store")]
    [InlineData("Yes,Later", null)]
    [InlineData("No,Improve it!", "feedback")]
    [InlineData("No,No", null)]
    [InlineData("close", null)]
    public void Only_a_rating_or_a_suggestion_counts_as_rated(string answers, string? page)
    {
        using var game = TestGame.InMainMenu();
        var platform = new TestPlatform(game);
        game.SupportMenu = platform;
        game.Navigation.PushModal(new RateLayerContoller());
        foreach (var answer in answers.Split(','))
        {
            Run.For(0.3f, game);
            game.AssertTextsFit();
            game.Tap(answer);
        }

        using var again = game.StartAgain();
        Assert.IsType<MainMenuLayer>(game.Top);
        // SingleOrDefault throws if two pages were opened, so this also checks that an answer
        // opens no more than one.
        Assert.Equal(page, platform.Opened.SingleOrDefault());
        Assert.Equal(page is not null, again.PlayerSettings.Model.PlayerRatedApp);
        // The prompt counts as shown once in every row, even where it was just closed.
        Assert.Equal((1, page is not null), (again.RateSettings.Model.TimesRateShown, again.RateSettings.Model.UserRatedApp));
    }

    [Theory]
    [InlineData(false, "Your Support Counts!")]
    [InlineData(true, "Exit App?")]
    public void Coming_back_offers_the_rate_dialog_but_never_in_place_of_another_question(bool isAsked, string title)
    {
        using var game = new TestGame();
        game.Config.Change<ConfigBase>(config => config with { CanUseRate = true });
        game.SupportMenu = new TestPlatform(game);
        game.PlayerSettings.Model.ArcadeGamesPlayed = 1;
        MenuBench.MakeRegular(game);
        game.StartToMenu();
        // Escape brings up the question about leaving before the game is suspended, so the prompt
        // finds the place taken when the game comes back.
        if (isAsked)
            game.Press(Key.Escape);

        game.SetSuspended(true);
        game.SetSuspended(false);

        Assert.True(game.Shows(title));
    }

    [Theory]
    [InlineData("FEEDBACK", true, "feedback")]
    [InlineData("REPORT", true, "bug report")]
    [InlineData("REPORT", false, null)]
    public void A_support_form_opens_or_the_player_is_told(string button, bool hasBrowser, string? page)
    {
        using var game = TestGame.InMainMenu();
        var platform = new TestPlatform(game) { HasBrowser = hasBrowser };
        game.SupportMenu = platform;
        MenuBench.OfferForms(game);
        game.Navigation.Push(new SupportLayer());
        game.Tap(button);

        // Without a browser nothing may be recorded as opened, and the player gets the "Sorry"
        // text in its place.
        Assert.Equal(page, platform.Opened.SingleOrDefault());
        Assert.Equal(!hasBrowser, game.Shows("Sorry"));
    }
}
