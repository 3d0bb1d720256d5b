/*
 * Sends the game's requests to a test server and checks the parsed replies, so both ends of each
 * call are covered. Every test starts with a fresh server and a game connected to it, and
 * game.Finish runs a request to its end before the next one is made. The steps of a test build on
 * each other: a score has to be reported before the boards can show it, and an invitation must go
 * each way before two players are friends.
 */
namespace Vantaro.Tests;

/// <summary>Every kind of request of the game, against the real server.</summary>
public sealed class EndpointTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly TestGame game;

    /// <summary>
    /// Field initializers run before the constructor body, so the server exists when the game
    /// connects to it.
    /// </summary>
    public EndpointTests() => game = TestGame.On(server);

    private static string Country => GameConstants.CountryForFlag(12).CountryName.ToLowerInvariant();

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Fact]
    public void A_guest_reports_a_score_finds_it_on_the_boards_and_is_offered_its_prize()
    {
        // Letters beyond ASCII and signs with a meaning in an address must come back unchanged
        // from the boards.
        const string Name = "Łuk & 球=?";
        Assert.True(game.Finish(new UpdateRequest(game, 1500, Name, Country) { Score = 40, ImageUrl = "yes" }).Response!.Success);

        var own = game.Finish(new LeaderboardsRequest(game, 3, Country)).Response!.Leaderboards[0].Player!;
        Assert.Equal((Name, "40"), (own.Name, own.Score));
        var segmented = game.Finish(new SegmentedLeaderboardsRequest(game, 3, Country)).Response!;
        Assert.Equal("40", segmented.SegmentedLeaderboards[0].Player!.Score);
        var positions = new GetPlayerPositionsRequest(game);
        // The id is taken from the board's own reply, which ties the two requests to the same
        // player.
        positions.AddData(new() { Players = [new() { PlayerId = own.PlayerId }] });
        Assert.Equal(Name, game.Finish(positions).Response!.Players[0].Name);
        Assert.True(game.Finish(new ActiveCompetitionRequest(game)).TimeSpanTillEndOfCompetition > TimeSpan.Zero);

        server.EndWeek(secondsAfter: 100);
        // The sign of the timestamp tells the states apart: negative while the prize of the ended
        // week waits, positive once it has been acknowledged.
        Assert.True(game.Finish(new GetPrizesRequest(game, 1500, Country)).Response!.CompEndTimestamp < 0);
        Assert.True(game.Finish(new AckPrizesRequest(game)).Response!.Success);
        Assert.True(game.Finish(new GetPrizesRequestCombinationLead(game, 1500, Country)).Response!.CompEndTimestamp > 0);
    }

    [Fact]
    public void A_new_install_redeems_a_coupon_and_empties_its_inbox()
    {
        Assert.Equal("70", game.Finish(new CouponRequest(game, server.NewCoupon(70))).Response);

        var welcome = Assert.Single(game.Finish(new QVServerPlayerMessages(game)).Response!.Messages);
        Assert.True(game.Finish(new QVServerMarkMessagesAsRead(game, welcome.RequestId!)).Response!.Success);
        Assert.Empty(game.Finish(new QVServerPlayerMessages(game)).Response!.Messages);
    }

    [Fact]
    public void Friends_need_an_account_and_an_invitation_each_way()
    {
        // Has to come before the login below, as it expects the error that a player without an
        // account gets.
        Assert.Equal(game.ConfigBase.FacebookError, game.Finish(new FacebookPlayingFriends(game)).ErrorMessage);
        game.StartToMenu().LogIn("ada", isNew: true);
        var bob = new TestPlayer(server).SignUp("bob");
        server.Met(bob.Id, game.Backend.CachedPlayerId);
        bob.Send(game.Backend.CachedPlayerId);
        Assert.Equal(bob.Id, Assert.Single(game.Finish(new FacebookInviteFriends(game)).Response!.Data).Id);

        // Stays null until the callback comes and turns true only on delivery, so a failed
        // delivery also ends in the time limit.
        bool? isSent = null;
        game.Facebook.OnClickRequestButton(new("Play!", bob.Id, "", ""), result => isSent = result == Delivery.Delivered);
        Run.Until(() => isSent == true, game, limit: 1);

        Assert.Single(game.Finish(new FacebookPlayingFriends(game)).Response!.Data);
        Assert.Equal("bob", game.Finish(new QVServerGetFriendProfiles(game, [SavedFiles.CareerScore])).Response!.Profiles[0].Name);
    }
}
