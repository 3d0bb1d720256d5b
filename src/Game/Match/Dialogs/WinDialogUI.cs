/*
 * Shows a match result as lines of text over an Ok button. ShowWinDialog fills the labels, keeps
 * the callback and enables the modal window. Ok passes control to that callback once, and the
 * window stays up until HideWinDialog is called.
 */
using System.Globalization;

namespace Vantaro;

/// <summary>A spare window with what a match has brought. Its button only calls back: whoever has shown it hides it.</summary>
public sealed class WinDialogUI : UiComponent
{
    private readonly Label bodyText = new("", TextStyles.Display(36)) { Wraps = true };
    private readonly Label scoreText = Line();
    private readonly Label coinsText = Line();
    private readonly Label ranksText = Line();
    private Action? onFinish;

    public WinDialogUI() : base(UiDepth.Modal) => IsEnabled = false;

    public void ShowWinDialog(string text, int scoreVal, int coinsVal, float startValue, float endValue, Action? onFin)
    {
        bodyText.Text = text;
        scoreText.Text = $"Score: {scoreVal}";
        coinsText.Text = $"Coins: {coinsVal}";
        // The invariant culture keeps the decimal point whatever the player's locale: 0.25 and 0.5
        // read "0.25 -> 0.5".
        ranksText.Text = string.Create(CultureInfo.InvariantCulture, $"Level progress: {startValue:G7} -> {endValue:G7}");
        onFinish = onFin;
        IsEnabled = Root.IsModal = true;
    }

    public void HideWinDialog() => IsEnabled = false;

    protected override Widget Build()
    {
        var ok = new Row { new Button("Ok", OnOk, ButtonKind.Orange).Sized(300, 80) };
        var lines = new Column(10) { bodyText.Sized(0, 90), scoreText, coinsText, ranksText, ok.Sized(0, 108) };
        return new Widget { new Veil(), new DialogFrame("RESULT") { lines }.At(320, 130, 640, 460) };
    }

    private static Label Line() => new Label("", TextStyles.Body(28)).Sized(0, 36);

    private void OnOk()
    {
        // Cleared before the call, so a second press does nothing, and a callback that shows the
        // window again keeps the new one it sets.
        var callback = onFinish;
        onFinish = null;
        callback?.Invoke();
    }
}
