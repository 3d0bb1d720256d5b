/*
 * Plays an online match between two games on one server and checks what it does to the league: the
 * place shown with the results, and the reports sent. StartMatch brings both games through
 * EnterLobby onto one relay, lets them meet and waits until both sessions have started. The tests
 * then declare the result on the match's rules, complete the match and run until the results have
 * finished their animation.
 */
using System.Web;

namespace Vantaro.Tests;

public sealed class OnlinePlaceTests
{
    /// <summary>
    /// The time lies between the decision and the end of the match. With 0 the results open while
    /// the report may still be under way, and they must show the same place as with 0.5.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)] // the report has ended by then
    public void An_online_win_lifts_the_winner_in_the_league_and_the_results_say_how_far(float bannerSeconds)
    {
        // The first 50 places are called by their prize, so the two start below them.
        using var league = new League().WithRivals([.. Enumerable.Repeat(500, 50), 9, 8, 7]).WithOwnScore(1);
        using var away = TestGame.On(league.Server, seed: 2);
        var home = league.Game;
        StartMatch(home, away);

        MatchOf(home).Rules.Declare(isPlayerWinner: true);
        Run.For(bannerSeconds, [home, away]);
        MatchOf(home).Complete();
        Run.Until(() => MatchOf(home).Ui.GameDone.AnimFinished, [home, away]);

        var places = home.ShownWidgets.OfType<LeaderboardPositionDisplay>().ToList();
        Assert.Equal($"{1 + OnlinePair.Prize}", places[0].MyPosition!.Score);
        // A score of 1 lies below all 53 rivals, on place 54. The win lifts it past 9, 8 and 7 to
        // place 51, a climb of 3. The last text is the opponent's, who has no place in the league.
        Assert.Equal(["51 place", "3", "Not Ranked "], places.SelectMany(League.TextsOf));
        home.AssertTextsFit();
    }

    [Fact]
    public void A_result_is_reported_to_the_league_once_and_as_soon_as_it_is_booked()
    {
        using var league = new League();
        using var away = TestGame.On(league.Server, seed: 2);
        TestGame[] games = [league.Game, away];
        StartMatch(league.Game, away);

        MatchOf(league.Game).Rules.Declare(isPlayerWinner: true);
        MatchOf(away).Rules.Declare(isPlayerWinner: false);
        Run.For(0.5f, games);
        // Checked before Complete, so the reports must come from the declared result itself. The
        // same check after the results would find a further entry if the end of the match reported
        // again.
        AssertReports();

        Array.ForEach(games, game => MatchOf(game).Complete());
        Run.Until(() => games.All(game => MatchOf(game).Ui.GameDone.AnimFinished), games);
        AssertReports();

        // The list joins both games in their order: the winner reports the prize and the loser 0.
        void AssertReports() => Assert.Equal([$"{OnlinePair.Prize}", "0"], games.SelectMany(ReportsOf));
    }

    /// <summary>
    /// The path starts with a slash that the constant lacks, hence [1..]. The score is read from
    /// the parameter "s" of the address.
    /// </summary>
    private static IEnumerable<string> ReportsOf(TestGame game) => game.Http.Sent
        .Where(address => address.AbsolutePath[1..] == ServerPaths.UpdateScore)
        .Select(address => HttpUtility.ParseQueryString(address.Query)["s"]!);

    private static void StartMatch(TestGame home, TestGame away)
    {
        var relay = new StagedRelay(seed: 1);
        Array.ForEach([home, away], game => EnterLobby(game, relay));
        StagedMatch.Meet(relay, home, away);
        StagedMatch.Open(home, away, setUp => setUp.SkipsIntro = true);
        Run.Until(() => MatchOf(home).Session.HasStartedGame && MatchOf(away).Session.HasStartedGame, [home, away]);
    }

    private static TableTennisMultiplayerMatchController MatchOf(Game game) => game.Scene.Find<TableTennisMultiplayerMatchController>()!;

    /// <summary>
    /// The server's id has to come first, because the line to the relay is opened under it. The
    /// wallet gets the entry fee, and the place before the match is asked for, with 0.2 seconds for
    /// the answer to arrive.
    /// </summary>
    private static void EnterLobby(TestGame game, StagedRelay relay)
    {
        var id = game.Finish(new IdRequest(game)).PlayerId!;
        game.Network = game.Stepped.Add(new QVNetworkTessel(game, relay.NewLine(long.Parse(id))));
        game.Wallet.AddCurrency(CurrencyType.Diamonds, OnlinePair.Fee);
        game.LeaderboardPositions.GetPlayerPostion(id, _ => { });
        Run.For(0.2f, game);
    }
}
