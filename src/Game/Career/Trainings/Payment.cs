namespace Vantaro;

/// <summary>Energy and then money that leave the menu's header. While they fly, no input is heard.</summary>
public readonly record struct Payment(float Energy, int Price, CurrencyType Currency = CurrencyType.Coins)
{
    /// <summary>For a payment that <paramref name="onComplete"/> will make.</summary>
    public void ShowDue(Game game, Widget cause, Action onComplete) => Show(game, cause, pays: false, onComplete);

    /// <summary>Takes each of the two as it sets out. The caller has checked that they are there.</summary>
    public void Pay(Game game, Widget cause, Action onComplete) => Show(game, cause, pays: true, onComplete);

    private void Show(Game game, Widget cause, bool pays, Action onComplete)
    {
        var payment = this;
        ShowEnergy(game, cause, pays, () => payment.ShowMoney(game, cause, pays, onComplete));
    }

    private void ShowEnergy(Game game, Widget cause, bool pays, Action onComplete)
    {
        if (pays && Energy > 0)
            game.Energy.SpendEnergy(Energy);
        if (Energy <= 0 || game.Menu is not { } menu)
            onComplete();
        else if (pays)
            menu.Header.Energy.AnimateSpendEnergyAlreadySpent(cause, Energy, onComplete);
        else
            menu.Header.Energy.AnimateSpendEnergy(cause, Energy, onComplete);
    }

    private void ShowMoney(Game game, Widget cause, bool pays, Action onComplete)
    {
        var before = game.Wallet.CurrencyCount(Currency);
        if (pays && Price > 0)
            game.Wallet.BuyItem(Price, Currency);
        if (Price <= 0 || game.Menu is not { } menu)
            onComplete();
        else
            menu.GetCoinControlForCurrency(Currency).AnimateChangeMoney(cause, before, before - Price, onComplete);
    }
}
