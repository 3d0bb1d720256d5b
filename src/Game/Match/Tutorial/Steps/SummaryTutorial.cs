/*
 * Stops both players from hitting, then shows a closing dialog over falling paper. The coroutine
 * ends once the dialog is open, so it is OnDialogComplete that moves the lessons on.
 */
namespace Vantaro;

/// <summary>The three things to remember, in a dialog.</summary>
public sealed class SummaryTutorial : Tutorial
{
    private const string Reminder = "- 角色会自动移动.\n- 向上滑动是上旋，向下是下旋\n- 时机是至关重要的，而不是滑动速度";

    public override string Title => "Ready!";
    public override string Advice => "Running is automatic. Up: topspin, down: backspin. [FFDD66]Timing beats speed[-]";

    public override void Init(TutorialGameType gameType)
    {
        base.Init(gameType);
        HumanPlayer.CanHitNow = false;
        TutorialPlayer.CanHitNow = false;
    }

    protected override IEnumerator<Wait> DoRunTutorial()
    {
        // Waits frame by frame, so that the reminder doesn't open while the pause dialog is up.
        while (Ui.IsPauseDialogOpen)
            yield return Wait.NextFrame;
        Game.Ui.AwaitRestOfSpace();
        Game.UIDialog.ShowOk("请记住:", Reminder, "Ok", OnDialogComplete);
        Game.Audio.Play("level up");
        Add(new WidgetView(new PaperRain { TakesInput = false }, UiDepth.Overlay));
    }

    private void OnDialogComplete(bool _)
    {
        Game.UIDialog.Close();
        GameType.AdvanceTutorial();
    }
}
