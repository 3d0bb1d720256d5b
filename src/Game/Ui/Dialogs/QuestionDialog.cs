namespace Vantaro;

/// <summary>What the close button in a dialog's corner does.</summary>
public enum DialogCorner
{
    None,
    Declines,
    Dismisses,
}

/// <summary>A dialog with a title, a text and one or two buttons. "Go on" is orange, stands right and answers true.</summary>
public abstract class QuestionDialog : DialogLayer
{
    private readonly QuestionPanel panel;
    private DialogCorner shownCorner;

    protected QuestionDialog() => panel = new QuestionPanel(OnOk, OnCancel);

    protected override Button WayOut => panel.WayOut;

    public virtual void OnCancel() => Answer(false);

    protected override Widget Build() => new Widget { new Veil(), panel };

    protected override void OnBack()
    {
        if (shownCorner == DialogCorner.Dismisses)
            Close();
        else
            base.OnBack();
    }

    protected void Ask(string? header, string text, string yes, string? no, Action<bool>? onComplete, DialogCorner corner = default)
    {
        Open(Fill, onComplete);

        void Fill()
        {
            shownCorner = corner;
            panel.Close.OnPress = corner == DialogCorner.Dismisses ? Close : OnCancel;
            panel.Ask(header, text, yes, no, hasClose: corner != DialogCorner.None);
            panel.Fit();
        }
    }
}
