namespace Vantaro;

// The daily prize grows with an unbroken chain of days. It counts in local time, because noon is the player's noon.
public sealed partial class WalletManager
{
    /// <summary>The chain is broken: the prize has been waiting for a whole day.</summary>
    public bool IsDayPassed => TimeSinceDailyCoinsActive <= -TimeSpan.FromDays(1);

    public bool IsDailyCoinsActive
    {
        get
        {
            CheckDailyCoinsReset();
            var wait = TimeSinceDailyCoinsActive;
            var wasClockAhead = wait > TimeSpan.FromHours(Math.Max(24, DailyPrizes.MinTimeHours));
            return wait <= TimeSpan.Zero || wasClockAhead;
        }
    }

    /// <summary>The prize that collecting now would give.</summary>
    public DailyPrize CurrentPrize => PrizeInDays(0);

    public DailyPrize NextPrize => PrizeInDays(1);

    /// <summary>From now to the next prize's time: negative once that has passed.</summary>
    public TimeSpan TimeSinceDailyCoinsActive => SavedTime.FromTicks(Model.TimeToNextDailyCoins) - game.Clock.Now;

    public TimeSpan TimeTillDailyCoinsActive => IsDailyCoinsActive ? TimeSpan.Zero : TimeSinceDailyCoinsActive;

    private DailyPrizesConfig DailyPrizes => game.Config.Get<DailyPrizesConfig>();

    public void CheckDailyCoinsReset()
    {
        if (!IsDayPassed || Model.DailyCoinsCount == 0)
            return;
        Model.DailyCoinsCount = 0;
        Save();
    }

    /// <summary>Does nothing unless the prize is due.</summary>
    public void CollectDailyCoins()
    {
        if (!IsDailyCoinsActive)
            return;
        var coins = CurrentPrize.Prize;
        Model.DailyCoinsCount++;
        Model.TimeToNextDailyCoins = DailyPrizes.NextPrizeTime(game.Clock.Now).Ticks;
        AddCurrency(CurrencyType.Coins, coins);
    }

    private DailyPrize PrizeInDays(int days)
    {
        CheckDailyCoinsReset();
        return DailyPrizes.PrizeForConsecutiveDays(Model.DailyCoinsCount + days);
    }
}
