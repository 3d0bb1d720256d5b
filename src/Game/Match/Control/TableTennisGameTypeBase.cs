namespace Vantaro;

/// <summary>How a point has ended. It has no winner when it is to be repeated.</summary>
public readonly record struct AwardPointParams(TableTennisPlayerBase? PlayerThatWonPoint, bool IsSetWon = false)
{
    public bool IsTimeOut { get; init; }
    public bool IsDisconnect { get; init; }
}

/// <summary>Rules that can be told from outside that their match is over, as an online match must when the rival has left.</summary>
public interface WinnableGameType
{
    /// <summary>Stops play and decides the match, unless it is decided already.</summary>
    void Declare(bool isPlayerWinner);

    /// <summary>The same, and the result is shown.</summary>
    void OnGameWon(bool isPlayerWinner);
}

/// <summary>
/// The rules of a match: they hear every event of play and decide when a point ends, who serves and when it is over.
/// Rules end a point through the controller's <c>AwardPoint</c>, which comes back as <see cref="ContinueFromLastPoint"/>.
/// They end the match through its <c>Decide</c> at the last point, and its <c>Complete</c> when they have no more to show.
/// </summary>
public abstract class TableTennisGameTypeBase : GameComponent
{
    public TableTennisMatchController Match { get; private set; } = null!;

    public bool IsMatchReady { get; set; }
    public bool CanPause { get; set; } = true;
    public virtual TableTennisPlayerBase? ServingPlayer => null;
    public int NumShotsInPoint { get; protected set; }

    /// <summary>Here the rules create their players, through the controller.</summary>
    public virtual void Init(TableTennisMatchController match) => Match = match;

    public virtual void OnPause() => Match.Ui.PauseAndAsk();

    public virtual void OnResume(bool exit)
    {
        Game.Clock.TimeScale.IsPaused = false;
        if (exit)
            Match.Leave();
    }

    public virtual void StartMatch(int activePlayer) { }

    public virtual void OnIntroComplete() { }

    public virtual void OnMissedServe() => ServeAgain();

    /// <summary>Rules report a let to the controller, and offline it comes back here.</summary>
    public virtual void OnLet()
    {
        Match.Ui.UmpireCall.Show("Let: serve again");
        this.WaitAndExecute(Match.Starter.Config.SecondsBeforeLetIsServedAgain, ServeAgain);
    }

    public virtual void OnSwipe(TableTennisPlayerBase player) { }

    public virtual void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit) { }

    public virtual void OnBallHitObject(PhysicsBall ball, Vector3 position, Vector3 velocity, HitObjectTag hitObject) { }

    public virtual void PlayerWillMissShot(TableTennisPlayerBase player) { }

    public virtual void ContinueFromLastPoint(AwardPointParams lastPoint) { }

    /// <summary>A player's points less the other's, in the running set.</summary>
    public virtual int GetScoreDifference(int playerTag) => 0;

    public virtual void SetServingPlayer(TableTennisPlayerBase player) { }

    /// <summary>The server of an online match has let the time run out.</summary>
    public virtual void OnTimeOut() { }

    /// <summary>Only counts the point: the caller sends it to the other side and continues from it.</summary>
    public virtual AwardPointParams AwardPointAfterDisconnect(TableTennisPlayerBase? winningPlayer) => default;

    public virtual MGameScoreSync ToGameScoreSync(AwardPointParams lastPoint) => default;

    public virtual void SyncGameScore(MGameScoreSync scoreSync) { }

    /// <summary>After a let or a missed toss.</summary>
    protected virtual void ServeAgain() { }
}
