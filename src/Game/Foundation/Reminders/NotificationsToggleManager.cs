namespace Vantaro;

/// <summary>The switch for the reminders: green while they are on.</summary>
public sealed class NotificationsToggleManager(Game game) : Button("")
{
    protected override void ArrangeChildren()
    {
        var isOff = game.PlayerSettings.Model.NotificationsOff;
        (Text, Kind, TextSize) = isOff ? ("Notifications : Off", ButtonKind.Red, 25) : ("Notifications : On", ButtonKind.Green, 25);
        base.ArrangeChildren();
    }

    protected override void OnPressed()
    {
        var profile = game.PlayerSettings.Model;
        profile.NotificationsOff = !profile.NotificationsOff;
        game.PlayerSettings.Save();
        if (!profile.NotificationsOff)
            return;
        game.Notifications.ClearNotifications();
        game.Analytics.ReportNotificationsOff();
    }
}
