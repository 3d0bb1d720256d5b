/*
 * Checks what follows the last point of an online match: rematch, payment, records and
 * leaderboards, and with them the chat, the rival's picture and the connection bars. The tests
 * about the results screen begin with HomeHasWon, which plays a pair to a Home victory and can
 * first run a preparation given by the test. The others need no rival and question OnlineStakes,
 * MessageMenu or the indicator's settings directly, or load a match without a room. Buttons are
 * tapped by their text, and since that travels to the other game as a message, a short For comes
 * before the rival's screen is read.
 */
namespace Vantaro.Tests;

public sealed class OnlineResultsTests
{
    [Fact]
    public void A_rematch_swaps_the_first_server_and_is_paid_for_and_won_anew()
    {
        using var pair = HomeHasWon();
        pair.Home.Game.AssertTextsFit();

        pair.Home.Game.Tap("chat");
        pair.For(0.3f);
        pair.Home.Game.Tap("One more?");
        pair.For(0.5f);
        Assert.True(pair.Away.Game.Shows("One more?"));

        Assert.All(pair.Sides, side => Assert.True(side.Game.Shows("Entry fee: 10 tokens")));
        pair.Home.Game.Tap("Rematch");
        pair.For(0.5f);
        // Home's request alone starts nothing: Home shows it as sent, and Away still sees the fee
        // and has to accept.
        Assert.True(pair.Home.Game.Shows("Sent"));
        Assert.True(pair.Away.Game.Shows("Entry fee: 10 tokens"));
        pair.Away.Game.Tap("Accept Rematch");
        // The old match also stood at its end in both games, so the wait asks for GameDone to be
        // cleared on each side before it trusts the serve.
        pair.Until(() => !pair.Home.Match.GameDone && !pair.Away.Match.GameDone && pair.IsAtServe);
        // Home opened the first match, so Away opens this one.
        Assert.True(pair.Away.Human.IsInServe);

        pair.SetScore(0, 10);
        // Away serves at 0:10 and Home lets the ball pass, which gives Away the rematch.
        pair.Home.Script.Returns = false;
        pair.Until(() => pair.ShowResults);
        // Two matches cost each player two fees, and each has won one of them, so both end with
        // the same balance and a record of 1:1.
        const int balance = OnlinePair.Tokens - 2 * OnlinePair.Fee + OnlinePair.Prize;
        Assert.All(pair.Sides, side => Assert.Equal((balance, (1, 1)), (side.Balance, side.Record)));
    }

    [Fact]
    public void A_rival_who_leaves_the_results_has_declined()
    {
        using var pair = HomeHasWon();

        pair.Away.Game.Tap("Touch to continue");
        pair.For(1);
        Assert.False(pair.Home.Game.Shows("Entry fee: 10 tokens"));
        // The button that offered the rematch now says that it was declined, and tapping it leads
        // Home out to the menu.
        pair.Home.Game.Tap("Rematch Declined");
        pair.For(1);

        Assert.All(pair.Games, game => Assert.IsType<MenuScene>(game.Scene));
    }

    [Fact]
    public void A_space_bar_that_is_hammered_past_the_results_enters_no_room_until_it_has_rested()
    {
        using var pair = HomeHasWon();
        var game = pair.Home.Game;
        // With the tutorial marked as shown, it cannot come up between the menu and the rooms.
        game.PlayerSettings.Model.MultiplayerTutorialShown = true;

        // Fifteen presses 0.3 seconds apart last 4.5 seconds: enough to get through the results
        // and the menu, and yet the room list must hold them off.
        for (var presses = 0; presses < 15; presses++)
        {
            game.Press(Key.Space);
            pair.For(0.3f);
        }
        Assert.IsType<MultiplayerRoomSelect>(game.Top);

        // After a full second without a press the same key is taken as meant, and enters the room.
        pair.For(1);
        game.Press(Key.Space);
        Assert.IsType<MultiplayerLobbyLayer>(game.Top);
    }

    [Fact]
    public void Who_cannot_pay_again_declines_by_himself()
    {
        // The purchase leaves one token less than the fee: from a balance of 90 and a fee of 10 it
        // takes 81 and leaves 9.
        using var pair = HomeHasWon(pair => pair.Away.Game.Wallet.BuyItem(pair.Away.Balance - OnlinePair.Fee + 1, CurrencyType.Diamonds));

        Assert.False(pair.Away.Game.Shows("Rematch"));
        Assert.True(pair.Home.Game.Shows("Rematch Declined"));
    }

    [Fact]
    public void Chat_works_by_pointer_and_by_keys_and_the_back_key_closes_only_its_list()
    {
        using var pair = new OnlinePair();
        var (home, away) = (pair.Home.Game, pair.Away.Game);
        pair.Home.Script.IsEnabled = false;
        pair.For(1);

        home.Tap("chat");
        pair.For(0.3f);
        home.AssertTextsFit();
        home.Press(Key.Escape);
        // The back key must be used up by the list; if it also reached the match, the pause dialog
        // would be open.
        Assert.False(home.Shows("Hello!") || home.Shows("Paused"));

        home.Tap("chat");
        pair.For(0.3f);
        home.Tap("Nice shot!");
        pair.For(0.5f);
        Assert.True(away.Shows("Nice shot!"));

        foreach (var key in new[] { Key.C, Key.Down, Key.Enter })
            home.Press(key);
        pair.For(0.5f);
        // A new message replaces the one before it instead of standing beside it.
        Assert.True(away.Shows("Hello!") && !away.Shows("Nice shot!"));
        // With the half second above, the message has had three seconds, after which it must be
        // gone.
        pair.For(2.5f);
        Assert.False(away.Shows("Hello!"));
    }

