/*
 * Builds the calls that read leaderboards, read prizes and acknowledge prizes. A concrete board or
 * prize request supplies its path and, in AddParams, picks the board or the prize parameters; the
 * shared base writes them. The reply type it passes as T also decides whether the segment
 * parameters are sent. The acknowledgement stands apart and adds nothing to the parameters of its
 * own base.
 */
namespace Vantaro;

/// <summary>What the calls for leaderboards and for their prizes share.</summary>
/// <param name="sR">The player's level for a board, his rating for prizes.</param>
/// <param name="country">The lower-case name of the player's country.</param>
public abstract class BoardRequest<T>(Game game, int sR, string country) : ProtoRequestPid<T>(game) where T : class, IRecord<T>, new()
{
    public int TopEntries { get; init; } = 5;

    /// <summary>Boards only: the competition to show; the running one when negative.</summary>
    public int Comp { get; init; } = -1;

    /// <summary>Boards only: how many rows around the player's; the server decides when negative.</summary>
    public int E { get; init; } = 10;

    /// <summary>
    /// Follows from the reply type alone, so the two prize requests, which share one path, still
    /// differ in leadType and maxEntriesPerLead.
    /// </summary>
    private static bool IsSegmented => typeof(T) == typeof(CombinationLeads);

    /// <summary>
    /// With the defaults, Comp at -1 leaves comp out, while E sends e=10.
    /// </summary>
    protected UrlBuilder AddBoardParams(UrlBuilder url)
    {
        AddPlayer(url).AddParams("res", "protobuf").AddParams("distAroundPlayer", "true").AddParams("topEntries", TopEntries);
        return AddSegments(url).AddParams("leadTotalEntries", "true").AddParams("lv", Constants.LeadVersion)
            .AddUnlessNegative("comp", Comp).AddUnlessNegative("e", E);
    }

    protected UrlBuilder AddPrizeParams(UrlBuilder url)
    {
        AddPlayer(url).AddParams("distAroundPlayer", "true").AddParams("topEntries", TopEntries).AddParams("leadTotalEntries", "true");
        return AddSegments(url).AddParams("leadType", IsSegmented ? "segmented" : "nonsegmented");
    }

    /// <summary>
    /// Must call base.AddParams, not AddParams: the subclasses override that to come back here
    /// through AddBoardParams or AddPrizeParams, so a virtual call would recurse without end.
    /// </summary>
    private UrlBuilder AddPlayer(UrlBuilder url) => base.AddParams(url).AddParams("sR", sR).AddParams("country", country);

    private UrlBuilder AddSegments(UrlBuilder url) => IsSegmented ? url.AddParams("maxEntriesPerLead", Constants.MaxEntriesPerLead) : url;
}

public sealed class LeaderboardsRequest(Game game, int sR, string country) : BoardRequest<Lead>(game, sR, country)
{
    protected override string Path => Constants.LeadUrlPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => AddBoardParams(url);
}

public sealed class SegmentedLeaderboardsRequest(Game game, int sR, string country) : BoardRequest<CombinationLeads>(game, sR, country)
{
    protected override string Path => Constants.GetSegmentedLeaderboards;

    protected override UrlBuilder AddParams(UrlBuilder url) => AddBoardParams(url);
}

public sealed class GetPrizesRequest(Game game, int sR, string country) : BoardRequest<Lead>(game, sR, country)
{
    protected override string Path => Constants.GetPrizesUrlPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => AddPrizeParams(url);
}

public sealed class GetPrizesRequestCombinationLead(Game game, int sR, string country) : BoardRequest<CombinationLeads>(game, sR, country)
{
    protected override string Path => Constants.GetPrizesUrlPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => AddPrizeParams(url);
}

public sealed class AckPrizesRequest(Game game) : ProtoRequestPid<StatusMessage>(game)
{
    protected override string Path => Constants.AckPrizesUrlPath;
}
