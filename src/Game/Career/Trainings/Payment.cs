namespace Vantaro;

/// <summary>Energy and money that leave the menu's header together. While they fly, no input is heard.</summary>
public readonly record struct Payment(float Energy, int Price, CurrencyType Currency = CurrencyType.Coins)
{
    /// <summary>For a payment that <paramref name="onComplete"/> will make.</summary>
    public void ShowDue(Game game, Widget cause, Action onComplete) => Show(game, cause, isMade: false, onComplete);

    public void ShowMade(Game game, Widget cause, Action onComplete) => Show(game, cause, isMade: true, onComplete);

    private void Show(Game game, Widget cause, bool isMade, Action onComplete)
    {
        if (game.Menu is not { } menu || (Energy <= 0 && Price <= 0))
        {
            onComplete();
            return;
        }

        // Both flights take equally long, so one of them is enough to wait for.
        if (Price > 0)
        {
            var after = game.Wallet.CurrencyCount(Currency) - (isMade ? 0 : Price);
            menu.GetCoinControlForCurrency(Currency).AnimateChangeMoney(cause, after + Price, after, Energy > 0 ? null : onComplete);
        }
        if (Energy > 0 && isMade)
            menu.Header.Energy.AnimateSpendEnergyAlreadySpent(cause, Energy, onComplete);
        else if (Energy > 0)
            menu.Header.Energy.AnimateSpendEnergy(cause, Energy, onComplete);
    }
}
