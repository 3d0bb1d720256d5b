/*
 * Runs online matches in which at least one side plays with a bare racket, using RacketPair to
 * link two games and the scripts that play them. Tests advance both games together through
 * pair.Games, wait for a state and compare what the two sides hold, each counting its own points
 * first. They cover payment, broken lines, late serves, forfeits, rematches and the mirrored
 * replica. The last test needs no pair: it feeds random hits to a RemotePlayer in a local match.
 */
using static Vantaro.Tests.RacketPair;

namespace Vantaro.Tests;

public sealed class OnlineRacketTests
{
    private const int AfterLoss = OnlinePair.Tokens - OnlinePair.Fee;
    private const int AfterWin = AfterLoss + OnlinePair.Prize;

    [Theory]
    [InlineData(RacketPairing.FirstGeneration, 0)]
    [InlineData(RacketPairing.FirstGeneration, 0.4f)]
    [InlineData(RacketPairing.TwoRackets, 0.12f)]
    [InlineData(RacketPairing.RacketAndCharacter, 0.12f)]
    public void Both_games_rally_to_the_same_score_and_the_winner_is_paid_once(RacketPairing pairing, float lag)
    {
        using var pair = new RacketPair(pairing, lag);
        var (home, away) = (pair.Home, pair.Away);
        var human = HumanOf(home.Game);

        Run.Until(() => human.ShotsInPoint >= 4, pair.Games, limit: 60);
        Run.Until(() => pair.ShowResults, pair.Games, limit: 400);

        // Single fails if home shows no score or more than one. Reversing its parts gives what
        // away must show: "5 : 3" becomes "3 : 5".
        var score = Assert.Single(home.Game.ShownTexts, text => text.Contains(" : "));
        Assert.True(away.Game.Shows(string.Join(" : ", score.Split(" : ").Reverse())));
        var (winner, loser) = home.Record.Wins > 0 ? (home, away) : (away, home);
        Assert.Equal(((1, 0), (0, 1)), (winner.Record, loser.Record));
        Assert.Equal((AfterWin, AfterLoss), (winner.Balance, loser.Balance));
    }

    [Theory]
    [InlineData(RacketPairing.FirstGeneration, 1)]
    [InlineData(RacketPairing.FirstGeneration, 2)]
    [InlineData(RacketPairing.TwoRackets, 3)]
    public void Whatever_breaks_the_match_ends_and_at_most_one_player_is_paid(RacketPairing pairing, int seed)
    {
        using var pair = new RacketPair(pairing, lag: 0.2f, seed);
        var random = new Random(seed);
        for (var seconds = 0; !pair.ShowResults; seconds++)
        {
            Assert.True(seconds < 600, $"The match of seed {seed} doesn't end.");
            Run.For(1, pair.Games);
            // Built anew each second, so a break is bound to the line the side has at that moment.
            // With one chance in twelve, a mishap comes about every 12 seconds.
            Action[] mishaps = [pair.Home.Line.Break, pair.Away.Line.Break, pair.Away.Line.GoSilent, pair.Relay.Restart];
            if (random.Next(12) == 0)
                mishaps[random.Next(mishaps.Length)]();
        }

        // The lower bound is two fees and no prize, the upper one a single prize; a second prize
        // would exceed it.
        Assert.InRange(pair.Home.Balance + pair.Away.Balance, 2 * AfterLoss, AfterWin + AfterLoss);
    }

    [Fact]
    public void In_the_first_generation_a_drop_repeats_the_point()
    {
        using var pair = new RacketPair(RacketPairing.FirstGeneration);
        var human = HumanOf(pair.Home.Game);
        Run.Until(() => human.ShotsInPoint == 1, pair.Games);

        pair.Away.Line.Break();
        Run.Until(() => human.IsInServe, pair.Games, limit: 20);

        Assert.Equal(((0, 0), (0, 0)), (PointsOf(pair.Home.Game), PointsOf(pair.Away.Game)));
    }

