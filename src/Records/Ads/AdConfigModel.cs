/*
 * Plain data for one ad, with a numbered table of accessors that lets general record code read and
 * fill it without knowing the type. Nothing here lowers the weight or checks a range; that is left
 * to the code that uses the record.
 */
namespace Vantaro.Records;

/// <summary>An ad of the ad panel. Its weight sinks towards the minimum as it is shown and clicked.</summary>
public sealed class AdConfigModel : IRecord<AdConfigModel>
{
    public string? ActionLink { get; set; }
    /// <summary>
    /// A new record starts as AppLink, whose value is 0.
    /// </summary>
    public ActionLinkType LinkType { get; set; }
    public string? IconImage { get; set; }
    public string? BadgeImage { get; set; }
    public float Weight { get; set; }
    public float MinWeight { get; set; }
    public int ImpressionsToMinWeight { get; set; }
    public int ClicksToMinWeight { get; set; }
    public int GroupIndex { get; set; }

    /// <summary>
    /// Both lambdas of an entry must name the same property, or a value would be read from one and
    /// put into another.
    /// </summary>
    public static FieldList<AdConfigModel> Fields => new()
    {
        { 1, r => r.ActionLink, (r, v) => r.ActionLink = v },
        { 2, r => r.LinkType, (r, v) => r.LinkType = v },
        { 3, r => r.IconImage, (r, v) => r.IconImage = v },
        { 4, r => r.BadgeImage, (r, v) => r.BadgeImage = v },
        { 5, r => r.Weight, (r, v) => r.Weight = v },
        { 6, r => r.MinWeight, (r, v) => r.MinWeight = v },
        { 7, r => r.ImpressionsToMinWeight, (r, v) => r.ImpressionsToMinWeight = v },
        { 8, r => r.ClicksToMinWeight, (r, v) => r.ClicksToMinWeight = v },
        { 9, r => r.GroupIndex, (r, v) => r.GroupIndex = v },
    };
}
