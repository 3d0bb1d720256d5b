namespace Vantaro;

/// <summary>The serve, which waits at the top of its toss. Any good one passes.</summary>
public sealed class ShowServeTutorial : Tutorial
{
    private const int MaxHits = 6;
    private const float TossPromptHeight = 0.5f;
    private const float PromptLift = 0.1f;

    private int swipePromptCount;

    public override string Title => "Serve";
    public override string Advice => "[FFDD66]Click[-] or [FFDD66]Space[-] tosses. Then [FFDD66]drag up[-], or press Space again";

    private ServeHelper Serve => HumanPlayer.ServeHelper;

    public override void OnPlayerHitBall(TableTennisPlayerBase player)
    {
        if (GameType.NumShotsInPoint > MaxHits)
            TutorialPlayer.LetBallPass();
    }

    public override void AwardPointTo(TableTennisPlayerBase player) => EndAttempt(player == HumanPlayer || GameType.NumShotsInPoint > 1);

    protected override IEnumerator<Wait> DoRunTutorial()
    {
        yield return ShowTutorialNotification("接下来，我们来尝试发球!");
        while (true)
        {
            StartServe();
            yield return Wait.For(GuideToss());
            yield return Wait.For(GuideStroke());
            yield return UntilAttemptEnds();
            if (Step == TutorialStep.StepSuccess)
                break;
            GameType.Board.PointOut();
            ShowTutorialNotification("试着打我这边!");
        }
        yield return Wait.For(Pass("漂亮!"));
    }

    private void StartServe()
    {
        Step = TutorialStep.Learning;
        HumanPlayer.CanHitNow = false;
        HumanPlayer.IgnoreServeTiming = true;
        TutorialPlayer.CanHitNow = true;
        TutorialPlayer.CanAlwaysHit = true;
        GameType.StartServe(HumanPlayer);
    }

    private IEnumerator<Wait> GuideToss()
    {
        yield return Wait.Until(() => HumanPlayer is { IsInServe: true, KineticPlan.Count: 0 });
        ShowPrompt("抛球", "[00FF00]滑动抛球[-] 到空中!", PointUp);
        HumanPlayer.CanHitNow = true;

        yield return Wait.Until(() => Serve.HasStartedServeToss);
        HidePrompt();
        HumanPlayer.CanHitNow = false;
    }

    private IEnumerator<Wait> GuideStroke()
    {
        // A second press in the frame of the toss has timed the serve already, and leaves nothing to wait for.
        yield return Wait.Until(() => !Serve.AwaitsTiming || Serve.EllapsedTime >= Serve.IdealTimeOfSwipe);
        if (!Serve.AwaitsTiming)
            yield break;
        yield return Wait.For(HoldUntilSwipe("发球", "朝你想要的[00FF00]方向滑动[-] !", DoShowSwipePrompt, deafSeconds: 0));
        // The press alone times a serve. A slow hand gets the time to give it a direction too.
        while (HumanPlayer.IsFingerResting)
            yield return Wait.NextFrame;
        HidePrompt();
        GameType.SetTimeScaleToNormal();
    }

    private void PointUp() => Ui.SwipePointer.PointFromTo(Ball.Position, Ball.Position + Vector3Ex.Up * TossPromptHeight);

    /// <summary>To the left corner, the middle and the right corner in turn.</summary>
    private void DoShowSwipePrompt()
    {
        const float height = Table.TabletopY + PromptLift;
        var x = Table.HalfWidth * (swipePromptCount++ % 3 - 1);
        Ui.SwipePointer.PointFromTo(new Vector3(Ball.Position.X, height, -Table.HalfLength), new Vector3(x, height, Table.HalfLength));
    }
}
