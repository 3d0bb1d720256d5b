/*
 * Follows the prize of an ended league week from the server into the wallet: the game asks for the
 * result, saves it, acknowledges it, is paid and shows it in a pop-up. The tests break this chain
 * at different points and check that the prize still arrives exactly once. They share a League
 * whose game has a score of 300 below a rival's 900. EndWeek closes the week on the server, then
 * Check or the start of the game asks for the prize. Gain compares the wallet with its state at
 * construction, and AssertPaidAfterRestart does so in a newly started game.
 */
namespace Vantaro.Tests;

public sealed class PrizeTests : IDisposable
{
    /// <summary>Second in the world, and first in the own country.</summary>
    private static readonly (int Coins, int Cash) WeeksPrize = (500, 200);

    private readonly League league = new League().WithRivals(900).WithOwnScore(300);
    private readonly int coinsBefore;

    /// <summary>
    /// Field initialisers run before this body, so the balance is read once the league and its
    /// score are in place and before a week has ended.
    /// </summary>
    public PrizeTests() => coinsBefore = Game.Wallet.CurrencyCount(CurrencyType.Coins);

    private TestGame Game => league.Game;

    public void Dispose() => league.Dispose();

    [Theory]
    [InlineData(DataProvider.NonSegmented)]
    [InlineData(DataProvider.Segmented)]
    public void An_ended_week_is_shown_and_paid_once_though_two_screens_check_at_once(DataProvider kind)
    {
        Game.Config.Change<QVServerConstants>(constants => constants with { PrizeLeaderboardType = kind });
        league.Server.EndWeek();
        // No frame runs between the two checks, so the second comes while the first still waits
        // for its answer. It must not send a request of its own.
        Check();
        Check();
        Run.For(0.5f, Game);
        Assert.Equal((1, 1), (league.CallsOf(ServerPaths.GetPrizes), league.CallsOf(ServerPaths.AckPrizes)));

        Game.StartToMenu();
        Assert.IsType<PrizesPopUpLayer>(Game.Top);
        Assert.Superset(new HashSet<string> { "Second Place", "World League", "200", "First Place", "500" }, Game.ShownTexts.ToHashSet());
        Game.AssertTextsFit();

        Game.PressByKeys("Ok");
        Assert.IsType<LeaderboardsLayer>(Game.Top);
        Assert.True(Game.Shows("Competition ended") && Game.Shows("Rival900"));
        Game.Press(Key.Escape);
        Game.TapAndWait("TRAINING");
        Assert.IsType<ProfileLayer>(Game.Top);
        Assert.Equal(WeeksPrize, Gain(Game));
        AssertPaidAfterRestart(WeeksPrize);
    }

    /// <summary>
    /// The faults hit either the request for the prize or its acknowledgement. In all four cases
    /// the first run calls the path once and pays nothing: the payment waits until the game knows
    /// that its acknowledgement has arrived.
    /// </summary>
    [Theory]
    [InlineData(ServerPaths.GetPrizes, NetworkFault.LoseReply)]
    [InlineData(ServerPaths.GetPrizes, NetworkFault.GarbleReply)]
    [InlineData(ServerPaths.AckPrizes, NetworkFault.Silent)]    // closed between the reply and the acknowledgement
    [InlineData(ServerPaths.AckPrizes, NetworkFault.LoseReply)] // the server has it, the game doesn't know
    public void A_game_that_is_closed_halfway_is_paid_once_at_its_next_start(string path, NetworkFault fault)
    {
        league.Server.EndWeek();
        Game.Http.FaultPath = path;
        Game.Http.Fault = fault;
        Game.StartToMenu();
        Assert.Equal((1, (0, 0)), (league.CallsOf(path), Gain(Game)));

        Game.Http.Fault = NetworkFault.None;
        AssertPaidAfterRestart(WeeksPrize);
        // The second restart shows that the payment itself was remembered, as a repeated one would
        // give 1000 coins.
        AssertPaidAfterRestart(WeeksPrize);
    }

    /// <summary>
    /// The acknowledgement has to wait for the save. A result that the server counts as delivered
    /// but that isn't on the disk could be lost when the game closes.
    /// </summary>
    [Fact]
    public void A_result_that_cannot_be_saved_is_not_acknowledged()
    {
        league.Server.EndWeek();
        Assert.Null(Game.Prizes.WinningsModel.WinningsLead);
        var block = Game.BlockSavesOf(SavedFiles.Winnings);
        Check();
        Run.For(0.5f, Game);
        Assert.Equal(0, league.CallsOf(ServerPaths.AckPrizes));

        // With the file free again, the next start can fetch, save and acknowledge the same
        // result.
        block.Delete();
        AssertPaidAfterRestart(WeeksPrize);
    }

