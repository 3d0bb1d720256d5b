/*
 * A log with one entry per ad, each holding its own counters, plus two values for the log as a
 * whole. The records only store numbers; whoever shows an ad or handles a click has to raise them.
 */
namespace Vantaro.Records;

/// <summary>How often each ad was shown and clicked.</summary>
public sealed class InAppAdsLogModel : IRecord<InAppAdsLogModel>
{
    public List<AdLogModel> AdLog { get; init; } = [];
    public long LastSuccessfullsuccessPollUnixTimestamp { get; set; }
    public int LastInterstitialClick { get; set; }

    public static FieldList<InAppAdsLogModel> Fields => new()
    {
        { 1, r => r.AdLog },
        { 2, r => r.LastSuccessfullsuccessPollUnixTimestamp, (r, v) => r.LastSuccessfullsuccessPollUnixTimestamp = v },
        { 3, r => r.LastInterstitialClick, (r, v) => r.LastInterstitialClick = v },
    };
}

public sealed class AdLogModel : IRecord<AdLogModel>
{
    public string? AdLink { get; set; }
    public int TimesShown { get; set; }
    public int TimesClicked { get; set; }
    /// <summary>
    /// A new entry has 0 here, which is also what a click before the first game would give;
    /// TimesClicked tells the two apart.
    /// </summary>
    public int GamesPlayedWhenLastClick { get; set; }

    public static FieldList<AdLogModel> Fields => new()
    {
        { 1, r => r.AdLink, (r, v) => r.AdLink = v },
        { 2, r => r.TimesShown, (r, v) => r.TimesShown = v },
        { 3, r => r.TimesClicked, (r, v) => r.TimesClicked = v },
        { 4, r => r.GamesPlayedWhenLastClick, (r, v) => r.GamesPlayedWhenLastClick = v },
    };
}
