/*
 * Tests the balances of the three currencies and the gifts that come back after a time. A new
 * player has 25 coins and nothing else, and those 25 are part of the expected sums. The timed
 * tests collect first and shift the calendar afterwards, because collecting is what sets the next
 * time. Where a result has to be saved, it is read from a restarted game.
 */
using static Vantaro.CurrencyType;

namespace Vantaro.Tests;

public sealed class WalletTests : IDisposable
{
    private readonly TestGame game = new();

    private WalletManager Wallet => game.Wallet;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(Coins, 75, 100, 0, 0)]
    [InlineData(QVDollars, 7, 25, 7, 0)]
    [InlineData(Diamonds, 20_000_000, 25, 0, 10_000_000)] // each currency has its own cap
    [InlineData(Coins, int.MaxValue, 100_000_000, 0, 0)]  // does not wrap round
    [InlineData(Coins, -26, 0, 0, 0)]                     // never a debt
    [InlineData((CurrencyType)9, 50, 25, 0, 0)]           // a gift in a currency that we don't know
    public void A_credit_stays_between_zero_and_the_cap_and_is_saved(CurrencyType type, int amount, int coins, int dollars, int tokens)
    {
        Wallet.AddCurrency(type, amount);

        using var next = game.StartAgain();
        // The expected list follows the order of the enum: coins, QVDollars, tokens. A debit of 26
        // from 25 coins ends at 0, and an unknown currency changes none of the three.
        Assert.Equal([coins, dollars, tokens], Enum.GetValues<CurrencyType>().Select(next.Wallet.CurrencyCount));
    }

    [Fact]
    public void A_price_is_tested_against_and_taken_from_its_own_currency()
    {
        Wallet.AddCurrency(QVDollars, 1000);
        Wallet.AddCurrency(Diamonds, 40);
        Assert.True(Wallet.CanBuyItemWithPrice(40, Diamonds));
        Assert.False(Wallet.CanBuyItemWithPrice(41, Diamonds));

        // BuyItem doesn't refuse a price above the balance: 50 from 40 leaves 0, not -10. Whether
        // the money is enough is for CanBuyItemWithPrice to tell beforehand.
        Wallet.BuyItem(50, Diamonds);

        Assert.Equal([25, 1000, 0], Enum.GetValues<CurrencyType>().Select(Wallet.CurrencyCount));
    }

    [Fact]
    public void Liking_the_game_pays_once()
    {
        Assert.Equal(25, Wallet.CurrencyCount(Coins));
        game.NotificationCenter.Broadcast(NotificationNames.LikeSuccess);
        // Reads the records back from storage, so the second broadcast is ignored only if the
        // first one was saved as paid.
        game.SavedRecords.ReloadAll();
        game.NotificationCenter.Broadcast(NotificationNames.LikeSuccess);

        Assert.Equal(25 + 50, Wallet.CurrencyCount(Coins));
    }

    [Theory]
    [InlineData(239, 1)]
    [InlineData(240, 0)]
    [InlineData(-1_000_000, 0)]  // collected while the clock was years ahead
    public void Free_coins_come_back_after_four_hours(int minutesLater, int minutesLeft)
    {
        Assert.True(Wallet.IsNextCoinsActive);
        Wallet.CollectFreeCoins();
        // A shift far into the past would leave a wait of years; the wallet treats it as over, so
        // that a corrected clock doesn't lock the gift.
        game.Clock.ShiftCalendar(TimeSpan.FromMinutes(minutesLater));

        using var next = game.StartAgain();
        Assert.Equal(50, next.Wallet.CurrencyCount(Diamonds));
        Assert.Equal(TimeSpan.FromMinutes(minutesLeft), next.Wallet.TimeTillNextCoinsActive);
    }

    [Theory]
    [InlineData(20, 9, 24 + 5)]
    [InlineData(20, 15, 24 + 12)]
    [InlineData(0, 9, 12)]
    [InlineData(0, 13, 24 + 12)]
    public void The_next_daily_prize_is_at_noon_but_not_too_soon(int minTimeHours, int collectedAtHour, int expectedHour)
    {
        var config = new DailyPrizesConfig { MinTimeHours = minTimeHours, Prizes = [] };
        var midnight = ScratchGame.StartDate.Date;
        // The result is the later of the next noon and the end of the minimum wait. Collected at 9
        // with 20 hours to wait, noon is too soon and the prize comes at 9 + 20 = 29, which is 5
        // on the next day. Collected at 15, the wait ends at 35 and noon at 36 decides.
        Assert.Equal(midnight.AddHours(expectedHour), config.NextPrizeTime(midnight.AddHours(collectedAtHour)));
    }

    [Fact]
    public void The_daily_prize_climbs_its_ladder_and_is_paid_once_a_day()
    {
        var paid = new List<int>();
        for (var day = 0; day < 8; day++)
        {
            var before = Wallet.CurrencyCount(Coins);
            Wallet.CollectDailyCoins();
            // The second call on the same day must add nothing to the difference that is noted for
            // it.
            Wallet.CollectDailyCoins();
            paid.Add(Wallet.CurrencyCount(Coins) - before);
            game.Clock.ShiftCalendar(TimeSpan.FromDays(1));
        }

        // After the seventh day the ladder stays on its last step.
        Assert.Equal([30, 40, 50, 60, 80, 100, 150, 150], paid);
    }

    [Theory]
    [InlineData(-1, false, 40)]
    [InlineData(24 * 60 - 1, true, 40)]
    [InlineData(24 * 60, true, 30)]
    [InlineData(-1_000_000, true, 40)]  // collected while the clock was years ahead
    public void The_daily_chain_breaks_when_a_prize_has_waited_a_whole_day(int minutesLate, bool isDue, int prize)
    {
        Wallet.CollectDailyCoins();
        // Counts from the moment the prize falls due. One minute short of a day late still brings
        // the second step, 40; a full day late starts again at 30. One minute early, the 40 is
        // already announced but can't be collected.
        game.Clock.ShiftCalendar(Wallet.TimeTillDailyCoinsActive + TimeSpan.FromMinutes(minutesLate));

        Assert.Equal((isDue, prize), (Wallet.IsDailyCoinsActive, Wallet.CurrentPrize.Prize));
    }
}
