namespace Vantaro;

/// <param name="OnComplete">Told once, when the store is left.</param>
public sealed record CurrencyStoreRequest(CurrencyType Currency, Action<bool>? OnComplete = null) : ScreenRequest;

public sealed record ItemShopRequest(ItemType Type) : ScreenRequest;

public sealed record EquipmentShopRequest(ItemType Type) : ScreenRequest;

public sealed partial class TableTennisDialog
{
    /// <summary>Shows no dialog, but opens the store on the tab of the currency. Outside the menus there is none.</summary>
    public void ShowNotEnoughCoins(int coinsNeeded, CurrencyType currency = CurrencyType.Coins)
    {
        Game.Debug.Trace($"Can't pay {coinsNeeded} {currency}");
        Navigation.Open(new CurrencyStoreRequest(currency));
    }
}
