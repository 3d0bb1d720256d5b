/*
 * Plays two linked games against each other over a staged relay, disturbs the connection of one or
 * both, and checks what that costs in points, match, tokens, record and rating. Each test makes an
 * OnlinePair, steers it through the Line, Game or Match of Home and Away, and lets game time pass
 * with For, or with Until when it waits for a condition within a limit. Most checks look at both
 * sides, because each game keeps its own view of the match and the two have to agree in the end.
 * Scores are given with Home first, whichever side suffered the drop.
 */
namespace Vantaro.Tests;

public sealed class OnlineDropTests
{
    private const string Forfeit = "Disconnected! You forfeit the match!";

    [Theory]
    [InlineData("break", 0, 1, "Disconnected! You lost a point!")]
    [InlineData("silence", 0, 1, "Disconnected! You lost a point!")]
    [InlineData("restart", 0, 0, "Both disconnected! Point repeated")]
    public void A_drop_in_a_rally_costs_the_point_and_play_goes_on(string mishap, int home, int away, string text)
    {
        using var pair = new OnlinePair(timingSpread: 0.01f);
        // The mishap has to strike while a ball is in play; a drop at the serve is a different
        // case, which the forfeit test below uses.
        pair.Until(() => pair.Home.Match.Ball.IsBallInGame);

        // Break and GoSilent hit Home's line alone, so Home loses the point and it stands 0:1.
        // Restart hits the relay that both share, so neither is to blame and it stays 0:0.
        Action strike = mishap switch { "break" => pair.Home.Line.Break, "silence" => pair.Home.Line.GoSilent, _ => pair.Relay.Restart };
        strike();

        pair.Until(() => pair.Home.Game.Shows(text), limit: 9);
        // Reaching the next serve shows that play resumed, and it lets the score settle before it
        // is compared.
        pair.Until(() => pair.IsAtServe, limit: 8);
        pair.AssertScore(home, away);
    }

    [Fact]
    public void A_drop_during_the_intro_starts_the_match()
    {
        using var pair = new OnlinePair(hasIntro: true);

        pair.Away.Line.Break();

        pair.Until(() => pair.IsAtServe, limit: 10);
        // Away broke off before a ball was played, yet the drop counts like one in a rally: Home
        // begins with 1:0.
        pair.AssertScore(1, 0);
    }

    [Fact]
    public void The_third_drop_forfeits_the_match_at_once()
    {
        using var pair = new OnlinePair();
        for (var drop = 0; drop < 3; drop++)
        {
            // Waiting for the serve lets the pair recover from one drop before the next, so that
            // three separate drops are counted. After the third there is no such wait, only the
            // second of For, within which both texts must be up.
            pair.Until(() => pair.IsAtServe);
            pair.Away.Line.Break();
            pair.For(1);
        }

        Assert.True(pair.Home.Game.Shows("You win! Opponent forfeited!"));
        Assert.True(pair.Away.Game.Shows("Too many disconnects! You forfeited the match."));
        // A win by forfeit is paid like a played one: the entry fee is gone and the full prize has
        // come in.
        Assert.Equal(OnlinePair.Tokens - OnlinePair.Fee + OnlinePair.Prize, pair.Home.Balance);
    }

    [Fact]
    public void A_line_that_is_away_for_15_seconds_costs_one_drop_though_given_up_dials_arrive_after_the_good_one()
    {
        using var pair = new OnlinePair();
        pair.Until(() => pair.IsAtServe);

        pair.Away.Line.Hold(15);
        // Ten seconds beyond the hold leave room for the late dials to arrive, which must not add
        // to the count.
        pair.For(25);

        var (waiting, dropped) = (pair.Home.Game.Scene.Find<DisconnectHandler>()!, pair.Away.Game.Scene.Find<DisconnectHandler>()!);
        // Away's count of its own exits and Home's count of its opponent's must both be 1; a late
        // dial taken for a new drop would make it 2.
        Assert.Equal((true, 1, 1), (dropped.IsConnectionOk, dropped.Exits, waiting.OpponentExits));
    }

