namespace Vantaro.Records;

public sealed partial class Lead
{
    public sealed class SegmentedLeaderboard : ExtensibleRecord, IRecord<SegmentedLeaderboard>
    {
        public string Name { get; set; } = "";
        public int Priority { get; set; }
        public List<RankRange> RankRange { get; init; } = [];
        public Leaderboard.Ranking? Player { get; set; }
        public Leaderboard.Prize? Winnings { get; set; }
        public int TotalInLead { get; set; }

        public static FieldList<SegmentedLeaderboard> Fields => new()
        {
            { 1, r => r.Name, (r, v) => r.Name = v },
            { 2, r => r.Priority, (r, v) => r.Priority = v },
            { 3, r => r.RankRange },
            { 4, r => r.Player, (r, v) => r.Player = v },
            { 5, r => r.Winnings, (r, v) => r.Winnings = v },
            { 6, r => r.TotalInLead, (r, v) => r.TotalInLead = v },
        };
    }

    /// <summary>One segment of a segmented leaderboard; all its players win the same prize.</summary>
    public sealed class RankRange : ExtensibleRecord, IRecord<RankRange>
    {
        public string Name { get; set; } = "";
        public Leaderboard.Prize? Prizes { get; set; }
        public List<Leaderboard.Ranking> Players { get; init; } = [];

        public static FieldList<RankRange> Fields => new()
        {
            { 1, r => r.Name, (r, v) => r.Name = v },
            { 2, r => r.Prizes, (r, v) => r.Prizes = v },
            { 3, r => r.Players },
        };
    }

    public sealed class Prizes : ExtensibleRecord, IRecord<Prizes>
    {
        public int GetsCoins { get; set; }
        public int GestCash { get; set; }

        public static FieldList<Prizes> Fields => new()
        {
            { 1, r => r.GetsCoins, (r, v) => r.GetsCoins = v },
            { 2, r => r.GestCash, (r, v) => r.GestCash = v },
        };
    }
}
