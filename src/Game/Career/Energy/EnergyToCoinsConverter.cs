namespace Vantaro;

/// <summary>A button that trades energy for a chance at an event's coins, without a match.</summary>
/// <param name="coinsForWin">The prize of the event that is shown.</param>
public sealed class EnergyToCoinsConverter(Func<int> coinsForWin) : GameComponent
{
    private const float ChanceToWin = 0.5f;

    /// <summary>A double tap pays once.</summary>
    private const float DeafSeconds = 0.5f;

    private double deafUntil;

    /// <summary>What is seen of it; its owner puts it on a screen.</summary>
    public Button Button { get; } = new("", kind: ButtonKind.Teal, icon: "energy") { IsGuarded = true };

    public int EnergyCost { get; init; } = 10;
    public bool AlwaysWin { get; init; }
    public bool AlwaysLose { get; init; }

    /// <summary>Told the coins that a trade has brought, 0 for none.</summary>
    public Action<int>? OnConverted { get; init; }

    public void Convert()
    {
        if (Game.Clock.RealTime < deafUntil || !Game.Energy.HasEnoughEnergy(EnergyCost))
            return;
        deafUntil = Game.Clock.RealTime + DeafSeconds;
        var coins = AlwaysWin || (!AlwaysLose && Game.Random.NextSingle() < ChanceToWin) ? coinsForWin() : 0;
        Game.Wallet.AddCurrency(CurrencyType.Coins, coins);
        Game.Energy.SpendEnergy(EnergyCost);
        OnConverted?.Invoke(coins);

        var level = LevelProgressInfo.Of(Game);
        Game.LevelUp.DoShowLevelProgress(level, level);
    }

    protected override void OnCreate() => Button.OnPress = Convert;

    protected override void OnEnable() => Update();

    protected override void Update()
    {
        Button.IsEnabled = Game.Energy.HasEnoughEnergy(EnergyCost);
        Button.Text = (Button.IsEnabled, AlwaysWin, AlwaysLose) switch
        {
            (false, _, _) => "Unavailable",
            (_, true, false) => "Win",
            (_, false, true) => "Lose",
            _ => "Play",
        };
    }
}
