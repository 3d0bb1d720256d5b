/*
 * Makes up league replies from a few settable properties and answers the game's server calls with
 * them. Nothing is stored: every reply is built when it is asked for, so a change of OwnIndex,
 * IsEmpty or HasEnded shows in the next call. World and Country both go through Board, which makes
 * the rows and finds the player's own row and prize; Plain, Segmented and OwnPosition wrap the
 * results for the different calls. Names, ids and scores follow from the index alone, so the
 * league looks the same each time.
 */
using static Vantaro.Records.Lead.Leaderboard;
using static Vantaro.Records.PlayerPositions;
using LeaguePrize = Vantaro.Records.Lead.Leaderboard.Prize;

namespace Vantaro.Workbench;

/// <summary>A made-up week of hundreds of players, as a server would tell of it.</summary>
public sealed class SampleLeague(Game game)
{
    /// <summary>
    /// Rows sent for the world's board: indices 0 to 4 and then 30 to 424, which makes 5 + 395 =
    /// 400. Places 6 to 30 are missing from the list.
    /// </summary>
    private const int Listed = 400;
    private const int Total = 12_480;
    private const int TopRows = 5;
    private const int FirstAfterGap = 30;

    /// <summary>
    /// Long and short names, several scripts and one that starts with a colour tag test how a row
    /// copes with its text. They repeat after 17 rows.
    /// </summary>
    private static readonly ImmutableArray<string> Names =
    [
        "Lena", "Zola Okafor", "Oskar", "Bartholomeus", "Giulia", "Stanisław", "小龙", "Ingrid", "Mateo", "[FF0000]Red", "Priya", "Nguyễn",
        "WWWWWWWWWWWWWWWWWWWW", "Amara", "Jin", "Соня", "Theo",
    ];

    /// <summary>
    /// Places count from 1 and must ascend, because PrizeAt takes the first range that fits.
    /// </summary>
    private static readonly ImmutableArray<(string Name, int LastPlace)> Ranges =
        [("First Place", 1), ("Second Place", 2), ("Third Place", 3), ("Top 10", 10), ("Top 50", 50)];

    /// <summary>From 0; negative while the player has no score.</summary>
    public int OwnIndex { get; set; } = 41;

    /// <summary>
    /// Leaves out the rows and sets the boards' totals to 0; the prizes are still listed.
    /// </summary>
    public bool IsEmpty { get; set; }

    /// <summary>The next prize call finds it so, until that is acknowledged.</summary>
    public bool HasEnded { get; set; }

    /// <summary>
    /// Goes out as the competition's index, so the game can tell a new week from the one
    /// acknowledged.
    /// </summary>
    private int Week { get; set; } = 1;

    /// <summary>
    /// A fixed 183845 seconds that don't run down between calls, or a minute past the end.
    /// </summary>
    private long SecondsLeft => HasEnded ? -60 : (long)new TimeSpan(2, 3, 4, 5).TotalSeconds;

    /// <summary>Becomes the game's server.</summary>
    public MadeUpServer Serve()
    {
        var server = MadeUpServer.Serve(game);
        server.Answer(ServerPaths.ActiveCompetition, _ => new CompetitionMessage { CompEndTimestamp = SecondsLeft });
        server.Answer(ServerPaths.Lead, _ => Plain());
        server.Answer(ServerPaths.GetPrizes, _ => Plain());
        server.Answer(ServerPaths.SegmentedLead, _ => Segmented());
        server.Answer(ServerPaths.GetPositions, _ => new PlayerPositions { Players = [OwnPosition()] });
        // The acknowledgement starts the next week: later replies have time left again and a
        // higher index.
        server.Answer(ServerPaths.AckPrizes, _ =>
        {
            HasEnded = false;
            Week++;
            return new StatusMessage { Success = true };
        });
        return server;
    }

    public Lead Plain() => new() { CompetitionIndex = Week, CompEndTimestamp = SecondsLeft, Leaderboards = [World(), Country()] };

    /// <summary>
    /// An unranked player gets an empty list of positions, not a missing one.
    /// </summary>
    public PlayerPosition OwnPosition() => new()
    {
        PlayerId = MadeUpServer.PlayerId,
        LeadPositions = OwnIndex < 0 ? [] : [new() { LeaderboardIndex = OwnIndex, TotalInLead = Total, Prize = World().Winnings }],
    };

