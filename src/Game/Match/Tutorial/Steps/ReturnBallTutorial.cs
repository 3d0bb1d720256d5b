/*
 * Repeats a guided serve until one attempt succeeds, then praises and moves on. Attempt stages the
 * ball and the hand, and AwardPointTo sets the verdict that the loop waits for. A subclass changes
 * the stroke through the virtual members and can keep the loop.
 */
namespace Vantaro;

/// <summary>The topspin return. It is passed by one that wins the point, or that the coach plays back.</summary>
public class ReturnBallTutorial : GuidedReturnTutorial
{
    protected const float ServeAside = 0.42f;

    /// <summary>The serve, the return, and the coach's answer to it.</summary>
    private const int ShotsToPass = 3;

    public override string Title => "Topspin";
    public override string Advice => "When the ball waits, [FFDD66]drag up[-] with mouse or finger, or press [FFDD66]Space[-]";

    protected virtual bool IsStrokeRight => true;

    public override void OnPlayerHitBall(TableTennisPlayerBase player)
    {
        // The fourth shot is the player's second return. By then the coach has answered once, so
        // he stops and lets the point end.
        if (GameType.NumShotsInPoint > ShotsToPass)
            TutorialPlayer.CanHitNow = false;
    }

    /// <summary>
    /// If the coach wins after 2 shots, the return has failed; after 3 he had played it back, so it
    /// passes.
    /// </summary>
    public override void AwardPointTo(TableTennisPlayerBase player)
        => EndAttempt(IsStrokeRight && (player == HumanPlayer || GameType.NumShotsInPoint >= ShotsToPass));

    protected override IEnumerator<Wait> DoRunTutorial()
    {
        while (true)
        {
            yield return Wait.For(Attempt());
            yield return UntilAttemptEnds();
            if (Step == TutorialStep.StepSuccess)
                break;
            GameType.Board.PointOut();
            yield return Wait.For(Encourage());
        }
        yield return Wait.For(Pass("漂亮!"));
    }

    protected virtual IEnumerator<Wait> Attempt() => GuideReturn(-ServeAside, "上旋球", "滑动或左键单击并沿您希望球移动的方向拖动");

    protected virtual IEnumerator<Wait> Encourage()
    {
        yield return ShowTutorialNotification("再试一次! 瞄准球桌上的中间!", 1);
    }

    protected override void DoShowSwipePrompt()
        => Ui.SwipePointer.PointFromTo(Ball.Position, new Vector3(Ball.Position.X + Table.HalfWidth, Ball.Position.Y, Table.HalfLength));
}
