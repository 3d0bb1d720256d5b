/*
 * Keeps several test games on one staged relay, so that lobby tests can let them meet. Add signs a
 * game up with the relay and starts it to its menu, Search sends it looking for a match, and
 * RunIntoMatch runs all of them until two have one. The relay's lag and jitter come from a fixed
 * seed.
 */
namespace Vantaro.Tests;

/// <summary>Games in their main menus on one staged relay, which are disposed together.</summary>
public sealed class LobbyGames : IDisposable
{
    private readonly List<TestGame> games = [];

    public StagedRelay Relay { get; } = new(seed: 1) { Lag = 0.12f, Jitter = 0.03f };

    /// <summary>
    /// A new array on each call. One fetched before an Add lacks the later game, so ask again for
    /// each run.
    /// </summary>
    public Game[] All => [.. games];

    public static MultiplayerLobbyLayer Search(TestGame game, MultiplayerRoomType room = MultiplayerRoomType.Rookie)
    {
        var lobby = game.Navigation.Layer<MultiplayerLobbyLayer>();
        lobby.FindMatch(game.Config.Get<MultiplayerRooms>().FindRoomByType(room)!);
        return lobby;
    }

    /// <summary>
    /// Null outside a match scene and until its match has begun, which makes it fit as a condition
    /// to wait for.
    /// </summary>
    public static MatchParams? MatchOf(Game game) => (game.Scene as MatchScene)?.Starter.Match?.Params;

    public TestGame Add(string name, Func<bool>? hasNetwork = null)
    {
        // The first game gets seed 1, the second 2 and so on: they differ from each other but not
        // from run to run.
        var game = games.Added(new TestGame(seed: games.Count + 1, connect: options => options with { HasNetwork = hasNetwork }));
        StagedAccount.SignUp(game, Relay);
        game.PlayerSettings.SetName(name);
        // The stake and prize checks in the tests count from this sum.
        game.PlayerSettings.Model.Diamonds = 100;
        return game.StartToMenu();
    }

    /// <summary>Somebody without a lobby who waits in a ranked room, so that a test can say and do anything in his name.</summary>
    public TestGame AddStranger(MultiplayerRoomType room = MultiplayerRoomType.Rookie)
    {
        var game = Add("Stranger");
        var label = game.ConfigBase.GetMatchServerAppName();
        game.Network.Start(label);
        // A room can only be made once the connection stands, and it is there for others only once
        // it has a name; hence the two waits.
        Run.Until(() => game.Network.IsReady, All);
        // The label with the kind of room, and the lobby rating as filter value, are what makes a
        // searching game find this room.
        game.Network.CreateRoomForFilter($"{label}{room}", [game.PlayerSettings.GetLobbyEloRating()]);
        Run.Until(() => game.Network.RoomName is not null, All);
        return game;
    }

    public void RunIntoMatch(TestGame one, TestGame other, float limit = 20)
        => Run.Until(() => MatchOf(one) is not null && MatchOf(other) is not null, All, limit);

    public void Dispose() => games.ForEach(game => game.Dispose());
}
