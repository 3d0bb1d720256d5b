/*
 * Plays the career season through its screens: calendar, event page, match and result, with the
 * energy and coins that go with them. EnterNextMatch and ReturnToCalendar are the two halves of a
 * round: the first needs the calendar on top with the next event focused, the second needs a match
 * that has ended. Tests that don't care about the play itself end matches with a given score or
 * advance the events directly in CareerStats.
 */
namespace Vantaro.Tests;

public sealed class SeasonScreenTests : IDisposable
{
    private readonly TestGame game = TestGame.InMainMenu();

    private int Coins => game.Wallet.CurrencyCount(CurrencyType.Coins);
    private float Energy => game.Energy.GetCurrentEnergyValue();
    private ImmutableArray<SeasonEvent> Events => game.CareerStats.ActiveInterval.EventsForInterval;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_month_is_played_by_keys_and_after_a_restart_the_next_one_is_current()
    {
        var before = Coins;
        var prizes = 0;
        game.PressByKeys("SEASON");
        // Three wins carry the first event through, and the single loss ends the other one, which
        // closes March.
        foreach (var isWon in (bool[])[true, true, true, false])
        {
            Assert.True(game.Shows("March (Current)"));
            var match = EnterNextMatch();
            // Only won matches pay, so the expected sum grows by the prize of the match just
            // entered.
            prizes += isWon ? match.Params.CoinsToWin : 0;
            TestGame.EndMatch(match, own: isWon ? 7 : 3, other: isWon ? 3 : 7);
            Run.Until(() => game.Shows("Touch to continue"), game);
            Assert.Equal(isWon, game.Shows($"{match.Params.CoinsToWin}"));
            game.AssertTextsFit();
            // After the loss the test stays on the result screen and restarts from there, so the
            // month must turn without a way back through the calendar.
            if (isWon)
                ReturnToCalendar();
        }

        using var again = game.StartAgain().StartToMenu();
        again.Tap("SEASON");
        Assert.True(again.Shows("March - Finished") && again.Shows("April (Current)"));
        Assert.True(prizes > 0);
        Assert.Equal(before + prizes, again.Wallet.CurrencyCount(CurrencyType.Coins));
        Assert.Equal(1, again.CareerStats.GetStatsForEvent(EventDefinitionId.OneStarTournament)!.NumberOfWins);
    }

    [Fact]
    public void A_scripted_player_wins_a_round_by_swipes_and_loses_the_month_by_standing_still()
    {
        game.PressByKeys("SEASON");
        for (var match = 0; !game.Shows("April (Current)"); match++)
        {
            // Three matches are enough: a win and a loss end the first event, and another loss
            // ends the second. The assert stops the loop if the month fails to turn.
            Assert.True(match < 3, "The month doesn't end.");
            EnterNextMatch();
            game.Scene.Add(new ScriptedPlayer { Returns = match == 0 });
            Run.Until(() => ((MatchScene)game.Scene).Starter.Match!.GameDone, game, limit: 600);
            // Just the first match is won, and only a win leaves an event running.
            Assert.Equal(match == 0, game.CareerStats.IsAnyEventActive());
            game.Scene.Find<ScriptedPlayer>()!.Destroy();
            ReturnToCalendar();
        }

        Assert.Equal(1, game.Achievements.Story[1].Model.NumStepsCompleted);
    }

    [Fact]
    public void A_first_loss_in_a_season_leads_to_the_guided_training_too()
    {
        // Clears the flag that the guide has been shown, so this loss counts as the first one.
        game.PlayerSettings.Model.HasShownTrainingTutorial = false;
        game.PressByKeys("SEASON");
        TestGame.EndMatch(EnterNextMatch(), own: 3, other: 7);
        Run.Until(() => game.Shows("Touch to continue"), game);
        game.Press(Key.Enter);

        Run.Until(() => game.Top is TrainerDialogLayer, game, limit: 3);
    }

    [Fact]
    public void Play_takes_its_energy_once_and_an_event_without_an_entry_is_a_fresh_one()
    {
        // Takes away the saved entries of the month, so the page has to present the event as not
        // yet begun, at its quarterfinal.
        game.CareerStats.TournamentCareer.ActiveSeasonInterval!.CurrentEvents.Clear();
        OpenFirstEvent();
        Assert.True(game.Shows("Quarterfinal") && !game.Shows("Win"));
        var before = Energy;

        // The place of the button is noted while it has the focus, because the loop goes on
        // tapping there until the menu scene is gone.
        var play = game.Ui.Focus.Current!.ScreenRect.Center * game.Ui.PixelsPerUnit;
        while (game.Menu is not null)
        {
            game.Input.PostTap(play);
            game.Input.PostTap(play);
            game.Press(Key.Enter);
        }

        // Many presses, one charge of 10. The tolerance of 0.2 allows for energy that refills
        // meanwhile, but is far too small to hide a second charge.
        Assert.Equal(before - 10, Energy, 0.2f);
    }

