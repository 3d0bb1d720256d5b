namespace Vantaro;

/// <summary>Offers the rate dialog when the game comes back from the background.</summary>
public sealed class RateCaller : GameComponent
{
    /// <summary>The kinds of screens over which it must not appear.</summary>
    public ImmutableArray<Type> NoShowLayers { get; init; } = [];

    public void ShowRate()
    {
        if (!Game.PlayerSettings.CanUseRate())
            return;
        Game.UIDialog.ShowRate();
        Game.Analytics.RateAppRateShow();
    }

    /// <summary>A moment that doesn't suit is let pass: the prompt isn't worth waiting for.</summary>
    protected override void OnPause(bool isPaused)
    {
        if (!isPaused && Game.Navigation is { IsFree: true, TopLayer: { } top } && !NoShowLayers.Contains(top.GetType()))
            ShowRate();
    }
}
