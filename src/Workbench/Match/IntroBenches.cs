/*
 * Shows what surrounds a match: the intro before it, the comparison of skills, the statistics
 * after it and the rally that a dialog displays. IntroBench and StatisticsBench run real matches
 * through a TableTennisGameStartScript, the other two only put widgets on the scene.
 * StatisticsBench is also its own match delegate, so the match calls it back at the start and at
 * the end, and closing the summary leads to the next match.
 */
namespace Vantaro.Workbench;

public sealed class IntroBench : Bench
{
    public override void Build(Game game)
    {
        var starter = game.Scene.Add(new TableTennisGameStartScript());
        starter.StartMatch(MatchParams.CreateAgainst(game, 3));
        Button("Long names", () => starter.StartMatch(WithLongNames(MatchParams.CreateAgainst(game, 20))));
        Button("Online", () => starter.StartMatch(Online(game)));
        // Find gives null when no intro is up, and the press then does nothing.
        Button("The rival enters", () => starter.Find<IntroLayer>()?.OnPlayer2Entered());
        Button("They have met before", () => starter.Find<IntroLayer>()?.AlreadyPlayed.IsVisible = true);
    }

    private static MatchParams WithLongNames(MatchParams match)
    {
        (match.Player1Name, match.Player2Name) = ("Maximilian Wolkenstein", "Anastasia Papadopoulou");
        return match;
    }

    private static MatchParams Online(Game game)
    {
        var match = MatchParams.CreateDefault(game);
        // Needs at least one room in the config.
        var room = game.Config.Get<MultiplayerRooms>().Rooms[0];
        match.SetMultiplayer(new() { RoomType = room.Room, OpponentName = "Noor", OpponentFlag = 5 }, room, game.ConfigBase);
        return match;
    }
}

/// <summary>Rows that compare the player with a strong opponent, each on a scale of its own.</summary>
public sealed class IntroAttributesBench : Bench
{
    public override void Build(Game game)
    {
        var rival = game.Config.Get<PlayerDB>().GetPlayer(20).GetSkills(game.Store.Catalogue);
        var rows = new Column(8);
        game.Scene.Add(new WidgetView(new Widget { new Veil(), rows.At(322, 200, 636, 320) }));
        foreach (var skill in game.Stats.DisplaySkills)
        {
            var row = new IntroAttribute().Sized(636, 44);
            rows.Add(row);
            row.ShowForSkill(skill, game.Stats, rival, duration: 0.5f);
        }
    }
}

/// <summary>The statistics of a short match between two computer players, which is played in fast motion first.</summary>
public sealed class StatisticsBench : Bench, MatchEventsDelegate
{
    private const float FastMotion = 8;

    public override void Build(Game game)
    {
        var starter = game.Scene.Add(new TableTennisGameStartScript());
        Play(starter);
        Button("Another match", () => Play(starter));
    }

    /// <summary>
    /// Speeds up the clock of the whole game, not just the match, so MatchComplete has to set it
    /// back.
    /// </summary>
    public void StartMatch(TableTennisMatchController match) => match.Game.Clock.TimeScale.BaseSpeed = FastMotion;

    public void MatchComplete(TableTennisMatchController match, MatchResult result)
    {
        // Back to normal before the summary appears, or its animations would run eight times too
        // fast.
        match.Game.Clock.TimeScale.BaseSpeed = 1;
        match.Starter.CreateWorldObject(new StatsDisplay()).ShowMatchSummary((TableTennisClassic)match.GameType, () => Play(match.Starter));
    }

    private void Play(TableTennisGameStartScript starter)
    {
        var match = BotMatch.SetUp(starter.Game, 6, 7);
        (match.PointsToWinGame, match.EventsDelegate) = (3, this);
        starter.StartMatch(match);
    }
}

/// <summary>The rally that needs no match, in a view of its own, as a dialog shows it.</summary>
public sealed class ShowcaseBench : Bench
{
    public override void Build(Game game)
    {
        var view = game.Scene.Add(new OffscreenView(960, 540) { IsLive = true });
        view.Add(new ShowcaseRally());
        // The picture has the proportions of the view, 960 by 540; change both together or the
        // rally is stretched.
        game.Scene.Add(new WidgetView(new Picture(view.Texture).Sized(960, 540)));
    }
}
