namespace Vantaro.Workbench;

/// <summary>A store that takes no money and answers as it is told to.</summary>
public sealed class LocalStore(Game game) : QVInAppPurchase(game)
{
    private string? lastOrder;
    private bool hasPrices;

    /// <summary>Given at once to every order and every restore; with none the store stays silent.</summary>
    public PurchaseResponseCode? NextAnswer { get; set; }

    public override bool IsInventoryAvailable => hasPrices;

    public override void Start(IReadOnlyList<string> productIds) => SetupFinished("SUCCESS");

    public override void Buy(string productId)
    {
        lastOrder = productId;
        RestorePurchases();
    }

    public override void RestorePurchases()
    {
        if (NextAnswer is { } answer)
            Answer(answer);
    }

    public override string GetFormatedPrice(string productId) => hasPrices ? "0.99" : "";

    public override void QueryInventory()
    {
        hasPrices = true;
        QueryInventoryFinished("success");
    }

    public void Answer(PurchaseResponseCode answer)
    {
        if (lastOrder is not null)
            PurchaseFinished(lastOrder, answer);
    }
}

/// <summary>A developer's button that gives the store's answer to the last order.</summary>
public sealed class PurchaseResultSymButton(LocalStore store, PurchaseResponseCode result)
    : Button($"{result}", () => store.Answer(result));
