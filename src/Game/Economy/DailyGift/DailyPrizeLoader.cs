namespace Vantaro;

/// <summary>Brings up the daily spin when the game comes back from the background and a new day's coins are due.</summary>
public sealed class DailyPrizeLoader(DailySpinLayer dailyPrize) : GameComponent
{
    public void Recheck() => Game.Navigation.WhenFree(() =>
    {
        if (Game.Wallet.IsDailyCoinsActive && !Game.Navigation.ContainsLayer(dailyPrize))
            Game.Navigation.Push(dailyPrize);
    });

    protected override void OnPause(bool isPaused)
    {
        if (!isPaused)
            Recheck();
    }
}
