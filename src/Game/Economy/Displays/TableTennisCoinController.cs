namespace Vantaro;

/// <summary>The header's counter of one currency. Screens change the wallet first, and then ask it to show that.</summary>
public sealed class TableTennisCoinController : GameComponent
{
    private const float EmissionSeconds = 0.5f;

    private readonly PanelLayerControl panelControl;
    private int? shown;

    /// <param name="showMax">Shows the currency's cap too, and a bar.</param>
    /// <param name="onClickToAddCoins">With it the counter has a plus.</param>
    public TableTennisCoinController(CurrencyType currency, bool showMax = false, Action? onClickToAddCoins = null)
    {
        Currency = currency;
        Pill = new CurrencyPill(currency.SpriteName, onClickToAddCoins) { Bar = { IsVisible = showMax, FillStyle = Boxes.GoldFill } };
        panelControl = Add(new PanelLayerControl(Pill, "coin"));
    }

    public CurrencyType Currency { get; }

    /// <summary>What is seen of it; its owner puts it into a header.</summary>
    public CurrencyPill Pill { get; }

    public bool ShowMax => Pill.Bar.IsVisible;
    public bool CanUpdate => !panelControl.IsAnimating;
    public string DisplayFormat => ShowMax ? "{0}/" + QVFormat.FormatWinnings(Cap) : "{0}";

    private int Balance => Game.Wallet.CurrencyCount(Currency);
    private int Cap => Game.Wallet.MaxCurrencyCount(Currency);

    public void UpdateCoins()
    {
        if (shown == Balance)
            return;
        shown = Balance;
        Pill.Amount.Text = string.Format(DisplayFormat, Balance);
        Pill.Bar.UpdateSlider((float)Balance / Cap);
    }

    public void AnimateSpendMoney(Widget widget, int amount, Action? onComplete = null)
        => AnimateChangeMoney(widget, Balance + amount, Balance, onComplete);

    public void AnimateGetMoney(Widget widget, int amount, Action? onComplete = null)
        => AnimateChangeMoney(widget, Balance - amount, Balance, onComplete);

    public void AnimateChangeMoney(Widget widget, int prevAmount, int amount, Action? onComplete = null)
    {
        shown = null;
        panelControl.ShowParticlesOnFill(widget, new CounterChange(prevAmount, amount, DisplayFormat, Cap), EmissionSeconds, onComplete);
    }

    protected override void OnEnable() => UpdateCoins();

    protected override void LateUpdate()
    {
        if (CanUpdate)
            UpdateCoins();
    }
}
