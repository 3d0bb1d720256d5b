using static Vantaro.LeaderboardsAdapter;
using static Vantaro.Records.Lead.Leaderboard;

namespace Vantaro;

/// <summary>One line of a leaderboard's table, and the rules by which a board becomes lines.</summary>
public abstract record LeagueLine(float Height)
{
    /// <summary>The line that the table opens at.</summary>
    public bool IsOwn => this is Ranked { IsPlayer: true } or Unranked;

    /// <summary>The rows, with a gap where places are left out and the number of those who follow.</summary>
    public static List<LeagueLine> OfPlain(SingleNonSegmentedLeaderboard board)
    {
        var lines = new List<LeagueLine>();
        long? next = null;
        foreach (var ranking in board.Rankings)
        {
            if (next is not null && next != ranking.LeaderboardIndex)
                lines.Add(new Gap());
            lines.Add(new Ranked(ranking, board.IsPlayer(ranking), Color.White));
            next = ranking.LeaderboardIndex + 1L;
        }
        AddUnranked(lines);
        if (board.IsPlayerRanked && board.Leaderboard.TotalInLead - next is > 0 and var count)
            lines.Add(new Behind(count));
        return lines;
    }

    /// <summary>Each range that has players, under its prize and in that prize's colour.</summary>
    public static List<LeagueLine> OfPrizeRanges(SingleSegmentedLeaderboard board, SettingsUI settings)
    {
        var lines = new List<LeagueLine>();
        var tint = Color.White;
        var prizes = 0;
        foreach (var range in board.Leaderboard.RankRange.Where(range => range.Players.Count > 0))
        {
            if (range.Prizes is not null)
            {
                var colors = settings.GetColorForPrize(prizes++);
                lines.Add(new PrizeRange(range, colors.ColorBck, colors.ColorFront));
                tint = colors.ColorBck;
            }
            lines.AddRange(range.Players.Select(ranking => new Ranked(ranking, board.IsPlayer(ranking), tint)));
        }
        return lines;
    }

    /// <summary>Every range under a header, also those without players or prize.</summary>
    public static List<LeagueLine> OfAllRanges(SingleSegmentedLeaderboard board)
    {
        var lines = new List<LeagueLine>();
        foreach (var range in board.Leaderboard.RankRange)
        {
            lines.Add(new Header(range.Name, new ClientPrize(range.Prizes)));
            lines.AddRange(range.Players.Select(ranking => new Ranked(ranking, board.IsPlayer(ranking), Color.White)));
        }
        AddUnranked(lines);
        return lines;
    }

    private static void AddUnranked(List<LeagueLine> lines)
    {
        if (!lines.Exists(line => line.IsOwn))
            lines.Add(new Unranked());
    }

    public sealed record Ranked(Ranking Ranking, bool IsPlayer, Color Tint) : LeagueLine(64);

    /// <summary>Stands for a player who has no place.</summary>
    public sealed record Unranked() : LeagueLine(64);

    public sealed record Gap() : LeagueLine(24);

    public sealed record Behind(long Count) : LeagueLine(40);

    public sealed record PrizeRange(Lead.RankRange Range, Color Background, Color Top) : LeagueLine(48);

    public sealed record Header(string Name, ClientPrize Prize) : LeagueLine(48);
}
