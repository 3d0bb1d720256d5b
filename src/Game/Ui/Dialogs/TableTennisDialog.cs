namespace Vantaro;

/// <summary>The OK and yes-or-no dialog of nearly every screen.</summary>
public sealed partial class TableTennisDialog : QuestionDialog
{
    public void ShowYesNo(string? header, string text, string yes, string no, Action<bool>? onComplete = null, bool showForceCancel = false)
    {
        Game.Debug.Log($"Show yes no::: {text}");
        Ask(header, text, yes, no, onComplete, showForceCancel ? DialogCorner.Declines : DialogCorner.None);
    }

    /// <summary>For a question whose yes takes coins: the answers say so in English too.</summary>
    public void ShowPrice(string header, string text, string yes, string no, int coins, Action<bool> onComplete)
        => ShowYesNo(header, text, $"{yes}\nPay {coins} {QVFormat.SingularPlural("coin", "coins", coins)}", $"{no}\nDon't pay", onComplete);

    public void ShowOk(string? header, string text, string ok, Action<bool>? onComplete = null, bool showForceCancel = false)
        => Ask(header, text, ok, null, onComplete, showForceCancel ? DialogCorner.Declines : DialogCorner.None);

    /// <summary>For two answers that both do something. The corner's cancel and the back key only close it, and tell nobody.</summary>
    public void ShowChoice(string? header, string text, string yes, string no, Action<bool> onComplete)
        => Ask(header, text, yes, no, onComplete, DialogCorner.Dismisses);
}
