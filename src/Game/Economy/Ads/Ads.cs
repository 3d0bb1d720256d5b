using System.Globalization;

namespace Vantaro;

/// <summary>Decides whether the player is shown the ads of ad networks, and asks the networks for them.</summary>
public sealed class Ads(Game game)
{
    private bool interstitialCreated;
    private bool isBannerHidden;

    public QVMoPub MoPub { get => field ??= new QVMoPubDesktop(game); set; }

    public QVAmazonAds AmazonAds { get; set; } = new();

    /// <summary>The main menu has asked for the banner, and ads were allowed.</summary>
    public bool AdsShown { get; private set; }

    /// <summary>For a platform that has a banner.</summary>
    public bool IsBannerWanted => AdsShown && !isBannerHidden;

    public bool IsPromotedUser => GetIsPromotedUser(SavedTime.FromTicks(game.PlayerSettings.Model.CreationTime));

    public bool ShouldShowAds => !IsPromotedUser && !game.Inventory.IsOwned(PlayerInventory.Item.NoAds);

    private ConfigBase Config => game.ConfigBase;

    private bool IsAmazonReady => Config.ShouldShowAmazonAds && AmazonAds.IsReady();

    /// <summary>A profile that was made during the promotion never sees ads. Dates that can't be read mean no promotion.</summary>
    public bool GetIsPromotedUser(DateTime creationTime) => Config.NoAdsOnPromotionDay
        && DateTime.TryParse(Config.PromotionStart, CultureInfo.InvariantCulture, out var start)
        && DateTime.TryParse(Config.PromotionEnd, CultureInfo.InvariantCulture, out var end)
        && start < creationTime && creationTime < end;

    public void CreateInterstitial()
    {
        if (interstitialCreated || !ShouldShowAds)
            return;
        MoPub.CreateInterstitial(Config.InterstitialAdId);
        interstitialCreated = true;
    }

    public void LoadInterstitial()
    {
        if (!ShouldShowAds)
            return;
        if (Config.ShouldShowAmazonAds)
            AmazonAds.LoadInterstitial(Config.AmazonAppKey);
        MoPub.Load();
    }

    public bool IsInterstitialReady() => MoPub.IsReady() || IsAmazonReady;

    /// <summary>When none is ready, one is loaded for the next time.</summary>
    public void ShowInterstitial()
    {
        if (!ShouldShowAds)
            return;
        if (!IsInterstitialReady())
            LoadInterstitial();
        else if (IsAmazonReady)
            AmazonAds.ShowInterstitial();
        else
            MoPub.Show();
    }

    public void CreateBanner() => AdsShown |= ShouldShowAds;

    public void HideBanner(bool hideBanner) => isBannerHidden = hideBanner;
}

/// <summary>Keeps the banner away for as long as its screen is shown.</summary>
public sealed class BannerHider : GameComponent
{
    protected override void OnEnable() => Game.Ads.HideBanner(true);

    protected override void OnDisable() => Game.Ads.HideBanner(false);
}
