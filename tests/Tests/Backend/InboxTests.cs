/*
 * Checks that gifts from the server's inbox are paid exactly once, whatever happens to the reply,
 * the scene or the list in between. xUnit makes a new instance for each test, so every test starts
 * with its own server, and Dispose ends it after the test's games have gone. The usual path is to
 * start a game, note its coins, tap through the inbox and compare the coins with that first
 * number. Other players and devices act straight on the server through TestPlayer, and network
 * faults are set on the game's Http.
 */
namespace Vantaro.Tests;

public sealed class InboxTests : IDisposable
{
    private const string Welcome = "Welcome!";
    private const string Unavailable = "Server currently unavailable";

    private readonly TestServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_guest_follows_the_red_dot_and_takes_the_welcome_gift_once_by_keys()
    {
        using var game = TestGame.On(server).StartToMenu();
        // The balance is noted before any gift, so the test depends on the 100 coins of the
        // welcome gift but not on what a new player starts with.
        var coins = CoinsOf(game);
        Assert.True(game.Shows("Inbox dot"));

        game.PressByKeys("Inbox");
        game.AssertTextsFit();
        game.PressByKeys(Welcome);
        game.GoBack();
        Assert.True(game.Shows(Welcome), "The back key must not throw a gift away.");
        game.PressByKeys(Welcome);
        game.PressByKeys("Accept");
        Run.For(2, game);
        game.GoBack();

        Assert.False(game.Shows("Inbox dot"));
        game.TapThrough("Inbox");
        Assert.True(game.Shows("No messages"));
        Assert.Equal(coins + 100, CoinsOf(game));
    }

    /// <summary>
    /// The list is fetched before bob sends anything, so his messages can only appear through a new
    /// fetch. Emptying the list triggers the first one and "Check again" the second.
    /// </summary>
    [Fact]
    public void What_has_come_since_the_list_was_fetched_shows_once_that_is_emptied_or_the_player_asks()
    {
        using var game = TestGame.WithAccount(server, "ada");
        var bob = new TestPlayer(server).SignUp("bob");
        game.TapThrough("Inbox");
        server.Met(bob.Id, game.Backend.CachedPlayerId);
        Assert.True(bob.Send(game.Backend.CachedPlayerId));

        game.TapThrough("ACCEPT ALL");
        Assert.True(game.Shows("- bob"));

        Assert.True(game.Finish(new SocialRequest(game, new("", bob.Id, "", ""))).Response!.Success);
        game.TapThrough("ACCEPT ALL");
        Assert.True(bob.Send(game.Backend.CachedPlayerId, "coins"));
        game.PressByKeys("Check again");
        Assert.True(game.Shows("20 coins for you"));
    }

    [Fact]
    public void A_dismissed_message_is_gone_for_good_and_grants_nothing()
    {
        using var game = TestGame.On(server).StartToMenu();
        var coins = CoinsOf(game);

        game.TapThrough("Inbox", Welcome, "Dismiss");

        Assert.Equal(coins, CoinsOf(game));
        Assert.Empty(game.Finish(new QVServerPlayerMessages(game)).Response!.Messages);
    }

    /// <summary>
    /// In each case the player sees the same failure and gets no coins, although after LoseReply
    /// the server has already marked the message as read.
    /// </summary>
    [Theory]
    [InlineData(NetworkFault.Fail)]
    [InlineData(NetworkFault.LoseReply)] // the server lists the message no more
    [InlineData(NetworkFault.GarbleReply)]
    public void A_mark_that_fails_grants_nothing_and_can_be_made_again(NetworkFault fault)
    {
        using var game = TestGame.On(server).StartToMenu();
        var coins = CoinsOf(game);
        (game.Http.Fault, game.Http.FaultPath) = (fault, ServerPaths.MarkAsRead);
        game.TapThrough("Inbox", "ACCEPT ALL");
        Assert.True(game.Shows(Unavailable));
        Assert.Equal(coins, CoinsOf(game));

        game.Http.Fault = NetworkFault.None;
        // Without the earlier replies in the cache, reopening the inbox has to ask the server
        // again. After LoseReply that answer lacks the gift, so the game itself must have kept it
        // to offer it a second time.
        game.RequestCache.Clear();
        game.TapThrough("Ok", "back", "Inbox", "ACCEPT ALL");

        Assert.Equal(coins + 100, CoinsOf(game));
    }

    /// <summary>
    /// The lost reply leaves the welcome gift marked on the server but unpaid in the game. Both
    /// cases must end with 100 coins more and nothing waiting, read from a third start so that only
    /// what was saved counts.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // then the server refuses the two together
    public void A_gift_whose_reply_was_lost_outlasts_a_restart_and_is_paid_once(bool isAnotherTakenElsewhere)
    {
        using var game = TestGame.WithAccount(server, "ada");
        game.Befriend(server, "bob");
        var coins = CoinsOf(game);
        (game.Http.Fault, game.Http.FaultPath) = (NetworkFault.LoseReply, ServerPaths.MarkAsRead);
        game.TapThrough("Inbox", Welcome, "Accept");
        game.Http.Fault = NetworkFault.None;

        using var second = game.StartAgain().StartToMenu();
        // The list is opened before the other device acts, so it still holds both messages when
        // "ACCEPT ALL" is tapped.
        second.TapThrough("Inbox");
        var other = new TestPlayer(server).LogIn("ada");
        // Single also checks that the server lists just one message here: the welcome gift was
        // marked by the request whose reply was lost.
        if (isAnotherTakenElsewhere)
            other.Call(ServerPaths.MarkAsRead, $"requestIds={other.Inbox().Single().RequestId}");
        second.TapThrough("ACCEPT ALL");

        using var third = second.StartAgain().StartToMenu();
        Assert.Equal((coins + 100, 0), (CoinsOf(third), third.Inbox.Waiting.Count));
    }

