namespace Vantaro.Workbench;

/// <summary>The way from the menu into an online match, on a staged relay. The rival is a second game that nobody sees.</summary>
public abstract class OnlineMenuBench : Bench
{
    private readonly StagedRelay relay = new(seed: 1) { Lag = 0.06f };

    protected Game Game { get; private set; } = null!;
    protected StagedLine Line { get; private set; } = null!;

    protected Game Rival => field ??= Game.Stepped.Add(new UnseenRival(Game, relay)).Game;

    public sealed override void Build(Game game)
    {
        Game = game;
        (Line, var server) = StagedAccount.SignUp(game, relay);
        var place = new PlayerPositions.PlayerPosition.LeadPosition { LeaderboardIndex = 41 };
        server.Answer(ServerPaths.GetPositions, _ => new PlayerPositions { Players = [new() { LeadPositions = [place] }] });
        game.PlayerSettings.Model.MultiplayerWins = 128;
        game.PlayerSettings.Model.Diamonds = 1840;
        SetUp(game.Scene.Add(new TableTennisMainNavigation()));
    }

    protected abstract void SetUp(TableTennisMainNavigation menu);

    private sealed class UnseenRival : ISteppedService, IDisposable
    {
        private readonly Game host;

        public UnseenRival(Game host, StagedRelay relay)
        {
            this.host = host;
            StagedAccount.SignUp(Game, relay);
            Game.PlayerSettings.SetName("Oluwaseun");
            Game.PlayerSettings.PickFlag(20);
            Game.PlayerSettings.Model.GenderSelect = (int)Gender.Female;
            Game.PlayerSettings.Model.MultiplayerWins = 96;
            Game.Scene.Add(new TableTennisMainNavigation());
        }

        public Game Game { get; } = new ScratchGame(seed: 2);

        public void Step()
        {
            if (Game.Scene is MatchScene && Game.Scene.Find<ScriptedPlayer>() is null)
                Game.Scene.Add(new ScriptedPlayer { TimingSpread = 0.07f });
            Game.Frame(host.Clock.RealDelta);
        }

        public void Dispose() => Game.Dispose();
    }
}

public sealed class RoomsBench : OnlineMenuBench
{
    protected override void SetUp(TableTennisMainNavigation menu)
    {
        menu.PushLayers([.. MultiplayerSelectLayer.PathToRooms(menu)]);
        Button("First visit", () =>
        {
            Game.PlayerSettings.Model.MultiplayerTutorialShown = false;
            menu.ReloadActiveLayer();
        });
        Button("Back", menu.GoBack);
    }
}

public sealed class LobbyBench : OnlineMenuBench
{
    protected override void SetUp(TableTennisMainNavigation menu)
    {
        var room = Game.Config.Get<MultiplayerRooms>().FindRoomByType(MultiplayerRoomType.Legend)!;
        menu.Layer<MultiplayerLobbyLayer>().FindMatch(room);
        Button("A rival comes", () => Rival.Menu?.Layer<MultiplayerLobbyLayer>().FindMatch(room));
        Button("He leaves", () => Rival.Menu?.Layer<MultiplayerLobbyLayer>().Close());
        Switch("Server is away", false, isOn =>
        {
            Line.Offline = isOn;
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
            lobby.JoinMatch($"{Line.PlayerId}");
        });
    }
}
