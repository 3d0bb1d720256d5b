namespace Vantaro;

/// <summary>A lesson in which the coach's serve stops in the air at the ideal moment, while a hand shows the return.</summary>
public abstract class GuidedReturnTutorial : Tutorial
{
    protected const string BackspinInstruction = "Swipe or Left Click and Drag downwards in the direction you want the ball to go";

    private const float DeafSeconds = 0.5f;
    private const float BackSwipeLength = 1.25f;
    private const float ServeAimZ = -0.9f;

    /// <summary>Once true, it stays so.</summary>
    protected bool HitDefensiveShot { get; private set; }

    private bool IsBallAtIdealMoment => HumanPlayer.BallFlyingTowardsMe && Ball.FlightSequence.FlightTime >= HumanPlayer.PerfectHitTime;

    /// <summary>Ends when the player has swiped, and the ball flies on.</summary>
    /// <param name="serveX">Where the serve is aimed, across the table.</param>
    protected IEnumerator<Wait> GuideReturn(float serveX, string title, string text)
    {
        Game.Debug.Log("Can hit now 1 FALSE");
        HumanPlayer.CanHitNow = false;
        // A serve that fails is the coach's fault: it neither passes the lesson nor counts against the player.
        do
        {
            Step = TutorialStep.Learning;
            SetServeToAPoint(new Vector3(serveX, Table.TabletopY, ServeAimZ));
            StartServe();
            yield return Wait.Until(() => Step != TutorialStep.Learning || IsBallAtIdealMoment);
        }
        while (Step != TutorialStep.Learning);

        Game.Debug.Log("Wait for perfect hit time");
        yield return Wait.For(HoldUntilSwipe(title, text, DoShowSwipePrompt, DeafSeconds));
        HidePrompt();
        GameType.SetTimeScaleToNormal();
    }

    protected virtual void StartServe() => GameType.StartServe(TutorialPlayer);

    protected abstract void DoShowSwipePrompt();

    /// <summary>As with a sling, a backspin is drawn away from where it is to go.</summary>
    protected void PointAwayFrom(float targetX)
    {
        var ball = Ball.Position;
        var away = (ball - new Vector3(targetX, ball.Y, Table.HalfLength)).Normalized();
        Ui.SwipePointer.PointFromTo(ball, ball + away * BackSwipeLength);
    }

    protected override void OnSwipe(GestureTracker swipe)
    {
        HitDefensiveShot |= HumanPlayer.IsSwipingBack;
        base.OnSwipe(swipe);
    }

    private void SetServeToAPoint(Vector3 position)
    {
        TutorialPlayer.CanHitNow = true;
        TutorialPlayer.MyDesiredAim = new(position);
    }
}
