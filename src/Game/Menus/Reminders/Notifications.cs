/*
 * Replaces the planned notifications at each pause and clears them on creation and on return.
 * OnPause lets ScheduleNextMatch plan the match reminder, then counts two general reminders from
 * the delay it returns. Schedule turns each delay into a local time within the waking hours and
 * passes it to PlatformNotifications.
 */
namespace Vantaro;

/// <summary>Plans the reminders to come back whenever the game goes to the background, and drops them when it returns.</summary>
public sealed class Notifications : GameComponent
{
    private const string Body = "Tap To Play Table Tennis Now!";
    private const string ReturnHeadline = "Your Table Tennis Team needs you!";

    private static readonly TimeSpan ShortestDelay = TimeSpan.FromMinutes(30);
    private static readonly TimeSpan DelayOfReadyMatch = TimeSpan.FromHours(2);

    public void OnExitApp() => OnPause(true);

    public void ClearNotifications() => Game.PlatformNotifications.CancelAllLocalNotifications();

    /// <summary>A time in the night moves to the morning and keeps its minutes.</summary>
    public static DateTime AtWakingHour(DateTime time, int earliestHour, int latestHour)
    {
        // With the hours 9 to 21, 23:40 gains 9 + 24 - 23 = 10 hours and becomes 9:40 the next
        // day. 21:59 stays, as only the hour is compared.
        if (time.Hour > latestHour)
            return time.AddHours(earliestHour + 24 - time.Hour);
        // With 9 as the earliest hour, 6:15 gains 3 hours and becomes 9:15 the same day; later
        // times gain 0.
        return time.AddHours(Math.Max(0, earliestHour - time.Hour));
    }

    protected override void OnCreate() => ClearNotifications();

    protected override void OnPause(bool isPaused)
    {
        // Clearing comes before the checks, so a second pause, or OnExitApp after one, doesn't
        // plan the reminders twice.
        ClearNotifications();
        if (!isPaused || Game.PlayerSettings.Model.NotificationsOff)
            return;

        var delay = ScheduleNextMatch();
        // If the match reminder is due in 2 hours, this one comes after 26 hours and then weekly,
        // and the next once after 4 days and 2 hours, before the shift to waking hours.
        Schedule(ReturnHeadline, delay + TimeSpan.FromDays(1), RepeatInterval.Week);
        Schedule(ReturnHeadline, delay + TimeSpan.FromDays(4));
    }

    /// <returns>How long from now it is due; zero when the stage has no match to remind of.</returns>
    private TimeSpan ScheduleNextMatch()
    {
        var stage = Game.Career.CurrentStage;
        var subStage = Game.Career.GetActiveSubstage(stage);
        // An OpponentChallenge stage goes on without a substage, because its match then comes from
        // the stage's own GameParams.
        if (subStage is null && stage.Type != StageType.OpponentChallenge)
            return TimeSpan.Zero;

        var match = subStage?.GameParams ?? stage.GameParams;
        var opponent = Game.Config.Get<PlayerDB>().GetPlayer(match.Opponent);
        var headline = subStage is null
            ? $"Match against {opponent.PlayerName} starts now!"
            : $"{subStage.Name} against {GameConstants.CountryForFlag(opponent.Flag).CountryName} starts now!";

        var wait = Game.Career.GetTimeTillNextMatch(stage, match);
        // A match that is ready is announced in 2 hours. A wait of 10 minutes is raised to 30, and
        // one of 5 hours stays.
        var delay = wait <= TimeSpan.Zero ? DelayOfReadyMatch : TimeSpan.FromTicks(Math.Max(wait.Ticks, ShortestDelay.Ticks));
        Schedule(headline, delay);
        return delay;
    }

    private void Schedule(string headline, TimeSpan delay, RepeatInterval repeat = RepeatInterval.Never)
    {
        var config = Game.ConfigBase;
        var fireDate = AtWakingHour(Game.Clock.Now + delay, config.NotificationEarliestTime, config.NotificationLatestTime);
        Game.PlatformNotifications.ScheduleLocalNotification(new Notification(headline, Body, fireDate, repeat));
    }
}
