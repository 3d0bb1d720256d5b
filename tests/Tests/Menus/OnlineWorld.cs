/*
 * Surrounds one logged-in game with a test server, a staged relay that lags and drops frames, two
 * friends and, on request, a second game as rival. The constructor joins the main game to server
 * and relay and logs it in; after that a caller can mix its own input with the public methods in
 * whatever order it likes. Disturb brings faults in, Recover and LogOut take them away again. One
 * seeded Random decides both the disturbances and the rival's moves, so the same seed needs the
 * same order of calls to give the same run.
 */
namespace Vantaro.Tests;

/// <summary>A logged-in game, and beyond it a real server, a staged relay, friends, a rival, and a network that fails.</summary>
public sealed class OnlineWorld : IDisposable
{
    private const string Account = "ada";
    /// <summary>
    /// On screens that StepRival doesn't list, the rival is left alone until its frame count
    /// reaches a multiple of this.
    /// </summary>
    private const int RivalsPatienceFrames = 240;

    private readonly Random random;
    private readonly TestServer server = new();
    private readonly StagedRelay relay;
    /// <summary>
    /// The main game's line. KeepRival drops the line that Join returns for the rival, so Offline,
    /// Break and GoSilent in Disturb strike the main game alone, while a restart concerns the relay
    /// itself.
    /// </summary>
    private readonly StagedLine line;
    private readonly TestPlayer[] friends;
    private TestGame? rival;
    private int rivalsFrames;

    public OnlineWorld(int seed)
    {
        random = new(seed);
        // Must be set before Join, which takes a line from it.
        relay = new(seed) { Lag = 0.12f, Jitter = 0.03f, Loss = 0.02f };
        (Game, line) = Join(seed);
        Game.LogIn(Account, isNew: true);
        friends = [Game.Befriend(server, "bob").Report(900, "Bob"), Game.Befriend(server, "cyd").Report(20, "Cyd")];
        // Dee is met but isn't put among the friends, so SendGifts passes her by.
        server.Met(new TestPlayer(server).SignUp("dee").Id, PlayerId);
    }

    public TestGame Game { get; }
    public string PlayerId => $"{line.PlayerId}";

    /// <summary>At random: a fault of the calls begins or ends, or the relay's connection is lost in one of its ways.</summary>
    public void Disturb()
    {
        // Draws 0 to 99: 0 to 4 set a fault, 5 to 14 end the faults, 15, 16 and 17 each hit the
        // connection in one way, and the other 82 values do nothing.
        switch (random.Next(100))
        {
            case < 5:
                // The draw is from all values including None, so now and then it ends a fault
                // instead.
                Game.Http.Fault = random.GetItems(Enum.GetValues<NetworkFault>(), 1)[0];
                break;
            case < 15:
                (Game.Http.Fault, line.Offline) = (NetworkFault.None, false);
                break;
            case 15:
                // Tossed before the break, so about half of the breaks leave the line offline
                // until another toss, a draw of 5 to 14 or Recover clears it.
                line.Offline = random.Next(2) == 0;
                line.Break();
                break;
            case 16:
                line.GoSilent();
                break;
            case 17:
                relay.Restart();
                break;
        }
    }

    /// <summary>Ends the faults, and undoes what random input has done to the server's address and to the purse.</summary>
    public void Recover()
    {
        (Game.Http.Fault, line.Offline) = (NetworkFault.None, false);
        Game.PlayerSettings.Model.Coins = Game.PlayerSettings.Model.Diamonds = 500;
        Game.Server.Name(ServerAddress.Parse(server.Address.ToString()));
    }

    public void LogOut()
    {
        // Naming no server is the whole of the log-out. Recover then names the real one again, so
        // that a later LogIn has somewhere to go.
        Game.Server.Name(null);
        Recover();
    }

    /// <summary>With progress that the cloud hasn't seen, so the player has to choose.</summary>
    public void LogInAgain()
    {
        LogOut();
        // Has to follow LogOut, whose Recover sets the coins to 500 and would wipe out a coin that
        // was added earlier.
        Game.Wallet.AddCurrency(CurrencyType.Coins, 1);
        Game.LogIn(Account, isNew: false);
    }

