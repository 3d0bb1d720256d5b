namespace Vantaro;

/// <summary>The first network of interstitials. By itself it only writes to the log.</summary>
public class QVMoPub(Game game)
{
    public virtual void CreateInterstitial(string adId) => game.Debug.Log($"Create Interstitial {adId}");

    public virtual bool IsReady() => true;

    public virtual void Load() => game.Debug.Log("Load Interstitial");

    public virtual void Show() => game.Debug.Log("Show Interstitial");
}

/// <summary>No network serves a desktop, so no ad is ever ready.</summary>
public sealed class QVMoPubDesktop(Game game) : QVMoPub(game)
{
    public override bool IsReady() => false;
}

/// <summary>The second network, which is asked only when it has a key. A platform that has it overrides all three.</summary>
public class QVAmazonAds
{
    public virtual void LoadInterstitial(string appKey)
    {
    }

    public virtual bool IsReady() => false;

    public virtual void ShowInterstitial()
    {
    }
}
