/*
 * Shows whether reminders are on and flips the profile's flag when pressed. A press doesn't
 * restyle the button itself: ArrangeChildren compares the flag with what was last shown, and so
 * also picks up a change made elsewhere or a reloaded profile.
 */
namespace Vantaro;

/// <summary>The switch for the reminders: green while they are on.</summary>
public sealed class NotificationsToggleManager(Game game) : Button("")
{
    /// <summary>
    /// Null before the first layout, so that either state differs from it and gets drawn.
    /// </summary>
    private bool? isShownOn;

    private ButtonViewUpdate ButtonUpdater => field ??= new(this, "bell", "bell-off");

    protected override void ArrangeChildren()
    {
        var isOn = !game.PlayerSettings.Model.NotificationsOff;
        if (isOn != isShownOn)
        {
            (isShownOn, TextSize) = (isOn, 26);
            ButtonUpdater.UpdateButtonView("Notifications", isOn);
            UITools.ChangeStyle(this, isOn ? "Button.Affirmative" : "Button.No");
        }
        base.ArrangeChildren();
    }

    protected override void OnPressed()
    {
        var profile = game.PlayerSettings.Model;
        profile.NotificationsOff = !profile.NotificationsOff;
        game.PlayerSettings.Save();
        // Switching on ends here; only switching off clears the notifications and is reported.
        if (!profile.NotificationsOff)
            return;
        game.Notifications.ClearNotifications();
        game.Analytics.ReportNotificationsOff();
    }
}
