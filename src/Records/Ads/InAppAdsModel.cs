/*
 * Groups two kinds of ads, those of the panel and those that fill the screen, with the settings
 * they share.
 */
namespace Vantaro.Records;

/// <summary>The ads of one ad bundle.</summary>
public sealed class InAppAdsModel : IRecord<InAppAdsModel>
{
    public List<AdConfigModel> AdConfig { get; init; } = [];
    public long SecondsTillPoll { get; set; }
    public string? ServerURL { get; set; }
    public string? CampaignName { get; set; }
    public int ColumnsTip { get; set; }
    public List<MessageAdConfigModel> AdMessageConfig { get; init; } = [];

    /// <summary>
    /// Entries 1 and 6 have no setter because their lists are init-only: a reader has to fill the
    /// existing list, not replace it.
    /// </summary>
    public static FieldList<InAppAdsModel> Fields => new()
    {
        { 1, r => r.AdConfig },
        { 2, r => r.SecondsTillPoll, (r, v) => r.SecondsTillPoll = v },
        { 3, r => r.ServerURL, (r, v) => r.ServerURL = v },
        { 4, r => r.CampaignName, (r, v) => r.CampaignName = v },
        { 5, r => r.ColumnsTip, (r, v) => r.ColumnsTip = v },
        { 6, r => r.AdMessageConfig },
    };
}
