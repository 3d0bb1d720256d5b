namespace Vantaro;

/// <summary>The looks that a persona wears without owning them, and what they cost together.</summary>
public sealed class Basket(Persona persona, PlayerInventory inventory)
{
    public ImmutableArray<Look> Looks { get; }
        = [.. persona.MyConfig.Select(each => each.SelectedLook).OfType<Look>().Where(look => !look.IsFree && !look.IsOwned(inventory))];

    public bool IsEmpty => Looks.IsEmpty;

    /// <summary>One sum for each currency in it.</summary>
    public IEnumerable<SingleCurrencyPrice> Prices
        => Enum.GetValues<CurrencyType>().Select(currency => new SingleCurrencyPrice(Total(currency), currency)).Where(sum => !sum.IsFree);

    public string AmountText => string.Join(", ", Prices.Select(sum => QVFormat.FormatPrice(sum.Cost) + sum.Currency switch
    {
        CurrencyType.Coins => "(金币)",
        CurrencyType.QVDollars => "(钞票)",
        _ => "(Token)",
    }));

    public int Total(CurrencyType currency) => Looks.Where(look => look.Currency == currency).Sum(look => look.Price);

    /// <returns>The first sum that the wallet can't pay, or null when it can pay all.</returns>
    public SingleCurrencyPrice? FindTooDear(WalletManager wallet)
        => Prices.Where(sum => !wallet.CanBuyItemWithPrice(sum)).Cast<SingleCurrencyPrice?>().FirstOrDefault();
}
