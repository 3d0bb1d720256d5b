/*
 * Reads and writes the optional last part of an introduction, the sender's leaderboard places with
 * their prizes. Deserialize calls GetPosition and Write calls AddPosition, both only after a flag
 * that says whether a position follows. Each Get method must read exactly what its Add partner
 * writes, in the same order.
 */
using static Vantaro.Records.PlayerPositions;

namespace Vantaro;

// The sender's places in the leaderboards.
public sealed partial record MIntro
{
    /// <summary>
    /// Names are cut to MaxNameLength, while the other texts are taken at full length.
    /// </summary>
    private static PlayerPosition GetPosition(QVNetwork network) => new()
    {
        Name = network.GetPlainText(MaxNameLength),
        PlayerId = network.GetString(),
        Stars = network.GetString(),
        Country = network.GetString(),
        ImageUrl = network.GetString(),
        Score = network.GetString(),
        LeadPositions = GetList(network, () => new PlayerPosition.LeadPosition
        {
            LeadName = network.GetPlainText(MaxNameLength),
            LeaderboardIndex = network.GetInt(),
            TotalInLead = network.GetInt(),
            Prize = network.GetBool() ? GetPrize(network) : null,
        }),
    };

    /// <summary>
    /// The order here is that of AddPrize; swapping two numbers would raise no error, only mix up
    /// their values.
    /// </summary>
    private static Lead.Leaderboard.Prize GetPrize(QVNetwork network) => new()
    {
        PrizeRank = network.GetInt(),
        PrizeCash = network.GetInt(),
        PrizeCoins = network.GetInt(),
        Name = network.GetPlainText(MaxNameLength),
        MinRank = network.GetInt(),
        MaxRank = network.GetInt(),
        MinRankValueType = network.GetString(),
        MaxRankValueType = network.GetString(),
        PrizeGroupId = network.GetInt(),
        Rewards = network.GetString(),
    };

    private static void AddPosition(QVNetwork network, PlayerPosition position)
    {
        string[] texts = [position.Name, position.PlayerId, position.Stars, position.Country, position.ImageUrl, position.Score];
        foreach (var text in texts)
            network.AddString(text);
        // Two places, of which only the first has a prize, are written as the count 2, then name,
        // index, total, true and ten prize fields, then name, index, total and false.
        AddList(network, position.LeadPositions, place =>
        {
            network.AddString(place.LeadName);
            network.AddInt(place.LeaderboardIndex);
            network.AddInt(place.TotalInLead);
            network.AddBool(place.Prize is not null);
            if (place.Prize is not null)
                AddPrize(network, place.Prize);
        });
    }

    private static void AddPrize(QVNetwork network, Lead.Leaderboard.Prize prize)
    {
        network.AddInt(prize.PrizeRank);
        network.AddInt(prize.PrizeCash);
        network.AddInt(prize.PrizeCoins);
        network.AddString(prize.Name);
        network.AddInt(prize.MinRank);
        network.AddInt(prize.MaxRank);
        network.AddString(prize.MinRankValueType);
        network.AddString(prize.MaxRankValueType);
        network.AddInt(prize.PrizeGroupId);
        network.AddString(prize.Rewards);
    }
}
