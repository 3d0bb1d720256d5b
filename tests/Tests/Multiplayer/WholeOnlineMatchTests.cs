/*
 * Plays whole online matches between two games joined by a simulated relay and checks points,
 * records and balances at the end. Play drives each match: pair.Until polls a condition that first
 * runs the test's own action, then compares the scores at a serve, and ends once both results are
 * enabled. The first test leaves the lines alone. The second passes Mishaps.Step as its action, so
 * trouble is drawn from the seed and timed by the relay's clock.
 */
namespace Vantaro.Tests;

public sealed class WholeOnlineMatchTests
{
    /// <summary>
    /// Picked by seed modulo three: seed 3 runs without lag, seed 4 with 0.12, seed 5 with 0.4.
    /// </summary>
    private static readonly float[] Lags = [0, 0.12f, 0.4f];

    /// <summary>A few, unless the variable asks for more, as in <c>ONLINE_SEEDS=2000 ./test WholeOnline</c>.</summary>
    public static TheoryData<int> Seeds
        => [.. Enumerable.Range(1, int.TryParse(Environment.GetEnvironmentVariable("ONLINE_SEEDS"), out var count) ? count : 6)];

    [Theory]
    [InlineData(0)]
    [InlineData(0.12f)]
    [InlineData(0.4f)]
    public void Both_games_count_the_same_points_and_the_winner_is_paid(float lag)
    {
        using var pair = new OnlinePair(lag, points: 5, hasIntro: true);

        Play(pair, eachFrame: () => { });

        var (winner, loser) = pair.Home.Match.Result!.Value.IsWon ? (pair.Home, pair.Away) : (pair.Away, pair.Home);
        Assert.Equal(MatchEnd.PlayedOut, loser.Match.Result!.Value.End);
        Assert.Equal(winner.Score, (loser.Score.Rival, loser.Score.Own));
        Assert.Equal((OnlinePair.Tokens - OnlinePair.Fee + OnlinePair.Prize, (1, 0)), (winner.Balance, winner.Record));
        Assert.Equal((OnlinePair.Tokens - OnlinePair.Fee, (0, 1)), (loser.Balance, loser.Record));
        Assert.True(winner.Game.PlayerSettings.GetEloRating() > loser.Game.PlayerSettings.GetEloRating());
        Assert.DoesNotContain(pair.Games.SelectMany(game => game.Log.Recent), line => line.Contains("dropped"));
    }

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whatever_befalls_the_lines_the_match_ends_and_at_most_one_is_paid(int seed)
    {
        var random = new Random(seed);
        using var pair = new OnlinePair(Lags[seed % Lags.Length], seed, points: 3, hasIntro: seed % 7 == 0, timingSpread: 0.12f);
        pair.Relay.Loss = seed % 4 == 0 ? 0.02f : 0;
        var mishaps = new Mishaps(pair, random);

        Play(pair, mishaps.Step);

        // Measured from the balance after the fee: 0 means unpaid, Prize means paid. Sorted, so a
        // first element of 0 proves that at most one side got the prize.
        var paid = pair.Sides.Select(side => side.Balance - (OnlinePair.Tokens - OnlinePair.Fee)).Order();
        Assert.True(paid.ToArray() is [0, 0 or OnlinePair.Prize], $"Paid: {string.Join(", ", paid)}");
        // A balance above Tokens marks the paid side; when neither was paid, both must record a
        // loss.
        Assert.All(pair.Sides, side => Assert.Equal(side.Balance > OnlinePair.Tokens ? (1, 0) : (0, 1), side.Record));
    }

    private static void Play(OnlinePair pair, Action eachFrame) => pair.Until(limit: 400, what: "both show the results", condition: () =>
    {
        eachFrame();
        if (pair.IsAtServe)
            pair.AssertScore(pair.Home.Score.Own, pair.Home.Score.Rival);
        return pair.Home.Match.Ui.GameDone.IsEnabled && pair.Away.Match.Ui.GameDone.IsEnabled;
    });

    /// <summary>Breaks, silences, absences and restarts; most of them just when a score or another drop is on its way.</summary>
    private sealed class Mishaps(OnlinePair pair, Random random)
    {
        private readonly PriorityQueue<Action, double> due = new();
        private (int, int, int, int) lastState;

        private double Now => pair.Relay.Now;

        public void Step()
        {
            var (home, away) = (pair.Home, pair.Away);
            var state = (home.Score.Own + home.Score.Rival, away.Score.Own + away.Score.Rival,
                home.Game.Network.ConnectedPlayers(), away.Game.Network.ConnectedPlayers());
            // A changed score total or connection state raises the odds from 1 in 1500 to 8 in 100
            // per step. The strike then waits a random part of the lag, to fall while messages
            // travel; with no lag it is due in this same step.
            if (random.NextDouble() < (state != lastState ? 0.08 : 1 / 1500.0))
                due.Enqueue(Strike, Now + random.NextDouble() * pair.Relay.Lag);
            lastState = state;
            while (due.TryPeek(out _, out var time) && time <= Now)
                due.Dequeue()();
        }

        private void Strike()
        {
            var side = pair.Sides[random.Next(2)];
            // The end of an absence is a listed length plus up to a second, so 14.5 gives 14.5 to
            // 15.5. Only the offline and suspended cases use it.
            var until = Now + random.GetItems([1, 5, 14.5, 16, 40], 1)[0] + random.NextDouble();
            switch (random.Next(6))
            {
                case 0 or 1:
                    side.Line.Break();
                    break;
                case 2:
                    side.Line.GoSilent();
                    break;
                case 3:
                    side.Line.Offline = true;
                    side.Line.Break();
                    // The end comes from the same queue. If two offline spells of one side
                    // overlap, the earlier end lifts both.
                    due.Enqueue(() => side.Line.Offline = false, until);
                    break;
                case 4:
                    side.Game.SetSuspended(true);
                    due.Enqueue(() => side.Game.SetSuspended(false), until);
                    break;
                default:
                    pair.Relay.Restart();
                    break;
            }
        }
    }
}
