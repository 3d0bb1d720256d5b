/*
 * Shows currency and energy counters in two rows that lie in the same place, with Type deciding
 * which row is seen. The constructor makes the counters and puts their pills into the rows, and a
 * click on a currency counter opens the store for that currency.
 */
namespace Vantaro;

/// <summary>The counters at the menu's upper right. They stay while screens come and go.</summary>
public sealed class HeaderControl : UiComponent
{
    private const float Gap = 14;

    private readonly Row coinsCashEnergy = new(Gap, Align.End);
    private readonly Row diamonds = new(Gap, Align.End);

    public HeaderControl() : base(UiDepth.Header)
    {
        Coins = CounterOf(CurrencyType.Coins);
        QVDollars = CounterOf(CurrencyType.QVDollars);
        Tokens = CounterOf(CurrencyType.Diamonds);
        coinsCashEnergy.With(Add(Coins).Pill, Add(QVDollars).Pill, Add(Energy).Pill);
        diamonds.Add(Add(Tokens).Pill);
    }

    public TableTennisCoinController Coins { get; }
    public TableTennisCoinController QVDollars { get; }
    public TableTennisCoinController Tokens { get; }
    public EnergyControl Energy { get; } = new();

    public HeaderType Type
    {
        get;
        // Any value other than the two named here hides both rows.
        set
        {
            field = value;
            coinsCashEnergy.IsVisible = value == HeaderType.CoinsCashEnergy;
            diamonds.IsVisible = value == HeaderType.Diamonds;
        }
    }

    /// <summary>The room left at the right for a button of the screen.</summary>
    public float Inset
    {
        // Goes to both rows, so the room stays free when Type switches between them.
        set => coinsCashEnergy.Padding = diamonds.Padding = new Edges(0, 0, value, 0);
    }

    protected override Widget Build() => new Widget { coinsCashEnergy, diamonds }.At(556, 26, 700, 44, Hang.TopRight);

    protected override void OnCreate() => Type = HeaderType.None;

    /// <summary>
    /// Game is read on the click, not while the constructor is still running.
    /// </summary>
    private TableTennisCoinController CounterOf(CurrencyType currency)
        => new(currency, onClickToAddCoins: () => Game.Navigation.Open(new CurrencyStoreRequest(currency)));
}
