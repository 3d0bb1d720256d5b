/*
 * Two benches for the season. The first books rounds straight into the career's statistics and
 * reloads the layer on top, so the calendar moves on without a match. The second sets up a real
 * match for the first event of the active interval and ends it with a fixed result.
 */
namespace Vantaro.Workbench;

/// <summary>The season's calendar and its event screen, with rounds that are booked without a match.</summary>
public sealed class SeasonBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        var calendar = menu.Layer<CareerSeasonLayer>();
        var controller = game.Scene.Add(new TournamentController { IsEnabled = false });
        menu.Push(calendar);

        // Needs at least two events in the active interval, as do the other buttons that take the
        // second.
        Button("Event", () => menu.Layer<SeasonTournamentLayer>().ShowWithEvent(Events()[1]));
        Button("Win a round", () => Book(Events()[1], isWin: true));
        Button("Lose the first", () => Book(Events()[0], isWin: false));
        Button("Lose the second", () => Book(Events()[1], isWin: false));
        Button("Last month", () => calendar.SkipTo(game.Config.Get<SeasonDefinitions>().Seasons[0].SeasonIntervals[^1]));
        Button("No energy", () => game.Energy.SetEnergy(3));
        Button("Turn the page unasked", () =>
        {
            controller.IsEnabled = true;
            controller.IsEnabled = false;
            controller.PrintCareerInfo();
            menu.ReloadActiveLayer();
        });

        // Read anew at each press, because a booked round may change the active interval or its
        // events.
        ImmutableArray<SeasonEvent> Events() => game.CareerStats.ActiveInterval.EventsForInterval;

        void Book(SeasonEvent seasonEvent, bool isWin)
        {
            game.CareerStats.AdvanceActiveEvent(seasonEvent, EventScore.NotRanked, isWin);
            menu.ReloadActiveLayer();
        }
    }
}

/// <summary>A season's match, to be ended at once for a look at its results.</summary>
public sealed class SeasonResultsBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        // The number is the difference of the points in the text: 7 : 4 gives 3, and 7 : 9 below
        // gives -2.
        Button("Win", () => End(new MatchResult(IsWon: true, 3, "7 : 4")));
        Button("Loss", () => End(new MatchResult(IsWon: false, -2, "7 : 9")));

        void End(MatchResult result)
        {
            var seasonEvent = game.CareerStats.ActiveInterval.EventsForInterval[0];
            // Only the tier is used. The event must be in the configuration's events, since its
            // absence is not handled.
            var (_, tier) = SeasonMatch.NextRound(game, seasonEvent, seasonEvent.GetEvent(game.Config.Get<EventsDB>())!);
            var setUp = SeasonMatch.SetUp(game, seasonEvent, tier);
            setUp.SkipsIntro = true;
            var scene = new MatchScene(setUp);
            // There may be no match yet when the scene is built, so the end is tried each frame
            // and skipped while the match is null.
            scene.Add(new EachFrame(() => scene.Starter.Match?.End(result)));
            game.LoadScene(scene);
        }
    }
}
