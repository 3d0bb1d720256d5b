namespace Vantaro;

/// <summary>The player's three balances, saved with the profile at every change. Paying never refuses: callers ask first.</summary>
public sealed partial class WalletManager(Game game)
{
    public int CoinsForLike => game.ConfigBase.CoinsForLike;

    private PlayerModel Model => game.PlayerSettings.Model;

    public int CurrencyCount(CurrencyType type) => type switch
    {
        CurrencyType.Coins => Model.Coins,
        CurrencyType.Diamonds => Model.Diamonds,
        _ => Model.QvDollars,
    };

    public int MaxCurrencyCount(CurrencyType type) => type switch
    {
        CurrencyType.Coins => game.ConfigBase.CoinsCap,
        CurrencyType.QVDollars => game.ConfigBase.QvDollarsCap,
        CurrencyType.Diamonds => game.ConfigBase.TokensCap,
        _ => 0,
    };

    /// <summary>Credits up to the currency's cap. Gifts come from outside, so any amount and any type must be harmless.</summary>
    public void AddCurrency(CurrencyType type, int amount)
    {
        var before = CurrencyCount(type);
        if (Enum.IsDefined(type))
            SetBalance(type, Math.Min((long)before + amount, MaxCurrencyCount(type)));
        Save();
        game.AchievementReports.ReportCollected(type, CurrencyCount(type) - before);
    }

    public void ReceiveCurrency(CurrencyType type, int amount) => AddCurrency(type, amount);

    public bool CanBuyItemWithPrice(int price, CurrencyType type = CurrencyType.Coins) => CurrencyCount(type) >= price;

    public bool CanBuyItemWithPrice(SingleCurrencyPrice price) => CanBuyItemWithPrice(price.Cost, price.Currency);

    /// <summary>Paying more than the balance leaves zero, not a debt.</summary>
    public void BuyItem(int price, CurrencyType type)
    {
        SetBalance(type, (long)CurrencyCount(type) - price);
        Save();
    }

    public void BuyItem(SingleCurrencyPrice price) => BuyItem(price.Cost, price.Currency);

    public void BuyItemCoins(int price) => BuyItem(price, CurrencyType.Coins);

    public void BuyItemDollars(int price) => BuyItem(price, CurrencyType.QVDollars);

    private void SetBalance(CurrencyType type, long amount)
    {
        var balance = (int)Math.Clamp(amount, 0, int.MaxValue);
        if (type == CurrencyType.Coins)
            Model.Coins = balance;
        else if (type == CurrencyType.Diamonds)
            Model.Diamonds = balance;
        else
            Model.QvDollars = balance;
    }

    private void Save() => game.PlayerSettings.Save();
}
