namespace Vantaro;

/// <summary>The catalogue of currency packs, in the order in which they are shown.</summary>
public sealed record InAppPurchase
{
    public required ImmutableArray<InAppObject> InAppProducts { get; init; }

    public InAppObject? FindInAppForId(string id) => InAppProducts.FindBy(product => product.ProductId, id);

    public List<InAppObject> GetItemsForType(PurchaseType type) => [.. InAppProducts.Where(product => product.Type == type)];
}

public sealed record InAppObject
{
    public required string ProductId { get; init; }
    public string Name { get; init; } = "";

    /// <summary>Chooses tab and label. A purchase credits all three amounts, whatever the type.</summary>
    public required PurchaseType Type { get; init; }

    public int GetsCoins { get; init; }
    public int GetsDollars { get; init; }
    public int GetsTokens { get; init; }

    /// <summary>It can be bought again and again.</summary>
    public bool IsConsumable { get; init; }

    /// <summary>A video that is watched on its page pays its amounts.</summary>
    public bool IsPaidByVideo { get; init; }

    /// <summary>The class of the style sheet that gives its picture.</summary>
    public string StyleName { get; init; } = "";

    /// <summary>Those above zero: coins, then QVDollars, then tokens.</summary>
    public IEnumerable<(CurrencyType Currency, int Amount)> GetAmounts()
    {
        (CurrencyType Currency, int Amount)[] all =
            [(CurrencyType.Coins, GetsCoins), (CurrencyType.QVDollars, GetsDollars), (CurrencyType.Diamonds, GetsTokens)];
        return all.Where(each => each.Amount > 0);
    }
}
