namespace Vantaro;

/// <summary>
/// A modal layer with one question and one answer. With a callback it is the callback that closes it; without one it closes itself.
/// It ignores the back key, and a second question replaces the first.
/// </summary>
public abstract class DialogLayer : UILayer
{
    protected DialogLayer() => EscActivatesPop = false;

    protected Action<bool>? OnDialogComplete { get; set; }

    public void OnOk() => Answer(true);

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
