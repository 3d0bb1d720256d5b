namespace Vantaro;

// Free coins come back every four hours. They count in UTC, so a change of time zone brings none.
public sealed partial class WalletManager
{
    public static TimeSpan DurationForFreeCoins => TimeSpan.FromHours(4);

    public int FreeCoins => game.ConfigBase.FreeCoins;

    public CurrencyType FreeCoinsCurrencyType => game.ConfigBase.FreeCoinsCurrencyType;

    public bool IsNextCoinsActive => TimeTillNextCoinsActive == TimeSpan.Zero;

    public TimeSpan TimeTillNextCoinsActive
    {
        get
        {
            var elapsed = game.Clock.UtcNow - SavedTime.FromTicks(Model.TimeWhenLastCollectedFreeCoins);
            var wasClockAhead = elapsed < TimeSpan.Zero;
            return wasClockAhead || elapsed >= DurationForFreeCoins ? TimeSpan.Zero : DurationForFreeCoins - elapsed;
        }
    }

    /// <summary>Pays whether they are due or not: callers ask <see cref="IsNextCoinsActive"/> first.</summary>
    public void CollectFreeCoins()
    {
        Model.TimeWhenLastCollectedFreeCoins = game.Clock.UtcNow.Ticks;
        Model.TimesCollectedFreeCoins++;
        AddCurrency(FreeCoinsCurrencyType, FreeCoins);
    }
}
