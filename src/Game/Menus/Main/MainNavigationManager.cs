/*
 * Once loading is over, collects the screens to open and pushes them as one list, from the menu at
 * the bottom to the most urgent on top. The ladder group, the multiplayer rooms, the daily spin
 * and the name entry join only when their conditions hold.
 */
namespace Vantaro;

/// <summary>The root of the second, plain menu. It insists on a name before anything else.</summary>
public sealed class MainNavigationManager : MenuNavigation
{
    public PlayerSettingsLayer Settings => Layer<PlayerSettingsLayer>();

    public DailySpinLayer DailySpin => Layer<DailySpinLayer>();

    protected override void Init()
    {
        base.Init();
        Add(new DailyPrizeLoader(DailySpin));
    }

    protected override void OnLoadingOver()
    {
        List<Component> layers = [Layer<PlainMenuLayer>(), .. PathToLadderGroup()];
        if (Game.ScreenNavigation.MenuParams.MultiplayerPush)
            layers.AddRange(MultiplayerSelectLayer.PathToRooms(this));
        if (Game.Wallet.IsDailyCoinsActive)
            layers.Add(DailySpin);
        // Added last, so that the settings lie above the other layers.
        if (string.IsNullOrEmpty(Game.PlayerSettings.Model.Name))
        {
            Settings.ShowFirstTime();
            layers.Add(Settings);
        }
        PushLayers(layers);
        // Must follow the reads of MenuParams above, PathToLadderGroup's included.
        Game.ScreenNavigation.TakeMenuParams();
        LoadingOver = true;
    }

    /// <summary>Empty unless the player comes from a ladder match.</summary>
    private IEnumerable<Component> PathToLadderGroup()
    {
        if (Game.ScreenNavigation.MenuParams.LadderGroup is not { } index)
            return [];
        var opponents = Layer<CareerGroupLayer>();
        // Set before the layer is pushed, so it opens with its group.
        opponents.Group = Game.OlderLadder.Groups[index];
        return [Layer<CareerLayer>(), opponents];
    }
}
