/*
 * Builds a menu screen from shared tiles, a player button and the shop counters. Build creates the
 * player button and OnEnter fills it, so Build has to run first. The counters call back into
 * OpenShop, and a press on the player button pushes the player settings.
 */
namespace Vantaro;

/// <summary>The start screen of the second menu, the home of the bare racket. Its back key leads to the main menu.</summary>
public sealed partial class PlainMenuLayer() : MenuScreen("Main")
{
    private readonly MainMenuTiles tiles = new();
    private PlayerButtonMain player = null!;

    protected override Widget Build()
    {
        player = new PlayerButtonMain(Add(new PlayerFace(Game)), () => Navigation.Push(Navigation.Layer<PlayerSettingsLayer>()));
        tiles.Career.Text = "LADDER";
        tiles.Career.Icon = "racket";
        ConnectTiles();
        return new Widget
        {
            Veil.FromLeft(),
            new ScreenHeader(),
            new Row(0, Align.Start) { player }.At(100, 14, 420, 68, Hang.TopLeft),
            ShopLayer.CreateCounters(this, OpenShop),
            new Label("BARE RACKET", TextStyles.Logo with { Size = 76 }, Align.Start).At(24, 112, 520, 88, Hang.Left),
        }.With(tiles.Build());
    }

    protected override void OnEnter()
    {
        // Filled on each entry, because the name or flag may have changed on a screen pushed from
        // here.
        player.Show(Game.PlayerSettings);
        Game.WinningsCaller.Activate();
    }

    protected override void OnBack() => Game.ScreenNavigation.LoadMain();

    private void OpenShop(ShopLayer.TabEnum tab)
    {
        var shop = Navigation.Layer<ShopLayer>();
        // The tab is chosen before the push, so the shop arrives with it already set.
        shop.ShowTab(tab);
        Navigation.Push(shop);
    }
}
