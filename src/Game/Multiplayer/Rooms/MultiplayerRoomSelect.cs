namespace Vantaro;

/// <summary>The screen on which the stake is chosen. Its first visit brings the tokens to start with.</summary>
public sealed class MultiplayerRoomSelect() : MenuScreen("Rooms")
{
    private const int WelcomeTokens = 150;

    private CurrencyType Currency => Game.Config.Get<MultiplayerRooms>().MultiplayerCurrencyType;

    protected override Widget Build()
    {
        var screen = new Widget
        {
            new Veil(0.72f),
            new ScreenHeader("CHOOSE A ROOM"),
            Add(new MultiplayerRoomsCreate(Game)).View.At(0, 88, 1280, 620, Hang.Wide),
        };
        // The second menu has no header of its own.
        if (Game.Menu is null)
        {
            var store = new CurrencyStoreRequest(Currency);
            var tokens = new TableTennisCoinController(Currency, onClickToAddCoins: () => Navigation.Open(store));
            screen.Add(new Row(0, Align.End) { Add(tokens).Pill }.At(956, 26, 300, 44, Hang.TopRight));
        }
        return screen;
    }

    protected override void OnCreate() => Game.WinningsCaller.Activate();

    protected override void OnEnter()
    {
        if (Game.PlayerSettings.Model.MultiplayerTutorialShown)
            return;
        var text = $"Compeate in online ranked matches for great weekly prizes! Here is a {WelcomeTokens} tokens to get you started!";
        Game.TrainerDialog.ShowOk("Welcome to Multiplayer", text, "Ok", _ => GiveWelcomeTokens());
    }

    /// <summary>The wallet's save writes the mark too, so that closing the game neither loses the gift nor doubles it.</summary>
    private void GiveWelcomeTokens()
    {
        Game.PlayerSettings.Model.MultiplayerTutorialShown = true;
        Game.Wallet.AddCurrency(Currency, WelcomeTokens);
        Game.Audio.Play("purchase");
        Game.TrainerDialog.Close();
    }
}
