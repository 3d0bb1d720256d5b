namespace Vantaro;

/// <summary>Which rules a type of match is played by.</summary>
public sealed record GameTypeConfig(MatchType MatchType, Func<TableTennisGameTypeBase> CreateGameType)
{
    /// <summary>Also serves the types of match that have no rules of their own.</summary>
    public bool IsDefault { get; init; }

    /// <summary>Serves only while <see cref="TableTennisGameStartScript.TestMatch"/> is on, and then every type.</summary>
    public bool IsTestMatch { get; init; }
}

/// <summary>Turns a set-up into a running match. It can run one after another, also inside a menu or on the workbench.</summary>
/// <param name="loadArena">False where the scene has a hall of its own.</param>
public sealed class TableTennisGameStartScript(bool loadArena = true) : GameComponent
{
    /// <summary>Holds all that belongs to the running match: controller, rules, ball and players.</summary>
    private Component? worldObjects;

    public MatchConfig Config => Game.Config.Get<MatchConfig>();

    public List<GameTypeConfig> GameTypes { get; } =
    [
        new(MatchType.SinglePlayer, () => new TableTennisClassic()) { IsDefault = true },
        new(MatchType.Tutorial, () => new TutorialGameType()),
        new(MatchType.HitTargets, () => new TableTennisHitTargets()),
        new(MatchType.ReturnBalls, () => new TableTennisReturns()),
        new(MatchType.MultiPlayer, () => new TableTennisClassic()),
    ];

    public bool TestMatch { get; set; }

    public MatchUI Ui { get; } = new();
    public Hall? Hall { get; private set; }
    public TableTennisMatchController? Match { get; private set; }
    public TTCameraController? CameraController { get; private set; }

    /// <summary>Ends the match before, and starts this one by the rules of its type unless others are given.</summary>
    public TableTennisMatchController StartMatch(MatchParams matchParams, TableTennisGameTypeBase? gameType = null)
    {
        if (matchParams.MatchType == MatchType.PassAndPlay)
            throw new NotSupportedException("There are no rules for two players on one machine.");

        gameType ??= (matchParams.CreateGameType ?? GetGameTypeForMatch(matchParams.MatchType).CreateGameType)();
        DestroyInstantiatedWorldObjects();
        Game.Clock.TimeScale.BaseSpeed = Config.TimeScale;
        CameraController = CreateWorldObject(new TTCameraController(Game.Config.Get<CameraBehavioursDB>()));
        Match = CreateWorldObject(matchParams.CreateController(this, matchParams, CreateWorldObject(gameType)));
        Hall?.ShowArena(Config.ArenaOf(matchParams));
        Hall?.Umpire.IsEnabled = true;
        Hall?.Umpire.Watched = Match.Ball.Transform;
        Match.Init();
        return Match;
    }

    public GameTypeConfig GetGameTypeForMatch(MatchType matchType)
        => GameTypes.Find(config => TestMatch && config.IsTestMatch)
        ?? GameTypes.Find(config => config.MatchType == matchType && !config.IsTestMatch)
        ?? GameTypes.Last(config => config.IsDefault);

    public T CreateWorldObject<T>(T component) where T : Component => (worldObjects ??= Add(new Component())).Add(component);

    public void DestroyInstantiatedWorldObjects()
    {
        Ui.Unbind();
        worldObjects?.Destroy();
        worldObjects = null;
        Match = null;
        CameraController = null;
    }

    protected override void OnCreate()
    {
        Hall = loadArena ? Add(new Hall()) : null;
        Add(Ui);
    }

    protected override void Update()
    {
        if (!Game.Debug.IsOn || Game.Clock.TimeScale.IsStopped || !Game.Input.WasPressed(Key.P))
            return;
        if (Match?.Params.MatchType == MatchType.MultiPlayer)
            return;
        Game.Clock.TimeScale.BaseSpeed = Game.Clock.TimeScale.BaseSpeed == 0 ? Config.TimeScale : 0;
        CameraController?.Refresh();
    }
}
