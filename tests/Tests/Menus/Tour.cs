/*
 * Describes the tours on which random input is let loose. Each has a name, the buttons that lead
 * from the main menu to its corner, the types that must turn up there, and a Prepare action that
 * shapes the new profile beforehand. All holds the tours, and OnTheWorkbenchAlone the types that
 * no tour has to find. The private helpers build the Prepare actions: At for a player who stands
 * at a chosen stage, the others for special beginnings.
 */
namespace Vantaro.Tests;

/// <summary>A corner of the game for random input: the buttons to it from the main menu, and what must be found there.</summary>
/// <param name="Finds">Screens and kinds of match.</param>
public sealed record Tour(string Name, string[] Way, params Type[] Finds)
{
    /// <summary>
    /// The buttons in Way are pressed in order; an empty Way begins wherever the start leads. A
    /// tour without its own Prepare starts at the stage with index 0. Several tours share a first
    /// button and part only by Prepare: "CAREER" leads to a match, a drill or a cup, depending on
    /// the stage reached. A new screen needs a place in some Finds here or in the list below.
    /// </summary>
    public static readonly ImmutableArray<Tour> All =
    [
        new("first start", [], typeof(TutorialGameType), typeof(IntroScreen), typeof(TrainerDialogLayer), typeof(CustomisationSelectLayer),
            typeof(NameAndCountrySelectController), typeof(PlayerCareerLayer)) { Prepare = _ => { } },
        new("first loss", [], typeof(TrainingTutorialManager), typeof(CardProfile), typeof(HighlightDisplayObject), typeof(GameScreen),
            typeof(PlayerCareerLayer)) { Prepare = HasLostOnce },
        new("main menu", [], typeof(MainMenuLayer), typeof(UIDialog)),
        new("daily spin", ["DAILY SPIN"], typeof(DailySpinLayer)),
        new("daily prize", ["DAILY PRIZE"], typeof(DailyPrizeLayer), typeof(EnergyDialog)) { Prepare = HasHadTheGift },
        new("awards", ["Awards"], typeof(GameplayAchievementsLayer)),
        new("settings", ["gear"], typeof(SettingsLayer), typeof(SupportLayer), typeof(CreditsLayer), typeof(ServerDialog)),
        new("shops", ["Shop"], typeof(EquipmentShopLayer), typeof(ItemShopLayer), typeof(CurrencyPurchaseLayer), typeof(VideoLayer),
            typeof(EnergyRefillDialog)),
        new("looks", ["Looks"], typeof(CustomisationSelectLayer), typeof(TableTennisDialog)),
        new("story", ["Story"], typeof(AchivementsLayer), typeof(StoryDialogController), typeof(PlayerSettingsLayer)),
        new("stage", ["CAREER"], typeof(PlayerCareerDialog), typeof(IntroLayer), typeof(TableTennisClassic), typeof(PauseDialog),
            typeof(StatsDisplay), typeof(CareerWinDialog), typeof(LevelUpDisplayControl)),
        new("target drill", ["CAREER"], typeof(TableTennisHitTargets), typeof(CareerWinDialog)) { Prepare = At(MatchType.HitTargets) },
        new("returns drill", ["CAREER"], typeof(TableTennisReturns), typeof(CareerWinDialog)) { Prepare = At(MatchType.ReturnBalls) },
        new("cup", ["CAREER"], typeof(TournamentLayer), typeof(TableTennisClassic)) { Prepare = At(stage => stage.HasSubStages) },
        new("season", ["SEASON"], typeof(CareerSeasonLayer), typeof(SeasonTournamentLayer), typeof(MultiplayerGameDone)),
        new("gym", ["TRAINING", "Strength"], typeof(ProfileLayer), typeof(TrainingView), typeof(TrainingInfo)),
        new("skill training", ["TRAINING", "进攻"], typeof(TrainingAspectLayer), typeof(GameScreen), typeof(TrainingCompleteDialog)),
        new("challenges", ["TRAINING", "Unlock Special Skills"], typeof(PlayerSkillsScreen), typeof(PlayerSkillTrainLayer),
            typeof(SkillMatchLoading)) { Prepare = At(stage => stage.Index == 12) },
        new("second menu", ["TRAINING", "BARE RACKET"], typeof(PlainMenuLayer), typeof(DailySpinLayer), typeof(ShopLayer)),
        new("ladder", ["TRAINING", "BARE RACKET", "LADDER"], typeof(CareerLayer), typeof(CareerGroupLayer), typeof(SingleTableTennis),
            typeof(MultiplayerGameDone)) { Prepare = HasHadTheGift },
        new("local game", ["TRAINING", "LOCAL NETWORK", "GAME"], typeof(ServerRolePicker), typeof(CallibrationGameLayer))
        {
            NeighboursRole = "CONTROLLER",
        },
        new("local controller", ["TRAINING", "LOCAL NETWORK", "CONTROLLER", "00000", "Calibrate"], typeof(ServerDetectionLayer),
            typeof(ConnectingDialog), typeof(CallibrationControllerLayer)) { NeighboursRole = "GAME" },
    ];

