namespace Vantaro;

/// <summary>The menu's gift: gold while the daily spin is due, else calm, with the time until the next.</summary>
public sealed class DailyGiftButton : GameComponent
{
    private readonly PresentTween swelling = new(maxSize: 1.04f);
    private readonly CountdownText countdown = new();

    public DailyGiftButton(Action onPress) => Button = new Button("", onPress, icon: "present") { TextSize = 32 }.With(swelling);

    public Button Button { get; }

    protected override void OnEnable() => Update();

    protected override void Update()
    {
        var isDue = Game.Wallet.IsDailyCoinsActive;
        Button.Text = isDue ? "DAILY SPIN" : "DAILY PRIZE";
        Button.Detail = isDue ? "" : countdown.For(Game.Wallet.TimeTillDailyCoinsActive);
        Button.Kind = isDue ? ButtonKind.Gold : ButtonKind.Navy;
        swelling.IsVisible = isDue;
        if (!isDue)
            Button.Scale = 1;
    }
}
