/*
 * Connects the game to one store, and turns the store's answers into money, an ad-free game and a
 * purchase record. Orders go out through BuyProduct and RestorePurchases, and whatever the store
 * delivers, now or later, comes back through OnProductPurchased. A successful set-up starts a
 * restore, so purchases left over from an earlier run arrive the same way.
 */
namespace Vantaro;

/// <summary>Orders packs from the platform's store, and delivers what the store reports as bought.</summary>
public sealed class PurchaseManager(Game game)
{
    private QVInAppPurchase? store;

    public InAppPurchase Catalogue => game.Config.Get<InAppPurchase>();

    /// <summary>It is set up when it is first asked for.</summary>
    public QVInAppPurchase Store => store ?? Connect(new QVInAppPurchaseDesktop(game));

    public QVInAppPurchase Connect(QVInAppPurchase platformStore)
    {
        // Set before Start, because a store may finish its set-up inside that call, and the
        // restore that follows reads Store.
        store = platformStore;
        store.OnSetupComplete += OnSetupComplete;
        // Subscribed before Store is handed out, so the wallet is credited before PurchaseLayer
        // hears of the same purchase.
        store.OnPurchaseComplete += OnProductPurchased;
        store.Start([.. Catalogue.InAppProducts.Where(product => product.IsConsumable).Select(product => product.ProductId)]);
        return store;
    }

    public void BuyProduct(string productId)
    {
        if (Catalogue.FindInAppForId(productId) is not null)
            Store.Buy(productId);
    }

    public void RestorePurchases() => Store.RestorePurchases();

    public string GetFormatedPrice(string productId) => Store.GetFormatedPrice(productId);

    public void QueryInventory() => Store.QueryInventory();

    public void Credit(InAppObject product)
    {
        foreach (var (currency, amount) in product.GetAmounts())
            game.Wallet.AddCurrency(currency, amount);
    }

    private void OnSetupComplete(bool success)
    {
        if (success)
            RestorePurchases();
    }

    private void OnProductPurchased(PurchaseResponse response)
    {
        game.Debug.Log($"Product {response.ProductId} success {response.Success}");
        if (!response.Success || Catalogue.FindInAppForId(response.ProductId) is not { } product)
            return;

        // Stands before the check for repeats, so that a restored purchase turns off the ads again
        // though it pays nothing more.
        game.Inventory.BuyItem(PlayerInventory.Item.NoAds);
        game.Ads.HideBanner(true);
        // What isn't used up comes again with the restore of every start.
        if (!product.IsConsumable && game.PlayerSettings.GetPurchases().Any(purchase => purchase.ProductId == product.ProductId))
            return;

        Credit(product);
        game.Analytics.ReportPurchase(product.Type, product.GetsCoins, product.GetsDollars, product.GetsTokens);
        // This record is what stops the next restore from paying a non-consumable pack twice.
        // Consumable packs are recorded too, but pay at each delivery.
        game.PlayerSettings.AddPurchase(new InAppPurchaseDAO { ProductId = product.ProductId, TimeUtc = game.Clock.UtcNow.Ticks });
    }
}