    /// <summary>Nothing in the game leads to them.</summary>
    public static readonly ImmutableArray<Type> OnTheWorkbenchAlone =
    [
        typeof(ArcadeSelectLayer), typeof(RacketShop), typeof(ChallengeFailDialog), typeof(TournamentCareerDialog), typeof(TopLayerEscape),
        typeof(PurchaseLayer), typeof(RateLayerContoller), typeof(InterstitialAdLayer), typeof(FriendProgressDisplayDialog),
        typeof(NewLeaderboardLayer),
    ];

    /// <summary>Brings a new profile to where the tour begins.</summary>
    public Action<TestGame> Prepare { get; init; } = At(stage => stage.Index == 0);

    /// <summary>The button that was pressed on a second device of the local network, if there is one.</summary>
    public string? NeighboursRole { get; init; }

    /// <summary>
    /// Takes the first stage of the ladder with this kind of match, by way of the overload below.
    /// </summary>
    private static Action<TestGame> At(MatchType type) => At(stage => stage.GameParams.MatchType == type);

    /// <summary>Gifts, drinks, food, forms and the prompt to rate, so that fly-ins and dialogs get into each other's way.</summary>
    private static Action<TestGame> At(Func<StageDefinition, bool> isNext) => game =>
    {
        var profile = game.PlayerSettings.Model;
        // With these flags unset the game would begin with its tutorials, and the buttons in Way
        // wouldn't be there to press.
        profile.ShownTutorial = true;
        profile.ShownMainMenuTutorial = true;
        profile.HasShownTrainingTutorial = true;
        (profile.EnergyDrinkCount, profile.ArcadeGamesPlayed) = (2, 1);
        game.PlayerSettings.SetName("Ada");
        game.Config.Change<ConfigBase>(config => config with { CanUseRate = true });
        MenuBench.OfferForms(game);
        // First throws when no stage fits, so a tour whose kind of stage has left the ladder fails
        // here and not later as a screen that wasn't found.
        SampleCareer.Reach(game, game.Career.Ladder.Stages.First(isNext));
        game.Inventory.BuyItem("Banana", canStockpile: true);
        // Added after the purchase, so the banana's price doesn't come out of these coins.
        game.Wallet.AddCurrency(CurrencyType.Coins, 500);
    };

    private static void HasHadTheGift(TestGame game)
    {
        // At only returns an action; the second pair of brackets runs it at once on this game.
        At(stage => stage.Index == 0)(game);
        // Takes today's coins in advance, so the tour begins with the daily gift already
        // collected.
        game.Wallet.CollectDailyCoins();
    }

    /// <summary>
    /// Goes without At, so the profile has no name, items or career progress from it, as after a
    /// first match.
    /// </summary>
    private static void HasLostOnce(TestGame game)
    {
        game.PlayerSettings.Model.ShownTutorial = game.PlayerSettings.Model.ShownMainMenuTutorial = true;
        // A parameter for the next menu to be loaded and not a part of the profile, so it must be
        // set before the game starts.
        game.ScreenNavigation.MenuParams.ShowTrainingTutorial = true;
    }
}
