namespace Vantaro;

public enum PurchaseResponseCode
{
    AlreadyOwned,
    ConsumeFailed,
    UnknownError,
    Failed,
    Canceled,
    Success,
}

public readonly record struct PurchaseResponse(string ProductId, PurchaseResponseCode ResponseCode)
{
    public bool Success => ResponseCode == PurchaseResponseCode.Success;
}

/// <summary>The platform's store. The game calls the virtual methods; the store answers through the others, at once or later.</summary>
public class QVInAppPurchase(Game game)
{
    public event Action<PurchaseResponse>? OnPurchaseComplete;
    public event Action<bool>? OnSetupComplete;
    public event Action<bool>? OnQueryInventoryComplete;

    public virtual bool IsInventoryAvailable => false;

    /// <summary>Registers the consumable products and begins the set-up, which ends in <see cref="SetupFinished"/>.</summary>
    public virtual void Start(IReadOnlyList<string> productIds)
    {
    }

    public virtual void Buy(string productId)
    {
    }

    /// <summary>Delivers again what the store still holds for the player.</summary>
    public virtual void RestorePurchases()
    {
    }

    /// <summary>Empty while the store hasn't told the price.</summary>
    public virtual string GetFormatedPrice(string productId) => "Buy";

    public virtual void QueryInventory()
    {
    }

    public void SetupFinished(string success) => OnSetupComplete?.Invoke(IsSuccess(success));

    public void QueryInventoryFinished(string success)
    {
        game.Debug.Trace($"Query inventory {IsSuccess(success)}");
        OnQueryInventoryComplete?.Invoke(IsSuccess(success));
    }

    public void PurchaseFinished(string productId, PurchaseResponseCode code)
    {
        game.Debug.Log($"purchase{code}");
        OnPurchaseComplete?.Invoke(new PurchaseResponse(productId, code));
    }

    private static bool IsSuccess(string answer) => answer.Equals("success", StringComparison.OrdinalIgnoreCase);
}

/// <summary>A desktop has no store: the set-up fails and there are no prices, so the packs are earned with videos.</summary>
public sealed class QVInAppPurchaseDesktop(Game game) : QVInAppPurchase(game)
{
    public override void Start(IReadOnlyList<string> productIds) => SetupFinished("failure");

    public override void Buy(string productId) => PurchaseFinished(productId, PurchaseResponseCode.Failed);

    public override string GetFormatedPrice(string productId) => "";

    public override void QueryInventory() => QueryInventoryFinished("failure");
}
