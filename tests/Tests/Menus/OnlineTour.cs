/*
 * Lists the online tours as data: the button texts to follow, the screens that must turn up and
 * what happens in the world before each round. The fuzz test picks a tour by name, runs
 * BeforeRound, follows Way by keys and sends random input until all of Finds have been seen. The
 * helpers below bring in a rival, who searches for a match or joins one by number.
 */
namespace Vantaro.Tests;

/// <summary>A <see cref="Tour"/> of screens that need a server.</summary>
public sealed record OnlineTour(string Name, string[] Way, params Type[] Finds)
{
    /// <summary>
    /// Names must be unique, as a tour is looked up by its name. A screen may stand in several
    /// tours, like LeaderboardsLayer, and must then be reached on each of them.
    /// </summary>
    public static readonly ImmutableArray<OnlineTour> All =
    [
        new("login", ["Friends", "LOG IN", "Login"], typeof(AccountPanel)) { BeforeRound = world => world.LogOut() },
        new("cloud save", [], typeof(CloudConflictDialog), typeof(StartupPanelController)) { BeforeRound = world => world.LogInAgain() },
        new("coupon", ["coin plus", "Coupon"], typeof(CouponLayer)),
        new("inbox", ["Inbox"], typeof(MessageDisplayController), typeof(TableTennisDialog)) { BeforeRound = world => world.SendGifts() },
        new("team", ["Friends"], typeof(MyTeamLayer), typeof(FriendsDisplay)),
        new("leagues", ["competition"], typeof(LeaderboardsLayer)),
        new("prizes", ["Awards", "back"], typeof(PrizesPopUpLayer), typeof(LeaderboardsLayer))
        {
            BeforeRound = world => world.EndWeekWithAPrize(),
        },
        new("rooms", ["MULTIPLAYER", "RANKED MATCH"], typeof(MultiplayerSelectLayer), typeof(MultiplayerRoomSelect),
            typeof(MultiplayerTrainingSelectLayer), typeof(MultiplayerLobbyLayer)) { BeforeRound = world => world.KeepRival(Search) },
        new("ranked match", [], typeof(OnlineDisplay), typeof(MultiplayerGameDone)) { BeforeRound = MeetRival },
        new("match by number", ["MULTIPLAYER", "PLAY WITH FRIENDS", "CREATE MATCH"], typeof(MultiplayerLayer))
        {
            BeforeRound = world => world.KeepRival(rival => JoinByNumber(rival, world.PlayerId)),
        },
        new("second menu", ["TRAINING", "BARE RACKET"], typeof(PlainMenuLayer), typeof(LeaderboardsLayer), typeof(MultiplayerSelectLayer)),
    ];

    /// <summary>What happens in the world while the game stands in its main menu.</summary>
    public Action<OnlineWorld>? BeforeRound { get; init; }

    /// <summary>
    /// Rival and game search in the same room type, which lets them be matched with each other.
    /// </summary>
    private static void Search(TestGame game) => LobbyGames.Search(game, MultiplayerRoomType.PeeWee);

    /// <summary>Random input hardly ever sits a search out.</summary>
    private static void MeetRival(OnlineWorld world)
    {
        // The rival searches first, then the game, which is run until the match scene has loaded.
        // The tour's Way is empty, so the round begins right in the match.
        world.KeepRival(Search);
        Search(world.Game);
        Run.Until(() => world.Game.Scene is MatchScene, world.Game, limit: 120);
    }

    private static void JoinByNumber(TestGame rival, string number)
    {
        var lobby = rival.Navigation.Layer<MultiplayerLayer>();
        // Pushes the lobby only when it is not on top yet, so a repeated call does not open it
        // twice.
        if (rival.Top != lobby)
            rival.Navigation.Push(lobby);
        // The number is the player's own id, under which the match created on the tour can be
        // joined.
        lobby.JoinMatch(number);
    }
}
