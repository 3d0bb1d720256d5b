/*
 * Drives the multiplayer room screen and what leads to it through whole test games, pressing keys
 * and tapping texts as a player would. Two tests stay below the screen and check plain lookups:
 * the suggested room and the conversion of old ranks. The rest build a game with WithServer or
 * LobbyGames, set the saved player up first, then open the rooms, since the screen acts on that
 * saved state. Several games may run in one test, each started from the one before to show what
 * was saved.
 */
namespace Vantaro.Tests;

public sealed class RoomScreenTests
{
    [Theory]
    [InlineData(1000, 3, 4, "Legend")]
    [InlineData(800, 3, 4, "All Star")]   // exactly twice the fee isn't enough
    [InlineData(1000, 2, 4, "Pee Wee")]   // too few matches for higher stakes
    [InlineData(20, 3, 4, "Training")]
    [InlineData(0, 50, 3, "Pee Wee")]     // a beginner, whatever he owns
    public void The_suggested_room_is_one_that_the_player_can_afford_twice(int tokens, int matches, int level, string name)
    {
        // The rooms come from the game's real configuration, so a change of fees there can move
        // these limits. The suggestion is an index into the same list that was passed in.
        using var game = new TestGame();
        var rooms = game.Config.Get<MultiplayerRooms>().Rooms;

        Assert.Equal(name, rooms[MultiplayerRoomsCreate.Suggest(rooms, tokens, matches, level)].RoomName);
    }

    [Fact]
    public void The_keys_lead_from_the_tile_past_the_gift_into_a_lobby_and_back()
    {
        using var game = WithServer().StartToMenu();
        // Read before the rooms open, so the later sums show that the gift of 150 comes once, and
        // that entering and leaving the training lobby costs nothing.
        var before = game.PlayerSettings.Model.Diamonds;

        game.PressByKeys("MULTIPLAYER");
        Assert.True(game.Shows("Rating: 1200"));
        game.PressByKeys("RANKED MATCH");
        game.PressByKeys("Ok");
        Assert.Equal((before + 150, HeaderType.Diamonds), (game.PlayerSettings.Model.Diamonds, game.Menu!.GetActiveHeaderType()));
        Assert.Empty(TextFaults.InAllWindows(game));

        game.PressByKeys("Training entry");
        game.PressByKeys("RANDOM MATCH");
        Assert.True(game.Shows("Training Match"));
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        Assert.IsType<MultiplayerRoomSelect>(game.Top);
        Assert.Equal(before + 150, game.PlayerSettings.Model.Diamonds);
    }

    [Fact]
    public void Closing_the_game_before_the_welcome_is_answered_loses_no_gift()
    {
        using var game = WithServer();
        // Saved with the welcome still open. The next start must therefore offer the gift again.
        InRooms(game).PlayerSettings.Save();
        var before = game.PlayerSettings.Model.Diamonds;

        using var again = game.StartAgain();
        InRooms(again).Tap("Ok");

        // Nothing here saves after the tap on Ok, so the third start sees the 150 only if
        // accepting the gift stored it together with its flag.
        using var third = again.StartAgain();
        Assert.Equal((before + 150, true), (third.PlayerSettings.Model.Diamonds, third.PlayerSettings.Model.MultiplayerTutorialShown));
    }

    /// <summary>
    /// Rookie costs 25, so 25 tokens get in and 24 lead to the purchase layer. In Pee Wee the
    /// player can pay with 100, but a career at its last stage brings up a dialog instead.
    /// </summary>
    [Theory]
    [InlineData("Rookie", 25, typeof(MultiplayerLobbyLayer))]
    [InlineData("Rookie", 24, typeof(CurrencyPurchaseLayer))]
    [InlineData("Pee Wee", 100, typeof(TableTennisDialog))]
    public void A_room_takes_who_can_pay_and_is_not_too_good(string room, int tokens, Type next)
    {
        using var game = WithServer();
        SampleCareer.Reach(game, game.Career.Ladder.Stages[^1]);
        game.PlayerSettings.Model.Diamonds = tokens;
        // Without this the welcome would come up and take the key presses meant for the room.
        game.PlayerSettings.Model.MultiplayerTutorialShown = true;

        InRooms(game).PressByKeys($"{room} entry");

        Assert.IsType(next, game.Top);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Both_menus_open_on_the_rooms_after_a_match_and_hang_up(bool isMainMenu)
    {
        using var games = new LobbyGames();
        var game = games.AddStranger();
        game.Wallet.CollectDailyCoins();

        if (isMainMenu)
            game.ScreenNavigation.LoadMain(MenuParams.ShowScreen.Multiplayer);
        else
            game.ScreenNavigation.LoadMainMultiplayer(multiplayerPush: true);
        Run.For(2, game);

        Assert.IsType<MultiplayerRoomSelect>(game.Top);
        // Checks that returning gave up the connection and used up the push flag, which would
        // otherwise still be set at the next visit.
        Assert.True(game.Shows("token plus") && !game.Network.IsReady && !game.ScreenNavigation.MenuParams.MultiplayerPush);
        game.PressByKeys("Rookie entry");
        Run.Until(() => game.Shows("Warm Up for Rookie Match"), game);
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void The_hand_points_at_the_tile_from_a_server_s_naming_to_the_first_match(bool hasServer, bool hasPlayed, bool points)
    {
        using var game = WithServer();
        game.PlayerSettings.Model.MultiplayerMatchPlayed = hasPlayed;
        // Takes back the name that WithServer gave, and has to happen before StartToMenu builds
        // the menu that may show the hand.
        if (!hasServer)
            game.Server.Name(null);

        Assert.Equal(points, game.StartToMenu().ShownWidgets.OfType<PointingHand>().Any());
    }

    /// <summary>
    /// Progress picks among the levels of the rank: rank 4 has four, so 0.5 gives the third, 10,
    /// and 1.5 stays at the last, 11. Rank 9 isn't in the map and gives 0, which also converts back
    /// to 0.
    /// </summary>
    [Theory]
    [InlineData(4, 0.2f, 8)]
    [InlineData(4, 0.5f, 10)]
    [InlineData(4, 1.5f, 11)]
    [InlineData(9, 0.5f, 0)]
    public void An_old_rank_becomes_one_of_its_levels_and_back(int oldRank, float progress, int level)
    {
        var table = new RankConversion { Map = [new(3, [5, 6]), new(4, [8, 9, 10, 11]), new(5, [])] };

        Assert.Equal(level, table.FindNewRank(oldRank, progress));
        Assert.Equal(level > 0 ? oldRank : 0, table.FindOldRank(level));
    }

    private static TestGame InRooms(TestGame game)
    {
        game.StartToMenu().ScreenNavigation.LoadMain(MenuParams.ShowScreen.Multiplayer);
        // Two seconds let the screen finish opening before a test presses anything. The same game
        // is returned, so calls can be chained.
        Run.For(2, game);
        return game;
    }

    /// <summary>The server never answers, which the rooms don't need.</summary>
    private static TestGame WithServer()
    {
        var game = new TestGame();
        MenuBench.MakeRegular(game);
        game.Server.Name(ServerAddress.Parse("localhost:1"));
        return game;
    }
}
