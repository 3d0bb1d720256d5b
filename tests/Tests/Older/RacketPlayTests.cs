/*
 * Tests play with a bare racket against the computer, in both generations of the match and against
 * both kinds of rival. Most tests open a RacketMatch, which stands ready to serve, then add a
 * ScriptedHand or post pointer events, advance frames and read score, ball and racket. PixelOf
 * turns places on the table into screen points for those events, and ServeTo serves at once
 * without a pointer. Playing strength is measured through LadderBenchmark, and the character's
 * rally opens its own game.
 */
namespace Vantaro.Tests;

public sealed class RacketPlayTests
{
    [Theory]
    [InlineData(true, PlayerType.Racket)]
    [InlineData(false, PlayerType.Racket)]
    [InlineData(false, PlayerType.Avatar)]
    public void A_scripted_hand_plays_a_match_to_its_results(bool isOlder, PlayerType rival)
    {
        using var match = new RacketMatch(isOlder, rival, points: 5);
        var longestRally = 0;
        match.Game.Scene.Add(new ScriptedHand { AimX = 0.2f });

        // The first half only records the longest rally: Math.Max with a start of 0 is never below
        // 0, so the winner alone ends the wait.
        Run.Until(() => (longestRally = Math.Max(longestRally, match.Player.ShotsInPoint)) < 0 || match.Score.WinnerTag is not null,
            match.Game, limit: 600);
        Run.Until(() => match.Game.Shows("Touch to continue"), match.Game, limit: 10);

        Assert.True(match.Game.Shows($"{match.Points.Own} : {match.Points.Other}"));
        Assert.InRange(longestRally, 5, 200);
        Assert.False(match.Game.Shows("racket") || match.Game.Shows("camera"));
    }

    [Theory]
    [InlineData(true, PlayerType.Racket)]
    [InlineData(false, PlayerType.Racket)]
    [InlineData(false, PlayerType.Avatar)]
    public void A_hand_that_flails_on_uneven_frames_never_stalls_the_match(bool isOlder, PlayerType rival)
    {
        // Nobody can reach 999 within 20 points, so the match can't end inside the loop.
        using var match = new RacketMatch(isOlder, rival, points: 999);
        var (game, random) = (match.Game, new Random(5));
        var (pointer, goal) = (Vector2.Zero, Vector2.Zero);
        for (var frame = 0; match.Points.Own + match.Points.Other < 20; frame++)
        {
            Assert.True(frame < 20 * 600, $"The match stands at {match.Points}.");
            if (random.Next(8) == 0)
                goal = game.Screen.Size * new Vector2(random.Range(0.25f, 0.75f), random.Range(0.2f, 1));
            pointer = Vector2.Lerp(pointer, goal, 0.4f);
            // Drawn even when unused. About one pressed frame in ninety lets go; the next frame
            // then presses again, since only Down is posted while nothing is pressed.
            var whilePressed = random.Next(90) == 0 ? InputEvent.Up(pointer) : InputEvent.Move(pointer);
            game.Input.Post(game.Input.IsPressed(0) ? whilePressed : InputEvent.Down(pointer));
            game.Frame(random.Next(200) == 0 ? 0.3f : random.Range(0.005f, 0.05f));

            Assert.True(float.IsFinite(match.Ball.Position.Length()));
        }
    }

    [Fact]
    public void A_character_rallies_with_a_racket_that_plays_the_computers_part()
    {
        using var game = new TestGame();
        var match = game.OpenMatch(RacketModeBench.SetUp(game, PlayerType.Avatar, PlayerType.Racket));
        game.Scene.Add(new ScriptedPlayer { AimX = 0 });

        Run.Until(() => match.GameType.NumShotsInPoint >= 6, game, limit: 120);
        Assert.False(game.Shows("racket"));
    }

    [Fact]
    public void A_scripted_hand_beats_the_first_opponent_and_has_to_work_for_the_last()
    {
        using var game = new TestGame();
        var groups = game.OlderLadder.Groups;

        Assert.InRange(LadderBenchmark.Play(game, groups[0].Opponents[0], points: 40).Share, 0.7, 1);
        // Both limits matter here: a share above 0.6 means that the last opponent is too easy, one
        // below 0.2 that it is too hard.
        Assert.InRange(LadderBenchmark.Play(game, groups[^1].Opponents[^1], points: 60).Share, 0.2, 0.6);
    }

