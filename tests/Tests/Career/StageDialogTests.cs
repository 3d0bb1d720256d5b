/*
 * Drives the career dialog for one stage from the map: paying energy, waiting or buying off a
 * wait, the warning about a strong opponent, and the goal text. The constructor opens the map and
 * picks the current stage; Show then opens the dialog on that stage or on an altered copy of it.
 * The callback passed there only counts, so no match scene opens and the tests can go on reading
 * the dialog, the energy and the coins.
 */
namespace Vantaro.Tests;

public sealed class StageDialogTests : IDisposable
{
    private readonly TestGame game = TestGame.Mortal();
    private readonly StageDefinition stage;
    /// <summary>
    /// Goes up each time the dialog calls its start callback; two after a double tap would mean a
    /// match started twice.
    /// </summary>
    private int starts;

    public StageDialogTests()
    {
        MapBench.OpenMap(game, passed: 0);
        stage = game.Career.CurrentStage;
    }

    private PlayerCareerDialog Dialog => game.Navigation.Layer<PlayerCareerDialog>();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A challenge costs 10 energy, so 50 leaves 40 and exactly 10 still suffices. A tutorial is
    /// free: 3 stays 3.
    /// </summary>
    [Theory]
    [InlineData(StageType.OpponentChallenge, 50, 40)]
    [InlineData(StageType.OpponentChallenge, 10, 0)] // just enough
    [InlineData(StageType.Tutorial, 3, 3)]
    public void Two_quick_taps_start_one_match_and_pay_once(StageType type, float energy, float left)
    {
        game.Energy.SetEnergy(energy);
        Show(stage with { Type = type });
        game.Tap("play");
        game.Tap("play");
        Assert.Equal((1, left), (starts, game.Energy.GetCurrentEnergyValue()));
    }

    /// <summary>
    /// The test sets no energy and so relies on the game starting with 50: playing leaves 40,
    /// turning to training leaves all 50.
    /// </summary>
    [Theory]
    [InlineData("Play", 1, 40, typeof(PlayerCareerDialog))]
    [InlineData("Train", 0, 50, typeof(ProfileLayer))]
    public void A_far_stronger_opponent_is_announced_and_only_playing_costs_energy(string answer, int matches, float energy, Type top)
    {
        Show(game.Career.Ladder.Stages[10]);
        game.Tap("play");
        Run.For(0.3f, game);
        Assert.True(game.Shows("Opponent really Difficult!") && !game.Shows("play"));

        game.Tap(answer);
        Assert.Equal((matches, energy), (starts, game.Energy.GetCurrentEnergyValue()));
        Assert.IsType(top, game.Top);
    }

    [Fact]
    public void Too_little_energy_closes_the_dialog_and_says_what_is_missing()
    {
        // 10 - 4.3 = 5.7 is missing, and the message shows it as a whole 6. The refused start must
        // leave the 4.3 untouched.
        game.Energy.SetEnergy(4.3f);
        Show(stage);
        game.Tap("play");
        Assert.True(game.Shows("Not Enough Energy. You need 10 energy to play. 6 more energy required."));

        game.Tap("Ok");
        Assert.IsType<PlayerCareerLayer>(game.Navigation.TopLayer);
        Assert.Equal((0, 4.3f), (starts, game.Energy.GetCurrentEnergyValue()));
    }

    /// <summary>
    /// A point takes 30 seconds, so the 6 missing at 4 take 180. From 9.5 it is still 30 and not
    /// 15, because half a point doesn't shorten the wait. The half second that Show lets pass turns
    /// 03:00 into 02:59.
    /// </summary>
    [Theory]
    [InlineData(4, 180, "02:59")]
    [InlineData(9.5f, 30, "00:29")] // the first point comes whole
    public void The_cost_counts_down_to_the_moment_when_the_energy_is_there(float energy, int seconds, string shown)
    {
        game.Energy.SetEnergy(energy);
        Show(stage);
        Assert.True(game.Shows(shown));

        game.Clock.ShiftCalendar(TimeSpan.FromSeconds(seconds));
        game.Tap("play");
        Assert.Equal(1, starts);
    }

