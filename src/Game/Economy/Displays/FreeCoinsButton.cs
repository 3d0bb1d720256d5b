/*
 * Gives the free coins button its look for ready and waiting, and its answers to a press.
 * FreeCoinsControl holds the flow: it checks the wallet on enabling and on each update, calls
 * ShowState only when readiness changes, and on a press calls either OnTooEarly or, once the
 * wallet has paid out, OnCollected.
 */
namespace Vantaro;

/// <summary>The main menu's free coins. An arrow points them out until the player knows them.</summary>
public sealed class FreeCoinsButton() : FreeCoinsControl("Collect In:\n")
{
    private const int MaxTimesToShowCollectCoins = 10;

    private readonly Sprite arrow = new Sprite("arrow-down") { Color = Palette.Yellow, DropColor = Palette.Ink }.Named("free coins arrow");
    private Particle2D particles = null!;

    protected override string ReadyText(int amount) => $"Collect {amount}";

    protected override void OnCreate()
    {
        particles = new Particle2D(Game.Config.Get<ParticlesConfig>().Sparkles, autoStart: false);
        arrow.MoveTo(new Vector2(0, -14), 0.5f, Ease.InOut).PingPong();
        Button.Icon = Game.Wallet.FreeCoinsCurrencyType.SpriteName;
        Button.With(new Column(0, Align.Start) { Offset = new Vector2(0, -52) }.With(arrow.Sized(44)), particles);
    }

    protected override void ShowState(bool isReady)
    {
        UITools.ChangeStyle(Button, isReady ? "Button.Affirmative" : "Button.No");
        Button.TextSize = isReady ? null : 24;
        // Worked out only when readiness changes, not on each update; the arrow shows up to a
        // count of 9 and stays away from 10 on.
        arrow.IsVisible = isReady && Game.PlayerSettings.Model.TimesCollectedFreeCoins < MaxTimesToShowCollectCoins;
    }

    protected override void OnCollected(int amount)
    {
        particles.Play();
        if (Game.Menu is not { } menu)
            return;

        // The counter that they fly to may not be among those of this screen.
        var (currency, header) = (Game.Wallet.FreeCoinsCurrencyType, menu.GetActiveHeaderType());
        menu.SetHeader(currency.Header);
        // The coins are in the wallet already, so the counter runs from the balance minus the
        // amount up to the balance; the former header returns only when that is done.
        menu.GetCoinControlForCurrency(currency).AnimateGetMoney(Button, amount, () => menu.SetHeader(header));
    }

    protected override void OnTooEarly()
    {
        var name = Game.SettingsUI.GetString($"{Game.Config.Get<MultiplayerRooms>().MultiplayerCurrencyType}");
        Game.Dialog.ShowOk($"Free {name} Unavailable", $"Free {name} available again for collection in {TimeLeft}", "Ok");
    }
}
