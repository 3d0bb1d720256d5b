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
    }
}