    [Fact]
    public void Pushing_as_hard_as_one_can_does_not_win_the_ladder_by_itself()
    {
        using var game = new TestGame();
        var last = game.OlderLadder.Groups[^1].Opponents[^1];

        Assert.InRange(LadderBenchmark.Play(game, last, points: 200, new ScriptedHand { PushSpeed = 16 }).Share, 0.4, 0.65);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_same_push_plays_the_same_shot_at_any_frame_rate(bool isOlder)
    {
        var (slow, fast) = (ServeAt(30), ServeAt(144));

        Assert.InRange(slow.Length(), 2, 9);
        // The two swipes may differ by 5 percent of the slow one: for a length of 4, by 0.2.
        Assert.InRange(Vector3.Distance(slow, fast), 0, 0.05f * slow.Length());

        // A push that gathers speed, reported 250 times a second.
        Vector3 ServeAt(int framesPerSecond)
        {
            using var match = new RacketMatch(isOlder);
            var (from, to) = (match.PixelOf(0, -2.3f), match.PixelOf(0.1f, -0.3f));
            match.Game.Input.Post(InputEvent.Down(from));
            Run.For(0.5f, match.Game);
            for (var (frame, report) = (1, 1); match.Player.IsInServe; frame++)
            {
                var now = (float)frame / framesPerSecond;
                Assert.True(now < 0.4f, "The racket has missed the ball.");
                // Posts the reports that fall within this frame, each with its age at the frame's
                // end. At 30 frames a second the first frame ends at 0.0333 s and takes reports 1
                // to 8, the last of them 0.0013 s old. The counter carries on across frames, so
                // none is sent twice. Squaring makes the push gather speed; report 50, at 0.2 s,
                // reaches the end point.
                for (; report / 250f <= now; report++)
                    match.Game.Input.Post(InputEvent.Move(Vector2.Lerp(from, to, MathF.Pow(report / 50f, 2))), now - report / 250f);
                match.Game.Frame(1f / framesPerSecond);
            }
            return match.Hand.LastSwipe;
        }
    }

    [Theory]
    [InlineData(true, 15)]
    [InlineData(false, 60)]
    [InlineData(false, 15)]    // the ball flies slower there
    public void The_computers_racket_meets_the_ball_at_the_top_of_its_bounce_on_any_machine(bool isOlder, int framesASecond)
    {
        using var match = new RacketMatch(isOlder);
        Frames(10 * framesASecond);
        match.ServeTo(0);
        var (apex, lastTime) = (match.Ball.LandingOn(1)!.Value.ApexTime, 0f);
        while (match.Player.ShotsInPoint == 1)
        {
            // Stored before the frame runs, so it ends up as the flight time at the start of the
            // frame in which the rival hits.
            lastTime = match.Ball.FlightTime;
            Frames(1);
        }

        // The frame of the hit must start at the apex or less than one frame's length before it,
        // so the apex falls within that frame. At 15 frames a second that allows 0.067 s.
        Assert.InRange(lastTime - apex, -1f / framesASecond, 0);

        void Frames(int count)
        {
            for (var i = 0; i < count; i++)
                match.Game.Frame(1f / framesASecond);
        }
    }

    [Theory]
    [InlineData(0.4f, -1.9f, 0.4f, -1.9f)]
    [InlineData(0, 0.8f, 0, -0.137f)]   // not over the net
    [InlineData(2, -1.5f, 1.51f, -1.5f)] // nor far to a side
    public void The_racket_is_under_the_pressed_pointer_in_the_same_frame(float x, float z, float racketX, float racketZ)
    {
        using var match = new RacketMatch(isOlder: true);
        match.Game.Input.Post(InputEvent.Down(match.PixelOf(0, -1)));
        // Posted in the same frame as the press, so a racket that trails by one event or one frame
        // ends up away from the expected place.
        match.Game.Input.Post(InputEvent.Move(match.PixelOf(x, z)));
        Run.Frames(1, match.Game);

        Assert.InRange(Vector3Ex.HorizontalDistance(new(racketX, 0, racketZ), match.Player.Racket.Transform.Position), 0, 0.01f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_push_during_the_pause_hits_nothing(bool isOlder)
    {
        using var match = new RacketMatch(isOlder);
        match.Game.Input.Post(InputEvent.Down(match.PixelOf(0, -2)));
        Run.For(0.2f, match.Game);

        match.Game.Press(Key.Escape);
        // The pointer moves while the game is paused. After the second Escape that distance must
        // not count as a swipe, or the serve would be struck.
        match.Game.Input.Post(InputEvent.Move(match.PixelOf(0, -1)));
        Run.For(0.2f, match.Game);
        match.Game.Press(Key.Escape);
        Run.For(0.2f, match.Game);

        Assert.True(match.Player.IsInServe);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_shot_beside_the_table_costs_one_point_and_leaves_time_running(bool isOlder)
    {
        using var match = new RacketMatch(isOlder);
        match.ServeTo(1.2f);

        // Checked at once, while the ball is still on its way out: a factor of 1 leaves time at
        // its normal speed.
        Assert.Equal(1, match.Player.DelayFactor(100));
        Run.Until(() => match.Player.IsInServe, match.Game, limit: 8);
        Assert.Equal((0, 1), match.Points);
    }

    [Fact]
    public void A_ball_that_has_ended_the_point_cannot_be_hit()
    {
        using var match = new RacketMatch(isOlder: true);
        match.ServeTo(0);
        Run.Until(() => match.Points == (0, 1), match.Game, limit: 5);
        var hitter = match.Ball.PlayerThatHitBall;

        // Presses 0.3 nearer than the ball and pushes at the same x, to sweep the racket through
        // it.
        match.Game.Input.Post(InputEvent.Down(match.PixelOf(match.Ball.Position.X, match.Ball.Position.Z - 0.3f)));
        match.Game.Input.Post(InputEvent.Move(match.PixelOf(match.Ball.Position.X, -1)));
        Run.For(0.5f, match.Game);

        Assert.False(match.Player.HasBall);
        Assert.Same(hitter, match.Ball.PlayerThatHitBall);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.6f, false)]
    public void A_shot_into_the_marked_area_makes_the_next_one_a_fire_shot(float areaX, bool isHit)
    {
        using var match = new RacketMatch(isOlder: true);
        var meter = match.Game.Scene.Find<FireShotUI>()!;
        // The area is centred on areaX with 0.3 as its size across, and the hand aims at x = 0
        // without spread. So an area at 0 is hit and one at 0.6 is missed.
        match.Older.Human.AreaMarker!.Show(new(areaX, Table.TabletopY, Table.HalfLength / 2), 0.3f, Table.HalfLength);
        match.Game.Scene.Add(new ScriptedHand { AimX = 0, AimSpread = 0, PlaceSpread = 0 });

        // Shot 1 is the serve, shot 2 the rival's reply and shot 3 the hand's next. The meter must
        // be full by the reply, and the third shot spends it.
        Run.Until(() => match.Player.ShotsInPoint == 2, match.Game, limit: 5);
        Assert.Equal(isHit ? 1 : 0, meter.Fill);
        Run.Until(() => match.Player.ShotsInPoint == 3, match.Game, limit: 2);
        Assert.Equal((isHit, 0), (match.Player.Ui.BallFollower.IsOnFire, meter.Fill));
    }

    [Fact]
    public void The_autopilot_keeps_a_rally_going_without_allocating_between_its_hits()
    {
        using var match = new RacketMatch(isOlder: true);
        match.Hand.AutoPilot = true;

        Run.Until(() => match.Player.ShotsInPoint == 5, match.Game, limit: 30);
        // Lets the frames right after the fifth hit pass, since a hit may allocate; the three that
        // are measured have to end before another one.
        Run.Frames(3, match.Game);
        Allocations.AssertNone(() => Run.Frames(3, match.Game));
    }

    [Fact]
    public void The_buttons_change_racket_and_view_and_the_opponent_cannot_be_chosen()
    {
        using var match = new RacketMatch(isOlder: true);
        var (width, eye) = (match.Player.Racket.Width, match.Game.Scene.Camera.Position);

        match.Game.Tap("racket");
        match.Game.Tap("camera");
        match.ServeTo(0);
        Run.For(2, match.Game);

        Assert.True(match.Player.Racket.Width < width);
        Assert.InRange(Vector3.Distance(eye, match.Game.Scene.Camera.Position), 0.5f, 3);
        Assert.False(match.Player.Ui.AiTestButton.IsShown);
        match.Game.AssertTextsFit();
    }
}
