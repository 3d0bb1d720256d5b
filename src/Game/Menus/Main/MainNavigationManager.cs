namespace Vantaro;

/// <summary>The root of the second, plain menu. It insists on a name before anything else.</summary>
public sealed class MainNavigationManager : MenuNavigation
{
    public PlayerSettingsLayer Settings => Layer<PlayerSettingsLayer>();

    protected override void OnLoadingOver()
    {
        List<Component> layers = [Layer<PlainMenuLayer>()];
        if (string.IsNullOrEmpty(Game.PlayerSettings.Model.Name))
        {
            Settings.ShowFirstTime();
            layers.Add(Settings);
        }
        PushLayers(layers);
        Game.ScreenNavigation.TakeMenuParams();
        LoadingOver = true;
    }
}