    [Theory]
    [InlineData(14.8f, true)]
    [InlineData(15.2f, false)]
    public void Who_minimises_the_window_has_15_seconds_to_come_back(float seconds, bool goesOn)
    {
        using var pair = new OnlinePair();
        pair.Until(() => pair.IsAtServe);

        pair.Away.Game.SetSuspended(true);
        pair.For(1);
        // After one second Home's countdown still reads 16, more than the 14 seconds that Away has
        // left to return.
        Assert.True(pair.Home.Game.Shows("You win in: 16"));
        // One second has passed already, so Away is gone for 14.8 or 15.2 seconds in all, just
        // inside and just outside the limit.
        pair.For(seconds - 1);
        pair.Away.Game.SetSuspended(false);
        pair.For(2.5f);

        Assert.True(pair.Home.Game.Shows(goesOn ? "Opponent disconnected! You win a point!" : "Opponent timed out!"));
        Assert.True(pair.Away.Game.Shows(goesOn ? "Disconnected! You lost a point!" : Forfeit));
    }

    [Fact]
    public void A_frozen_game_loses()
    {
        using var pair = new OnlinePair();
        pair.Until(() => pair.IsAtServe);

        // Run.Until is handed Home's game alone, so Away gets no frames at all and cannot even
        // report that it is gone, unlike a suspended game.
        Run.Until(() => pair.Home.Game.Shows("Opponent timed out!"), pair.Home.Game, limit: 35);
    }

    [Theory]
    [InlineData(20)]
    [InlineData(31)] // by then the claim has been given up
    public void When_the_last_score_is_lost_only_the_first_to_claim_is_paid(float secondsOffline)
    {
        using var pair = new OnlinePair(timingSpread: 0.01f);
        // At 0:10 Away needs a single point, so the one awarded below ends the match in Away's own
        // view.
        pair.SetScore(0, 10);
        pair.Until(() => pair.IsAtServe);

        // Away wins the last point, but its record is lost, and Away is kept from the relay for longer than Home waits.
        var judge = pair.Away;
        judge.Match.AwardPoint(judge.Match.Rules.AwardPointAfterDisconnect(judge.Human));
        // Offline is set before the break, so that the line cannot simply dial in again.
        judge.Line.Offline = true;
        judge.Line.Break();
        pair.For(secondsOffline);
        judge.Line.Offline = false;

        // Away saw itself win, but Home's claim came first, so on its return Away is told that it
        // forfeited.
        pair.Until(() => judge.Game.Shows(Forfeit), limit: 3);
        pair.Until(() => pair.ShowResults);
        // Exactly one side may book the win. Away, the loser in the record, gets nothing back for
        // its entry fee.
        Assert.Equal(((1, 0), (0, 1)), (pair.Home.Record, pair.Away.Record));
        Assert.Equal(OnlinePair.Tokens - OnlinePair.Fee, judge.Balance);
    }

    [Fact]
    public void Leaving_by_the_pause_dialog_costs_fee_and_match_but_no_rating()
    {
        using var pair = new OnlinePair();
        pair.Until(() => pair.IsAtServe);
        var rating = pair.Home.Game.PlayerSettings.GetEloRating();

        pair.Home.Game.Press(Key.Escape);
        pair.For(0.5f);
        Assert.Contains(pair.Home.Game.ShownTexts, text => text.Contains("Play goes on behind this!"));
        // An online match cannot be paused for one player, so the clock must keep running behind
        // the dialog.
        Assert.False(pair.Home.Game.Clock.TimeScale.IsStopped);
        pair.Home.Game.AssertTextsFit();
        pair.Home.Game.Tap("Menu");

        // Away's closing animation is awaited so that both games have dealt with the exit before
        // records and buttons are read.
        pair.Until(() => pair.Away.Match.Ui.GameDone.AnimFinished);
        Assert.IsType<MenuScene>(pair.Home.Game.Scene);
        Assert.Equal(((0, 1), rating), (pair.Home.Record, pair.Home.Game.PlayerSettings.GetEloRating()));
        Assert.False(pair.Away.Game.Shows("Rematch"));

        // A second start of Away's game reads what the first one stored, which proves that the win
        // outlives the session.
        using var nextStart = pair.Away.Game.StartAgain();
        Assert.Equal((1, 0), (nextStart.PlayerSettings.Model.MultiplayerWins, nextStart.PlayerSettings.Model.MultiplayerLoses));
    }
}
