namespace Vantaro;

/// <summary>The main menu's share in ads: it allows the banner, has the bundle refreshed, and keeps the panel filled with it.</summary>
public sealed class MenuAds : GameComponent
{
    private Bundle? shown;

    public UIAdPanel Panel { get; } = new();

    protected override void OnCreate() => Game.Ads.CreateBanner();

    protected override void OnEnable()
    {
        Game.Ads.HideBanner(false);
        Game.AdBundle.TryToRefreshBundle();
    }

    protected override void Update()
    {
        if (ReferenceEquals(shown, Game.AdBundle.GetBundle()))
            return;
        shown = Game.AdBundle.GetBundle();
        Panel.Show(Game, shown);
    }
}
