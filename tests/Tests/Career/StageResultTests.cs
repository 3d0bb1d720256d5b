/*
 * Plays stages through SampleCareer and compares stars, coins and the stage reached with what was
 * expected. Results are given as strings of digits, one match each, so that a row of data can
 * describe repeated stages and whole cup runs. Several tests start the game again and ask it the
 * same questions, which shows that the progress was stored and not just held in memory.
 */
namespace Vantaro.Tests;

public sealed class StageResultTests : IDisposable
{
    private readonly TestGame game = new();

    private int Coins => game.Wallet.CurrencyCount(CurrencyType.Coins);

    public void Dispose() => game.Dispose();

    // A result is the stars of one match, 0 for a loss. Stage 0 pays 30, 45 or 60; stage 4 is a cup that pays the same, and 30 a match.
    [Theory]
    [InlineData(0, "0", 0, 0, 0)]
    [InlineData(0, "1", 1, 1, 30)]
    [InlineData(0, "02", 2, 2, 45)]
    [InlineData(0, "3", 3, 3, 60)]
    [InlineData(0, "31", 3, 0, 60)]       // a worse result takes nothing away
    [InlineData(0, "30", 3, 0, 60)]
    [InlineData(0, "13", 3, 2, 30)]       // a better one brings stars, but no coins and no further stage
    [InlineData(4, "33", 0, 0, 60)]
    [InlineData(4, "111", 1, 1, 120)]
    [InlineData(4, "312", 2, 2, 135)]
    [InlineData(4, "332", 3, 3, 150)]
    [InlineData(4, "30", 0, 0, 30)]       // lost in the middle
    [InlineData(4, "3033", 0, 0, 60)]     // begun anew, and the first match pays only once
    [InlineData(4, "330111", 1, 1, 120)]  // the stars of a lost run don't count
    [InlineData(4, "111333", 3, 2, 120)]
    [InlineData(4, "333111", 3, 0, 150)]
    public void Results_bring_stars_coins_and_the_next_stage(int index, string results, int stars, int newStarsAtLast, int coins)
    {
        // A cup adds up its matches: "312" pays 30 for each of three wins and 45 for the 6 stars
        // in all, so 135. "332" has 8 stars and pays 90 + 60 = 150. In "330111" the first two
        // matches were paid in the lost run, so only the final's 30 and the cup's 30 come on top
        // of 60.
        var stage = game.Career.Ladder.Stages[index];
        SampleCareer.Reach(game, stage);
        // Read after Reach, which may itself have earned coins.
        var coinsBefore = Coins;

        StageReward[] rewards = [.. results.Select(result => SampleCareer.Play(game, stage, result - '0').Reward)];

        Assert.Equal(coins, rewards.Sum(reward => reward.Coins));
        // New stars count from the best result so far: "13" brings 3 - 1 = 2, and "31" brings 0.
        Assert.Equal(newStarsAtLast, rewards[^1].NewStars);
        using var restarted = game.StartAgain();
        Assert.All([game, restarted], each =>
        {
            Assert.Equal(stars, each.Career.StarsOf(stage));
            Assert.Equal(coinsBefore + coins, each.Wallet.CurrencyCount(CurrencyType.Coins));
            Assert.Equal(stars > 0 ? index + 1 : index, each.Career.MaxStageReached);
        });
        Assert.Equal(game.Career.GetActiveSubstage(stage)?.Name, restarted.Career.GetActiveSubstage(stage)?.Name);
    }

    [Fact]
    public void The_whole_ladder_can_be_climbed_and_each_opened_stage_is_told_once()
    {
        var stages = game.Career.Ladder.Stages;
        foreach (var stage in stages)
        {
            Assert.True(game.Career.IsCurrent(stage));
            // A plain stage has its star after one match, but a cup needs a win in every round,
            // hence the loop.
            while (game.Career.StarsOf(stage) == 0)
                SampleCareer.Play(game, stage, stars: 3);

            Assert.Equal(stage == stages[^1] ? null : stage.Index + 1, game.Stages.TakeOpenedStage());
            // Taking the opened stage also clears it, so the second call gives null. The last
            // stage opens none.
            Assert.Null(game.Stages.TakeOpenedStage());
        }

        Assert.Equal((stages.Length, 3 * stages.Length), (game.Career.MaxStageReached, game.Career.TotalNumberOfStars()));
    }

    [Fact]
    public void A_side_stage_pays_but_opens_nothing()
    {
        // The altered ladder is never put into the game; it only supplies a stage whose id the
        // career doesn't hold. The prices are those of stage 0, so two stars pay 45.
        var side = (game.Career.Ladder with { OptionalStages = [game.Career.CurrentStage with { StageId = "side" }] }).OptionalStages[0];

        Assert.Equal(new StageReward(2, 2, 45), SampleCareer.Play(game, side, stars: 2).Reward);
        Assert.Equal(0, game.Career.MaxStageReached);
    }

    [Fact]
    public void A_tutorial_is_passed_and_paid_for_good_by_its_start()
    {
        var tutorial = game.Career.CurrentStage with { Type = StageType.Tutorial };
        // Worked out before RecordStart, which already pays the coins for one star.
        var expected = Coins + tutorial.GameParams.Coins1Star;
        Assert.Equal(MatchType.Tutorial, game.Stages.GetMatchParameters(tutorial).MatchType);

        game.Stages.RecordStart(tutorial);

        using var restarted = game.StartAgain();
        Assert.Equal((1, 1, expected), Standing());
        // Starting again must pay nothing more, and completing the tutorial lifts the stars from 1
        // to 3 without coins.
        restarted.Stages.RecordStart(tutorial);
        restarted.Stages.RecordTutorialComplete(tutorial);
        Assert.Equal((1, 3, expected), Standing());

        (int, int, int) Standing()
            => (restarted.Career.MaxStageReached, restarted.Career.StarsOf(tutorial), restarted.Wallet.CurrencyCount(CurrencyType.Coins));
    }
}
