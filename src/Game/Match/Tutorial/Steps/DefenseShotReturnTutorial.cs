namespace Vantaro;

/// <summary>The backspin return: like the topspin, but the swipe must go down.</summary>
public sealed class DefenseShotReturnTutorial : ReturnBallTutorial
{
    public override string Title => "Backspin";
    public override string Advice => "When the ball waits, [FFDD66]drag down[-], or hold [FFDD66]Down[-] and press [FFDD66]Space[-]";

    protected override bool IsStrokeRight => HitDefensiveShot;

    protected override IEnumerator<Wait> DoRunTutorial()
    {
        yield return ShowTutorialNotification("接下来，我将向你展示如何在球上进行下旋");
        yield return ShowTutorialNotification("下旋击球是非常适合防守的");
        yield return Wait.For(base.DoRunTutorial());
    }

    /// <summary>The coach lets a topspin pass, so that the attempt is over soon.</summary>
    protected override IEnumerator<Wait> Attempt()
    {
        yield return Wait.For(GuideReturn(ServeAside, "Backspin Shot", BackspinInstruction));
        HumanPlayer.CanHitNow = HitDefensiveShot;
        TutorialPlayer.CanHitNow = HitDefensiveShot;
    }

    protected override IEnumerator<Wait> Encourage()
    {
        yield return ShowTutorialNotification("那是上旋球 亲爱的 :)", 1.5f);
        yield return ShowTutorialNotification("下滑以打出下旋球");
        yield return ShowTutorialNotification("咱再试一次", 1);
    }

    protected override void DoShowSwipePrompt() => PointAwayFrom(targetX: 0);
}