    public void SendGifts()
    {
        // Each round of gifts falls on a later day of the server than the one before.
        server.Clock.Advance(TimeSpan.FromDays(1));
        foreach (var friend in friends)
            friend.Send(PlayerId, "coins");
        // Otherwise the next request could be answered with what was cached before the gifts.
        Game.RequestCache.Clear();
    }

    public void EndWeekWithAPrize()
    {
        // The score has to reach the server before the week ends there, or the player would have
        // no place in it.
        Game.Finish(new UpdateRequest(Game, 1200, "Ada", Game.PlayerSettings.LeagueCountry) { Score = 100 });
        server.EndWeek();
        // Eight days are more than a week, so the game's own calendar has left the old week too.
        Game.Clock.ShiftCalendar(TimeSpan.FromDays(8));
    }

    /// <summary>A second game that looks for a match in this way whenever it has none. It runs in the frames of the first.</summary>
    public void KeepRival(Action<TestGame> search)
    {
        // Only the first call has an effect; the search given to a later call is ignored.
        if (rival is not null)
            return;
        rival = Join(random.Next()).Game;
        StagedMatch.KeepPlaying(rival, () => new ScriptedPlayer(random.Next()) { Returns = false });
        // A stepper lives in one scene and goes with it. The present scene gets one here, and each
        // later scene gets its own from the handler below.
        Game.Scene.Add(new EachFrame(() => StepRival(rival, search)));
        Game.OnSceneLoaded += scene => scene.Add(new EachFrame(() => StepRival(rival, search)));
    }

    public void Dispose()
    {
        Game.Dispose();
        rival?.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// Runs for each scene that is loaded, and does nothing in those without a multiplayer match.
    /// Both sides get the same score, so neither gains by it.
    /// </summary>
    private static void ShortenMatch(Scene scene)
    {
        if (scene.Find<TableTennisMultiplayerMatchController>() is { } match)
            match.Rules.Score[0] = match.Rules.Score[1] = new(9, 9, 0);
    }

    private (TestGame Game, StagedLine Line) Join(int seed)
    {
        var game = TestGame.On(server, seed);
        game.Http.OnlyServer = server.Address;
        game.SupportMenu = new TestPlatform(game) { HasBrowser = false };
        game.PlayerSettings.Model.MultiplayerTutorialShown = true;
        game.Wallet.CollectDailyCoins();
        // Subscribed before StartToMenu, so that no scene loaded from there on is missed.
        game.OnSceneLoaded += ShortenMatch;
        // The relay's line carries the number that the server gave the player, so this request
        // must be finished before the line can be made.
        var newLine = relay.NewLine(long.Parse(game.Finish(new IdRequest(game)).PlayerId!, provider: null));
        game.Network = game.Stepped.Add(new QVNetworkTessel(game, newLine));
        return (game.StartToMenu(), newLine);
    }

    private void StepRival(TestGame other, Action<TestGame> search)
    {
        // One frame of the rival for each frame of the main game, so the two keep the same pace.
        Run.Frames(1, other);
        // The count goes up on every call, as it stands first in the condition. On a dialog, the
        // main menu or the room choice the rival acts at once; elsewhere, say in a lobby or a
        // match, only on frames 240, 480 and so on.
        if (++rivalsFrames % RivalsPatienceFrames != 0 && other.Top is not (DialogLayer or MainMenuLayer or MultiplayerRoomSelect))
            return;

        // Filled up before each decision, so that stakes lost earlier can't keep the rival from
        // searching.
        other.PlayerSettings.Model.Diamonds = 500;
        // A dialog is answered first, as it lies over the rest. Then comes a new search, if a menu
        // is there without a lobby or a connected player. On a finished match a toss decides: half
        // the time the rival asks for a rematch, otherwise the next branch leaves with Escape once
        // the animation is done.
        if (other.Top is DialogLayer dialog)
            dialog.OnOk();
        else if (other.Menu is not null && other.Top is not MultiplayerLobbyLayer && other.Network.ConnectedPlayers() == 0)
            search(other);
        else if (other.Shows("Rematch") && random.Next(2) == 0)
            other.Find("Rematch").FindParent<Pressable>()?.OnPress?.Invoke();
        else if (other.Scene.Find<MultiplayerGameDone>() is { AnimFinished: true, IsActive: true })
            other.Input.PostKeyPress(Key.Escape);
    }
}
