/*
 * Tests the reminders that the game leaves with the platform: the shift out of the night, their
 * times and repeats, and the announcement of a cup match. Suspending the game schedules them and
 * resuming clears them, so the tests call SetSuspended and read the pending list.
 */
namespace Vantaro.Tests;

public sealed class ReminderTests
{
    /// <summary>
    /// With 9 and 22 as limits the hour 22 still counts as waking, up to 22:59. A later time moves
    /// to hour 9 of the next day and an early one to hour 9 of the same day; both keep their
    /// minutes, so 23:30 becomes 09:30.
    /// </summary>
    [Theory]
    [InlineData("01 22:59", "01 22:59")]
    [InlineData("01 23:30", "02 09:30")]
    [InlineData("01 03:10", "01 09:10")]
    [InlineData("01 09:00", "01 09:00")]
    public void Nobody_is_reminded_at_night(string due, string moved)
        => Assert.Equal(DateTime.Parse($"2027-03-{moved}"), Notifications.AtWakingHour(DateTime.Parse($"2027-03-{due}"), 9, 22));

    [Fact]
    public void Reminders_exist_only_while_the_game_is_in_the_background()
    {
        using var game = TestGame.InMainMenu();
        // The same list is read after each change below, so it must follow the platform's state.
        var (pending, now) = (game.PlatformNotifications.Pending, game.Clock.Now);

        game.SetSuspended(true);
        Assert.Equal(
            [(2, RepeatInterval.Never), (26, RepeatInterval.Week), (98, RepeatInterval.Never)],
            pending.Select(reminder => ((reminder.FireDate - now).TotalHours, reminder.Repeat)));
        Assert.Equal("Match against Piotr starts now!", pending[0].AlertAction);

        game.SetSuspended(false);
        Assert.Empty(pending);

        game.PlayerSettings.Model.NotificationsOff = true;
        game.SetSuspended(true);
        Assert.Empty(pending);
    }

    [Fact]
    public void A_cup_match_that_is_minutes_away_is_announced_in_half_an_hour()
    {
        using var game = TestGame.InMainMenu();
        var cup = game.Career.Ladder.Stages.Last(stage => stage.HasSubStages);
        game.Career.ScoreDAO.MaxStageReached = cup.Index;
        var run = game.Career.GetStageProgress(cup.StageId).Stage;
        // One game played and won, just now, puts the second sub-stage next, hence SubStages[1]
        // below.
        run.PlayedGames = 1;
        run.WonGames = 1;
        run.LastPlayedTime = game.Clock.UtcNow.Ticks;

        game.SetSuspended(true);

        var first = game.PlatformNotifications.Pending[0];
        Assert.StartsWith($"{cup.SubStages[1].Name} against ", first.AlertAction);
        Assert.Equal(game.Clock.Now.AddMinutes(30), first.FireDate);
    }
}
