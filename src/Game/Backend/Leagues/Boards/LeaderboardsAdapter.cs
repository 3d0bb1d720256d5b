using static Vantaro.Records.Lead.Leaderboard;

namespace Vantaro;

/// <summary>One view over both kinds of reply: the leaderboards of a competition, segmented ones first.</summary>
public sealed partial class LeaderboardsAdapter
{
    public LeaderboardsAdapter(Lead lead)
    {
        Leaderboards = [.. lead.Leaderboards.Select(board => new SingleNonSegmentedLeaderboard(board))];
        CompetitionIndex = lead.CompetitionIndex;
        CompEndTimestamp = lead.CompEndTimestamp;
    }

    public LeaderboardsAdapter(CombinationLeads leads)
    {
        Leaderboards =
        [
            .. leads.SegmentedLeaderboards.Select(board => new SingleSegmentedLeaderboard(board)),
            .. leads.NonSegmentedLeaderboards.Select(board => new SingleNonSegmentedLeaderboard(board)),
        ];
        CompetitionIndex = leads.CompetitionIndex;
        CompEndTimestamp = leads.CompEndTimestamp;
    }

    public IReadOnlyList<SingleLeaderboardAdapter> Leaderboards { get; }
    public int CompetitionIndex { get; }

    /// <summary>Seconds from the arrival of the reply to the end of the competition; not a date.</summary>
    public long CompEndTimestamp { get; }

    /// <summary>A prize as the amounts that the game shows and credits. Without one they are 0.</summary>
    public sealed class ClientPrize(Lead.Leaderboard.Prize? prize)
    {
        public int Coins { get; set; } = int.CreateSaturating(prize?.Coins ?? 0);
        public int Cash { get; set; } = int.CreateSaturating(prize?.QvDollars ?? 0);
        public int Tokens { get; set; } = int.CreateSaturating(prize?.Tokens ?? 0);

        /// <summary>0 for the first prize.</summary>
        public int Index => prize?.PrizeRank ?? 0;

        public string Name => prize?.Name ?? "";

        public bool IsNothing => Name.Length == 0 && Coins == 0 && Cash == 0 && Tokens == 0;
    }

    public abstract class SingleLeaderboardAdapter
    {
        public abstract string Name { get; }

        /// <summary>All rows that the reply has, from the top.</summary>
        public abstract IEnumerable<Ranking> Rankings { get; }

        public abstract Ranking? Player { get; }

        /// <summary>What the player's place pays.</summary>
        public abstract ClientPrize Winnings { get; }

        /// <summary>From the first place down.</summary>
        public virtual IReadOnlyList<ClientPrize> Prizes => [];

        public bool IsPlayerRanked => Player is { LeaderboardIndex: >= 0 };
        public bool IsEmpty => !Rankings.Any();

        public bool IsPlayer(Ranking ranking) => Player is not null && ranking.PlayerId == Player.PlayerId;
    }

    public sealed class SingleNonSegmentedLeaderboard(Lead.Leaderboard leaderboard) : SingleLeaderboardAdapter
    {
        public Lead.Leaderboard Leaderboard => leaderboard;
        public override string Name => leaderboard.Name;
        public override IEnumerable<Ranking> Rankings => leaderboard.Rankings;
        public override Ranking? Player => leaderboard.Player;
        public override ClientPrize Winnings => new(leaderboard.Winnings);
        public override IReadOnlyList<ClientPrize> Prizes => field ??= [.. leaderboard.Prizes.Select(prize => new ClientPrize(prize))];
    }

    /// <summary>Its prizes are those of its rank ranges.</summary>
    public sealed class SingleSegmentedLeaderboard(Lead.SegmentedLeaderboard leaderboard) : SingleLeaderboardAdapter
    {
        public Lead.SegmentedLeaderboard Leaderboard => leaderboard;
        public override string Name => leaderboard.Name;
        public override IEnumerable<Ranking> Rankings => leaderboard.RankRange.SelectMany(range => range.Players);
        public override Ranking? Player => leaderboard.Player;
        public override ClientPrize Winnings => new(leaderboard.Winnings);
    }
}
