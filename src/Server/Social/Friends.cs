/*
 * Serves the friend endpoints from the links table, where a pair of players has one row per
 * direction. Met makes or refreshes both rows; everything else here only reads or updates them, so
 * players who haven't met can neither invite nor give. The reading endpoints join the caller's row
 * with its mirror and filter by one of the condition constants. Request is the writing one: it
 * locks the caller and the receivers, then calls Invite or Give for each, and these check the
 * link, update it and leave a message through Inbox.
 */
namespace Vantaro.Server;

/// <summary>Two players who have met in a match have a link each way. They are friends once each has invited the other.</summary>
public sealed class Friends(Database database, ServerConfig config)
{
    private const int PageLength = 10;
    private const int MaxReceivers = 10;
    private const int MaxListed = 200;
    private const int DaySeconds = 24 * 60 * 60;

    /// <summary>Those whom the caller has met and who have an account: "own" is the caller's link, "back" theirs.</summary>
    private const string Known = """
        links own
        join links back on back.player = own.other and back.other = own.player
        join accounts on accounts.player = own.other
        """;

    private const string AreFriends = "own.player = @Player and own.invited = 1 and back.invited = 1";
    /// <summary>
    /// Looks at the caller's side alone, so it also takes in those who have invited the caller and
    /// still wait for an answer.
    /// </summary>
    private const string IsInvitable = "own.player = @Player and own.invited = 0";

    public Endpoint[] Endpoints =>
    [
        new(ServerPaths.InvitableFriends, Needs.Account, GetInvitable),
        new(ServerPaths.PlayingFriends, Needs.Account, call => List(call, AreFriends, "own.gift_day", MaxListed)),
        new(ServerPaths.FriendProfiles, Needs.Account, GetProfiles),
        new(ServerPaths.SocialRequest, Needs.Account, Request),
    ];

    /// <summary>
    /// A conflict changes met_at alone, so players who meet again keep their invitations and gift
    /// days.
    /// </summary>
    public Task Met(long one, long other, long now) => database.Write([one, other], sql => sql.Run("""
        insert into links (player, other, met_at) values (@one, @other, @now), (@other, @one, @now)
        on conflict (player, other) do update set met_at = @now
        """, new { one, other, now }));

    private Task<Reply> GetInvitable(Call call)
    {
        // Three pages make a limit of 30 rows, and the highest page count, 200 / 10 = 20, makes
        // 200.
        var pages = call.Number("pages", otherwise: 1, 1, MaxListed / PageLength);
        // Those who have already invited the caller come first, then the latest met.
        return List(call, IsInvitable, "back.invited desc, own.met_at desc", pages * PageLength);
    }

    /// <summary>
    /// The condition and the order become part of the SQL text, so they must be constants from this
    /// class; what the caller sends goes in as parameters.
    /// </summary>
    private Task<Reply> List(Call call, string condition, string order, int count) => database.Read(sql =>
    {
        var rows = sql.All<(long Id, string Name)>(
            $"select own.other, name from {Known} where {condition} order by {order}, name_key limit @count", new { call.Player, count });
        var friends = rows.Select(row => new InvitableFriends.InvitableFriend
        {
            Id = $"{row.Id}",
            Name = row.Name,
            Picture = new() { Data = new() { Url = Portraits.AddressOf(row.Id) } },
        });
        return Reply.Record(new InvitableFriends { Data = [.. friends] });
    });

    /// <summary>Whatever files are asked for, a friend sees the career alone.</summary>
    private Task<Reply> GetProfiles(Call call) => database.Read(sql =>
    {
        var wantsCareer = call.Http.Request.Query["filename"].Contains(config.CareerFile);
        // The left join keeps friends who have no save; they are listed with no files.
        var rows = sql.All<(long Id, string Name, string? Career)>($"""
            select own.other, name, career from {Known} left join saves on saves.player = own.other
            where {AreFriends} order by name_key limit {MaxListed}
            """, new { call.Player });
        var profiles = rows.Select(row => new FriendsProfiles.FriendProfileData
        {
            Id = $"{row.Id}",
            Name = row.Name,
            Picture = PictureOf(row.Id),
            Files = wantsCareer && row.Career is { Length: > 0 } ? [new() { Key = config.CareerFile, Data = row.Career }] : [],
        });
        return Reply.Record(new FriendsProfiles
        {
            MyId = $"{call.Player}",
            MyName = Accounts.NameOf(sql, call.Player),
            MyPicture = PictureOf(call.Player),
            Profiles = [.. profiles],
        });
    });

    private static FriendsProfiles.Picture PictureOf(long player) => new() { Data = new() { Url = Portraits.AddressOf(player) } };

    /// <summary>Fails when nobody got anything, so that the game takes no price.</summary>
    private Task<Reply> Request(Call call)
    {
        var receivers = call.Numbers("userIds", MaxReceivers);
        // Null stands for an invitation. A gift must be a key of the config, because it is stored
        // as the message's kind and looked up again when the inbox is read.
        var gift = call.Text("actionType") switch
        {
            "" => null,
            "send" => config.Gifts.ContainsKey(call.Text("objectId")) ? call.Text("objectId") : throw Call.Malformed("objectId"),
            _ => throw Call.Malformed("actionType"),
        };
        // With both sides locked, two players who invite each other at the same moment take turns,
        // and the second sees the first's invitation.
        return database.Write([call.Player, .. receivers], sql =>
        {
            Nonces.Spend(sql, call);
            var hasDelivered = false;
            // The operator doesn't short-circuit: every receiver is tried, and one delivery is
            // enough for success. An id that comes twice finds its link already updated and adds
            // nothing.
            foreach (var other in receivers)
                hasDelivered |= gift is null ? Invite(sql, call, other) : Give(sql, call, other, gift);
            return Reply.Outcome(hasDelivered);
        });
    }

    private static bool Invite(Sql sql, Call call, long other)
    {
        var link = new { call.Player, other };
        // No row gives null: they haven't met, the other has no account, or the caller has invited
        // them before. Otherwise the value tells whether the other invited first.
        if (sql.One<long?>($"select back.invited from {Known} where {IsInvitable} and own.other = @other", link) is not { } invitedFirst)
            return false;

        sql.Run("update links set invited = 1 where player = @Player and other = @other", link);
        // An invitation that answers one completes the friendship, so the other gets that news
        // instead of an invitation.
        Inbox.Deliver(sql, other, call.Player, invitedFirst == 1 ? Inbox.Friendship : Inbox.Invitation, call.Now);
        return true;
    }

    /// <summary>One gift for each friend and UTC day.</summary>
    private static bool Give(Sql sql, Call call, long other, string gift)
    {
        // Whole division numbers the days: second 86,399 is in day 0 and second 86,400 in day 1.
        var link = new { call.Player, other, day = call.Now / DaySeconds };
        // The day is kept on the giver's own row, so a gift from A to B doesn't use up B's gift to
        // A.
        if (sql.One<long>($"select count(*) from {Known} where {AreFriends} and own.other = @other and own.gift_day < @day", link) == 0)
            return false;

        sql.Run("update links set gift_day = @day where player = @Player and other = @other", link);
        Inbox.Deliver(sql, other, call.Player, gift, call.Now);
        return true;
    }
}
