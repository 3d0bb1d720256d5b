namespace Vantaro.Workbench;

/// <summary>Does a lobby's work by hand: seats two games in one room of a staged relay, and tells each about the other.</summary>
public static class StagedMatch
{
    private const string Room = "staged room";

    /// <summary>It takes no time: meanwhile the relay has no delay.</summary>
    public static void Meet(StagedRelay relay, Game home, Game away)
    {
        var lag = relay.Lag;
        var jitter = relay.Jitter;
        var loss = relay.Loss;
        relay.Lag = 0;
        relay.Jitter = 0;
        relay.Loss = 0;
        foreach (var game in new[] { home, away })
        {
            game.Network.Start(game.ConfigBase.GetMatchServerAppName());
            ((ISteppedService)game.Network).Step();
            game.Network.JoinOrCreateRoom(Room);
            ((ISteppedService)game.Network).Step();
        }
        ((ISteppedService)home.Network).Step();
        relay.Lag = lag;
        relay.Jitter = jitter;
        relay.Loss = loss;
    }

    /// <summary>For a game that has met its rival.</summary>
    public static MatchParams SetUp(Game game, Game rival, bool servesFirst, MultiplayerRoomType room = MultiplayerRoomType.PeeWee)
    {
        var profile = rival.PlayerSettings;
        var racket = rival.Store.UsedRacket;
        var shoe = rival.Store.UsedShoe;
        var online = new MultiplayerParams
        {
            RoomType = room,
            UseRoomParams = true,
            ActiveTag = servesFirst ? 0 : 1,
            MultiplayerVersion = MIntro.CurrentVersion,
            SupportRoomNameGUID = $"private {Room}",
            Player1Pid = rival.Network.OpponentId,
            Player2Pid = game.Network.OpponentId,
            OpponentName = profile.GetName(),
            OpponentFlag = profile.Model.Flag,
            OpponentLevel = profile.Level(),
            OpponentCoins = rival.Wallet.CurrencyCount(rival.Config.Get<MultiplayerRooms>().MultiplayerCurrencyType),
            EloRank = profile.GetEloRating(),
            RemoteSkills = new RemoteStats(game, rival.Stats.GetOriginalSkillsList(), shoe.NormalizedVisualSpeed, racket.Id),
            RacketId = racket.Id,
            ShoesId = shoe.Id,
            RemoteShoe = shoe.ShoeStats,
            RemoteLookGender = profile.Model.GenderSelect,
        };
        return TableTennisMultiplayerMatchController.CreateSetUp(game, online, game.Config.Get<MultiplayerRooms>().FindRoomByType(room));
    }

    /// <summary>Opens a match in each of two games that have met, with <paramref name="home"/> serving first.</summary>
    public static void Open(Game home, Game away, Action<MatchParams>? change = null)
    {
        foreach (var (game, rival) in new[] { (home, away), (away, home) })
        {
            var setUp = SetUp(game, rival, servesFirst: game == home);
            change?.Invoke(setUp);
            game.OpenScene(setUp.CreateScene(setUp));
        }
    }

    /// <summary>Of the running match, whichever its generation.</summary>
    public static MatchScore? ScoreOf(Game game)
        => game.Scene.Find<TableTennisClassic>()?.Score ?? game.Scene.Find<SingleTableTennis>()?.Score;

    /// <summary>Lets a script play every match of a game from now on, rematches too.</summary>
    public static void KeepPlaying(Game game, Func<Component> createScript)
    {
        game.Scene.Add(createScript());
        game.OnSceneLoaded += scene => scene.Add(createScript());
    }
}
