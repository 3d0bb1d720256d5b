namespace Vantaro;

/// <summary>The question over a paused match. The hall behind it is blurred only when the match really stands still.</summary>
public sealed class PauseDialog : DialogLayer
{
    private readonly BlurredStill still = new() { IsEnabled = false };
    private readonly Picture blur = new();
    private readonly Veil veil = new();
    private readonly DialogFrame frame = new();
    private readonly Label question = new("", TextStyles.Display(34));
    private readonly Button goOn;
    private readonly Button leave;

    public PauseDialog()
    {
        goOn = new Button("", OnOk, ButtonKind.Orange, "play") { TextSize = 44 };
        leave = new Button("", () => Answer(false)) { TextSize = 32 };
        Add(still);
        // The match display reads the back key, and goes on with the match.
        EscActivatesPop = false;
    }

    protected override Button WayOut => goOn;

    /// <param name="no">A second line says what leaving costs.</param>
    /// <param name="onComplete">It has to close the dialog.</param>
    public void ShowYesNo(string title, string text, string yes, string no, Action<bool> onComplete)
        => Open(() => Fill(title, text, yes, no), onComplete);

    protected override Widget Build() => new Widget
    {
        blur,
        veil,
        frame.At(320, 196, 640, 344).With(question.At(32, 80, 576, 116), leave.At(32, 200, 272, 108), goOn.At(336, 200, 272, 108)),
    };

    protected override void OnCreate() => blur.Texture = still.Texture;

    protected internal override void PlayEntrance(Arrival arrival)
    {
        Root.SlideIn(Vector2.Zero, 0.15f);
        frame.Pop();
    }

    private void Fill(string title, string text, string yes, string no)
    {
        frame.Title = title;
        question.Text = text;
        goOn.Text = yes;
        leave.ShowAnswer(no);
        still.IsEnabled = blur.IsVisible = Game.Clock.TimeScale.IsStopped;
        veil.Alpha = blur.IsVisible ? 0.55f : 0.3f;
    }
}
