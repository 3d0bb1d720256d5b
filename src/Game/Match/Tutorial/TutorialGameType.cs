namespace Vantaro;

/// <summary>The lessons with the coach. Rallies go by the usual rules, but each point goes to the running lesson.</summary>
/// <param name="tutorials">At least one, in their order. Each leaves the players' permissions to hit to the next.</param>
public sealed class TutorialGameType(params ImmutableArray<Tutorial> tutorials) : TableTennisGameTypeBase
{
    private const float GreetingSeconds = 2;

    /// <summary>Seen from aside, a long bubble would lie on the player's face.</summary>
    private const float LiftOverPlayer = 0.45f;

    private HeldBall heldBall = null!;
    private ShotParams currentShot;

    public TutorialGameType() : this(
        new ReturnBallTutorial(),
        new ShowTimingTutorial(),
        new DefenseShotReturnTutorial(),
        new DefenseAndAttackShotsAimTutorial(),
        new ShowServeTutorial(),
        new SummaryTutorial())
    {
    }

    public ImmutableArray<Tutorial> Tutorials => tutorials;

    /// <summary>None during the greeting, and after the end or a skip.</summary>
    public Tutorial? ActiveTutorial { get; private set; }

    public TableTennisHumanPlayer HumanPlayer { get; private set; } = null!;
    public TutorialPlayer TutorialPlayer { get; private set; } = null!;
    public LessonBoard Board { get; private set; } = null!;
    public TutorialConfig Config => Game.Config.Get<TutorialConfig>();

    public override void Init(TableTennisMatchController match)
    {
        base.Init(match);
        HumanPlayer = (TableTennisHumanPlayer)match.CreateHumanPlayer(-1, canAlwaysHit: false);
        TutorialPlayer = match.CreateTutorialPlayer(1, canAlwaysHit: false);
        match.Ui.SinglePlayerUI.IsVisible = false;
        // Nothing is called here, and the coach's bubble would cover his head.
        match.Starter.Hall?.Umpire.IsEnabled = false;
        foreach (var tutorial in tutorials)
            Add(tutorial);
        Board = Add(new LessonBoard(this));
        heldBall = Add(new HeldBall(match.Ball));
        IsMatchReady = true;
    }

    public override void StartMatch(int activePlayer) => StartTask(Greet());

    /// <summary>Nothing can be lost here, so the game goes on behind the question.</summary>
    public override void OnPause() => Match.Ui.ShowPauseDialog("暂停", "跳过教学?", "继续", "跳过\nSkip the lessons");

    public override void OnResume(bool exit)
    {
        if (!exit)
            return;
        StopTasks();
        ActiveTutorial?.IsEnabled = false;
        ActiveTutorial = null;
        MarkAsShown();
        Match.Leave();
    }

    public override void OnPlayerHitBall(TableTennisPlayerBase player, in HitBallParamsPhysicsFlight hit)
    {
        var ball = Match.Ball;
        if (!ball.IsBallInGame && !ball.IsServeBall)
            return;
        NumShotsInPoint++;
        ball.IsBallInGame = true;
        currentShot = new ShotParams(ball.IsServeBall, player.TableSide);
        ActiveTutorial?.OnPlayerHitBall(player);
    }

    public override void OnBallHitObject(PhysicsBall ball, Vector3 position, Vector3 velocity, HitObjectTag hitObject)
    {
        if (!ball.IsBallInGame || ball.PlayerThatHitBall is not TableTennisPlayerBase hitter)
            return;
        ActiveTutorial?.OnBallHitObject(position, hitObject);
        var verdict = currentShot.Touch(hitObject, position.Z);
        if (verdict == RallyVerdict.PlayOn)
            return;

        ball.IsBallInGame = false;
        Match.AwardPoint(verdict == RallyVerdict.Let ? default : new(verdict == RallyVerdict.PointToHitter ? hitter : Match.Other(hitter)));
    }

    public override void ContinueFromLastPoint(AwardPointParams lastPoint)
    {
        if (lastPoint.PlayerThatWonPoint is { } winner)
            ActiveTutorial?.AwardPointTo(winner);
        else
            ActiveTutorial?.ShouldRepeatServe();
    }

    public void StartServe(TableTennisPlayerBase player)
    {
        NumShotsInPoint = 0;
        Match.StartServe(player);
    }

    /// <summary>The coach's bubble. Its task ends when it has gone.</summary>
    public ResumableTask Say(string text, float seconds, float lift = 0)
        => Match.Ui.MsgBubble.Read(text, TutorialPlayer.Transform, Config.MsgBubbleOffset + Vector3Ex.Up * lift, callback: null, seconds);

    /// <summary>Stops the world, with the ball in the air, until <see cref="SetTimeScaleToNormal"/>.</summary>
    public void Hold()
    {
        Game.Clock.TimeScale.IsHeld = true;
        heldBall.IsEnabled = true;
    }

    public void SetTimeScaleToNormal()
    {
        Game.Clock.TimeScale.IsHeld = false;
        Game.Clock.TimeScale.BaseSpeed = Match.Starter.Config.TimeScale * Config.Speed;
        heldBall.IsEnabled = false;
    }

    public Tutorial? GetNextTutorial(Tutorial? current)
        => current is null ? tutorials[0] : tutorials.SkipWhile(tutorial => tutorial != current).ElementAtOrDefault(1);

    public void AdvanceTutorial()
    {
        ActiveTutorial?.IsEnabled = false;
        ActiveTutorial = GetNextTutorial(ActiveTutorial);
        if (ActiveTutorial is not { } next)
        {
            OnTutorialDone();
            return;
        }
        next.Init(this);
        next.RunTutorial();
    }

    protected override void OnDisable() => Game.Clock.TimeScale.IsHeld = false;

    private IEnumerator<Wait> Greet()
    {
        TutorialPlayer.TakeBallInHand(Match.Ball);
        HumanPlayer.Body.Wait();
        TutorialPlayer.Body.Wait();
        Match.CameraCues?.OnServe(TutorialPlayer);

        // The camera leans aside as after a point, so that both faces are seen.
        Match.CameraCues?.OnPoint();
        yield return Wait.For(Say($"你好！ {Game.PlayerSettings.GetName()}! 欢迎来到俱乐部!", GreetingSeconds, LiftOverPlayer));
        Match.CameraCues?.OnServe(TutorialPlayer);
        yield return Wait.For(Say("我将在一个简短的教程中向您展示如何玩这个游戏", GreetingSeconds));
        SetTimeScaleToNormal();
        AdvanceTutorial();
    }

    private void OnTutorialDone()
    {
        MarkAsShown();
        Match.End(new MatchResult(IsWon: true));
    }

    private void MarkAsShown()
    {
        Game.PlayerSettings.Model.ShownTutorial = true;
        Game.PlayerSettings.Save();
    }
}
