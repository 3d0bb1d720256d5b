/*
 * Tests the ranked lobby from the search to the start of a match: who is paired with whom, how the
 * two sides agree, and what happens when a rival, a relay or the network fails. Most tests add
 * games to a shared LobbyGames, start a Search and run all games until a text, a room or a match
 * appears. A stranger without a lobby takes the part of a rival who is silent, lies or leaves.
 * Some tests skip the relay and check the filter, the phases or the introduction alone.
 */
using static Vantaro.Tests.LobbyGames;

namespace Vantaro.Tests;

public sealed class RankedLobbyTests : IDisposable
{
    private const string Searching = "Looking for a match...";
    private const string Found = "Found an opponent!";

    private readonly LobbyGames games = new();

    public void Dispose() => games.Dispose();

    [Theory]
    [InlineData(0, 0, 30)]    // two newcomers who come at the same moment, and both open a room
    [InlineData(0, 3, 6)]     // one waits already
    [InlineData(40, 3, 45)]   // an old hand's lobby rating is ten times a newcomer's: only the widest window reaches him
    public void A_newcomer_finds_a_rival_and_both_agree_on_the_match(int rivalsWins, float secondsApart, float withinSeconds)
    {
        var (ada, bo) = (games.Add("Ada"), games.Add("Bo"));
        bo.PlayerSettings.Model.MultiplayerWins = rivalsWins;
        bo.PlayerSettings.Model.EloRating = 1250;
        Search(ada);
        // With 0 seconds nothing runs, so both searches begin at the same moment.
        Run.For(secondsApart, games.All);
        Search(bo);

        games.RunIntoMatch(ada, bo, withinSeconds);

        var (here, there) = (MatchOf(ada)!.MultiplayerParams, MatchOf(bo)!.MultiplayerParams);
        Assert.Equal(("Bo", 1250, rivalsWins, "Ada"), (here.OpponentName, here.EloRank, here.MultiplayerWins, there.OpponentName));
        // Exactly one side may hold the tag 1, or the two wouldn't agree on the first serve.
        Assert.Equal(1, here.ActiveTag + there.ActiveTag);
        Assert.Equal(here.SupportRoomNameGUID, there.SupportRoomNameGUID);
        // Each game puts itself first, so the ids are the same pair in reverse order.
        Assert.Equal((here.Player1Pid, here.Player2Pid), (there.Player2Pid, there.Player1Pid));
        Assert.Equal((MultiplayerRoomType.Rookie, true, "Arena2-Blue"), (here.RoomType, here.UseRoomParams, MatchOf(ada)!.ArenaName));
        Assert.True(ada.Network.ConnectedPlayers() == 1 && ada.PlayerSettings.Model.MultiplayerMatchPlayed);
        // The stake of 25 has been taken from the 100 that Add gives.
        Assert.Equal(75, ada.PlayerSettings.Model.Diamonds);
    }

    [Theory]
    [InlineData(1, "b", 2, "a")]
    [InlineData(2, "a", 2, "b")]
    public void The_later_stamp_serves_and_names_the_room_and_between_equals_the_greater_name(
        float earlyStamp, string earlyName, float lateStamp, string lateName)
    {
        var game = games.Add("Ada");
        var (early, late) = (Introduction.Create(game, "1", earlyStamp, earlyName), Introduction.Create(game, "2", lateStamp, lateName));

        // The same two introductions, seen from either side. Both must choose the same room name
        // but opposite tags, with no further message between them.
        var (here, there) = (Introduction.Conclude(game, early, late), Introduction.Conclude(game, late, early));

        Assert.Equal((1, lateName, 0, lateName), (here.ActiveTag, here.SupportRoomNameGUID, there.ActiveTag, there.SupportRoomNameGUID));
    }

    /// <summary>
    /// Ada is rated 1500. "Elsewhere" matches her exactly but waits in another kind of room; of the
    /// others "Far" is 170 away and "Near" 60.
    /// </summary>
    [Fact]
    public void The_nearest_rating_in_the_same_kind_of_room_is_chosen()
    {
        (string Name, float Rating, MultiplayerRoomType Room)[] waiting =
        [
            ("Elsewhere", 1500, MultiplayerRoomType.Pro),
            ("Far", 1330, MultiplayerRoomType.Rookie),
            ("Near", 1560, MultiplayerRoomType.Rookie),
        ];
        foreach (var (name, rating, room) in waiting)
            Search(Rated(name, rating), room);
        // Gives those who wait time to open their rooms before Ada looks for one.
        Run.For(3, games.All);

        var lobby = Search(Rated("Ada", 1500));
        Run.Until(() => lobby.Rival is not null, games.All, limit: 3);

        Assert.Equal("Near", lobby.Rival!.OpponentName);

        TestGame Rated(string name, float rating)
        {
            var game = games.Add(name);
            // Set along with the rating, because the lobby rating depends on the wins too: without
            // any, a player is ranked far lower as a newcomer.
            game.PlayerSettings.Model.MultiplayerWins = 10;
            game.PlayerSettings.Model.EloRating = rating;
            return game;
        }
    }

