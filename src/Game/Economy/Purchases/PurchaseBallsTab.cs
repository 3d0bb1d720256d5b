/*
 * Lists the catalogue's packs of one type as buttons that order from the store directly, without
 * the waiting screen of PurchaseLayer. The list is made once, in the constructor, and keeps the
 * catalogue's order.
 */
namespace Vantaro;

/// <summary>A page of packs that are bought from the platform's store.</summary>
public sealed class PurchaseBallsTab : ScrollView
{
    /// <param name="coinsController">A counter to refresh after a purchase.</param>
    public PurchaseBallsTab(Game game, PurchaseType itemType, CurrencyControllerBase? coinsController = null)
        : base(new Column(16, Align.Start).Padded(12, 10))
        => Content.With(game.Purchases.Catalogue.GetItemsForType(itemType).Select(pack => new InAppButton(game, pack, coinsController)));
}

public sealed class InAppButton : Button
{
    public InAppButton(Game game, InAppObject inApp, CurrencyControllerBase? coinsController) : base(LabelOf(inApp), kind: ButtonKind.Gold)
    {
        Size = new Vector2(0, 72);
        OnPress = () =>
        {
            // The order comes first: a store that answers at once has then credited the wallet
            // before the counter is refreshed.
            game.Purchases.BuyProduct(inApp.ProductId);
            coinsController?.UpdateCurrency();
        };
    }

    /// <summary>
    /// Only the amount that matches the pack's type is named, even if the pack also pays others.
    /// </summary>
    private static string LabelOf(InAppObject inApp) => inApp.Type switch
    {
        PurchaseType.Coins => $"+{QVFormat.FormatPrice(inApp.GetsCoins)} (Coin)",
        PurchaseType.QVDollars => $"+{QVFormat.FormatPrice(inApp.GetsDollars)} (QV$)",
        PurchaseType.Tokens => $"+{QVFormat.FormatPrice(inApp.GetsTokens)}",
        _ => "+",
    };
}
