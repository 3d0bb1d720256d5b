/*
 * Simulates 60 seconds of matchmaking for two players rated 120 and 1250. They are 1130 apart, so
 * the configured search has to widen far enough to join them, while a single phase of 1000 leaves
 * both without a match.
 */
namespace Vantaro.Tests;

public sealed class MatchmakingSimulationTests
{
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]   // a single phase with a window of 1000 never gets there
    public void The_game_s_search_brings_a_newcomer_and_an_old_hand_together(bool usesConfig, int matches)
    {
        using var game = new TestGame();
        var search = usesConfig ? game.Config.Get<RankedConnectionDescription>().GetDefault() : new() { ConnectionTry = [new()] };
        var simulation = game.Scene.Add(new MultiplayerConnectMain([new("", 120, default, search), new("", 1250, new(1, 5), search)]));

        Run.For(60, game);

        Assert.Equal(matches, simulation.TesselClone.ActiveMatches.Count);
    }
}