    [Fact]
    public void A_chat_list_left_open_does_not_cover_the_results()
    {
        // The list is opened before the last point is played, so it is still up when the match
        // ends.
        using var pair = HomeHasWon(pair => pair.Home.Game.Tap("chat"));

        Assert.False(pair.Home.Game.Shows("Hello!"));
    }

    [Theory]
    [InlineData("pictures/3.png", true)]
    [InlineData("https://example.org/pictures/3.png", false)]
    public void A_rivals_picture_from_our_own_server_takes_the_place_of_his_flag(string address, bool isShown)
    {
        using var server = new TestServer();
        using var game = TestGame.On(server).ShowPictures();
        MultiplayerParams online = new() { OpponentImageUrl = address, SupportRoomNameGUID = "room" };

        game.ScreenNavigation.LoadMultiplayerMatch(online, room: null);
        Run.For(2, game);

        var board = game.Scene.Find<MatchUI>()!.ScoreBoards[1];
        // The board holds its picture element in both cases, as Single demands; only the texture
        // tells whether an image was loaded. A full address on a foreign host must leave it null.
        Assert.Equal(isShown, board.Tree().OfType<Picture>().Single().Texture is not null);
    }

    [Fact]
    public void Favourites_come_first_and_only_once()
    {
        PredefinedMessages presets = new() { Messages = [new() { Message = "a" }, new() { Message = "b" }, new() { Message = "c" }] };

        // The favourite "c" is also a preset, so it must not appear again after "b"; "own" is no
        // preset and is listed all the same.
        var menu = new MessageMenu(["c", "own"], presets, _ => { });

        Assert.Equal(["c", "own", "a", "b"], menu.Tree().OfType<Label>().Select(label => label.Text));
    }

    [Theory]
    [InlineData(MultiplayerRoomType.PeeWee, "2", 16, false)] // against one rival, a paid match counts once a day
    [InlineData(MultiplayerRoomType.Training, "2", 0, true)]
    [InlineData(MultiplayerRoomType.PeeWee, "1", -20, true)] // against oneself: no prize, no rating
    public void Two_wins_in_a_day_are_booked_by_room_and_rival(MultiplayerRoomType room, string rival, int gain, bool countsAgain)
    {
        using var game = new TestGame();
        // The balance has to cover three entry fees, because the stakes are started three times.
        game.Wallet.AddCurrency(CurrencyType.Diamonds, 100);
        var (tokens, rating) = (game.Wallet.CurrencyCount(CurrencyType.Diamonds), game.PlayerSettings.GetEloRating());
        MultiplayerParams online = new() { RoomType = room, MultiplayerVersion = 4, Player1Pid = "1", Player2Pid = rival, EloRank = 1200 };
        var stakes = new OnlineStakes(game, online);

        // The calls run from left to right and the shifts add up: the second win comes 23 hours
        // after the first, within a day.
        Assert.Equal((true, countsAgain), (WinAfter(hours: 0), WinAfter(hours: 23)));
        // Two fees of 10 make the -20 of a match against oneself. A gain of 16 means that 36 came
        // in against the same two fees, so the second win is paid even where it does not count.
        Assert.Equal(tokens + gain, game.Wallet.CurrencyCount(CurrencyType.Diamonds));
        // The rating depends on the rival and not on the stakes, so it also rises in the training
        // room, where no tokens move.
        Assert.Equal(rival != "1", game.PlayerSettings.GetEloRating() > rating);
        // Two hours more make 25 since the first win, so a win counts again in each case. A second
        // win that did not count has not started a new day.
        Assert.True(WinAfter(hours: 2));

        bool WinAfter(int hours)
        {
            game.Clock.ShiftCalendar(TimeSpan.FromHours(hours));
            stakes.Start();
            return stakes.Book(isWon: true);
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void The_winnings_of_a_first_match_are_reported_to_the_leaderboards(int rematchNumber, bool isReported)
    {
        using var server = new TestServer();
        using var game = TestGame.On(server);
        var hasEnded = false;

        // The callback comes in both cases, reported or not, so the test can wait for it before it
        // looks through the requests.
        new OnlineStakes(game, new() { UseRoomParams = true, RematchNumber = rematchNumber }).UpdateLeaderboards(18, () => hasEnded = true);

        Run.Until(() => hasEnded, game);
        Assert.Equal(isReported, game.Http.Sent.Any(address => address.Query.Contains("&s=18")));
    }

    [Theory]
    [InlineData(80, 1, "Excellent")] // of two ranges the first
    [InlineData(200, 1, "Fair")]
    [InlineData(0, 1.2f, "Fair")] // too fast is as bad as too slow
    [InlineData(0, 2.5f, "Poor")]
    public void The_bars_tell_the_speed_of_play_that_a_connection_allows(float ping, float framerateRatio, string name)
    {
        using var game = new TestGame();

        Assert.Equal(name, game.Config.Get<ConnectionSpeedIndicatorConfig>().GetRangeForScale(ping, framerateRatio)?.Name);
    }

    /// <summary>
    /// The preparation runs before the score is set. At 10:0 Home needs one point, which it gets
    /// because Away stops returning. The caller owns the pair and has to dispose of it.
    /// </summary>
    private static OnlinePair HomeHasWon(Action<OnlinePair>? before = null)
    {
        var pair = new OnlinePair(timingSpread: 0.01f);
        before?.Invoke(pair);
        pair.SetScore(10, 0);
        pair.Away.Script.Returns = false;
        pair.Until(() => pair.ShowResults);
        return pair;
    }
}
