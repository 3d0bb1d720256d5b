namespace Vantaro;

public sealed class FacebookInviteFriends(Game game) : ProtoRequestPid<InvitableFriends>(game)
{
    protected override string Path => Constants.FBInvitableFriendsPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url).AddParams("pages", Constants.FbInvitePagesToFetch);
}

public sealed class FacebookPlayingFriends(Game game) : ProtoRequestPid<InvitableFriends>(game)
{
    protected override string Path => Constants.FBPlayingFriendsPath;
}

/// <param name="files">The names of the saved files that are wanted of each friend.</param>
public sealed class QVServerGetFriendProfiles(Game game, IReadOnlyList<string> files) : ProtoRequestPid<FriendsProfiles>(game)
{
    protected override string Path => Constants.GetFriendProfilesPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url).AddParams("filename", files);
}

/// <param name="UserIds">Joined with ",".</param>
/// <param name="ActionType">Empty for an invitation, "send" for a gift.</param>
/// <param name="ObjectId">Which gift; empty for an invitation.</param>
public sealed record FriendRequestData(string Message, string UserIds, string ActionType, string ObjectId);

/// <summary>Invites friends or sends them a gift. The words that they read are the server's.</summary>
public sealed class SocialRequest(Game game, FriendRequestData data) : ProtoRequestPid<StatusMessage>(game), INonceRequest
{
    public string Nonce { get; set; } = "";

    protected override string Path => ServerPaths.SocialRequest;

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url).AddParams("nonce", Nonce)
        .AddParams("userIds", data.UserIds).AddParams("actionType", data.ActionType).AddParams("objectId", data.ObjectId);
}

public sealed class QVServerPlayerMessages(Game game) : ProtoRequestPid<ServerMessages>(game)
{
    protected override string Path => Constants.PlayerGetMessagesPath;
}

/// <param name="requestIds">Joined with ", ".</param>
public sealed class QVServerMarkMessagesAsRead(Game game, string requestIds) : ProtoRequestPid<StatusMessage>(game)
{
    protected override string Path => Constants.MarkMessageReadPath;

    protected override UrlBuilder AddParams(UrlBuilder url) => base.AddParams(url).AddParams("requestIds", requestIds);
}
