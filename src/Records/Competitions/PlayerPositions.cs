namespace Vantaro.Records;

/// <summary>The places of players in the leaderboards. As a request it holds only their ids.</summary>
public sealed class PlayerPositions : ExtensibleRecord, IRecord<PlayerPositions>
{
    public List<PlayerPosition> Players { get; init; } = [];

    public static FieldList<PlayerPositions> Fields => new()
    {
        { 1, r => r.Players },
    };

    public sealed class PlayerPosition : ExtensibleRecord, IRecord<PlayerPosition>
    {
        public string Name { get; set; } = "";
        public string PlayerId { get; set; } = "";
        public string Stars { get; set; } = "";
        public string Country { get; set; } = "";
        public string ImageUrl { get; set; } = "";
        public string Score { get; set; } = "";
        public List<LeadPosition> LeadPositions { get; init; } = [];

        public static FieldList<PlayerPosition> Fields => new()
        {
            { 1, r => r.Name, (r, v) => r.Name = v },
            { 2, r => r.PlayerId, (r, v) => r.PlayerId = v },
            { 3, r => r.Stars, (r, v) => r.Stars = v },
            { 4, r => r.Country, (r, v) => r.Country = v },
            { 5, r => r.ImageUrl, (r, v) => r.ImageUrl = v },
            { 6, r => r.Score, (r, v) => r.Score = v },
            { 7, r => r.LeadPositions },
        };

        public sealed class LeadPosition : ExtensibleRecord, IRecord<LeadPosition>
        {
            public string LeadName { get; set; } = "";
            public Lead.Leaderboard.Prize? Prize { get; set; }

            /// <summary>The place, counted from 0.</summary>
            public int LeaderboardIndex { get; set; }

            public int TotalInLead { get; set; }

            public static FieldList<LeadPosition> Fields => new()
            {
                { 1, r => r.LeadName, (r, v) => r.LeadName = v },
                { 2, r => r.Prize, (r, v) => r.Prize = v },
                { 4, r => r.LeaderboardIndex, (r, v) => r.LeaderboardIndex = v },
                { 5, r => r.TotalInLead, (r, v) => r.TotalInLead = v },
            };
        }
    }
}