    /// <summary>
    /// The game lists the gift first and the other device takes it afterwards, so the game acts on
    /// a list that is out of date. Unlike after a lost reply, this game never sent a mark of its
    /// own, and so it gets no coins.
    /// </summary>
    [Fact]
    public void A_gift_that_another_device_has_taken_is_refused_and_leaves_the_list()
    {
        using var game = TestGame.WithAccount(server, "ada");
        game.TapThrough("Inbox");
        var coins = CoinsOf(game);
        var other = new TestPlayer(server).LogIn("ada");
        Assert.True(other.Call(ServerPaths.MarkAsRead, $"requestIds={other.Inbox().Single().RequestId}").IsSuccess);

        game.TapThrough("ACCEPT ALL");
        Assert.True(game.Shows(Unavailable));
        game.TapThrough("Ok");

        Assert.True(game.Shows("No messages"));
        Assert.Equal(coins, CoinsOf(game));
    }

    [Fact]
    public void Accept_all_leaves_out_what_is_busy_and_pays_when_list_and_scene_have_changed()
    {
        using var game = TestGame.WithAccount(server, "ada");
        Assert.True(game.Befriend(server, "bob").Send(game.Backend.CachedPlayerId, "coins"));
        game.TapThrough("Inbox", Welcome);
        var coins = CoinsOf(game);

        game.Tap("Accept");
        // Called directly, as the opened message is on top. The welcome gift is already on its
        // way, so this call may only take the other two messages.
        game.Navigation.Layer<MessageDisplayController>().AcceptAllGifts();
        // Cache, list and scene are all replaced while the marks are under way, so the payment
        // must not depend on the objects that were there when the player accepted.
        game.RequestCache.Clear();
        game.Inbox.BeginLoading();
        game.OpenScene(new MenuScene());
        Run.For(1, game);

        // The welcome gift brings 100 coins and bob's gift 20.
        Assert.Equal(coins + 120, CoinsOf(game));
        Assert.Empty(game.Inbox.Waiting);
        var marks = game.Http.Sent.Where(call => call.AbsolutePath.EndsWith(ServerPaths.MarkAsRead, StringComparison.Ordinal));
        // One id goes out with "Accept" and two with the call for all. A second number of 3 would
        // mean that the busy message was sent twice.
        Assert.Equal([1, 2], marks.Select(call => new MadeUpCall(call, "")["requestIds"].Split(", ").Length));
    }

    [Fact]
    public void A_load_that_fails_says_so_and_another_server_has_another_inbox()
    {
        using var game = TestGame.On(server);
        server.Stop();
        game.StartToMenu().TapThrough("Inbox");
        Assert.True(game.Shows(Unavailable));
        server.Start();
        game.TapThrough("Try again");
        Assert.True(game.Shows(Welcome));

        game.TapThrough("back");
        // The welcome gift has not been accepted, so the dot can only vanish because the inbox no
        // longer belongs to the server that sent it.
        game.Server.Name(null);
        Run.Frames(2, game);

        Assert.False(game.Shows("Inbox dot"));
    }

    /// <summary>
    /// Needs no server, as the message is made up in the game. Of the gifts, only the 2 dollars of
    /// the second and the 5 energy and 100 coins of the last count; negative amounts are not
    /// subtracted.
    /// </summary>
    [Fact]
    public void Broken_attachments_take_nothing_away_and_spoil_no_other()
    {
        using var game = new TestGame();
        MenuBench.MakeRegular(game);
        var message = new MadeUpFriends(game, []).Send(
            "[FF0000]Hello\u202E",
            MadeUpFriends.Gift(7, 7),
            MadeUpFriends.Gift(-5, -100, 2),
            MadeUpFriends.Outing(float.NaN, -1),
            new() { FunctionKey = "Unknown" },
            new(),
            MadeUpFriends.Gift(5, 100, 0),
            MadeUpFriends.Outing(0.5f, 0.25f));
        message.Sender = null;
        game.StartToMenu().TapThrough("Inbox");
        var before = (Energy: game.Energy.GetCurrentEnergyValue(), Coins: CoinsOf(game), game.PlayerSettings.Model.QvDollars);
        var mood = game.Mood.GetMood();
        var executed = 0;
        game.ServerMessages.OnMessageExecuted += () => executed++;

        // The opening bracket, the closing bracket and the direction mark have been removed from
        // the text, so the message is found as "FF0000Hello".
        game.TapThrough("FF0000Hello", "Accept");

        var after = (game.Energy.GetCurrentEnergyValue(), CoinsOf(game), game.PlayerSettings.Model.QvDollars);
        Assert.Equal((before.Energy + 5, before.Coins + 100, before.QvDollars + 2), after);
        // The 0.25 comes from the last outing alone. The -1 beside the NaN must not lower the
        // mood, and the NaN must not reach the popularity, which would then fall outside the range
        // below.
        Assert.Equal(mood + 0.25f, game.Mood.GetMood(), 0.001f);
        Assert.InRange(game.Stats.GetAttributeProgress(AttributeType.Popularity), 0.01f, 1);
        // There are seven attachments, and the event is raised for the broken ones too.
        Assert.Equal(7, executed);
    }

    private static int CoinsOf(Game game) => game.PlayerSettings.Model.Coins;
}
