/*
 * Measures the balance of the game by playing it. The benchmark gives shares and rally lengths
 * that must fall into fixed ranges. Other tests change one thing, such as skill points, the racket
 * or the score, and compare the hits that follow. Matches with a human player are driven by a
 * script that stands in for the hand, while the trailing computer plays against another computer.
 */
namespace Vantaro.Tests;

/// <summary>What a player gains by skill and equipment, and how the computer answers the score.</summary>
public sealed class BalanceTests
{
    [Fact]
    public void The_shares_of_the_benchmark_lie_in_their_ranges()
    {
        // The keys must match the names of the measured figures, since a figure without a range
        // makes the lookup throw.
        var ranges = new Dictionary<string, (double Least, double Most)>
        {
            ["balance.newcomer.share"] = (57, 74),
            ["balance.skill3.share"] = (30, 47),
            ["balance.skill7.share"] = (55, 73),
            ["balance.final.share"] = (44, 61),
            ["balance.final.rally"] = (8.5, 11.5),
            ["balance.expert.share"] = (63, 80),
            ["balance.masher.share"] = (0, 28),
            ["rally.net.share"] = (25, 40),
            ["rally.smash.share"] = (18, 30),
        };

        var figures = BalanceBenchmark.Measure(seed: 1);

        Assert.All(figures, figure => Assert.InRange(figure.Value, ranges[figure.Name].Least, ranges[figure.Name].Most));
    }

    [Theory]
    [InlineData(0, "Late")]
    [InlineData(120, "Great")]
    public void Skill_makes_the_same_swipe_a_better_one(float defencePoints, string band)
    {
        using var match = new HumanMatch();
        match.Game.Stats.UpdateSkill(defencePoints, SkillType.防守);
        // Both rows swipe 0.12 s late, so the better word can come from the skill points alone.
        match.Script.Lateness = 0.12f;

        match.NextHit();

        Assert.Equal(band, match.Player.LastTiming!.Value.Band.Message);
    }

    [Fact]
    public void A_better_racket_sends_the_ball_off_with_more_topspin()
    {
        // A ratio of two fresh matches in which the racket alone is set differently; 2.4 holds
        // within 0.05.
        Assert.Equal(2.4f, SpinWith("paddle7") / SpinWith("paddle1"), 0.05f);

        static float SpinWith(string racket)
        {
            using var match = new HumanMatch();
            match.Game.PlayerSettings.SetUsedItem(ItemType.Racket, racket);
            return match.NextHit().InitFlightParams.AngularVelocity.Length();
        }
    }

    [Fact]
    public void The_computer_times_better_when_it_trails_than_when_it_leads()
    {
        Assert.InRange(MeanQuality(lead: -9) - MeanQuality(lead: 9), 0.1, 1);

        static double MeanQuality(int lead)
        {
            using var game = new TestGame();
            var setUp = BotMatch.SetUp(game, 1, 1);
            // Keeps the game from ending while the score is held at up to 19 points.
            setUp.PointsToWinGame = 99;
            var match = game.OpenMatch(setUp);
            var (score, flight) = (((TableTennisClassic)match.GameType).Score, match.Ball.FlightSequence);
            var qualities = new List<float>();
            // Runs until 200 hits are collected, one frame at a time. The score is written again
            // in each pass, because points played in between would change the lead.
            for (var seen = -1; qualities.Count < 200; game.Frame(1 / 24f))
            {
                (score[0], score[1]) = (new(10, 10, Games: 0), new(10 + lead, 10 + lead, Games: 0));
                // A new revision means a new flight, so a hit is counted once however many frames
                // its ball is in the air. Team 1 is the side whose lead is set.
                if (match.Ball is { IsBallInGame: true, PlayerThatHitBall.TeamTag: 1 } && seen != flight.Revision)
                    qualities.Add(match.Ball.HitParams.Quality);
                seen = flight.Revision;
            }
            // Averaging 200 hits evens out the chance in single strokes.
            return qualities.Average();
        }
    }

    [Theory]
    [InlineData(Key.Left, -1)]
    [InlineData(Key.Right, 1)]
    public void A_timed_serve_from_the_edge_lands_wherever_the_arrow_aims(Key aim, int edge)
    {
        using var match = new HumanMatch();
        var player = match.Player;
        match.Script.UsesKeys = true;
        match.Script.TimingSpread = 0.015f;
        for (var serve = 0; serve < 8; serve++)
        {
            // The script is off while the player walks, or it could serve before the edge is
            // reached.
            match.Script.IsEnabled = false;
            player.Match.Ball.IsBallInGame = false;
            player.Match.StartServe(player);
            // Before the toss the arrow keys move the player, and one second is enough to get to
            // the edge.
            Hold(edge < 0 ? Key.Left : Key.Right, () => Run.For(1, match.Game));
            match.Script.IsEnabled = true;
            // Aiming starts after the toss has begun, when the arrow no longer makes the player
            // walk.
            Run.Until(() => player.ServeHelper.HasStartedServeToss, match.Game);
            Hold(aim, () => match.NextHit(isServe: true));

            // Multiplying by the edge mirrors the left side, so one range serves for both.
            Assert.InRange(edge * player.PlayerPosition.X, 0.65f, 1);
            // A good serve bounces twice on the table, first on the server's side.
            Assert.Equal([HitObjectTag.Table, HitObjectTag.Table], [match.Flight.GetHitObjectTag(0), match.Flight.GetHitObjectTag(1)]);
            Assert.NotNull(match.Landing);
        }

        void Hold(Key key, Action meanwhile)
        {
            match.Post(InputEvent.KeyDown(key));
            meanwhile();
            match.Post(InputEvent.KeyUp(key));
        }
    }
}
