/*
 * Builds a match in Init and then relays its events. Player hits and ball collisions go to
 * GameType, which calls back through AwardPoint when a point ends. That takes the ball out of play
 * and hands over to ContinueFromLastPoint, which leads either to the next StartServe or to Decide
 * and Complete. Decide books the result and Complete shows it, in whichever order they are called.
 */
namespace Vantaro;

/// <summary>The hub of a first-generation match: it makes ball and players, and passes their events on to rules and rival.</summary>
public class MatchController(GameStartScript starter, MatchParams matchParams) : GameComponent, MatchControllerUiInteface
{
    /// <summary>
    /// The index is the player's team tag: 0 for the human, 1 for the opponent. GetPlayer and Other
    /// rely on this.
    /// </summary>
    private readonly List<PlayerBase> players = [];
    private OlderBallLook ballLook = null!;
    private CrowdSound crowd = null!;
    /// <summary>
    /// Remembers that Complete was called, so a Decide that comes later can show the result at
    /// once.
    /// </summary>
    private bool isCompletionDue;

    public GameStartScript Starter => starter;
    public MatchUI Ui => starter.Ui;
    public MatchParams Params => matchParams;
    public CameraController CameraController { get; } = new();
    public SingleTableTennis GameType { get; } = new();
    public Ball Ball { get; } = new();
    public HumanPlayer Human { get; } = new();

    /// <summary>The chances of play come from these two alone.</summary>
    public Random Random { get; private set; } = null!;

    public GaussDistribution Gauss { get; private set; } = null!;

    /// <summary>None until the match is decided.</summary>
    public MatchResult? Result { get; private set; }

    /// <summary>The results are on the screen.</summary>
    public bool GameDone { get; private set; }

    bool MatchControllerUiInteface.IsGameWon => Result is not null;
    bool MatchControllerUiInteface.CanPause => true;

    public virtual void Init()
    {
        // Takes a single number from the game's generator as a seed. Gauss draws from the same
        // Random, so an extra draw anywhere shifts the chances that follow.
        Random = new Random(Game.Random.Next());
        Gauss = new GaussDistribution(Random);
        Add(CameraController);
        Add(Ball).OnCollision += OnBallHitObject;
        ballLook = Add(new OlderBallLook(Ball));
        crowd = Add(new CrowdSound(starter.Config.Crowd, starter.Hall.Crowd));
        Ui.Init(this, matchParams, ballLook);
        // Creates the Score, which StartGame needs in order to set the server.
        Add(GameType).Init(this);
        // The human comes first to get tag 0, and because CreateOpponent ties the area marker to a
        // human who must already know this match.
        AddPlayer(Human, tableSide: -1);
        AddPlayer(CreateOpponent(), tableSide: 1);
        StartGame();
    }

    public PlayerBase GetPlayer(int teamTag) => players[teamTag];

    public PlayerBase Other(PlayerBase player) => players[1 - player.TeamTag];

    public virtual void StartServe(PlayerBase player)
    {
        // The ball stays out of the game until the serve is struck; OnPlayerHitBall in the rules
        // brings it back in.
        Ball.IsBallInGame = false;
        crowd.QuietDown();
        player.StartServe();
        Other(player).ReceiveServe();
    }

    public virtual void OnPlayerHitBall(PlayerBase player, in HitBallParams hit)
    {
        // The contact is shown for each reported hit, while the crowd reacts only to those that
        // the rules count.
        ballLook.ShowContact(Ball.Position, Ball.Velocity.Length());
        if (GameType.OnPlayerHitBall())
            crowd.OnRallyHit(GameType.NumShotsInPoint);
        Other(player).ReceiveBall();
    }

    public virtual void OnBallHitObject(Vector3 position, HitObjectTag hitObject) => GameType.OnBallHitObject(hitObject);

    public virtual void AwardPoint(SingleTableTennis.AwardPointParams point)
    {
        // Comes first, so that collisions during the pause after the point are ignored by the
        // rules.
        RemoveBallFromGame();
        if (point.PlayerThatWonPoint is not null)
            crowd.OnPoint();
        GameType.ContinueFromLastPoint(point);
    }

    /// <summary>Has the result booked. The first one counts, and from then on the match can't be paused.</summary>
    public virtual void Decide(MatchResult result)
    {
        if (Result is not null)
            return;
        // Set before the listener is called, so a second decision made meanwhile returns at the
        // check above.
        Result = result;
        Ui.EndPausing();
        matchParams.GameDoneListener?.OnGameDone(result);
        Game.PlayerSettings.Model.ShownTutorial = true;
        Game.PlayerSettings.Save();
        if (isCompletionDue)
            Complete();
    }

    /// <summary>Shows the result, once. Where the decision has been put off, that happens as soon as it is made.</summary>
    public void Complete()
    {
        // Noted before the check, since without a result this call returns and Decide has to pick
        // it up.
        isCompletionDue = true;
        if (GameDone || Result is not { } result)
            return;
        GameDone = true;
        OnGameWon(result);
    }

    public virtual void OnPause() => Ui.PauseAndAsk();

    public virtual void OnResume(bool exit)
    {
        // The pause is lifted on leaving as well, because the clock belongs to the game and
        // outlives the match.
        Game.Clock.TimeScale.IsPaused = false;
        if (exit)
            Leave();
    }

    public virtual void OnRematch() { }

    public virtual void OnSendMessage(string message) { }

    public virtual void Leave()
    {
        // StartMatch has set the match's own speed on the shared clock, so it is reset before
        // another screen opens.
        Game.Clock.TimeScale.Reset();
        if (matchParams.WayOut is { } wayOut)
            wayOut();
        else
            Game.ScreenNavigation.LoadMain();
    }

    protected virtual PlayerBase CreateOpponent()
    {
        var meter = Ui.RacketParts.Add(new FireShotUI());
        Human.AreaMarker = Ui.RacketParts.Add(new AreaMarker(Human, meter));
        return new AiPlayer();
    }

    protected virtual void StartGame() => GameType.StartMatch(0);

    protected virtual void OnGameWon(MatchResult result)
        => ShowResults(MultiplayerGameDone.GameParams.FromResult(Game, matchParams, result, Leave));

    protected void ShowResults(MultiplayerGameDone.GameParams results)
    {
        // These are switched off rather than destroyed: the results stage still takes over the
        // players' outfits.
        CameraController.IsEnabled = false;
        ballLook.IsEnabled = false;
        players.ForEach(player => player.IsEnabled = false);
        Add(new ResultsStage(players.ConvertAll(player => player.Outfit), results.WinnerIndex, starter.Hall));
        Ui.ShowResults(results, offersRematch: matchParams.MatchType == MatchType.MultiPlayer);
    }

    protected void RemoveBallFromGame()
    {
        Ball.IsBallInGame = false;
        foreach (var player in players)
            player.BallRemovedFromGame();
    }

    private void AddPlayer(PlayerBase player, int tableSide)
    {
        // Init runs before the player joins the list, so players.Count is the index that the
        // player is about to get.
        Add(player).Init(players.Count, tableSide, this);
        players.Add(player);
    }
}
