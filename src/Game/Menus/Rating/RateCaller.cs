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

    /// <summary>Never over another dialog, whose question it could replace, nor while the input is blocked or a scene is left.</summary>
    protected override void OnPause(bool isPaused)
    {
        if (isPaused || App.Ui.IsInputBlocked || Game.Navigation.Loading is { IsCovering: true })
            return;
        if (Game.Navigation.TopLayer is { } top and not DialogLayer && !NoShowLayers.Contains(top.GetType()))
            ShowRate();
    }
}
