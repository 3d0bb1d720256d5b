namespace Vantaro;

/// <summary>
/// A modal layer with one question and one answer. With a callback it is the callback that closes it; without one it closes itself.
/// A second question waits until the first is answered and closed. The back key answers nothing: it points out the button that leads out.
/// </summary>
public abstract class DialogLayer : UILayer
{
    private Action<bool>? onDialogComplete;

    /// <summary>Puts the question that stands once more. Null when it has been answered.</summary>
    private Action? askAgain;

    /// <summary>The answer that declines, or the only one.</summary>
    protected abstract Button WayOut { get; }

    public void OnOk() => Answer(true);

    protected override void OnBack() => WayOut.PointOut();

    /// <param name="fill">Writes the question into the widgets when its turn has come. They are on the screen by then.</param>
    protected void Open(Action fill, Action<bool>? onComplete)
    {
        void Ask() => Open(fill, onComplete);

        var standing = Navigation.ContainsLayer(this) ? askAgain : null;
        if (standing is not null && IsEntered)
        {
            Navigation.WhenClosed(this, Ask);
            return;
        }

        // A question that lies under other layers can't be answered now, so it is the one that waits.
        if (standing is not null)
            Close();
        onDialogComplete = onComplete;
        askAgain = Ask;
        KeyFocus.Forget(Root);
        Navigation.PushModal(this);
        fill();
        if (standing is not null)
            Navigation.WhenFree(standing);
    }

    protected void Answer(bool answer, bool keepsCallback = false)
    {
        // Taken before the call, which may ask the next question.
        var callback = onDialogComplete;
        askAgain = null;
        if (!keepsCallback)
            onDialogComplete = null;
        if (callback is null)
            Close();
        else
            callback(answer);
    }
}
