namespace Vantaro;

/// <summary>A dialog with a title, a text and one or two buttons. "Go on" is orange, stands right and answers true.</summary>
public abstract class QuestionDialog : DialogLayer
{
    private readonly QuestionPanel panel;

    protected QuestionDialog() => panel = new QuestionPanel(OnOk, OnCancel);

    protected override Button WayOut => panel.WayOut;

    public virtual void OnCancel() => Answer(false);

    protected override Widget Build() => new Widget { new Veil(), panel };

    protected void Ask(string? header, string text, string yes, string? no, Action<bool>? onComplete, bool hasClose = false)
    {
        Open(Fill, onComplete);

        void Fill()
        {
            panel.Ask(header, text, yes, no, hasClose);
            panel.Fit();
        }
    }
}
