/*
 * Checks that the drawn body keeps up with the rules of play: racket at the ball on contact, feet
 * that do not slide, clips that begin and end in time. Some tests step a lone Sparring player in
 * the shared scratch game; others play strokes or a whole match while a watch collects distances
 * per contact or frame. Each sets up its stroke, serve or reaction, advances the game by frames,
 * and then reads Motion, Rubber or Ball. Nothing moves between those runs, so the order of running
 * and reading matters.
 */
namespace Vantaro.Tests;

public sealed class PlayerBodyTests : IDisposable
{
    private static readonly PracticeShot ToForehand = new(new(0, 1, 1.8f), 0.5f, HeightAboveNet: 0.7f, Spin: 20, Strength: 0.5f);

    private readonly TestGame game = new();

    /// <summary>
    /// Created and added to the scene on first use, so tests that open a match or a bench never put
    /// a second player into it.
    /// </summary>
    private Sparring Player => field ??= game.Scene.Add(new Sparring());
    private BodyMotion Motion => Player.Body.Motion;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(-1, 60)]
    [InlineData(1, 25)]
    [InlineData(1, 144)]
    public void The_racket_meets_the_ball_and_standing_feet_stay(float side, int framesPerSecond)
    {
        var watch = BodyWatch.OverStrokes(game, 70, side, 1f / framesPerSecond);

        // Several misses can belong to one stroke, so strokes are counted, not entries. This also
        // keeps the distance check below from passing on an empty list.
        Assert.True(watch.Misses.DistinctBy(miss => miss.Stroke).Count() >= 16);
        Assert.All(watch.Misses, miss => Assert.InRange(miss.Distance, 0, 0.02f));
        // Takes the 99th percentile: of 500 sorted slides it picks index 495, so the four largest
        // are ignored.
        Assert.InRange(watch.Slides.Order().ElementAt(watch.Slides.Count * 99 / 100), 0, 0.01f);
        // A jolt is measured per frame. Multiplying by the frame rate gives a rate per second, so
        // one bound serves all cases: 7 allows 0.28 a frame at 25 frames per second, but only
        // about 0.049 at 144.
        Assert.InRange(watch.Jolts.Max() * framesPerSecond, 0, 7);
    }

    [Fact]
    public void In_a_real_match_the_racket_is_at_the_ball_when_the_rules_strike()
    {
        using var match = new HumanMatch();
        match.Script.TimingSpread = 0.06f;
        var watch = match.Game.Scene.Add(new BodyWatch(match.Player.Body));
        // The contact is reported by the hit event of the rules, with the place where the ball's
        // flight starts, so the racket is measured against the rules and not against its own
        // animation.
        match.Player.OnHit += hit => watch.NoteContact(hit.InitFlightParams.Position);

        Run.Until(() => watch.Misses.Count == 15, match.Game, limit: 120);

        Assert.All(watch.Misses, miss => Assert.InRange(miss.Distance, 0, 0.02f));
        Assert.InRange(watch.Jolts.Max(), 0, 0.07f);
    }

    [Fact]
    public void With_uneven_frames_every_hit_is_drawn_on_the_racket_and_soles_do_not_skate()
    {
        var watch = MatchWatch.OverHits(game, 150);

        Assert.True(watch.Gaps.Count(gap => gap > 0.04) <= 1);
        // The division is whole: 250 slides allow one above 0.02, and fewer than 100 slides fail
        // in any case, because no count is below zero.
        Assert.True(watch.Slides.Count(slide => slide > 0.02) < watch.Slides.Count() / 100);
    }

    [Fact]
    public void A_smash_is_seen_to_stick_to_the_racket_while_the_rules_go_on()
    {
        new SmashBench().Open(game);
        var match = game.Scene.Find<TableTennisGameStartScript>()!.Match!;
        var (player, hasSmashed) = ((TableTennisHumanPlayer)match.GetPlayer(0), false);
        player.OnHit += hit => hasSmashed = hit.HitType == HitParamsDB.HitType.Smash;
        Run.Until(() => hasSmashed, game, limit: 60);

        Run.Frames(1, game);
        // One frame after the hit the drawn ball is still at the rubber, while the ball of the
        // rules is already at least 0.08 away. The two must not be mixed up when reading
        // positions.
        Assert.InRange(Vector3.Distance(match.BallLook.Transform.Position, player.Body.Rubber), 0, 0.04f);
        Assert.InRange(Vector3.Distance(match.Ball.Position, player.Body.Rubber), 0.08f, 1);

        Run.Frames(7, game);
        Assert.Equal(match.Ball.Position, match.BallLook.Transform.Position);
        // One frame and then seven have run since the hit. The time to contact goes on below zero,
        // hence minus eight frames.
        Assert.Equal(-8 * ScratchGame.FrameSeconds, player.Body.Motion.SecondsToContact, 0.001f);
    }

    [Fact]
    public void A_prepared_stroke_waits_for_the_swipe_and_is_given_up_without_one()
    {
        Player.Receive(ToForehand, swipeError: 9);
        // A negative time to contact means that the moment has passed without a hit; the phase
        // must still be held between 0.2 and 0.3.
        Run.Until(() => Motion is { Clip: Stroke, SecondsToContact: < 0 }, game);
        Assert.InRange(Motion.Phase, 0.2f, 0.3f);

        Run.For(0.3f, game);
        Assert.Null(Motion.Clip);
    }

    [Fact]
    public void The_ball_leaves_the_hand_where_it_is_seen()
    {
        Player.Serve();
        Run.Until(() => Player.Plan.ActiveElement is KineticServeHitElement, game);
        var seen = Player.Ball.Position;
        Assert.InRange(seen.Y, 0.95f, 1.15f);
        while (Player.Ball.IsHeld)
        {
            // Read before each frame, so that after the loop it holds the last place in the hand,
            // to be compared with the first place in free flight.
            seen = Player.Ball.Position;
            Run.Frames(1, game);
        }
        Assert.InRange(Vector3.Distance(seen, Player.Ball.Position), 0, 0.1f);
    }

    [Fact]
    public void The_rules_play_the_same_without_a_body()
    {
        using var other = new TestGame();
        var bodiless = other.Scene.Add(new Sparring());
        bodiless.Body.IsEnabled = false;

        Player.Serve();
        bodiless.Serve();
        Run.For(2.4f, game, other);

        Assert.Equal(bodiless.Ball.Position, Player.Ball.Position);
        // The next random numbers agree only if both games have drawn equally often, so a body
        // must not draw from the random source of the rules.
        Assert.Equal(other.Random.Next(), game.Random.Next());
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]  // out
    public void Only_a_good_ball_is_tried_in_vain(float strength, bool isTried)
    {
        // Standing 1.5 aside with a top speed of 0.1 puts the ball out of reach, which leaves only
        // the decision whether to swing at all.
        Player.Plan.Transform.Position += new Vector3(-1.5f, 0, 0);
        Player.Controller.MaxMoveSpeed = 0.1f;
        Player.Receive(ToForehand with { Strength = 0.5f * strength });
        var (root, hasSwung) = (Player.Plan.Transform.Position, false);
        for (var frame = 0; frame < 90; frame++)
        {
            Run.Frames(1, game);
            // Collected over all frames, since a swing may be over before the ninetieth.
            hasSwung |= Motion.IsSwinging;
        }
        Assert.Equal((isTried, root), (hasSwung, Player.Plan.Transform.Position));
    }

    [Fact]
    public void Reactions_change_and_lead_home_to_waiting_and_then_to_the_ready_stance()
    {
        var home = Player.Home + Vector3.UnitX;
        var shown = new List<string>();
        for (var point = 0; point < 6; point++)
        {
            Player.Body.React(Reaction.PointLost, home);
            Run.For(1, game);
            shown.Add(Motion.Clip!.Name);
            Assert.True(Motion.Face.Smile < 0);
            Run.For(2, game);
            Assert.Equal("Wait", Motion.Clip?.Name);
        }
        // Pairs each reaction with the one after it, so six points give five comparisons; a clip
        // may come back later, but not twice running.
        Assert.All(shown.Zip(shown.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.InRange(Vector3.Distance(home, Motion.Travel.Place), 0, 0.01f);

        Player.Body.GetReady();
        Run.Frames(1, game);
        Assert.Null(Motion.Clip);
    }

    [Fact]
    public void A_pause_in_the_middle_of_a_swing_holds_the_body_and_allocates_nothing()
    {
        Player.Receive(ToForehand);
        Run.Until(() => Motion is { IsSwinging: true, SecondsToContact: < 0.05f }, game);
        game.Clock.TimeScale.IsPaused = true;
        Run.Frames(5, game);
        var rubber = Player.Body.Rubber;

        // The five paused frames before this stay outside the measurement, so only the steady
        // pause has to be free of allocations.
        Allocations.AssertNone(() => Run.Frames(60, game));

        Assert.InRange(Vector3.Distance(rubber, Player.Body.Rubber), 0, 0.002f);
    }
}
