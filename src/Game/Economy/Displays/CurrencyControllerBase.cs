namespace Vantaro;

/// <summary>A plain counter of the second menu. It looks at the wallet twice a second.</summary>
public abstract class CurrencyControllerBase : GameComponent
{
    private const float DelayBetweenUpdate = 0.5f;

    private readonly CurrencyType currency;
    private float elapsedTime;

    /// <param name="openShop">With it the counter has a plus.</param>
    protected CurrencyControllerBase(CurrencyType currency, Action? openShop)
        => (this.currency, Pill) = (currency, new CurrencyPill(currency.SpriteName, openShop));

    public CurrencyPill Pill { get; }

    public void UpdateCurrency() => UITools.ChangeText(Pill.Amount, Game.Wallet.CurrencyCount(currency));

    protected override void OnEnable() => UpdateCurrency();

    protected override void Update()
    {
        elapsedTime += Game.Clock.Delta;
        if (elapsedTime < DelayBetweenUpdate)
            return;
        elapsedTime = 0;
        UpdateCurrency();
    }
}

public sealed class CoinsController(Action? openShop = null) : CurrencyControllerBase(CurrencyType.Coins, openShop);

public sealed class QVDollarsController(Action? openShop = null) : CurrencyControllerBase(CurrencyType.QVDollars, openShop);