    /// <summary>
    /// The window grows by a tenth of the widest with each attempt: at attempt 5, 200 gives 100 to
    /// either side. At attempt 1, 15 gives 1.5, which is rounded up to 2. Attempt 0 still gets 1,
    /// since the bounds themselves are shut out and a window of 0 would find nobody.
    /// </summary>
    [Theory]
    [InlineData(0, 200, "C0 > 1199 AND C0 < 1201")]
    [InlineData(5, 200, "C0 > 1100 AND C0 < 1300")]
    [InlineData(10, 10000, "C0 > -8800 AND C0 < 11200")]
    [InlineData(1, 15, "C0 > 1198 AND C0 < 1202")]
    public void The_window_widens_and_is_rounded_outwards(int attempt, float widest, string filter)
        => Assert.Equal(filter, new ConnectionTry { MaxSkillLevelDifference = widest }.FilterAt(attempt, 1200));

    /// <summary>
    /// Phase a is repeated as given: 0 still runs it once, 2 runs it twice, and -1 never leaves it.
    /// Phase c asks for one turn but goes on, being the last.
    /// </summary>
    [Theory]
    [InlineData(0, "abbcc")]
    [InlineData(2, "aabbc")]
    [InlineData(-1, "aaaaa")]
    public void Each_phase_is_repeated_as_it_says_and_the_last_for_ever(int repeats, string cycles)
    {
        var search = new ConnectionDescription { ConnectionTry = [Phase('a', repeats), Phase('b', 2), Phase('c', 1)] };

        // The cycles have no end, so only five are taken. Each phase carries its letter in
        // NumConnectionTries, which is turned back into a char here.
        Assert.Equal(cycles, string.Concat(search.Cycles().Take(5).Select(phase => (char)phase.NumConnectionTries)));

        static ConnectionTry Phase(char name, int times) => new() { NumConnectionTries = name, RepeatTimes = times };
    }

    [Fact]
    public void A_silent_rival_is_given_up_after_ten_seconds_and_until_then_the_back_key_is_ignored()
    {
        // The stranger only holds the room open and never introduces himself.
        games.AddStranger();
        var ada = games.Add("Ada");
        var lobby = Search(ada);
        Run.Until(() => ada.Shows(Found), games.All);

        // Escape has no effect once a rival is found: after 9 seconds, just short of the limit,
        // the lobby is still on top and connected. The further 1.5 seconds pass the limit.
        ada.Press(Key.Escape);
        Run.For(9, games.All);
        Assert.True(ada.Top == lobby && lobby.IsConnected);

        Run.For(1.5f, games.All);
        Assert.True(ada.Shows(Searching) && !lobby.IsConnected);
    }

    [Fact]
    public void A_joined_room_in_which_nobody_turns_up_is_left_after_five_seconds()
    {
        var stranger = games.AddStranger();
        var ada = games.Add("Ada");
        // This line swallows the news that a peer has joined. Ada is in the stranger's room as far
        // as the relay goes, but her game never learns that anybody is there.
        ada.Network = ada.Stepped.Add(new QVNetworkTessel(ada, new TappedLine(games.Relay.NewLine()) { Swallows = RelayFrame.PeerJoined }));
        Search(ada);
        Run.Until(() => stranger.Network.ConnectedPlayers() == 1, games.All);

        // Still there after 4.5 seconds and gone within one more, which puts the limit of five in
        // between.
        Run.For(4.5f, games.All);
        Assert.Equal(1, stranger.Network.ConnectedPlayers());
        Run.Until(() => stranger.Network.ConnectedPlayers() == 0, games.All, limit: 1);
        // After giving up, she must have a room of her own again.
        Run.Until(() => ada.Network.RoomName is not null, games.All, limit: 5);
    }

