namespace Vantaro;

public static class CurrencyLooks
{
    extension(CurrencyType currency)
    {
        public string SpriteName => currency switch
        {
            CurrencyType.Coins => "coin",
            CurrencyType.Diamonds => "token",
            _ => "cash",
        };

        /// <summary>The row of the menu's header that has its counter.</summary>
        public HeaderType Header => currency == CurrencyType.Diamonds ? HeaderType.Diamonds : HeaderType.CoinsCashEnergy;
    }
}
