namespace Vantaro;

/// <summary>The OK and yes-or-no dialog of nearly every screen.</summary>
public sealed partial class TableTennisDialog : QuestionDialog
{
    public void ShowYesNo(string? header, string text, string yes, string no, Action<bool>? onComplete = null, bool showForceCancel = false)
    {
        Game.Debug.Log($"Show yes no::: {text}");
        Ask(header, text, yes, no, onComplete, showForceCancel);
    }

    public void ShowOk(string? header, string text, string ok, Action<bool>? onComplete = null, bool showForceCancel = false)
        => Ask(header, text, ok, null, onComplete, showForceCancel);

    /// <summary>Says how much is missing for a price.</summary>
    public void ShowNotEnoughCoins(int price, CurrencyType currency = CurrencyType.Coins)
    {
        var (name, advice) = currency switch
        {
            CurrencyType.Coins => ("coins", "\nWin career matches to earn coins."),
            CurrencyType.Diamonds => ("tokens", ""),
            _ => ("dollars", ""),
        };
        var missing = QVFormat.FormatPrice(price - Game.Wallet.CurrencyCount(currency));
        ShowOk($"Not enough {name}", $"You need [FFD64A]{missing}[-] more {name}.{advice}", "Ok");
    }
}