    [Fact]
    public void A_search_that_has_lost_the_network_says_so_and_goes_on_when_it_is_back()
    {
        // The game asks through the lambda each time, so setting this variable later switches its
        // network off and on.
        var hasNetwork = true;
        var ada = games.Add("Ada", () => hasNetwork);
        ada.Server.Name(ServerAddress.Parse("https://server.example"));
        Search(ada);
        Run.Until(() => ada.Network.RoomName is not null, ada);

        hasNetwork = false;
        // Without a network no new connection is tried, but the open one has to be cut separately.
        games.Relay.Lines[0].Break();
        Run.For(12, ada);
        Assert.True(ada.Shows("You need to be connected to a network...") && !ada.Network.IsReady);

        hasNetwork = true;
        Run.Until(() => ada.Network.RoomName is not null && ada.Shows(Searching), ada, limit: 10);
    }

    [Fact]
    public void A_rival_s_word_on_his_id_is_not_believed_and_his_leaving_starts_the_search_again()
    {
        var stranger = games.AddStranger();
        var ada = games.Add("Ada");
        var lobby = Search(ada);
        Run.Until(() => stranger.Network.ConnectedPlayers() == 1, games.All);

        // The stranger claims the id 7 and sends a blank name, an impossible flag and a
        // leaderboard position for that id.
        var intro = Introduction.Create(stranger, pid: "7", timeStamp: 1, "private");
        (intro with { MyName = " ", MyFlag = 9999, Position = new() { PlayerId = "7" } }).Send(stranger.Network);
        Run.Until(() => ada.Shows("OPPONENT"), games.All);
        Assert.Equal($"{games.Relay.Lines[0].PlayerId}", lobby.Rival!.Player2Pid);
        Assert.Null(ada.LeaderboardPositions.TryGetPlayerFromCachedList("7"));

        // The back button goes once the two have agreed. The stranger leaves after that, when the
        // way out is already shut.
        Run.Until(() => !ada.Shows("back"), games.All);
        stranger.Network.StopServer();
        Run.For(5, games.All);
        Assert.True(ada.Top == lobby && ada.Shows(Searching) && ada.Shows("SEARCHING...") && ada.Shows("back"));
        // No match came of it, so the player has the full 100 diamonds.
        Assert.Equal(100, ada.PlayerSettings.Model.Diamonds);
    }

