/*
 * Sets up the main menu and decides which layers it starts with. Init adds the shared header, the
 * shops, the friends and the rating prompt. OnLoadingOver then turns the menu parameters into a
 * list of layers, the last one on top, and hands it to PushFirstLayers, which pushes them and
 * starts the cloud synchronisation where it applies. Apply copies the header settings of a staging
 * to the one Header that the screens share.
 */
namespace Vantaro;

/// <summary>The root of the main menu: chooses the screens to arrive on, and holds what all of them share.</summary>
public sealed partial class TableTennisMainNavigation : MenuNavigation
{
    public HeaderControl Header { get; } = new();

    public StartupPanelController StartupLayer => Layer<StartupPanelController>();

    /// <summary>The screens between the main menu and the career, the career's own included.</summary>
    private IEnumerable<Component> PathToCareerLayer => [Layer<PlayerCareerLayer>()];

    public void SetHeader(HeaderType type) => Header.Type = type;

    public HeaderType GetActiveHeaderType() => Header.Type;

    /// <summary>
    /// Diamonds use the counter called Tokens, and a currency that isn't listed falls back to
    /// QVDollars.
    /// </summary>
    public TableTennisCoinController GetCoinControlForCurrency(CurrencyType currency) => currency switch
    {
        CurrencyType.Coins => Header.Coins,
        CurrencyType.Diamonds => Header.Tokens,
        _ => Header.QVDollars,
    };

    public void PushCareer() => PushLayers([.. PathToCareerLayer]);

    public void PushNameAndFlagMenu()
    {
        var screen = Layer<NameAndCountrySelectController>();
        if (screen.FullScreen)
            Push(screen);
        else
            PushModal(screen);
    }

    protected override void Init()
    {
        base.Init();
        Add(Header);
        OpenForBusiness();
        OpenToFriends();
        // RateCaller compares the exact type of the top layer, so a class derived from one of
        // these would need its own entry.
        Add(new RateCaller { NoShowLayers = [typeof(StartupPanelController), typeof(IntroScreen), typeof(RateLayerContoller)] });
    }

    protected override void OnLoadingOver()
    {
        LoadingOver = true;
        List<Component> layers = [Layer<MainMenuLayer>()];
        // Each test reads the parameters anew, and a block takes them only when it uses them.
        // While ShowTrainingTutorial is set, none of the three blocks applies, and the tutorial
        // starts over the plain main menu.
        if (Game.ScreenNavigation.MenuParams is { MultiplayerPush: true, ShowTrainingTutorial: false })
        {
            Game.ScreenNavigation.TakeMenuParams();
            layers.AddRange(MultiplayerSelectLayer.PathToRooms(this));
        }
        if (Game.ScreenNavigation.MenuParams is { ShowCareer: true, ShowTrainingTutorial: false })
        {
            Game.ScreenNavigation.TakeMenuParams();
            layers.AddRange(PathToCareerLayer);
        }
        if (Game.ScreenNavigation.MenuParams is { ScreenToShow: MenuParams.ShowScreen.Season, ShowTrainingTutorial: false })
        {
            Game.ScreenNavigation.TakeMenuParams();
            layers.Add(Layer<CareerSeasonLayer>());
        }
        // The intro has precedence over the training tutorial. It is added last, which is how
        // PushFirstLayers recognises it.
        if (!Game.PlayerSettings.Model.ShownMainMenuTutorial)
            layers.Add(Layer<IntroScreen>());
        else if (Game.ScreenNavigation.MenuParams.ShowTrainingTutorial)
            Add(new TrainingTutorialManager());
        PushFirstLayers(layers);
    }

    protected override void Apply(Staging staging)
    {
        base.Apply(staging);
        SetHeader(staging.Header);
        Header.Inset = staging.HeaderInset;
    }

    /// <summary>With a cloud save they wait hidden for the start-up synchronisation, which never disturbs a tutorial.</summary>
    private void PushFirstLayers(List<Component> layers)
    {
        var syncManager = Game.SnapshotSyncManager;
        syncManager.CanSync = true;
        var isTutorial = layers[^1] is IntroScreen || Game.ScreenNavigation.MenuParams.ShowTrainingTutorial;
        var waitsForSync = !isTutorial && Game.CloudSyncType == QVFileIOCloudSyncTypes.QVSnapshotCloudSync;
        // The top layer may stay disabled only if DoInitialSync follows, which is told to reload
        // the active layer at its end. Both steps therefore depend on the same flag.
        PushLayers(layers, shouldEnableLast: !waitsForSync);
        if (waitsForSync)
            syncManager.DoInitialSync(reloadActiveLayerOnExit: true);
    }
}
