using System.Globalization;

namespace Vantaro.Records;

public sealed partial class Lead
{
    public sealed class Leaderboard : ExtensibleRecord, IRecord<Leaderboard>
    {
        public string Name { get; set; } = "";
        public List<Ranking> Rankings { get; init; } = [];

        /// <summary>The row of the player who asked.</summary>
        public Ranking? Player { get; set; }

        public List<Prize> Prizes { get; init; } = [];
        public Prize? Winnings { get; set; }
        public int TotalInLead { get; set; }

        public static FieldList<Leaderboard> Fields => new()
        {
            { 1, r => r.Name, (r, v) => r.Name = v },
            { 2, r => r.Rankings },
            { 3, r => r.Player, (r, v) => r.Player = v },
            { 4, r => r.Prizes },
            { 5, r => r.Winnings, (r, v) => r.Winnings = v },
            { 6, r => r.TotalInLead, (r, v) => r.TotalInLead = v },
        };

        /// <summary>One row of a leaderboard.</summary>
        public sealed class Ranking : ExtensibleRecord, IRecord<Ranking>
        {
            public string Name { get; set; } = "";
            public string PlayerId { get; set; } = "";

            /// <summary>The player's rating as decimal text.</summary>
            public string Stars { get; set; } = "";

            public string Country { get; set; } = "";
            public string Score { get; set; } = "";

            /// <summary>The place, counted from 0; negative when the player isn't ranked.</summary>
            public int LeaderboardIndex { get; set; }

            public string ImageUrl { get; set; } = "";

            public static FieldList<Ranking> Fields => new()
            {
                { 1, r => r.Name, (r, v) => r.Name = v },
                { 2, r => r.PlayerId, (r, v) => r.PlayerId = v },
                { 3, r => r.Stars, (r, v) => r.Stars = v },
                { 4, r => r.Country, (r, v) => r.Country = v },
                { 5, r => r.Score, (r, v) => r.Score = v },
                { 6, r => r.LeaderboardIndex, (r, v) => r.LeaderboardIndex = v },
                { 7, r => r.ImageUrl, (r, v) => r.ImageUrl = v },
            };
        }

        public sealed class Prize : ExtensibleRecord, IRecord<Prize>
        {
            public int PrizeRank { get; set; }
            public int PrizeCash { get; set; }
            public int PrizeCoins { get; set; }
            public string Name { get; set; } = "";
            public int MinRank { get; set; }
            public int MaxRank { get; set; }
            public string MinRankValueType { get; set; } = "";
            public string MaxRankValueType { get; set; } = "";
            public int PrizeGroupId { get; set; }

            /// <summary>Further amounts by name, such as "coins=5,tokens=2".</summary>
            public string Rewards { get; set; } = "";

            public static FieldList<Prize> Fields => new()
            {
                { 1, r => r.PrizeRank, (r, v) => r.PrizeRank = v },
                { 2, r => r.PrizeCash, (r, v) => r.PrizeCash = v },
                { 3, r => r.PrizeCoins, (r, v) => r.PrizeCoins = v },
                { 4, r => r.Name, (r, v) => r.Name = v },
                { 5, r => r.MinRank, (r, v) => r.MinRank = v },
                { 6, r => r.MaxRank, (r, v) => r.MaxRank = v },
                { 7, r => r.MinRankValueType, (r, v) => r.MinRankValueType = v },
                { 8, r => r.MaxRankValueType, (r, v) => r.MaxRankValueType = v },
                { 9, r => r.PrizeGroupId, (r, v) => r.PrizeGroupId = v },
                { 10, r => r.Rewards, (r, v) => r.Rewards = v },
            };

            public long Coins => Math.Max(0L, PrizeCoins) + RewardOf("coins");
            public long QvDollars => Math.Max(0L, PrizeCash) + RewardOf("qvdollars");
            public long Tokens => RewardOf("tokens");

            /// <summary>The first entry of that name decides; an amount that is negative or no whole number counts as 0.</summary>
            private int RewardOf(string name)
            {
                foreach (var entry in Rewards.Split(','))
                {
                    if (entry.Split('=') is [var key, var amount] && key == name)
                        return int.TryParse(amount, CultureInfo.InvariantCulture, out var value) ? Math.Max(0, value) : 0;
                }
                return 0;
            }
        }
    }
}
