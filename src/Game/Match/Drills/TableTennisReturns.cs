/*
 * Plays rallies between the player and a partner and keeps the longest as the score. ServeNewBall
 * uses up a ball and ServeAgain starts its serve; each hit then raises the count in
 * OnPlayerHitBall, and each contact goes through OnBallHitObject, where the current shot decides
 * whether the rally goes on. A let goes to the match, and any other end awards a point.
 * ContinueFromLastPoint then serves the next ball or, with none left, finishes the match.
 */
namespace Vantaro;

/// <summary>The returns drill: the player serves each of a few balls, and the longest rally is the score. Every hit counts.</summary>
public sealed class TableTennisReturns : TableTennisGameTypeBase
{
    private const float SecondsBetweenRallies = 1;

    /// <summary>Makes no fault while a star is still to be won. After that it does, or a good player's rallies would never end.</summary>
    private TableTennisAIPlayer? partner;

    /// <summary>
    /// Replaced at every hit, so contacts are judged by the rules for the latest shot alone.
    /// </summary>
    private ShotParams currentShot;
    private int ballsUsed;

    public int MaxReturnedBalls { get; private set; }
    public override TableTennisPlayerBase ServingPlayer => Match.GetPlayer(0);

    private int BallsAvailable => Match.Params.BallsAvailable;
    private HitsDisplay Display => Match.Ui.HitsDisplay;

    public override void Init(TableTennisMatchController match)
    {
        base.Init(match);
        match.CreateHumanPlayer(-1, canAlwaysHit: true);
        partner = match.CreateOpponentPlayer(1, canAlwaysHit: true) as TableTennisAIPlayer;
        // Without marks there is no star to win, so the partner may make faults from the start.
        partner?.IsSteady = match.Params.GameParams is not null;
        IsMatchReady = true;
        match.Ui.SinglePlayerUI.IsVisible = false;
        Display.Show(0, BallsAvailable, BallsAvailable);
        Display.SetTitle("Returns");
    }

    public override void StartMatch(int activePlayer)
    {
        Add(new CameraChangeButton(Match.CameraController));
        ServeNewBall();
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit)
    {
        var ball = Match.Ball;
        // A serve is let through although its ball isn't in play yet; the hit itself brings it
        // into play. Other hits on a dead ball don't count.
        if (!ball.IsBallInGame && !ball.IsServeBall)
            return;
        ball.IsBallInGame = true;
        currentShot = new ShotParams(ball.IsServeBall, player.TableSide);
        Display.UpdateCountingLabel(++NumShotsInPoint);
        if (NumShotsInPoint > MaxReturnedBalls)
            SetRecord(NumShotsInPoint);
    }

    public override void OnBallHitObject(PhysicsBall ball, Vector3 position, Vector3 velocity, HitObjectTag hitObject)
    {
        if (!ball.IsBallInGame || ball.PlayerThatHitBall is not { } hitter)
            return;
        var verdict = currentShot.Touch(hitObject, position.Z);
        if (verdict == RallyVerdict.PlayOn)
            return;

        // Closed before the verdict is passed on, so a later bounce can't end the same rally
        // twice. Below, 1 - TeamTag turns team 0 into 1 and 1 into 0.
        ball.IsBallInGame = false;
        if (verdict == RallyVerdict.Let)
            Match.OnLet();
        else
            Match.AwardPoint(new(Match.GetPlayer(verdict == RallyVerdict.PointToHitter ? hitter.TeamTag : 1 - hitter.TeamTag)));
    }

    public override void ContinueFromLastPoint(AwardPointParams lastPoint)
    {
        // The ball just played is already counted: with 3 balls, the third point finds 3 < 3 false
        // and ends the drill.
        if (ballsUsed < BallsAvailable)
        {
            this.WaitAndExecute(SecondsBetweenRallies, ServeNewBall);
            return;
        }
        Match.Decide(new MatchResult(IsWon: true, MaxReturnedBalls));
        this.WaitAndExecute(SecondsBetweenRallies, Match.Complete);
    }

    /// <summary>
    /// Leaves ballsUsed alone, so a serve repeated through here costs no ball. The rally count
    /// starts again, but the record stays.
    /// </summary>
    protected override void ServeAgain()
    {
        NumShotsInPoint = 0;
        Display.HideCountingLabel();
        Match.StartServe(ServingPlayer);
    }

    private void ServeNewBall()
    {
        ballsUsed++;
        Display.UpdateBalls(BallsAvailable - ballsUsed, BallsAvailable);
        ServeAgain();
    }

    /// <summary>
    /// Hits are counted one by one, so each new record is exactly one above the last. That is why
    /// comparing with hits - 1 finds each new star once.
    /// </summary>
    private void SetRecord(int hits)
    {
        MaxReturnedBalls = hits;
        Display.UpdateScore(hits);
        if (Match.Params.GameParams is not { } marks)
            return;
        Display.SetStarProgression(marks.GetStarCountProgress(hits));
        var stars = marks.GetStarCountWithZero(hits);
        partner?.IsSteady = stars < StarRow.Length;
        if (stars > marks.GetStarCountWithZero(hits - 1))
            Game.Audio.Play($"star {stars}");
    }
}
