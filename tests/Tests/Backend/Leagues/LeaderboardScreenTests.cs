/*
 * Plays through the league screens, from the menu button to the rows, podium and dialogs, and at
 * the end tries the tool that fills a server with test players. Most tests build a League with
 * chosen scores, start its game and open a screen by key, by tap or by pushing its layer. They
 * then let frames run, because replies and scrolling need game time, and read the texts and
 * widgets that are shown. Nothing is shared between tests: each one creates its own game and
 * disposes of it.
 */
namespace Vantaro.Tests;

public sealed class LeaderboardScreenTests
{
    [Fact]
    public void The_league_opens_at_the_own_row_and_is_used_by_keys_alone()
    {
        // The rivals score 10, 20 and so on up to 300. The 19 from 120 to 300 are ahead of 115,
        // which makes the own row number 20.
        using var league = new League().WithRivals(Enumerable.Range(1, 30).Select(rival => 10 * rival)).WithOwnScore(115);
        var game = league.Game.StartToMenu();
        game.PressByKeys("competition");
        var screen = Assert.IsType<LeaderboardsLayer>(game.Top);

        var own = screen.Table.Rows.Single(row => League.TextsOf(row).Contains("Maximilian"));
        Assert.Equal(["20.", "Maximilian", "1234", "115"], League.TextsOf(own));
        Assert.Equal(screen.Table.ScreenRect.Center.Y, own.ScreenRect.Center.Y, 1f);
        Assert.True(game.Shows("World League") && game.Shows("Top 50") && game.Shows("300"));
        Assert.Equal(3, screen.Podium.Outfits.OfType<Outfit>().DistinctBy(outfit => outfit.Name).Count());
        game.AssertTextsFit();

        // Destination is where the table is heading, so the loop can end before the scrolling
        // does. The second that follows lets the rows arrive.
        while (screen.Table.Destination > 0)
            game.Press(Key.Up);
        Run.For(1, game);
        Assert.True(game.Shows("Rival300"));

        game.Press(Key.Right);
        Assert.True(game.Shows("First Place") && game.Shows("500"));
        // On this board the player is alone, so the first place of the podium is taken and the
        // other two stay empty.
        Assert.Equal(["Maximilian", null, null], screen.Podium.Outfits.Select(outfit => outfit?.Name));
        game.PressByKeys("info");
        Assert.True(game.Shows("Leaderboard Info"));
        game.PressByKeys("Ok");
        game.Press(Key.Escape);
        Assert.IsType<MainMenuLayer>(game.Top);
    }

    [Theory]
    [InlineData(NetworkFault.Fail)]
    [InlineData(NetworkFault.Silent)]
    [InlineData(NetworkFault.GarbleReply)]
    public void A_lost_server_leaves_a_screen_that_can_try_again(NetworkFault fault)
    {
        using var league = new League();
        var game = league.Game.StartToMenu();
        // Set only after the menu has started, so that the fault meets the requests of the league
        // screen.
        game.Http.Fault = fault;
        game.Tap("competition");
        Assert.True(game.Shows("League Loading") && game.Shows("Loading..."));
        // The limit is generous because a silent server sends nothing that could end the wait; the
        // game has to give up by itself.
        Run.Until(() => game.Shows("League Unavailable"), game, limit: 20);
        Run.For(0.5f, game);
        game.AssertTextsFit();

        game.Http.Fault = NetworkFault.None;
        game.PressByKeys("Try again");
        Assert.True(game.Shows("Leaderboard Empty"));
        Assert.False(game.Shows("300"));

        // With the server gone, the other board is requested and the screen closed straight away.
        // Leaving must work without waiting for an answer.
        league.Server.Stop();
        game.Press(Key.Right);
        game.Press(Key.Escape);
        Assert.IsType<MainMenuLayer>(game.Top);
    }

    [Fact]
    public void Without_a_server_the_panel_asks_for_one_and_without_a_network_the_screen_closes_with_its_dialog()
    {
        using var game = TestGame.InMainMenu();
        game.TapAndWait("Leaderboards");
        Assert.IsType<ServerDialog>(game.Top);
        game.Navigation.Pop();

        // With a server named, the panel no longer asks for one and the attempt gets as far as the
        // network. A single "Ok" must then close both the dialog and the screen behind it.
        game.Server.Name(ServerAddress.Parse("https://far.example.org"));
        game.TapAndWait("Leaderboards");
        Assert.True(game.Shows("No Internet Connection"));
        game.TapAndWait("Ok");
        Assert.IsType<MainMenuLayer>(game.Top);
    }

    [Fact]
    public void A_late_reply_neither_replaces_the_final_standings_nor_minds_a_scene_that_is_gone()
    {
        using var league = new League().WithRivals(10);
        var game = league.Game.StartToMenu();
        var screen = game.Navigation.Layer<LeaderboardsLayer>();
        game.Navigation.Push(screen);
        // The final standings are set right after the push, before any frame has run. The reply
        // with Rival10 comes during the next second and must be ignored.
        screen.LeaderboardSet(LeaderboardsAdapter.CreateTestSegmentedLeaderboard(game.Random));
        Run.For(1, game);
        Assert.True(game.Shows("Competition ended") && !game.Shows("Rival10"));

        game.Navigation.Push(game.Navigation.Layer<NewLeaderboardLayer>());
        // The scene is replaced straight after the push, so the reply finds the screen that asked
        // for it gone.
        game.OpenScene(new MenuScene());
        Run.For(1, game);
        Assert.Equal(1, league.CallsOf(ServerPaths.SegmentedLead));
    }

