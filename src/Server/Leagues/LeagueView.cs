/*
 * Turns a Board into the records a game reads, for one call and the player who makes it. Plain and
 * Segmented first find the caller's own row, then merge the top rows with the neighbours of that
 * row in RankingsOf. PrizesOf builds the prize list from the configuration, and PrizeAt maps a
 * place to an entry of that list. Places count from 0 throughout, while the ranks in a prize count
 * from 1.
 */
using static Vantaro.Records.Lead.Leaderboard;
using static Vantaro.Records.PlayerPositions;

namespace Vantaro.Server;

/// <summary>Boards as the records that one caller has asked for: the top rows, the own row with its neighbours, the prizes.</summary>
public sealed class LeagueView(ServerConfig config, Call call)
{
    private const int MaxRows = 50;

    public Lead.Leaderboard Plain(Board board)
    {
        var own = board.Find(call.Player);
        var prizes = PrizesOf(board);
        return new()
        {
            Name = NameOf(board),
            Rankings = RankingsOf(board.Top(RowCount("topEntries", otherwise: 5)), board, own),
            Player = own is null ? null : RankingOf(own),
            Prizes = prizes,
            Winnings = own is null ? null : PrizeAt(prizes, own.Place),
            TotalInLead = board.CountPlayers(),
        };
    }

    /// <summary>One range for each prize and one for all others, each with its first rows.</summary>
    public Lead.SegmentedLeaderboard Segmented(Board board)
    {
        var own = board.Find(call.Player);
        var prizes = PrizesOf(board);
        var perRange = RowCount("maxEntriesPerLead", otherwise: 5);
        // Reads far enough to fill the range after the last prize too. With last ranks 1, 3 and 10
        // and five rows per range it reads places 0 to 14 and keeps 1, 2, 5 and 5 of them.
        var firstRows = board.Top((prizes.LastOrDefault()?.MaxRank ?? 0) + perRange)
            .GroupBy(row => PrizeAt(prizes, row.Place))
            .SelectMany(range => range.Take(perRange));
        // Neighbours of the own row join after the trimming, so a range can hold more than
        // perRange rows. The key null stands for places without a prize, and a range without rows
        // yields an empty list.
        var rankings = RankingsOf(firstRows, board, own).ToLookup(ranking => PrizeAt(prizes, ranking.LeaderboardIndex));
        return new()
        {
            Name = NameOf(board),
            RankRange = [.. prizes.Select(RangeOf), RangeOf(null)],
            Player = own is null ? null : RankingOf(own),
            Winnings = own is null ? null : PrizeAt(prizes, own.Place),
            TotalInLead = board.CountPlayers(),
        };

        Lead.RankRange RangeOf(Prize? prize) => new() { Name = prize?.Name ?? "Others", Prizes = prize, Players = [.. rankings[prize]] };
    }

    /// <summary>A player who has no score this week, or doesn't exist, has an id and nothing else.</summary>
    public PlayerPosition Position(Board board, int total, string playerId)
    {
        if (!long.TryParse(playerId, out var id) || board.Find(id) is not { } placed)
            return new() { PlayerId = playerId };

        var ranking = RankingOf(placed);
        var prize = PrizeAt(PrizesOf(board), placed.Place);
        return new()
        {
            PlayerId = playerId,
            Name = ranking.Name,
            Stars = ranking.Stars,
            Country = ranking.Country,
            ImageUrl = ranking.ImageUrl,
            Score = ranking.Score,
            LeadPositions = [new() { LeadName = NameOf(board), Prize = prize, LeaderboardIndex = placed.Place, TotalInLead = total }],
        };
    }

    /// <summary>
    /// MaxRank counts from 1 and place from 0, hence the strict comparison: a MaxRank of 3 covers
    /// places 0 to 2. The first match wins, so the ranges must be in ascending order.
    /// </summary>
    private static Prize? PrizeAt(List<Prize> prizes, int place) => prizes.Find(prize => place < prize.MaxRank);

    private int RowCount(string parameter, int otherwise) => call.Number(parameter, otherwise, 0, MaxRows);

    /// <summary>
    /// Undoes Board.OfFlag: board 5 belongs to flag 4.
    /// </summary>
    private string NameOf(Board board) => board.Number == Board.World ? "World" : config.CountryOf(board.Number - Board.OfFlag(0));

    private List<Prize> PrizesOf(Board board)
    {
        var ranges = board.Number == Board.World ? config.WorldPrizes : config.CountryPrizes;
        // Each range starts right after the one before it: last places 1, 3 and 10 become ranks 1
        // to 1, 2 to 3 and 4 to 10.
        return [.. ranges.Select((range, index) => new Prize
        {
            Name = range.Name,
            PrizeRank = index,
            PrizeCash = range.QvDollars,
            PrizeCoins = range.Coins,
            MinRank = index == 0 ? 1 : ranges[index - 1].LastPlace + 1,
            MaxRank = range.LastPlace,
        })];
    }

    private List<Ranking> RankingsOf(IEnumerable<PlacedRow> top, Board board, PlacedRow? own)
    {
        // The two lists may overlap, and UnionBy keeps one row per place. For a player at place 7,
        // five top rows and ten neighbours give places 0 to 4 and 2 to 12, merged into 0 to 12.
        var neighbours = own is null ? [] : board.Around(own, RowCount("e", otherwise: 10));
        return [.. top.UnionBy(neighbours, row => row.Place).OrderBy(row => row.Place).Select(RankingOf)];
    }

    /// <summary>
    /// Two rows can show the same score at different places, because the order follows the whole
    /// standing and the score leaves out its time bits.
    /// </summary>
    private Ranking RankingOf(PlacedRow placed) => new()
    {
        PlayerId = $"{placed.Row.Player}",
        Name = placed.Row.Name.Length > 0 ? placed.Row.Name : "Player",
        Stars = $"{placed.Row.Rating}",
        Country = config.CountryOf(placed.Row.Country),
        Score = $"{Standing.ScoreOf(placed.Row.Standing)}",
        LeaderboardIndex = placed.Place,
        ImageUrl = placed.Row.ShowsPicture != 0 ? Portraits.AddressOf(placed.Row.Player) : "",
    };
}
