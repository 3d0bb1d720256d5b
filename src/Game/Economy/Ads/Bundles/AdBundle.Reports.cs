/*
 * Turns the counts in the ad log into chances of being drawn. ChooseAdsToDisplay orders ads by
 * GetWeight, and the report methods raise the counts that later draws read. Clicks of both kinds
 * of ad meet in AdClick, which checks the link before a store is opened.
 */
namespace Vantaro;

// An ad that has been seen and clicked often makes way for the others.
public sealed partial class AdBundle
{
    private const int LongestLink = 150;

    /// <summary>
    /// The greater of the two shares counts. With Weight 10, MinWeight 2 and a limit of 100
    /// showings, 50 showings give 6, and 100 or more give 2. A limit of 0 or less never wears the
    /// ad.
    /// </summary>
    public float GetWeight(AdConfigModel ad)
    {
        var log = game.AdLog.LogForAd(ad);
        var worn = Math.Max(Share(log.TimesShown, ad.ImpressionsToMinWeight), Share(log.TimesClicked, ad.ClicksToMinWeight));
        return float.Lerp(ad.Weight, ad.MinWeight, Math.Clamp(worn, 0, 1));

        static float Share(int count, int limit) => limit > 0 ? (float)count / limit : 0;
    }

    /// <summary>All of the ads, drawn one after another by their weights.</summary>
    public List<AdConfigModel> ChooseAdsToDisplay(IEnumerable<AdConfigModel> ads)
    {
        var available = ads.Select(ad => (Ad: ad, Weight: GetWeight(ad))).ToList();
        var chosen = new List<AdConfigModel>();
        while (available.Count > 0)
        {
            var left = game.Random.NextSingle() * available.Sum(each => each.Weight);
            var index = 0;
            // Weights 3 and 1 with a draw of 3.2 leave 0.2 after the first, so the second is
            // taken. Stopping at the last index keeps rounding from running past the end.
            while (index < available.Count - 1 && (left -= available[index].Weight) > 0)
                index++;
            chosen.Add(available[index].Ad);
            // The last entry fills the gap, as the order of the rest doesn't affect their chances.
            available[index] = available[^1];
            available.RemoveAt(available.Count - 1);
        }
        return chosen;
    }

    public void ReportShown(MessageAdConfigModel ad)
    {
        game.AdLog.LogForAd(ad).TimesShown++;
        game.AdLog.Save();
    }

    public void ReportShownAds(IEnumerable<AdConfigModel> ads)
    {
        foreach (var ad in ads)
            game.AdLog.LogForAd(ad).TimesShown++;
        game.AdLog.Save();
    }

    public void ReportAdClick(AdConfigModel ad) => AdClick(ad.LinkType, ad.ActionLink, game.AdLog.LogForAd(ad));

    public void ReportAdClick(MessageAdConfigModel ad) => AdClick(ad.LinkType, ad.ActionLink, game.AdLog.LogForAd(ad));

    /// <summary>A link comes from a server, so it may be a store's id or a publisher's name and nothing else.</summary>
    private static bool IsId(string link)
        => link.Length is > 0 and <= LongestLink && char.IsLetterOrDigit(link[0])
            && link.All(letter => char.IsLetterOrDigit(letter) || letter is '.' or '_' or '-' or ' ');

    private void AdClick(ActionLinkType linkType, string? link, AdLogModel log)
    {
        if (link is null || !IsId(link))
            return;
        if (linkType == ActionLinkType.AppLink)
            game.SupportMenu.OpenStoreUrl(link, game.ConfigBase.RateProvider);
        else if (linkType == ActionLinkType.PublisherLink)
            game.SupportMenu.OpenPublisherStoreUrl(link, game.ConfigBase.RateProvider);

        if (!game.SupportMenu.IsNetworkConnected())
            return;
        // Reached only with a network, and also for a link type that opens nothing.
        log.TimesClicked++;
        game.AdLog.Save();
    }
}
