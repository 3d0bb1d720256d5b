namespace Vantaro;

/// <summary>
/// A modal layer with one question and one answer. With a callback it is the callback that closes it; without one it closes itself.
/// A second question replaces the first. The back key answers nothing: it points out the button that leads out.
/// </summary>
public abstract class DialogLayer : UILayer
{
    protected Action<bool>? OnDialogComplete { get; set; }

    /// <summary>The answer that declines, or the only one.</summary>
    protected abstract Button WayOut { get; }

    public void OnOk() => Answer(true);

    protected override void OnBack() => WayOut.PointOut();

    protected void Open(Action<bool>? onComplete)
    {
        OnDialogComplete = onComplete;
        KeyFocus.Forget(Root);
        Navigation.PushModal(this);
    }

    protected void Answer(bool answer, bool keepsCallback = false)
    {
        // Taken before the call, which may ask the next question.
        var callback = OnDialogComplete;
        if (!keepsCallback)
            OnDialogComplete = null;
        if (callback is null)
            Navigation.Pop(force: true);
        else
            callback(answer);
    }
}