    [Fact]
    public void A_serve_that_is_not_made_in_time_costs_the_point()
    {
        using var pair = new RacketPair(RacketPairing.FirstGeneration);
        // With no hand at home to serve, the time limit decides. The extra two seconds leave room
        // for the verdict to reach away.
        pair.Home.Game.Scene.Find<ScriptedHand>()!.Destroy();

        Run.For(OnlineSession.ServeSeconds + 2, pair.Games);

        Assert.Equal(((0, 1), (1, 0)), (PointsOf(pair.Home.Game), PointsOf(pair.Away.Game)));
    }

    [Fact]
    public void The_back_key_forfeits_a_first_generation_match_at_once()
    {
        using var pair = new RacketPair(RacketPairing.FirstGeneration);
        Run.For(3, pair.Games);

        pair.Home.Game.Press(Key.Escape);
        // Home goes to the menu by itself, but away has to hear of the forfeit first, so its
        // record is what the test waits for.
        Run.Until(() => pair.Away.Record == (1, 0), pair.Games, limit: 25);

        Assert.IsType<MenuScene>(pair.Home.Game.Scene);
        Assert.Equal(((0, 1), AfterLoss, AfterWin), (pair.Home.Record, pair.Home.Balance, pair.Away.Balance));
    }

    [Fact]
    public void A_rematch_keeps_the_generation_and_its_first_server()
    {
        using var pair = new RacketPair(RacketPairing.FirstGeneration, points: 2);
        Run.Until(() => pair.ShowResults, pair.Games, limit: 200);

        pair.Home.Game.Tap("Rematch");
        Run.For(1, pair.Games);
        pair.Away.Game.Tap("Accept Rematch");
        Run.For(1.5f, pair.Games);

        Assert.IsType<OlderMatchScene>(pair.Away.Game.Scene);
        Run.Until(() => HumanOf(pair.Home.Game).IsInServe, pair.Games, limit: 3);
        Assert.Equal((0, 0), PointsOf(pair.Home.Game));
    }

    [Fact]
    public void The_replica_follows_the_rivals_racket()
    {
        using var pair = new RacketPair(RacketPairing.TwoRackets);
        Array.ForEach(pair.Games, game => game.Scene.Find<ScriptedHand>()!.Destroy());
        HumanOf(pair.Away.Game).Racket.Position = new(0.5f, BareRacket.PlayingHeight, -1.8f);

        Run.For(2, pair.Games);

        // Each game sees the table from its own side, so x and z change sign. The height is
        // expected at rest, not at the playing height that was set.
        Near.Equal(new(-0.5f, BareRacket.RestingHeight, 1.8f), pair.Home.Match.RemotePlayer.PlayerPos);
    }

    [Fact]
    public void No_hit_that_a_hostile_rival_can_send_loses_the_ball()
    {
        using var match = new RacketMatch(isOlder: true);
        var (rival, random) = (match.Older.Add(new RemotePlayer()), new Random(1));
        rival.Init(teamTag: 1, tableSide: 1, match.Older);
        float[] numbers = [0, 0.02f, 0.1f, 0.5f, 1, 2, 5, -1, -5, 100, 1e4f];
        for (var hit = 0; hit < 20_000; hit++)
        {
            var isServe = random.Next(2) == 0;
            // Clears the last hit and then puts the rival in the state that fits this one, serving
            // or receiving, so hits don't build on each other.
            rival.BallRemovedFromGame();
            (isServe ? (Action)rival.StartServe : rival.ReceiveBall)();
            // The remainder keeps positions within 9 of the origin and keeps the sign: 100 and 1e4
            // both become 1, -5 stays -5. The other numbers go in raw.
            rival.Replica.HitBall(new HitBallParams
            {
                BallPosition = new(Any() % 9, Any() % 9, Any() % 9),
                LandingPosition = new(Any() % 9, Any() % 9, -Any() % 9),
                HeightAboveNet = Any(),
                TimeToLand = Any(),
                Spinx = Any(),
                Spiny = Any(),
                AirResistance = Any(),
                Rebound = Any(),
                RacketTimeScale = Any(),
                IsServe = isServe,
                UseNormalTime = random.Next(2) == 0,
            });

            Assert.InRange(match.Ball.FlightDuration, 0, 500);
            // The length is finite only if all three components are, so one check catches NaN and
            // infinity.
            Assert.True(float.IsFinite(match.Older.Ball.Velocity.Length()));
        }

        float Any() => numbers[random.Next(numbers.Length)];
    }
}