    [Fact]
    public void The_second_menu_counts_the_week_down_and_opens_the_same_screen()
    {
        using var league = new League().WithRivals(10);
        var game = league.Game;
        game.Wallet.CollectDailyCoins();
        game.OpenScene(new PlainMenuScene());
        Run.For(1, game);
        // Only the beginning is compared, so whatever follows these digits in the text is left
        // open.
        Assert.Contains(game.ShownTexts, text => text.StartsWith("League:\n06:07:59"));
        game.AssertTextsFit();
        game.TapAndWait("competition");
        Assert.True(game.Shows("Rival10") && game.Shows("Win tokens online to get your place"));
    }

    /// <summary>
    /// The rivals score 2 to 9 and the player 1, so the own row is the ninth and lies below the
    /// visible part until the table is scrolled to its end.
    /// </summary>
    [Fact]
    public void The_segmented_screen_shows_the_own_row_below_the_table_only_while_it_is_still_to_come()
    {
        using var league = new League().WithRivals(Enumerable.Range(2, 8)).WithOwnScore(1);
        var game = league.Game.StartToMenu();
        var screen = game.Navigation.Layer<NewLeaderboardLayer>();
        game.Navigation.Push(screen);
        Run.For(1, game);
        Assert.True(game.Shows("0 coins, 300 cash") && HasFixedRow());

        screen.Table.ScrollTo(float.MaxValue);
        Run.For(1, game);
        Assert.True(game.Shows("Maximilian") && game.Shows("Others") && !HasFixedRow());

        // The fixed row is the same kind of widget as the rows of the table, so it is recognised
        // by lying outside the table.
        bool HasFixedRow() => game.ShownWidgets.OfType<LeaderboardEntry>().Any(entry => !entry.IsInside(screen.Table));
    }

    [Fact]
    public void Hundreds_of_players_scroll_through_a_few_rows_that_each_show_the_right_face()
    {
        using var game = TestGame.InMainMenu().ShowPictures();
        new SampleLeague(game).Serve();
        LeaderboardsLayer.Open(game);
        Run.For(1, game);
        var table = game.Navigation.Layer<LeaderboardsLayer>().Table;
        // Keyed by the rank as a row displays it: index 0 becomes "1.". Faces uses this to find
        // the player whose picture a reused row should show.
        var listed = table.Items.OfType<LeagueLine.Ranked>().ToDictionary(line => $"{line.Ranking.LeaderboardIndex + 1}.");
        // Measured after the screen has had a second to settle and before scrolling, so this
        // covers a frame in which nothing changes.
        Allocations.AssertNone(() => Run.Frames(1, game));

        // The cache is emptied all the time, so that rows are reused while their pictures are still on the way.
        for (table.ScrollTo(0, atOnce: true); table.Position < table.MaxPosition; table.ScrollTo(table.Position + 210, atOnce: true))
        {
            game.ImageCache.ClearCache();
            Run.Frames(1, game);
            // While a picture is loading the row may show none, but never the one of the player it
            // displayed before.
            Assert.All(Faces(), face => Assert.True(face.Shown is null || face.Shown == face.Wanted));
        }
        Run.For(1, game);
        Assert.All(Faces(), face => Assert.Equal(face.Wanted, face.Shown));
        Assert.True(game.Shows("425.") && game.Shows("12055 more players"));
        // Hundreds of players are listed, yet the table holds at most 16 children, which shows
        // that rows are reused instead of being made for each player.
        Assert.InRange(table.Content.Children.Count, 6, 16);

        // Pictures are told apart by their size in bytes: that of the received image against that
        // of the file in the portraits folder. A player without a picture address gives null, so
        // the row must then show no picture. The query runs anew at each call and so sees the rows
        // as they are at that moment.
        IEnumerable<(int? Shown, int? Wanted)> Faces() =>
            from entry in table.Tree().OfType<LeaderboardEntry>()
            where entry.IsShown
            let url = listed[League.TextsOf(entry)[0]].Ranking.ImageUrl
            let file = new FileInfo(Path.Combine(game.Options.ContentFolder, "portraits", Path.GetFileName(url)))
            select ((entry.Avatar.Texture as ReceivedImage)?.Bytes.Length, url.Length > 0 ? (int?)file.Length : null);
    }

    /// <summary>
    /// Ids 7 to 9 include both ends, which makes three players. Either all three are listed or all
    /// three are counted as failures.
    /// </summary>
    [Theory]
    [InlineData(true, 3, 0)]
    [InlineData(false, 0, 3)]
    public void The_filling_tool_needs_a_server_that_takes_test_players(bool accepts, int listed, int failures)
    {
        using var server = new TestServer(change: options => options with { AcceptsTestPlayers = accepts });
        using var game = TestGame.On(server);
        var tool = game.Scene.Add(new QVLeaderboardsPopulation { StartPid = 7, EndPid = 9 });
        var button = new FakeUpdateUser(game, tool);
        button.Press();
        Assert.Equal((ButtonKind.Red, false), (button.Kind, button.IsEnabled));
        // The button turns green when the run is over, even if every player was refused, so the
        // result has to be read from Failures.
        Run.Until(() => button.Kind == ButtonKind.Green, game);

        var world = game.Finish(new LeaderboardsRequest(game, 0, "")).Response!.Leaderboards[0];
        // Only names that consist of "Player" and the player's own id are counted, so other
        // entries on the board do not matter.
        Assert.Equal((listed, failures), (world.Rankings.Count(ranking => ranking.Name == $"Player{ranking.PlayerId}"), tool.Failures));
    }
}
