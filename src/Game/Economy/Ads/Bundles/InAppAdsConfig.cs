/*
 * Holds the shipped ads as configuration, and ToProtoModel puts them into the same model that a
 * downloaded archive decodes to, so AdBundle treats both alike.
 */
namespace Vantaro;

/// <summary>The bundle of ads that ships with the game.</summary>
public sealed record InAppAdsConfig
{
    /// <summary>Empty for the named server.</summary>
    public required string ServerURL { get; init; }

    /// <summary>
    /// Becomes SecondsTillPoll, where 0 or less makes AdBundle wait its usual 43200 seconds.
    /// </summary>
    public required int SecondsBetweenPolls { get; init; }
    public required string CampaignName { get; init; }
    public required int ColumnsTip { get; init; }
    public required ImmutableArray<AdConfigModel> AdConfigDao { get; init; }
    public required ImmutableArray<MessageAdConfigModel> AdMessageConfigDao { get; init; }

    public InAppAdsModel ToProtoModel() => new()
    {
        AdConfig = [.. AdConfigDao],
        AdMessageConfig = [.. AdMessageConfigDao],
        SecondsTillPoll = SecondsBetweenPolls,
        ServerURL = ServerURL,
        CampaignName = CampaignName,
        ColumnsTip = ColumnsTip,
    };
}
