/*
 * Checks the rules of career progress without playing matches: the tests write scores, counters
 * and start times into the records and ask the career what follows. Cup and CupRun are looked up
 * anew on each use, so they also give the current objects after the config or the saved records
 * were replaced. Tests about saving either start a second game on the same files, reload the
 * records or look into the data folder itself.
 */
namespace Vantaro.Tests;

public sealed class CareerProgressTests : IDisposable
{
    private readonly TestGame game = new();

    private PlayerCareer Career => game.Career;

    private StageDefinition Cup => Career.Ladder.Stages.First(stage => stage.HasSubStages);

    private StageProgress CupRun => Career.GetStageProgress(Cup.StageId);

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The steps are 4, 6 and 10 points. A result of 7 lies a quarter of the way from 6 to 10 and
    /// so gives 2.25, while 2 is half of the first step. A won match gets at least one star; a
    /// drill below 4 gets none.
    /// </summary>
    [Theory]
    [InlineData(-3, 1, 0, 0)]  // a match can be won with fewer points than the loser's
    [InlineData(2, 1, 0, 0.5)]
    [InlineData(4, 1, 1, 1)]
    [InlineData(7, 2, 2, 2.25)]
    [InlineData(10, 3, 3, 3)]
    public void A_result_is_graded_in_stars(int result, int forMatch, int forDrill, float progress)
    {
        var rules = new GameParameters { PointDifferenceOneStars = 4, PointDifferenceTwoStars = 6, PointDifferenceTreeStars = 10 };
        Assert.Equal(
            (forMatch, forDrill, progress),
            (rules.GetStarCount(result), rules.GetStarCountWithZero(result), rules.GetStarCountProgress(result)));
    }

    [Fact]
    public void Stars_and_open_stages_outlast_a_restart()
    {
        Career.GetStageScore(Career.CurrentStage.StageId).Stars = 2;
        Career.ScoreDAO.MaxStageReached = 1;
        Career.Save();

        using var next = game.StartAgain();
        Assert.Equal(2, next.Career.TotalNumberOfStars());
        Assert.Equal([0, 1], next.Career.Ladder.Stages.Where(next.Career.IsActive).Select(stage => stage.Index));
        Assert.Equal(1, next.Career.CurrentStage.Index);
    }

    [Fact]
    public void A_side_stage_opens_with_a_star_in_the_stage_before_it()
    {
        game.Config.Change<PlayerCareerStages>(ladder => ladder with
        {
            OptionalStages = [ladder.Stages[0] with { StageId = "side", PrevStage = new(StageListType.NormalStages, 2) }],
        });
        var side = Career.Ladder.OptionalStages[0];
        Assert.False(Career.IsActive(side) || Career.IsCurrent(side));

        // The star alone opens the side stage: the furthest stage reached is still the first.
        Career.GetStageScore(Career.Ladder.Stages[2].StageId).Stars = 1;

        Assert.True(Career.IsActive(side));
    }

    /// <summary>
    /// A run that can go on has as many wins as matches, and at most two, so that the final is
    /// still to play. Hence 2 played and 1 won becomes 0, 0 played and 2 won becomes 2, and 5 of
    /// each is cut to 2.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1, false)]
    [InlineData(2, 1, 0, true)]  // lost
    [InlineData(0, 2, 2, true)]
    [InlineData(5, 5, 2, true)]  // beyond the three matches
    public void A_run_is_mended_and_saved_only_when_it_needs_it(int played, int won, int expected, bool isSaved)
    {
        (CupRun.Stage.PlayedGames, CupRun.Stage.WonGames) = (played, won);

        CupRun.MakeSane(Cup);

        Assert.Equal((expected, expected), (CupRun.Stage.PlayedGames, CupRun.Stage.WonGames));
        // The file does not exist until something is saved, so its presence tells whether the run
        // was written.
        Assert.Equal(isSaved, File.Exists(Path.Combine(game.DataFolder, SavedFiles.CareerProgress)));
    }

    [Theory]
    [InlineData(2, 1)]  // lost
    [InlineData(3, 3)]  // won through
    public void A_run_that_is_over_starts_anew_and_keeps_its_bests(int played, int won)
    {
        CupRun.Stage.PlayedGames = played;
        CupRun.Stage.WonGames = won;
        CupRun.Stage.MaxWonGames = won;
        CupRun.GetSubStageProgress(0).PlayerScore = 2;
        CupRun.GetSubStageProgress(0).OpponentScore = 3;

        // Asking for the next match already gives the first one, before RecordStart has touched
        // the counters.
        Assert.Same(Cup.SubStages[0], Career.GetActiveSubstage(Cup));
        game.Stages.RecordStart(Cup);

        // Reads the records back from disk, which shows that RecordStart saved them. CupRun must
        // be fetched again after this, as it is below.
        game.SavedRecords.ReloadAll();
        var firstMatch = CupRun.GetSubStageProgress(0);
        Assert.Equal((0, won, 0, 3), (CupRun.Stage.WonGames, CupRun.Stage.MaxWonGames, firstMatch.PlayerScore, firstMatch.OpponentScore));
    }

    /// <summary>
    /// The wait is 180 seconds, so a start 60 seconds ago leaves 120. The negative case puts the
    /// last start nearly three years into the future, and such a time must not lock the cup.
    /// </summary>
    [Theory]
    [InlineData(0, 60, 120)]
    [InlineData(0, 180, 0)]
    [InlineData(1, 60, 0)]           // a stage with a star never waits
    [InlineData(0, -90_000_000, 0)]  // started while the clock was years ahead
    public void A_cup_waits_between_two_starts(int stars, int secondsAgo, int secondsLeft)
    {
        Career.GetStageScore(Cup.StageId).Stars = stars;
        CupRun.Stage.LastPlayedTime = game.Clock.UtcNow.AddSeconds(-secondsAgo).Ticks;

        // The time left may drop below zero once the wait is over; the test treats that as no
        // wait.
        Assert.Equal(secondsLeft, Math.Max(0, Career.GetTimeTillNextMatch(Cup, Cup.SubStages[1].GameParams).TotalSeconds));
    }

    [Theory]
    [InlineData(SavedFiles.CareerScore)]
    [InlineData(SavedFiles.CareerProgress)]
    [InlineData(SavedFiles.TournamentCareerStats)]
    [InlineData(SavedFiles.Inventory)]
    public void An_unreadable_file_is_kept_when_progress_is_saved_again(string name)
    {
        byte[] damage = [0xFF, 0xFF, 0xFF];
        File.WriteAllBytes(Path.Combine(game.DataFolder, name), damage);

        // Between them, these three calls write all four files of the cases above, so the same
        // steps serve each case.
        Career.Save();
        game.CareerStats.Save();
        game.Inventory.BuyItem(PlayerInventory.Item.Trainer);

        // The damaged bytes must survive unchanged under the new name, beside the file that was
        // saved in its place.
        Assert.Equal(damage, File.ReadAllBytes(Path.Combine(game.DataFolder, name + ".broken")));
    }
}
