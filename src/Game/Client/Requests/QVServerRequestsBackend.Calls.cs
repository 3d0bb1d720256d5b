/*
 * Gives the game's server calls a typed method each, all of which end in Run, where the player id
 * and nonce are fetched if the request needs them and the callback follows. Messages and the two
 * Facebook friend lists go through RunCached first, which marks the request so that its reply is
 * kept in memory and may answer the same call again until its lifetime is over.
 */
namespace Vantaro;

public sealed partial class QVServerRequestsBackend
{
    private static TimeSpan MessagesLifetime => TimeSpan.FromMinutes(10);
    private static TimeSpan FriendsLifetime => TimeSpan.FromSeconds(30);

    public void GetActiveCompetition(ActiveCompetitionRequest request, Action<ActiveCompetitionRequest>? onComplete)
        => Run(request, onComplete);

    public void GetCompetitionLeaderboards(LeaderboardsRequest request, Action<LeaderboardsRequest>? onComplete)
        => Run(request, onComplete);

    public void GetSegmentedCompetitionLeaderboards(SegmentedLeaderboardsRequest request, Action<SegmentedLeaderboardsRequest>? onComplete)
        => Run(request, onComplete);

    public void GetPlayerPositionList(GetPlayerPositionsRequest request, Action<GetPlayerPositionsRequest>? onComplete)
        => Run(request, onComplete);

    public void UpdateUser(UpdateRequest request, Action<UpdateRequest>? onComplete) => Run(request, onComplete);

    public void GetPrizes(GetPrizesRequest request, Action<GetPrizesRequest>? onComplete) => Run(request, onComplete);

    public void GetCombinationPrizes(GetPrizesRequestCombinationLead request, Action<GetPrizesRequestCombinationLead>? onComplete)
        => Run(request, onComplete);

    public void AckPrizes(AckPrizesRequest request, Action<AckPrizesRequest>? onComplete) => Run(request, onComplete);

    public void GetMessagesForPlayer(QVServerPlayerMessages request, Action<QVServerPlayerMessages>? onComplete)
        => RunCached(request, MessagesLifetime, onComplete);

    public void MarkMessagesAsRead(QVServerMarkMessagesAsRead request, Action<QVServerMarkMessagesAsRead>? onComplete)
        => Run(request, onComplete);

    public void GetFacebookInvites(FacebookInviteFriends request, Action<FacebookInviteFriends>? onComplete)
        => RunCached(request, FriendsLifetime, onComplete);

    public void GetFacebookPlayers(FacebookPlayingFriends request, Action<FacebookPlayingFriends>? onComplete)
        => RunCached(request, FriendsLifetime, onComplete);

    public void GetFriendProfiles(QVServerGetFriendProfiles request, Action<QVServerGetFriendProfiles>? onComplete)
        => Run(request, onComplete);

    /// <summary>
    /// Hands back the task, so the caller can keep hold of the running call. Run ends a cloud sync
    /// request as NotSent when the id it got isn't CachedPlayerId.
    /// </summary>
    public ResumableTask GetCSData(CloudSyncRequest request, Action<CloudSyncRequest>? onComplete) => Run(request, onComplete);

    /// <summary>
    /// The update is itself a CloudSyncRequest, so it passes the same check of the player id, and
    /// the callback receives it as the base type.
    /// </summary>
    public void UpdateCSData(UpdateCloudSyncDataRequest request, Action<CloudSyncRequest>? onComplete) => GetCSData(request, onComplete);

    private void RunCached<TRequest>(TRequest request, TimeSpan lifetime, Action<TRequest>? onComplete) where TRequest : ServerRequest
    {
        // Both are set before Run, since the request may look into the cache before Run returns.
        // They overwrite what the caller chose, but CacheGetStrategy stays the caller's.
        request.Cache = CacheStategy.GetFromCache;
        request.CacheTimeToLive = lifetime;
        Run(request, onComplete);
    }
}