    /// <summary>
    /// Sends the smallest, zero and the largest values in nearly all fields, with more looks than
    /// usual and a skill number below zero. The game must still reach its intro, and the profile
    /// must come out in its normal range.
    /// </summary>
    [Theory]
    [InlineData(int.MinValue, float.MinValue)]
    [InlineData(0, 0)]
    [InlineData(int.MaxValue, float.MaxValue)]
    public void The_wildest_introduction_leads_to_a_sound_match_and_profile(int whole, float number)
    {
        var stranger = games.AddStranger();
        var ada = games.Add("Ada");
        Search(ada);
        // The message needs a connected peer to go to.
        Run.Until(() => stranger.Network.ConnectedPlayers() == 1, games.All);
        (Introduction.Create(stranger, pid: "7", number, "private") with
        {
            MyName = "[FF0000]Red",
            MyFlag = whole,
            EloRank = number,
            MultiplayerWins = whole,
            OpponentCoins = whole,
            Level = Math.Clamp(whole, 0, 1_000_000),
            RemoteShoe = new(new(number, number), new(number, number), whole, number),
            RemoteLookGender = whole,
            RemoteLooks = [.. Enumerable.Range(0, 20).Select(type => new CharacterLookProperty { Type = type, ActiveIndex = whole })],
            RemoteSkills = [.. Enumerable.Range(-1, 8).Select(skill => new SkillLevel { SkillTypeInt = skill, Level = number })],
        }).Send(stranger.Network);
        Run.Until(() => ada.Scene.Find<IntroLayer>() is { IsAwaitingTouch: true }, games.All);
        AssertNameIsPlain();

        // The stranger leaves during the match, which ends it in Ada's favour.
        stranger.Network.StopServer();
        Run.For(2, games.All);
        AssertNameIsPlain();
        Run.Until(() => ada.Shows("Touch to continue"), games.All);

        AssertNameIsPlain();
        // Even against a rating of float.MaxValue the own one may move only within these bounds.
        Assert.InRange(ada.PlayerSettings.GetEloRating(), 1200, 1248);
        // With the prize the purse ends 20 above the 100 it started with.
        Assert.Equal(120, ada.PlayerSettings.Model.Diamonds);

        // Only labels that obey colour marks are checked; in the others such a mark is plain text
        // and may be shown.
        void AssertNameIsPlain()
            => Assert.DoesNotContain(ada.ShownWidgets.OfType<Label>(), label => label.ObeysMarks && label.Text.Contains("[FF0000]"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_with_an_account_is_introduced_by_its_name_and_with_a_picture_only_where_pictures_are_shown(bool showsPictures)
    {
        using var server = new TestServer();
        using var game = TestGame.On(server).StartToMenu().LogIn("ada", isNew: true);
        // The introduction takes name and picture from this profile, which arrives only some time
        // after the log-in.
        Run.Until(() => game.FriendProfiles.MyProfile is not null, game);
        if (showsPictures)
            game.ShowPictures();

        var intro = Introduction.Create(game, game.Backend.CachedPlayerId, timeStamp: 1, "private");

        // Where pictures aren't shown, no address may be handed to the rival either.
        var picture = showsPictures ? Portraits.AddressOf(long.Parse(intro.OpponentPid)) : "";
        Assert.Equal(("ada", picture), (intro.MyName, intro.OpponentImageUrl));
    }

    [Fact]
    public void A_rival_who_leaves_during_the_fade_starts_no_new_search()
    {
        var (ada, bo) = (games.Add("Ada"), games.Add("Bo"));
        Search(ada);
        Run.For(3, games.All);
        Search(bo);
        // From here on the screen is being covered for the change to the match, though the menu
        // still exists.
        Run.Until(() => ada.Navigation.Loading!.IsCovering, games.All);
        var room = ada.Network.RoomName;

        games.Relay.Lines[1].Break();
        // Checks every single frame until the menu is gone, since a search that began and stopped
        // again would slip past one check at the end.
        while (ada.Menu is not null)
        {
            Assert.True(ada.Network.IsReady && ada.Network.RoomName == room && !ada.Shows(Searching));
            Run.Frames(1, games.All);
        }
    }

    [Fact]
    public void Failures_are_tried_again_ever_more_slowly_while_the_warm_up_goes_on()
    {
        var ada = games.Add("Ada");
        // Set before the search, so that the very first try fails as well.
        games.Relay.Lines[0].Offline = true;
        List<double> failures = [];
        ada.Network.OnNotice += _ => failures.Add(ada.Clock.RealTime);
        Search(ada);

        Run.Until(() => failures.Count == 6, ada);

        // Six failures have five gaps between them. The wait doubles from 1 to 8 seconds and stays
        // there; the cast cuts off the fraction that whole frames add.
        Assert.Equal([1, 2, 4, 8, 8], failures.Zip(failures.Skip(1), (one, next) => (int)(next - one)));
        Assert.True(ada.Shows("Error with the connection, retry later...") && ada.Shows("Warm Up for Rookie Match"));
        games.Relay.Lines[0].Offline = false;
        // Just over the longest wait of 8 seconds, so the next try must succeed.
        Run.Until(() => ada.Shows(Searching), ada, limit: 9);
    }

    [Fact]
    public void The_warm_up_starts_again_and_again_and_leaving_ends_it_with_the_connection()
    {
        var ada = games.Add("Ada");
        Search(ada);
        var starter = ada.Menu!.Stage.Table.Starter;
        Run.Until(() => starter.Match is not null, ada, limit: 6);
        var first = starter.Match;
        // A different match object shows that the warm-up began anew and isn't the first one still
        // running.
        Run.Until(() => starter.Match is { } next && next != first, ada);
        Assert.Empty(TextFaults.InAllWindows(ada));

        ada.Press(Key.Q);
        Run.For(1, ada);
        Assert.Empty(TextFaults.InAllWindows(ada));
        // After Q the first Escape only returns to the lobby; it takes the second to leave it.
        ada.Press(Key.Escape);
        Assert.IsType<MultiplayerLobbyLayer>(ada.Top);
        ada.Press(Key.Escape);

        Assert.IsType<MainMenuLayer>(ada.Top);
        // Leaving has to undo all that the lobby began: the warm-up match, the connection and the
        // hold on the screen.
        Assert.True(starter.Match is null && !ada.Network.IsReady && !ada.KeepsScreenAwake);
    }

    [Fact]
    public void Minimising_the_window_leaves_the_lobby()
    {
        var ada = games.Add("Ada");
        Search(ada);
        Run.Until(() => ada.Network.RoomName is not null, ada);

        ada.SetSuspended(true);

        // Checked without running a frame, so the lobby must be left within the call that suspends
        // the game.
        Assert.True(ada.Top is MainMenuLayer && !ada.Network.IsReady);
    }

    [Fact]
    public void Without_a_network_a_dialog_leads_out()
    {
        // This game isn't made by LobbyGames and so has no line to the relay.
        using var game = TestGame.InMainMenu();
        Search(game);
        Run.For(0.5f, game);

        Assert.True(game.Shows("No internet connection"));
        game.Tap("Ok");
        Assert.IsType<MainMenuLayer>(game.Top);
    }
}
