namespace Vantaro;

/// <summary>
/// The hub of one match. Players and ball report to it, and it passes each event on: first to the rules, then to the other player.
/// </summary>
public partial class TableTennisMatchController(
    TableTennisGameStartScript starter, MatchParams matchParams, TableTennisGameTypeBase gameType)
    : GameComponent, IBallMatch, MatchControllerUiInteface
{
    private readonly List<TableTennisPlayerBase> players = [];
    private readonly Dictionary<PhysicsBall, BallLook> ballLooks = [];

    public TableTennisGameStartScript Starter => starter;
    public MatchUI Ui => starter.Ui;
    public MatchParams Params => matchParams;
    public TableTennisGameTypeBase GameType => gameType;
    public TTCameraController CameraController => starter.CameraController!;

    /// <summary>None in a rally that the camera doesn't follow, and for a bare racket, which keeps its one view.</summary>
    public CameraCues? CameraCues { get; private set; }

    /// <summary>In the order of their team tags: the local player first.</summary>
    public IReadOnlyList<TableTennisPlayerBase> Players => players;

    public PhysicsBall Ball { get; private set; } = null!;

    public BallLook BallLook => ballLooks[Ball];

    /// <summary>The chances of play come from these two alone, so that nothing that is only seen or heard can change a match.</summary>
    public Random Random { get; private set; } = null!;

    public GaussDistribution Gauss { get; private set; } = null!;

    /// <summary>The screen before the match, if it has one.</summary>
    public IntroLayer? Intro { get; private set; }

    /// <summary>Players act only while this is true.</summary>
    public virtual bool IsMatchReady => gameType.IsMatchReady;

    public virtual void Init()
    {
        Game.GameTime.GameTimescale = 1;
        Ui.Init(this, matchParams, BallLook);
        gameType.Init(this);
        CameraCues = players[0] is TableTennisAvatarPlayer ? Add(new CameraCues(CameraController, players[0])) : null;
        matchParams.EventsDelegate.StartMatch(this);
        StartGame();
    }

    public virtual void StartGame() => gameType.StartMatch(0);

    /// <summary>Nobody plays until it has been tapped away.</summary>
    public void ShowIntro()
    {
        gameType.IsMatchReady = Ui.IsShown = false;
        Intro = Add(new IntroLayer());
        Intro.Show(IntroLayer.Params.FromMatchParams(this, OnRulesReady));
    }

    /// <summary>The rules could begin. An online match holds the first serve back until the other side is ready too.</summary>
    public virtual void OnRulesReady() => gameType.OnIntroComplete();

    /// <summary>Gives the player the next team tag.</summary>
    public T AddPlayer<T>(T player, int tableSide, bool canAlwaysHit) where T : TableTennisPlayerBase
    {
        Add(player).Init(players.Count, tableSide, this, canAlwaysHit);
        players.Add(player);
        return player;
    }

    public PlayerCharacter CreateCharacter(LookInitialiserBase look)
    {
        look.ShadingType = starter.Hall is null ? CustomisationConfig.ShadingType.Normal : CustomisationConfig.ShadingType.Ambient;
        return Add(new PlayerCharacter(look));
    }

    public TableTennisPlayerBase CreateHumanPlayer(int tableSide, bool canAlwaysHit)
    {
        if (matchParams.StandIn is { } standIn)
            return CreateComputerPlayer(standIn, tableSide, canAlwaysHit);
        if (matchParams.P1Type == PlayerType.Racket)
            return AddPlayer(new TableTennisHumanPlayerRacket(), tableSide, canAlwaysHit);
        var character = CreateCharacter(new HumanPlayerLookInitialiser(matchParams));
        return AddPlayer(new TableTennisHumanPlayer(character, Game.Config.Get<HumanPlayerConfig>()), tableSide, canAlwaysHit);
    }

    public virtual TableTennisPlayerBase CreateOpponentPlayer(int tableSide, bool canAlwaysHit)
        => matchParams.P2Type == PlayerType.Racket
            ? AddPlayer(new TableTennisAiPlayerRacket(), tableSide, canAlwaysHit)
            : CreateComputerPlayer(matchParams.OpponentDefinition, tableSide, canAlwaysHit);

    public TutorialPlayer CreateTutorialPlayer(int tableSide, bool canAlwaysHit)
    {
        var character = CreateCharacter(new CoachLookInitialiser());
        return AddPlayer(new TutorialPlayer(character, Game.Config.Get<TutorialConfig>().Feeder), tableSide, canAlwaysHit);
    }

    public TableTennisPlayerBase GetPlayer(int teamTag) => players[teamTag];

    /// <summary>None in a drill without an opponent.</summary>
    public TableTennisPlayerBase? Other(TableTennisPlayerBase player)
        => players.Count < 2 ? null : players[(player.TeamTag + 1) % players.Count];

    public TableTennisAvatarPlayer GetAvatar(int teamTag) => (TableTennisAvatarPlayer)players[teamTag];

    /// <summary>One more ball, which is drawn and reports to this match.</summary>
    public PhysicsBall CreateBall()
    {
        var ball = Add(new PhysicsBall { Match = this });
        ball.OnCollision += OnBallHitObject;
        ball.OnMissedServe += OnMissedServe;
        ballLooks[ball] = Add(new BallLook(ball));
        return ball;
    }

    /// <summary>Makes one of this match's balls the one that is played and watched.</summary>
    public void SetCurrentBall(PhysicsBall ball)
    {
        Ball = ball;
        Ui.BallFollower.Init(BallLook);
        starter.Hall?.Umpire.Watched = ball.Transform;
        foreach (var player in players)
            BodyOf(player)?.Ball = ball;
    }

    public virtual void StartServe(TableTennisPlayerBase player)
    {
        Ball.IsBallInGame = false;
        foreach (var each in players)
            BodyOf(each)?.GetReady();
        player.StartServe(Ball);
        Other(player)?.AwaitServe();
        CameraCues?.OnServe(player);
    }

    public virtual void OnMissedServe() => gameType.OnMissedServe();

    public virtual void OnLet()
    {
        RemoveBallFromPlayers();
        gameType.OnLet();
    }

    public virtual void OnSwipe(TableTennisPlayerBase player) => gameType.OnSwipe(player);

    /// <summary>An online match tells the other side of this and of every swing.</summary>
    public virtual void OnStartServeToss(TableTennisPlayerBase player) => CameraController.OnActionWaitDone();

    public virtual void OnHitPlanAdded(TableTennisPlayerBase player, in SwipeToHitParams swing) => CameraCues?.OnSwing(player, swing);

    public virtual void OnPlayerChosenHitPlan(TableTennisPlayerBase player, HitPlan hitPlan)
    {
        BodyOf(Other(player))?.SplitStepFor(hitPlan);
        Other(player)?.OpponentChosenHitPlan(player, hitPlan);
    }

    public virtual void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit) => PassHitOn(player, hit);

    /// <summary>The rules learn nothing about a bare racket's hit but that it was made.</summary>
    public virtual void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParams hit) => PassHitOn(player, default);

    public virtual void PlayerWillMissShot(TableTennisPlayerBase player)
    {
        if (Ball.PlayerThatHitBall != player)
            BodyOf(player)?.TryInVain();
        gameType.PlayerWillMissShot(player);
        CameraCues?.OnMissComing(player);
        Other(player)?.OpponentWillMissShot(player);
    }

    public virtual void OnBallHitObject(PhysicsBall ball, Vector3 position, Vector3 velocity, HitObjectTag hitObject)
    {
        if (hitObject != HitObjectTag.None)
            gameType.OnBallHitObject(ball, position, velocity, hitObject);
    }

    public virtual void AwardPoint(AwardPointParams point)
    {
        RemoveBallFromPlayers();
        gameType.ContinueFromLastPoint(point);
    }

    public virtual void OnPause() => gameType.OnPause();

    public virtual void OnResume(bool exit) => gameType.OnResume(exit);

    /// <summary>Only an online match can be played again from its results.</summary>
    public virtual void OnRematch() { }

    /// <summary>Only an online match has somebody to chat with.</summary>
    public virtual void OnSendMessage(string message) { }

    protected override void OnCreate()
    {
        Random = new Random(Game.Random.Next());
        Gauss = new GaussDistribution(Random);
        Ball = CreateBall();
    }

    protected void RemoveBallFromPlayers()
    {
        foreach (var player in players)
            player.BallRemovedFromGame();
    }

    private static PlayerBody? BodyOf(TableTennisPlayerBase? player) => (player as TableTennisAvatarPlayer)?.Body;

    private void PassHitOn(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit)
    {
        BallLook.ShowContact(Ball.FlightSequence.PositionAt(0), Ball.Velocity.Length());
        if (hit.HitType == HitParamsDB.HitType.Smash)
        {
            BallLook.HoldContact();
            BodyOf(player)?.Motion.HoldContact();
        }
        gameType.OnPlayerHitBall(player, hit);
        CameraCues?.OnHit(player, hit);
        Other(player)?.ReceiveBall(Ball);
    }

    private TableTennisAIPlayer CreateComputerPlayer(TournamentPlayer? opponent, int tableSide, bool canAlwaysHit)
    {
        var character = CreateCharacter(new AiPlayerLookInitialiser(opponent, matchParams.AiDefinition));
        return AddPlayer(new TableTennisAIPlayer(character, opponent), tableSide, canAlwaysHit);
    }
}
