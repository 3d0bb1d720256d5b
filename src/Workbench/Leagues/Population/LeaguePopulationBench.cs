/*
 * Offers two tools for a server with test players: one reports scores for a range of ids, the
 * other asks for the places of such a range. The sliders write straight into the tools'
 * properties, the extra buttons press the same ToolButtons as the page, and a per-frame callback
 * shows how far the filling has come.
 */
namespace Vantaro.Workbench;

/// <summary>Fills a real server with made-up players: <c>./serve --test-players</c>, and this scene with its address as --server.</summary>
public sealed class LeaguePopulationBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var population = game.Scene.Add(new QVLeaderboardsPopulation { UpdateCountry = game.PlayerSettings.LeagueCountry });
        var positions = new PlayerPositionRequestTest(game);
        var fill = new FakeUpdateUser(game, population);
        var ask = new FakeLeadPositionRequest(game, positions);
        var status = new Label("", TextStyles.Body(26));
        var page = new Column(24) { fill.Sized(420, 84), ask.Sized(420, 84), status };
        game.Scene.Add(new NavigationManager(new WidgetView(page)));
        game.Scene.Add(new EachFrame(() => status.Text = Describe(population)));

        // One slider sets both tools, which start with ranges of their own: 1 to 100 for filling,
        // 1 to 20 for asking. If the first id is above the last, filling still reports the first
        // one, while asking sends an empty list.
        Slider("First id", 1, 1000, population.StartPid, id => positions.StartPid = population.StartPid = (int)id);
        Slider("Last id", 1, 1000, population.EndPid, id => positions.EndPid = population.EndPid = (int)id);
        // Score and rating are read anew for each player, so a change during a run applies from
        // the next player on.
        Slider("Score", 0, 2000, population.StartScore, score => population.StartScore = (int)score);
        Slider("Rating", 400, 2800, population.Level, rating => population.Level = (int)rating);
        Button("Fill", fill.Press);
        Button("Ask", ask.Press);
        Button("Leaderboards", () => LeaderboardsLayer.Open(game));
    }

    /// <summary>
    /// A run in progress takes precedence, so failures show up after the last player, when
    /// CurrentPid is back at -1.
    /// </summary>
    private static string Describe(QVLeaderboardsPopulation population) => population switch
    {
        { CurrentPid: >= 0 } => $"Player {population.CurrentPid} of {population.EndPid}",
        { Failures: > 0 } => $"{population.Failures} were not taken. Does the server run with --test-players?",
        _ => "",
    };
}
