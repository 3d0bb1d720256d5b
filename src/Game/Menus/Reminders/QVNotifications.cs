namespace Vantaro;

public enum RepeatInterval
{
    Never,
    Day,
    Week,
    Month,
}

/// <param name="AlertAction">The headline.</param>
/// <param name="FireDate">Local time.</param>
public sealed record Notification(string AlertAction, string AlertBody, DateTime FireDate, RepeatInterval Repeat = RepeatInterval.Never)
{
    public int SecondsRepeat => (int)TimeSpan.SecondsPerDay * Repeat switch
    {
        RepeatInterval.Day => 1,
        RepeatInterval.Week => 7,
        RepeatInterval.Month => 30,
        _ => 0,
    };
}

/// <summary>The platform's local notifications. A desktop only keeps the list: a closed game reminds nobody.</summary>
public class QVNotifications(Game game)
{
    private readonly List<Notification> pending = [];

    public IReadOnlyList<Notification> Pending => pending;

    public virtual void CancelAllLocalNotifications() => pending.Clear();

    public virtual void ScheduleLocalNotification(Notification notification)
    {
        game.Debug.Log($"{notification}");
        pending.Add(notification);
    }
}