    [Fact]
    public void Without_energy_Play_only_offers_some()
    {
        // Half a point below the 10 that a match takes.
        game.Energy.SetEnergy(9.5f);
        OpenFirstEvent();
        Assert.Equal("Unavailable", game.Focused);

        game.Press(Key.Enter);
        Assert.True(game.Shows("Not Enough Energy"));
        game.Tap("Cancel");

        Assert.IsType<SeasonTournamentLayer>(game.Top);
        Assert.Equal(9.5f, Energy);
    }

    [Fact]
    public void The_trade_never_pays_for_the_food_that_it_uses_up()
    {
        OpenFirstEvent();
        var before = Energy;
        game.Tap("trade");

        var bestPrize = game.Config.Get<EventsDB>().Tournaments
            .SelectMany(tournament => tournament.TournamentStages).SelectMany(stage => stage.Tiers).Max(tier => tier.CoinsForWin);
        var coinsForEnergy = game.Store.Catalogue.GetItemsForType(ItemType.Food)
            .Where(food => food.Currency == CurrencyType.Coins).Min(food => food.Cost / food.EnergyGain);
        // Compares half of the best prize with what the traded energy costs when bought as the
        // cheapest food for coins. If the prize side were larger, buying food and trading it could
        // become an endless source of coins.
        Assert.True(bestPrize / 2f < (before - Energy) * coinsForEnergy);
    }

    [Theory]
    [InlineData(1, " you reached Semifinal")]
    [InlineData(3, " you won ")]
    public void A_finished_event_tells_how_it_went(int wins, string outcome)
    {
        // One win needs two rounds, a win and then the loss that ends the event. Three wins need
        // three rounds and no loss, since the third win finishes it.
        for (var round = 0; round < Math.Min(wins + 1, 3); round++)
            game.CareerStats.AdvanceActiveEvent(Events[0], EventScore.NotRanked, isWin: round < wins);
        game.PressByKeys("SEASON");

        game.Tap("March Ireland Open");

        Assert.True(game.Shows($"Ireland Open has finished,{outcome}! You can play it again in the next season."));
    }

    [Fact]
    public void Months_can_be_skipped_and_only_the_end_of_the_last_leads_to_the_next_season()
    {
        game.PressByKeys("SEASON");
        // Choosing an event of a later month and agreeing skips the months before it.
        game.Tap("August Germany Open");
        game.Tap("Yes");
        Assert.True(game.Shows("July - Finished") && game.Shows("August (Current)") && !game.Shows("Next season") && !game.Shows("Reset"));

        foreach (var seasonEvent in Events)
            game.CareerStats.AdvanceActiveEvent(seasonEvent, EventScore.NotRanked, isWin: false);
        // The events were ended behind the open calendar, so it must be reloaded to show them.
        game.Navigation.ReloadActiveLayer();
        Run.For(0.5f, game);
        game.AssertTextsFit();
        game.Press(Key.Enter);

        Assert.True(game.Shows("SEASON 2") && game.Shows("September (Current)"));
    }

    private void OpenFirstEvent()
    {
        game.PressByKeys("SEASON");
        game.PressByKeys("March Ireland Open");
    }

    private void ReturnToCalendar()
    {
        Run.Until(() => game.Shows("Touch to continue"), game);
        game.Press(Key.Enter);
        Run.Until(() => game.Top is CareerSeasonLayer, game);
        // Gives the calendar time to settle, as the next Enter relies on its focus.
        Run.For(0.5f, game);
    }

    private TableTennisMatchController EnterNextMatch()
    {
        game.AssertTextsFit();
        // The first Enter opens the focused event and the second one presses Play. The match
        // exists only after the intro, hence the extra second before it is returned.
        game.Press(Key.Enter);
        Run.For(0.5f, game);
        game.AssertTextsFit();
        game.Press(Key.Enter);
        game.SkipIntro();
        Run.For(1, game);
        return ((MatchScene)game.Scene).Starter.Match!;
    }
}