    /// <summary>
    /// The 60 minutes cost 70 coins: 100 leaves 30, 70 leaves 0, and 69 buys nothing. If the hour
    /// passes before the answer, the stage is ready and the coins stay. Buying makes the start
    /// button appear but doesn't start the match, hence the 0 starts.
    /// </summary>
    [Theory]
    [InlineData("Yes", 100, 0, 30, true)]
    [InlineData("Yes", 70, 0, 0, true)]
    [InlineData("Yes", 69, 0, 69, false)]
    [InlineData("No", 100, 0, 100, false)]
    [InlineData("Yes", 100, 60, 100, true)] // the wait ran out while the question stood
    public void A_wait_can_be_bought_off(string answer, int coins, int minutesToAnswer, int coinsLeft, bool isReady)
    {
        game.PlayerSettings.Model.Coins = coins;
        // The wait counts from this recorded start, so it has to come before Show; the 60 minutes
        // themselves are only in the copy that is shown.
        game.Stages.RecordStart(stage);
        Show(stage with { GameParams = stage.GameParams with { TimeoutMinutes = 60 } });
        Assert.True(game.Shows("星星: 59:59"));

        game.Tap("play");
        Assert.True(game.Shows("59:59 till match starts. Start now for 70 (Coin)"));
        game.Clock.ShiftCalendar(TimeSpan.FromMinutes(minutesToAnswer));
        game.Tap(answer);
        Assert.Equal((coinsLeft, isReady, 0), (game.PlayerSettings.Model.Coins, game.Shows("开始"), starts));
    }

    /// <summary>
    /// The purchase touches two saved files, and the game may die at either. Whichever it is, the
    /// next game must find the coins still there or the wait gone.
    /// </summary>
    [Theory]
    [InlineData(SavedFiles.Player)]
    [InlineData(SavedFiles.CareerProgress)]
    public void A_game_that_dies_while_a_wait_is_bought_off_has_not_paid_for_nothing(string lastFile)
    {
        var slow = stage with { GameParams = stage.GameParams with { TimeoutMinutes = 60 } };
        game.Wallet.AddCurrency(CurrencyType.Coins, 100);
        var coins = game.PlayerSettings.Model.Coins;
        game.Stages.RecordStart(stage);
        Show(slow);
        game.Tap("play");

        using var next = game.DieAtSaveOf(lastFile, () => game.Tap("Yes"));

        // The restarted game's own ladder doesn't know the 60 minutes, so the altered stage is
        // passed in again.
        Assert.True(next.PlayerSettings.Model.Coins == coins || next.Career.GetTimeTillNextMatch(slow, slow.GameParams) <= TimeSpan.Zero);
    }

    [Theory]
    [InlineData(StageType.OpponentChallenge, 0, "击败 Tom 以获胜!")]
    [InlineData(StageType.OpponentChallenge, 1, "击败 Tom 并获得 3 颗星星以获胜!")]
    [InlineData(StageType.OpponentChallenge, 2, "击败 Tom 并获得 5 颗星星以获胜!")]
    [InlineData(StageType.OpponentChallenge, 3, "Tom 主宰比赛了!")]
    [InlineData(StageType.HitTargets, 2, "获得 5个星星以完成关卡!")]
    [InlineData(StageType.ReturnBalls, 0, "Return the ball at least 0 times to complete this level!")]
    [InlineData(StageType.Tutorial, 3, "Learn to return, aim and serve!")]
    public void Goal_and_prize_follow_the_stars(StageType type, int stars, string goal)
    {
        // Stars are set directly on the score, which spares playing matches for them. The prize of
        // 30 is on show only while the stage has no star.
        game.Career.GetStageScore(stage.StageId).Stars = stars;
        Show(stage with { Type = type });
        Assert.Contains(goal, game.ShownTexts);
        Assert.Equal(stars == 0, game.Shows("+30"));
        game.AssertTextsFit();
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(23, true)]
    public void An_opponent_far_ahead_in_skill_is_too_difficult(int opponent, bool expected)
    {
        // Just the opponent is replaced, so the different answers come from the opponent alone.
        Show(stage with { GameParams = stage.GameParams with { Opponent = opponent } });
        Assert.Equal(expected, Dialog.IsOpponentTooDifficult());
    }

    /// <summary>
    /// Opens the dialog with the counting callback and runs half a second of game time before the
    /// test reads or taps. Countdown texts expected by the tests include that half second.
    /// </summary>
    private void Show(StageDefinition shown)
    {
        Dialog.Show(shown, () => starts++);
        Run.For(0.5f, game);
    }
}
