/*
 * Flips the saved NotificationsOff setting and shows its state. OnPressed doesn't touch the look:
 * ArrangeChildren compares the setting with isShownOn and restyles the button when they differ.
 */
namespace Vantaro;

/// <summary>The switch for the reminders: green while they are on.</summary>
public class NotificationsToggleManager(Game game) : Button("")
{
    /// <summary>
    /// Null until the first arranging, so the look is set then for either state.
    /// </summary>
    private bool? isShownOn;

    private ButtonViewUpdate ButtonUpdater => field ??= new(this, "bell", "bell-off");

    protected virtual void ShowText(bool isOn) => ButtonUpdater.UpdateButtonView("Notifications", isOn);

    protected override void ArrangeChildren()
    {
        var isOn = !game.PlayerSettings.Model.NotificationsOff;
        if (isOn != isShownOn)
        {
            isShownOn = isOn;
            Kind = isOn ? ButtonKind.Green : ButtonKind.Red;
            TextSize = 26;
            ShowText(isOn);
        }
        base.ArrangeChildren();
    }

    protected override void OnPressed()
    {
        var profile = game.PlayerSettings.Model;
        profile.NotificationsOff = !profile.NotificationsOff;
        game.PlayerSettings.Save();
        // Switching on plans nothing yet, as the reminders are made at the next pause; switching
        // off must also drop those already planned.
        if (!profile.NotificationsOff)
            return;
        game.Notifications.ClearNotifications();
        game.Analytics.ReportNotificationsOff();
    }
}
