/*
 * Stages the online menus with two games on one relay. Build signs the visible game up, fills in
 * its leaderboard place, wins and diamonds, and only then adds the menu and passes it to SetUp,
 * where a derived bench opens the layer it is about. The rival signs up on the same relay, which
 * is how the two can meet, and is driven by buttons that call its menu layers directly.
 */
namespace Vantaro.Workbench;

/// <summary>The way from the menu into an online match, on a staged relay. The rival is a second game that nobody sees.</summary>
public abstract class OnlineMenuBench : Bench
{
    private readonly StagedRelay relay = new(seed: 1) { Lag = 0.06f };

    protected Game Game { get; private set; } = null!;
    protected StagedLine Line { get; private set; } = null!;

    /// <summary>
    /// Created at the first use and then kept, so the second game doesn't exist until a button
    /// needs it. It relies on Game, which Build sets before it calls SetUp.
    /// </summary>
    protected Game Rival => field ??= CreateRival();

    public sealed override void Build(Game game)
    {
        Game = game;
        (Line, var server) = StagedAccount.SignUp(game, relay);
        var place = new PlayerPositions.PlayerPosition.LeadPosition { LeaderboardIndex = 41 };
        // The answer has to be in place before the menu is added below, since the menu may ask for
        // it.
        server.Answer(ServerPaths.GetPositions, _ => new PlayerPositions { Players = [new() { LeadPositions = [place] }] });
        game.PlayerSettings.Model.MultiplayerWins = 128;
        game.PlayerSettings.Model.Diamonds = 1840;
        SetUp(game.Scene.Add(new TableTennisMainNavigation()));
    }

    protected abstract void SetUp(TableTennisMainNavigation menu);

    private ScratchGame CreateRival()
    {
        // Joins the visible game's stepped parts, so the rival moves on with that game and needs
        // no loop of its own.
        var rival = Game.Stepped.Add(new UnseenGame(Game, new ScratchGame(seed: 2))).Game;
        StagedAccount.SignUp(rival, relay);
        rival.PlayerSettings.SetName("Oluwaseun");
        rival.PlayerSettings.PickFlag(20);
        rival.PlayerSettings.Model.GenderSelect = (int)Gender.Female;
        rival.PlayerSettings.Model.MultiplayerWins = 96;
        // Opened last of the set-up, so that the menu starts with the account, name and flag
        // already there.
        rival.OpenScene(new MenuScene());
        StagedMatch.KeepPlaying(rival, () => new ScriptedPlayer { TimingSpread = 0.07f });
        return rival;
    }
}

public sealed class RoomsBench : OnlineMenuBench
{
    protected override void SetUp(TableTennisMainNavigation menu)
    {
        menu.PushLayers([.. MultiplayerSelectLayer.PathToRooms(menu)]);
        Button("First visit", () =>
        {
            // Signing up has marked the tutorial as shown. The mark is cleared here, and the layer
            // reloaded to take notice of it.
            Game.PlayerSettings.Model.MultiplayerTutorialShown = false;
            menu.ReloadActiveLayer();
        });
        Button("Back", menu.GoBack);
    }
}

public sealed class LobbyBench : OnlineMenuBench
{
    /// <summary>
    /// The visible player searches from the start. The rival is sent to the same room type, for
    /// otherwise the two would be looking in different rooms.
    /// </summary>
    protected override void SetUp(TableTennisMainNavigation menu)
    {
        var room = Game.Config.Get<MultiplayerRooms>().FindRoomByType(MultiplayerRoomType.Legend)!;
        menu.Layer<MultiplayerLobbyLayer>().FindMatch(room);
        Button("A rival comes", () => Rival.Menu?.Layer<MultiplayerLobbyLayer>().FindMatch(room));
        Button("He leaves", () => Rival.Menu?.Layer<MultiplayerLobbyLayer>().Close());
        Switch("Server is away", false, isOn =>
        {
            Line.Offline = isOn;
            // Runs on both turns of the switch, after Offline has its new value: the line is cut
            // on the way back too.
            Line.Break();
        });
    }
}

public sealed class MatchNumberBench : OnlineMenuBench
{
    protected override void SetUp(TableTennisMainNavigation menu)
    {
        menu.Push(menu.Layer<MultiplayerLayer>());
        Button("Create", menu.Layer<MultiplayerLayer>().OnCreateRoom);
        Button("The friend joins", () =>
        {
            var lobby = Rival.Navigation.Layer<MultiplayerLayer>();
            Rival.Navigation.Push(lobby);
            // The friend joins by the visible player's relay id, written as text, in place of a
            // number typed by hand.
            lobby.JoinMatch($"{Line.PlayerId}");
        });
    }
}