    [Fact]
    public void The_menu_counts_down_and_brings_the_prize_by_itself_but_not_over_a_dialog()
    {
        Game.StartToMenu();
        // Just the beginning is compared, because the last digits run on while the game starts.
        Assert.Contains(Game.ShownTexts, text => text.StartsWith("League: 06:08:0"));

        Game.Dialog.ShowOk("Wait", "A question", "Fine");
        league.Server.EndWeek();
        // Shifting the calendar by the time that is left ends the countdown at once. The open
        // dialog then holds back pop-up and payment for the whole second, and closing it lets both
        // through.
        Game.Clock.ShiftCalendar(Game.Prizes.TimeToCompEnd());
        Run.For(1, Game);
        Assert.Equal((0, 0), Gain(Game));

        Game.TapAndWait("Fine");
        Assert.IsType<PrizesPopUpLayer>(Game.Top);
        Assert.Equal(WeeksPrize, Gain(Game));
    }

    [Fact]
    public void Two_ended_weeks_are_told_one_after_the_other()
    {
        league.Server.EndWeek();
        // The rival's 900 belongs to the first week. In the second the player is alone, so 50
        // points are enough for the first place.
        league.WithOwnScore(50).Server.EndWeek();
        Game.StartToMenu();
        foreach (var place in new[] { "Second Place", "First Place" })
        {
            Assert.IsType<PrizesPopUpLayer>(Game.Top);
            // The first label of the first entry names the place, which shows that the older week
            // is told first.
            Assert.Equal(place, Game.ShownWidgets.OfType<WinningsEntry>().First().Tree().OfType<Label>().First().Text);
            Game.TapAndWait("Ok");
            Assert.IsType<LeaderboardsLayer>(Game.Top);
            Game.Press(Key.Escape);
            Run.For(0.5f, Game);
        }
        Assert.IsType<MainMenuLayer>(Game.Top);
        // The first week brings 500 coins and 200 dollars, so the second adds 500 and 300: first
        // in the world pays more dollars than second.
        Assert.Equal((1000, 500), Gain(Game));
    }

    [Fact]
    public void A_result_from_the_cloud_that_was_offered_to_another_device_is_paid_once()
    {
        league.Server.EndWeek();
        var standings = Game.Finish(new GetPrizesRequest(Game, 0, "")).Response;
        // The server's note of the offered week is put back, while the same standings are written
        // to the winnings file. The result can now reach the game in two ways and must still be
        // paid once.
        league.Server.Sql(sql => sql.Run("update installs set offered_week = -1"));
        Game.ProtoIO.SaveToFile(SavedFiles.Winnings, new WinningsDAO { WinningsLead = standings });

        Game.StartToMenu().TapAndWait("Ok");
        Game.Press(Key.Escape);
        Run.For(1, Game);
        Assert.Equal(WeeksPrize, Gain(Game));
        AssertPaidAfterRestart(WeeksPrize);
    }

    [Fact]
    public void A_reply_that_was_asked_for_before_the_last_result_was_cleared_is_ignored()
    {
        league.Server.EndWeek();
        Check();
        // The request is under way when the result is cleared. The count of 1 proves that it was
        // sent, so the missing result means that its reply was dropped.
        Game.Prizes.ClearCachedWinningsWinnings();
        Run.For(0.5f, Game);
        Assert.Equal(1, league.CallsOf(ServerPaths.GetPrizes));
        Assert.Null(Game.Prizes.WinningsModel.WinningsLead);
    }

    [Fact]
    public void Another_server_has_its_own_weeks()
    {
        Game.StartToMenu();
        Assert.True(Game.Prizes.HasActiveCompTimestamp());
        // Without a server the countdown that belonged to it has to go, and the menu shows its
        // plain text again.
        Game.Server.Name(null);
        Run.Frames(2, Game);
        Assert.True(Game.Shows("Leaderboards"));
    }

    private void Check() => Game.Prizes.CheckPrizes(1234, Game.PlayerSettings.LeagueCountry);

    /// <summary>
    /// Coins are counted from the balance at construction, but dollars as they stand. This needs a
    /// game that begins without dollars, which the tests that expect (0, 0) confirm.
    /// </summary>
    private (int, int) Gain(TestGame game)
        => (game.Wallet.CurrencyCount(CurrencyType.Coins) - coinsBefore, game.Wallet.CurrencyCount(CurrencyType.QVDollars));

    /// <summary>
    /// The new game reads what the old one saved. As its gain is still measured from the first
    /// balance, the expected value is the sum over all runs, not what this start added.
    /// </summary>
    private void AssertPaidAfterRestart((int, int) gain)
    {
        using var next = Game.StartAgain().StartToMenu();
        Run.For(1, next);
        Assert.Equal(gain, Gain(next));
    }
}
