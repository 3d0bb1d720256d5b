/*
 * Makes a segmented world leaderboard of 23 invented players and wraps it in the adapter, so that
 * screens can read it like a server reply. The ranges join without gaps: each one's third argument
 * is the number of players in those before it.
 */
using static Vantaro.Records.Lead.Leaderboard;

namespace Vantaro;

// The made-up competition of the screens' test mode.
public sealed partial class LeaderboardsAdapter
{
    public static LeaderboardsAdapter CreateTestSegmentedLeaderboard(Random random)
    {
        var world = new Lead.SegmentedLeaderboard
        {
            Name = "World",
            RankRange =
            [
                CreateRankRange("First Place", 1, 0, random),
                CreateRankRange("Second Place", 1, 1, random),
                CreateRankRange("Third Place", 1, 2, random),
                CreateRankRange("Top 5%", 10, 3, random),
                CreateRankRange("Top 10%", 10, 13, random),
            ],
            Winnings = new() { Name = "Top 5%", PrizeCash = 10, PrizeCoins = 10 },
        };
        // The player is a row of the board itself, so IsPlayer finds it by id. Three places stand
        // above the range and three above it inside, which gives index 6 and a score of 9940.
        world.Player = world.RankRange[3].Players[3];
        return new(new CombinationLeads { SegmentedLeaderboards = [world] });
    }

    /// <param name="totalUsers">How many stand above it.</param>
    private static Lead.RankRange CreateRankRange(string name, int users, int totalUsers, Random random) => new()
    {
        Name = name,
        Prizes = new(),
        Players = [.. Enumerable.Range(totalUsers, users).Select(at => CreateRanking(at, random.Next(400, 2800), 10000 - 10 * at))],
    };

    /// <summary>
    /// Each row gets a fresh id; with a shared one, several rows would count as the player's.
    /// </summary>
    private static Ranking CreateRanking(int index, int eloScore, int score) => new()
    {
        LeaderboardIndex = index,
        Stars = $"{eloScore}",
        Score = $"{score}",
        Country = "ireland",
        Name = "Test User",
        PlayerId = $"{Guid.NewGuid()}",
    };
}
