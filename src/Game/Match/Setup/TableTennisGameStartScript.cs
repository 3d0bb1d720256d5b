namespace Vantaro;

/// <summary>Turns a set-up into a running match. It can run one after another, also inside a menu or on the workbench.</summary>
/// <param name="loadArena">False where the scene has a hall of its own.</param>
public sealed class TableTennisGameStartScript(bool loadArena = true) : GameComponent
{
    /// <summary>Holds all that belongs to the running match: controller, rules, ball and players.</summary>
    private Component? worldObjects;

    public MatchConfig Config => Game.Config.Get<MatchConfig>();

    public MatchUI Ui { get; } = new();
    public Hall? Hall { get; private set; }
    public TableTennisMatchController? Match { get; private set; }
    public TTCameraController? CameraController { get; private set; }

    /// <summary>Ends the match before, and starts this one by the classic rules unless others are given.</summary>
    public TableTennisMatchController StartMatch(MatchParams matchParams, TableTennisGameTypeBase? gameType = null)
    {
        if (matchParams.MatchType == MatchType.PassAndPlay)
            throw new NotSupportedException("There are no rules for two players on one machine.");

        DestroyInstantiatedWorldObjects();
        Game.Clock.TimeScale.BaseSpeed = Config.TimeScale;
        CameraController = CreateWorldObject(new TTCameraController(Game.Config.Get<CameraBehavioursDB>()));
        Match = CreateWorldObject(new TableTennisMatchController(this, matchParams, CreateWorldObject(gameType ?? new TableTennisClassic())));
        Hall?.ShowArena(matchParams.ArenaName);
        Hall?.Umpire.IsEnabled = true;
        Hall?.Umpire.Watched = Match.Ball.Transform;
        Match.Init();
        return Match;
    }

    public T CreateWorldObject<T>(T component) where T : Component => (worldObjects ??= Add(new Component())).Add(component);

    public void DestroyInstantiatedWorldObjects()
    {
        Ui.Unbind();
        worldObjects?.Destroy();
        (worldObjects, Match, CameraController) = (null, null, null);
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
        Game.Clock.TimeScale.BaseSpeed = Game.Clock.TimeScale.BaseSpeed == 0 ? Config.TimeScale : 0;
        CameraController?.Refresh();
    }
}
