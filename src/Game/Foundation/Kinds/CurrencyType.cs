namespace Vantaro;

public enum CurrencyType
{
    Coins,

    /// <summary>The premium currency.</summary>
    QVDollars,

    /// <summary>The stake of online rooms; players know them as tokens.</summary>
    Diamonds,
}