    /// <summary>
    /// Makes as many prizes as the longer array has entries, and fills the shorter one up with 0.
    /// The world's five prizes so have no coins, and the country's three no cash.
    /// </summary>
    private static List<LeaguePrize> PrizesOf(int[] cash, int[] coins) =>
    [
        .. Ranges.Take(Math.Max(cash.Length, coins.Length)).Select((range, index) => new LeaguePrize
        {
            PrizeRank = index,
            Name = range.Name,
            MaxRank = range.LastPlace,
            PrizeCash = cash.ElementAtOrDefault(index),
            PrizeCoins = coins.ElementAtOrDefault(index),
        }),
    ];

    /// <summary>
    /// An index counts from 0 and MaxRank from 1, so index 9 is still in the top 10 and 10 is not.
    /// From 50 on nothing fits and the result is null.
    /// </summary>
    private static LeaguePrize? PrizeAt(List<LeaguePrize> prizes, int index)
        => index < 0 ? null : prizes.Find(prize => index < prize.MaxRank);

    private CombinationLeads Segmented()
    {
        var world = World();
        // Groups the rows by prize, with null as the key of those that win nothing. The ranges
        // must look up prizes of this same board. A full league gives groups of 1, 1, 1, 2 and 20
        // rows and 375 others; a prize without rows gives an empty group.
        var players = world.Rankings.ToLookup(ranking => PrizeAt(world.Prizes, ranking.LeaderboardIndex));
        var segmented = new Lead.SegmentedLeaderboard
        {
            Name = world.Name,
            RankRange = [.. world.Prizes.Select(RangeOf), RangeOf(null)],
            Player = world.Player,
            Winnings = world.Winnings,
        };
        return new() { CompEndTimestamp = SecondsLeft, SegmentedLeaderboards = [segmented], NonSegmentedLeaderboards = [Country()] };

        Lead.RankRange RangeOf(LeaguePrize? prize)
            => new() { Name = prize?.Name ?? "Others", Prizes = prize, Players = [.. players[prize]] };
    }

    private Lead.Leaderboard World() => Board(
        "World",
        [.. Enumerable.Range(0, TopRows), .. Enumerable.Range(FirstAfterGap, Listed - TopRows)],
        Total,
        OwnIndex,
        PrizesOf(cash: [300, 200, 120, 50, 20], coins: []));

    /// <summary>
    /// A small board on which the player stands at a 24th of the world index, rounded down: 41
    /// becomes 1. From 576 on the result is past the last row, so the player isn't on it.
    /// </summary>
    private Lead.Leaderboard Country()
    {
        const int players = 24;
        var country = GameConstants.CountryForFlag(game.PlayerSettings.Model.Flag).CountryName;
        var prizes = PrizesOf(cash: [], coins: [500, 300, 200]);
        var board = Board(country, [.. Enumerable.Range(0, players)], players, OwnIndex < 0 ? -1 : OwnIndex / players, prizes);
        // RankingAt spreads the flags over many countries, which would be wrong on a board of one.
        board.Rankings.ForEach(ranking => ranking.Country = country);
        return board;
    }

    private Lead.Leaderboard Board(string name, int[] indices, int total, int ownIndex, List<LeaguePrize> prizes)
    {
        var rankings = IsEmpty ? [] : indices.Select(index => RankingAt(index, index == ownIndex, firstId: total)).ToList();
        // Finds nothing when the own index isn't among the listed ones or the board is empty; then
        // Player and Winnings are both null.
        var own = rankings.Find(ranking => ranking.LeaderboardIndex == ownIndex);
        return new()
        {
            Name = name,
            Rankings = rankings,
            Player = own,
            Prizes = prizes,
            Winnings = own is null ? null : PrizeAt(prizes, ownIndex),
            TotalInLead = IsEmpty ? 0 : total,
        };
    }

    private Ranking RankingAt(int index, bool isOwn, int firstId)
    {
        // Starting from the board's total keeps the ids of the two boards apart: 24 to 185 in the
        // country, 12480 and up in the world.
        var id = firstId + 7 * index;
        var flag = isOwn ? game.PlayerSettings.Model.Flag : id % GameConstants.Countries.Length;
        return new()
        {
            LeaderboardIndex = index,
            PlayerId = isOwn ? MadeUpServer.PlayerId : $"{id}",
            Name = isOwn ? game.PlayerSettings.GetName() : Names[index % Names.Length],
            Country = GameConstants.CountryForFlag(flag).CountryName,
            Stars = isOwn ? $"{game.PlayerSettings.GetDisplayEloRatingInt()}" : $"{1900 - 2 * index + id % 40}",
            Score = $"{62_400 / (index + 5)}",
            ImageUrl = isOwn || index % 3 == 2 ? "" : Portraits.AddressOf(id),
        };
    }
}
