/*
 * Checks the values that reply records work out from their stored fields: the rewards of a prize,
 * the completeness of a message's attachment and the career in a friend's files. The records are
 * built in memory without a server, and only the career passes through the serializer.
 */
namespace Vantaro.Tests;

public sealed class ReplyRecordTests
{
    /// <summary>
    /// Coins is PrizeCoins plus the coins named in Rewards: 10 + 5 = 15 in the second row.
    /// "coins=1=2" has three parts and is skipped, so 10 + 3 = 13.
    /// </summary>
    [Theory]
    [InlineData("", 10, 0)]
    [InlineData("coins=5,tokens=2", 15, 2)]
    [InlineData("coins=1=2,coins=3,coins=4", 13, 0)]    // the first entry of two parts counts
    [InlineData("coins=-50,tokens=-2", 10, 0)]          // a prize never takes anything away
    [InlineData("coins=many,tokens=2", 10, 2)]
    [InlineData("coins=2147483647", 2147483657, 0)]     // doesn't wrap round
    public void A_prize_adds_its_named_rewards(string rewards, long coins, long tokens)
    {
        var prize = new Lead.Leaderboard.Prize { PrizeCoins = 10, PrizeCash = 1, Rewards = rewards };
        Assert.Equal((coins, 1L, tokens), (prize.Coins, prize.QvDollars, prize.Tokens));
    }

    /// <summary>
    /// A negative base counts as zero before the rewards are added, so the result is 0 + 5, not -10
    /// + 5.
    /// </summary>
    [Fact]
    public void A_negative_prize_is_no_prize()
    {
        var prize = new Lead.Leaderboard.Prize { PrizeCoins = -10, PrizeCash = -1, Rewards = "coins=5" };
        Assert.Equal((5, 0), (prize.Coins, prize.QvDollars));
    }

    /// <summary>
    /// AcceptGift needs three parameters and AcceptSocial two; each is tried with one too few and
    /// with just enough. A key without such a rule needs none.
    /// </summary>
    [Theory]
    [InlineData("AcceptGift", 2, false)]
    [InlineData("AcceptGift", 3, true)]
    [InlineData("AcceptSocial", 1, false)]
    [InlineData("AcceptSocial", 2, true)]
    [InlineData("Other", 0, true)]
    public void An_attachment_needs_all_parameters_of_its_handler(string key, int parameters, bool isWellFormed)
    {
        var attachment = new ServerMessages.QVServerMessage.Attachment { FunctionKey = key };
        for (var i = 0; i < parameters; i++)
            attachment.Args.Add(new());
        Assert.Equal(isWellFormed, attachment.IsWellFormed);
    }

    /// <summary>
    /// Data that isn't Base64 and a key without a file both give a career at stage 0 instead of an
    /// exception or null.
    /// </summary>
    [Theory]
    [InlineData("good", 4)]
    [InlineData("broken", 0)]
    [InlineData("missing", 0)]
    public void A_friend_without_a_readable_career_has_an_empty_one(string key, int stage)
    {
        var career = ProtoIO.SerializeToByte64(new CareerScoreDAO { MaxStageReached = 4 });
        var friend = new FriendsProfiles.FriendProfileData
        {
            Files = [new() { Key = "broken", Data = "?" }, new() { Key = "good", Data = career }],
        };
        Assert.Equal(stage, friend.GetCareerScore(key).MaxStageReached);
    }
}
