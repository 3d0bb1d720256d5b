namespace Vantaro.Tests;

public sealed class EnergyTests : IDisposable
{
    private readonly TestGame game = new();

    private float Energy => game.Energy.GetCurrentEnergyValue();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(10, 29, 10)]    // no part of a first point
    [InlineData(10, 30, 11)]
    [InlineData(10, 81, 12.7)]  // smooth from there on
    [InlineData(10, 9999, 50)]  // stops at the maximum
    [InlineData(60, 9999, 60)]  // food may lift it above, time does not
    public void Refills_by_time_and_a_refresh_changes_nothing(float amount, int seconds, float expected)
    {
        game.Energy.SetEnergy(amount);
        Pass(seconds);
        Assert.Equal(expected, Energy, 0.001f);

        game.Energy.RefreshEnergy();

        using var next = game.StartAgain();
        Assert.Equal(expected, next.Energy.GetCurrentEnergyValue(), 0.001f);
    }

    [Theory]
    [InlineData(20, 20, 11)]    // the begun wait is kept
    [InlineData(50, 20, 40)]    // a full bar was not waiting
    [InlineData(20, 81, 12.7)]  // the fraction is not counted twice
    public void Spending_neither_loses_nor_gains_time(float amount, int secondsBefore, float tenSecondsLater)
    {
        game.Energy.SetEnergy(amount);
        Pass(secondsBefore);
        game.Energy.SpendEnergy(10);
        Pass(10);

        Assert.Equal(tenSecondsLater, Energy, 0.001f);
    }

    [Fact]
    public void An_empty_bar_refills_after_the_clock_was_set_back()
    {
        Assert.True(game.Energy.HasEnoughEnergy(50));
        game.Energy.SpendEnergy(50);
        Pass(-100_000_000);
        Assert.Equal(0, Energy);

        Pass(60);

        Assert.Equal(2, Energy);
    }

    [Theory]
    [InlineData(-60, 1)]
    [InlineData(180, 4)]   // halves go to the even neighbour
    [InlineData(540, 10)]
    [InlineData(3600, 70)]
    public void Waiting_has_a_price(int seconds, int coins)
        => Assert.Equal(coins, EnergyControlConfig.CoinsForTime(TimeSpan.FromSeconds(seconds)));

    private void Pass(int seconds) => game.Clock.ShiftCalendar(TimeSpan.FromSeconds(seconds));
}
