/*
 * Checks invitations, gifts, the inbox and the profiles of friends by calls of several players to
 * one test server. Players must have met, which server.Met records, before an invitation is
 * accepted, and they are friends once both have sent one. Befriend takes these steps for the tests
 * that start from a friendship. It leaves two messages in each inbox, and those tests count on
 * them.
 */
using System.Net;

namespace Vantaro.Tests;

public sealed class SocialTests : ServerTests
{
    [Theory, MemberData(nameof(Kinds))]
    public void Two_who_have_met_become_friends_by_inviting_each_other(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var (ada, bob) = (SignUp(server, "Ada"), SignUp(server, "Bob"));
        var eve = SignUp(server, "Eve");
        // Nobody can invite a player they haven't met.
        Assert.False(ada.Send(bob.Id));
        server.Met(ada.Id, bob.Id);
        // Sets the two meetings apart in time, so that the order of the list can be checked: Eve,
        // met last, comes first. The player without an account is not listed.
        server.Clock.Advance(TimeSpan.FromMinutes(1));
        server.Met(eve.Id, bob.Id);
        server.Met(bob.Id, new TestPlayer(server).Id);
        Assert.Equal(["Eve", "Ada"], Names(bob, ServerPaths.InvitableFriends));

        Assert.True(ada.Send(bob.Id));
        // A repeated invitation is refused, and so are gifts either way while only one side has
        // invited. None of these leaves a message, as Bob's inbox shows at the end.
        Assert.False(ada.Send(bob.Id));
        Assert.False(ada.Send(bob.Id, "coins"));
        Assert.False(bob.Send(ada.Id, "coins"));
        // The open invitation moves Ada ahead of Eve, though Eve was met later.
        Assert.Equal(["Ada", "Eve"], Names(bob, ServerPaths.InvitableFriends));
        Assert.Empty(Names(ada, ServerPaths.PlayingFriends));

        Assert.True(bob.Send(ada.Id));
        Assert.Equal(["Bob"], Names(ada, ServerPaths.PlayingFriends));
        Assert.Equal(["Eve"], Names(bob, ServerPaths.InvitableFriends));
        Assert.Equal(["welcome Vantaro", "invite Ada"], bob.Inbox().Select(message => $"{message.Type} {message.Sender!.Name}"));
    }

    [Theory, MemberData(nameof(Kinds))]
    public void A_friend_gets_one_gift_a_day_however_many_are_sent_at_once(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var (ada, bob) = Befriend(server);

        // Both ways at once, which would deadlock if each locked the own row first.
        var sent = AtOnce(caller => caller % 2 == 0 ? ada.Send(bob.Id, "energy") : bob.Send(ada.Id, "energy"));
        server.Clock.Advance(TimeSpan.FromHours(12));
        // Bob is named twice and Ada names herself, but the call succeeds and Bob gets just one
        // more gift.
        Assert.True(ada.Send($"{bob.Id},{bob.Id},{ada.Id}", "cinema"));

        // One of the 16 calls each way gets through.
        Assert.Equal(2, sent.Count(success => success));
        // Skips the welcome and the invitation that Befriend has left.
        var gifts = bob.Inbox().Skip(2).Select(message => message.Attachments.Single());
        // The sum prints whichever of the two arguments is set, as the other is zero.
        Assert.Equal(
            ["AcceptGift 10 0 0", "AcceptSocial 0.5 0.15"],
            gifts.Select(gift => $"{gift.FunctionKey} {string.Join(' ', gift.Args.Select(arg => arg.IntArg + arg.FloatArg))}"));
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Messages_are_marked_all_or_none_and_for_one_install_alone(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var (ada, bob) = Befriend(server);
        // The same account on two installs.
        TestPlayer[] devices = [bob, new TestPlayer(server).LogIn("Bob")];
        var ids = string.Join(", ", bob.Inbox().Select(message => message.RequestId));

        Assert.False(Mark(ada, ids));
        // A single message of somebody else's makes the whole list fail, so Bob's two stay unread.
        Assert.False(Mark(bob, $"{ids}, {ada.Inbox()[0].RequestId}"));
        Assert.Equal(2, bob.Inbox().Count);

        var marked = AtOnce(caller => Mark(devices[caller % 2], ids));

        // Callers 0 and 1 use different devices, and just one of these may succeed. All later
        // calls must match the first of their device: the winner may repeat its call, the other is
        // refused each time.
        Assert.NotEqual(marked[0], marked[1]);
        Assert.All(marked.Index(), mark => Assert.Equal(marked[mark.Index % 2], mark.Item));
        Assert.Empty(bob.Inbox());
        Assert.Equal(2, ada.Inbox().Count);

        static bool Mark(TestPlayer player, string ids) => player.Call(ServerPaths.MarkAsRead, $"requestIds={ids}").IsSuccess;
    }

    [Theory, MemberData(nameof(Kinds))]
    public void Only_friends_see_a_career_and_nobody_another_file(DatabaseKind kind)
    {
        using var server = new TestServer(kind);
        var (ada, bob) = Befriend(server);
        var eve = SignUp(server, "Eve");
        server.Met(eve.Id, bob.Id);
        // Bob doesn't answer, so Eve has met and invited him but is no friend, and gets no profile
        // below.
        eve.Send(bob.Id);
        bob.Save(0, "a", ("player.bytes", [1]), ("cs.bytes", [2]));
        const string Query = "filename=player.bytes&filename=cs.bytes";

        var profiles = ada.Call(ServerPaths.FriendProfiles, Query).As<FriendsProfiles>();

        Assert.Equal((ada.Id, "Ada"), (profiles.MyId, profiles.MyName));
        // Both files were asked for and Bob has saved both, but even a friend is given cs.bytes
        // only.
        var file = Assert.Single(Assert.Single(profiles.Profiles).Files);
        Assert.Equal(("cs.bytes", "Ag=="), (file.Key, file.Data));
        Assert.Empty(eve.Call(ServerPaths.FriendProfiles, Query).As<FriendsProfiles>().Profiles);
        var stranger = new TestPlayer(server).Call(ServerPaths.FriendProfiles, Query);
        Assert.Equal((HttpStatusCode.Forbidden, "100"), (stranger.Status, stranger.Text));
    }

    private static TestPlayer SignUp(TestServer server, string name) => new TestPlayer(server).SignUp(name);

    private static (TestPlayer Ada, TestPlayer Bob) Befriend(TestServer server)
    {
        var (ada, bob) = (SignUp(server, "Ada"), SignUp(server, "Bob"));
        server.Met(ada.Id, bob.Id);
        // Has to come after Met, or the first invitation would be refused.
        Assert.True(ada.Send(bob.Id) && bob.Send(ada.Id));
        return (ada, bob);
    }

    /// <summary>
    /// Serves the list of friends too, whose reply is read as the same record.
    /// </summary>
    private static IEnumerable<string?> Names(TestPlayer player, string path)
        => player.Call(path).As<InvitableFriends>().Data.Select(friend => friend.Name);
}
