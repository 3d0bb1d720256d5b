/*
 * Pairs a cost with its currency; the wallet compares it with that balance.
 */
namespace Vantaro;

public readonly record struct SingleCurrencyPrice(int Cost, CurrencyType Currency)
{
    /// <summary>
    /// Negative costs count as free too.
    /// </summary>
    public bool IsFree => Cost < 1;

    public bool IsPlayerAbleToBuy(WalletManager wallet) => wallet.CanBuyItemWithPrice(this);

    public string ToPriceString() => $"{Cost} ({Currency.ToString().ToLowerInvariant()})";
}
