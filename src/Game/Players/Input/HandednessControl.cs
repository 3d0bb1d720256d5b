/*
 * Shows the hand stored in the player's settings as the selected tab and writes a newly chosen one
 * back, keeping no copy of its own.
 */
namespace Vantaro;

/// <summary>Chooses the hand that swipes. The timing meter keeps to the other edge of the screen.</summary>
public sealed class HandednessControl : Tabs
{
    private const int LeftTab = 0;
    private const int RightTab = 1;

    private readonly QVPlayerSettings settings;

    public HandednessControl(Game game) : base(["Left", "Right"])
    {
        settings = game.PlayerSettings;
        OnChange = tab => Choose(tab == LeftTab ? HandednessSettings.LeftHand : HandednessSettings.RightHand);
        DisplayButtons();
    }

    protected override void Update(float seconds)
    {
        // Read anew on each update, so that a change made elsewhere shows here too.
        DisplayButtons();
        base.Update(seconds);
    }

    private void DisplayButtons() => Selected = settings.Model.Handedness == HandednessSettings.LeftHand ? LeftTab : RightTab;

    private void Choose(HandednessSettings hand)
    {
        // Choosing the present hand again saves nothing.
        if (settings.Model.Handedness == hand)
            return;
        settings.Model.Handedness = hand;
        settings.Save();
    }
}
