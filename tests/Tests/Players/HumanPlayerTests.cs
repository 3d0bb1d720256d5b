/*
 * Checks the human player from input to result: timing, aim, spin, serves, walking, feedback and
 * whole games. Most tests build a HumanMatch and either set its script's lateness, aim or habits
 * and wait with NextHit, or call TakeOver and post the input themselves. NextHit skips hits of the
 * other kind, so without an argument it passes over the serve and returns a rally shot. Two tests
 * open a bench scene instead of a match. Each test owns its game and disposes it, so no state
 * passes between them.
 */
using HitType = Vantaro.HitParamsDB.HitType;

namespace Vantaro.Tests;

public sealed class HumanPlayerTests
{
    /// <summary>
    /// Screen y grows downwards, so going from Low to High is a swipe of 150 pixels straight up.
    /// </summary>
    private static readonly Vector2 Low = new(640, 600);
    private static readonly Vector2 High = new(640, 450);

    [Theory]
    [InlineData(0, 60, "Great")]
    [InlineData(-0.1f, 60, "Early")]
    [InlineData(0.1f, 60, "Late")]
    [InlineData(-0.25f, 60, "Too Soon")]
    [InlineData(0.02f, 25, "Great")]    // the frame rate changes nothing
    [InlineData(0.02f, 240, "Great")]
    public void A_swipe_is_judged_by_its_own_moment(float lateness, int framesASecond, string word)
    {
        using var match = new HumanMatch();
        // The serve is played before the lateness is set, because the script would apply it to the
        // serve too, where an error counts double.
        match.NextHit(isServe: true);
        match.Script.Lateness = lateness;

        var hit = match.NextHit(frameSeconds: 1f / framesASecond);

        Assert.Equal(lateness, hit.HitTiming, 0.002f);
        Assert.Equal(word, match.Player.LastTiming!.Value.Band.Message);
    }

    [Fact]
    public void A_swipe_back_gives_backspin()
    {
        using var match = new HumanMatch();
        match.Script.SwipesBack = true;

        var hit = match.NextHit();

        Assert.True(hit.HitType is HitType.Backspin or HitType.BackspinSave);
        // The sign of the spin about X tells the two strokes apart: negative is backspin, positive
        // topspin.
        Assert.True(hit.InitFlightParams.AngularVelocity.X < 0);
        Assert.NotNull(match.Landing);
    }

    [Theory]
    [InlineData(-0.55f)]
    [InlineData(0)]
    [InlineData(0.55f)]
    public void The_ball_lands_where_the_swipe_points(float x)
    {
        using var match = new HumanMatch();
        match.Script.AimX = x;

        match.NextHit();

        Assert.Equal(x, match.Landing!.Value.X, 0.2f);
    }

    [Theory]
    [InlineData(1250, 700)]
    [InlineData(150, 200)]
    public void A_swipe_straight_up_goes_straight_wherever_it_begins(float x, float y)
    {
        using var match = new HumanMatch();
        match.TakeOver();
        match.Post(InputEvent.Down(new(x, y)), InputEvent.Up(new(x, y - 150)));

        var velocity = match.NextHit().InitFlightParams.Velocity;

        // The sideways speed may be at most 0.12 of the forward speed, about 7 degrees, though the
        // swipes begin near opposite corners of the screen.
        Assert.InRange(velocity.X / velocity.Z, -0.12f, 0.12f);
    }

    [Theory]
    [InlineData(Key.Left, -1, 1)]
    [InlineData(Key.D, 1, 1)]
    [InlineData(Key.Down, 0, -1)]
    public void Held_keys_aim_a_hit_with_the_space_bar(Key key, int side, int spin)
    {
        using var match = new HumanMatch();
        match.TakeOver();
        // The direction key goes down first, so it is already held when the space bar asks for the
        // hit.
        match.Post(InputEvent.KeyDown(key), InputEvent.KeyDown(Key.Space));

        var hit = match.NextHit();

        Assert.Equal(side * 0.6f, match.Landing!.Value.X, 0.25f);
        Assert.Equal(spin, Math.Sign(hit.InitFlightParams.AngularVelocity.X));
    }

    [Fact]
    public void A_swipe_within_one_frame_hits_and_a_twitch_does_not()
    {
        using var match = new HumanMatch();
        match.TakeOver(secondsBeforeIdeal: 0.05f);

        // A press, a move of one pixel each way and a release all reach the same frame. The frame
        // that follows must leave no hit in the kinetic plan.
        match.Post(InputEvent.Down(Low), InputEvent.Move(Low + Vector2.One), InputEvent.Up(Low + Vector2.One));
        Run.Frames(1, match.Game);
        Assert.Null(match.Player.KineticPlan.GetFirstElementOfType<KineticElementHit>());

        // No move is posted here, so the swipe has to be read from the places of the press and the
        // release alone.
        match.Post(InputEvent.Down(Low), InputEvent.Up(High));
        Assert.True(match.NextHit().HitParams.Quality > 2);
    }

    [Theory]
    [InlineData(0f, 0, "很棒")]
    [InlineData(0f, 400, "超出范围")]
    [InlineData(0.25f, 0, "过晚了")]
    [InlineData(null, 0, "NO SWING")]
    public void The_player_is_told_what_became_of_the_ball(float? lateness, float aside, string word)
    {
        using var match = new HumanMatch();
        // Luck can turn an aim beside the table into a good ball, so it is switched off to make
        // the swipe 400 pixels aside go out each time.
        match.Player.Tuning = match.Player.Tuning with { LuckShotPercent = 0 };
        // A null lateness stays null when negated and becomes 0, so the game still stops at the
        // ideal moment, but no swipe follows. A lateness of 0.25 becomes -0.25 and stops the game
        // after that moment.
        match.TakeOver(-lateness ?? 0);
        if (lateness is not null)
            match.Post(InputEvent.Down(Low), InputEvent.Up(High + new Vector2(aside, 0)));

        Run.Until(() => match.Game.Shows(word), match.Game, limit: 1);
    }

    [Fact]
    public void A_lost_pointer_does_not_swallow_the_next_swipe()
    {
        using var match = new HumanMatch();
        match.TakeOver(secondsBeforeIdeal: 0.05f);
        match.Post(InputEvent.Down(Low, pointer: 1));
        Run.Frames(1, match.Game);
        // Pointer 1 gets no release of its own. Unless this call frees it, the player would go on
        // following it and ignore the next swipe, which comes from another pointer.
        match.Game.Input.PostReleaseOfAll();
        Run.Frames(1, match.Game);

        match.Post(InputEvent.Down(Low), InputEvent.Move(High));

        Assert.True(match.NextHit().HitParams.Quality > 2);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void No_swing_starts_in_a_pause_or_against_a_lesson(bool isPaused, bool isHeldBack)
    {
        using var match = new HumanMatch();
        match.TakeOver(secondsBeforeIdeal: 0.1f);
        (match.Game.Clock.TimeScale.IsPaused, match.Player.CanAlwaysHit) = (isPaused, !isHeldBack);
        // Posted while swings are blocked. The two frames after the block is lifted show that the
        // input was dropped and not kept for later.
        match.Post(InputEvent.Down(Low), InputEvent.Move(High), InputEvent.KeyDown(Key.Space));
        Run.Frames(2, match.Game);

        (match.Game.Clock.TimeScale.IsPaused, match.Player.CanAlwaysHit) = (false, true);
        Run.Frames(2, match.Game);

        Assert.Null(match.Player.KineticPlan.GetFirstElementOfType<KineticElementHit>());
    }

    /// <summary>
    /// A lateness of 0.05 s is reported as 0.1 and one of -0.2 s as -0.4. A serve that nobody times
    /// gets 100, which falls in the last band, yet it has to land in as well.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 0, "Great")]
    [InlineData(true, 0.05f, 0.1f, "Late")]     // a serve's error counts double
    [InlineData(true, -0.2f, -0.4f, "Too Soon")]
    [InlineData(false, 0, 100, "Too Late")]
    public void Every_serve_lands_in_whatever_its_timing(bool isTimed, float lateness, float timing, string word)
    {
        using var match = new HumanMatch();
        (match.Script.TimesServes, match.Script.Lateness) = (isTimed, lateness);

        var serve = match.NextHit(isServe: true);

        Assert.Equal(timing, serve.HitTiming, 0.004f);
        Assert.Equal(word, match.Player.LastTiming!.Value.Band.Message);
        // A good serve touches the table twice. Stage 0 leads to the first bounce and stage 1 to
        // the second, so stage 2 starts at the second one, which must be the landing on the
        // rival's half.
        Assert.Equal([HitObjectTag.Table, HitObjectTag.Table], [match.Flight.GetHitObjectTag(0), match.Flight.GetHitObjectTag(1)]);
        Assert.Equal(match.Flight.Stages[2].StartParams.Position, match.Landing);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(60, 1)]
    [InlineData(-60, -1)]
    public void A_curved_swipe_gives_a_serve_side_spin_and_it_still_lands(float bulge, int spin)
    {
        using var match = new HumanMatch();
        // The script still starts the toss but doesn't swing, so the serve takes its spin from the
        // swipe posted below.
        match.Script.TimesServes = false;
        Run.Until(() => match.Player.ServeHelper is { HasFinishedServeToss: true, EllapsedTime: > 0.7f }, match.Game);
        // The middle point is (640, 525) moved left by the bulge. With 60 it lies at 580, and the
        // bend to the left gives a side spin of +30; a bend to the right gives -30.
        match.Post(InputEvent.Down(Low), InputEvent.Move((Low + High) / 2 - new Vector2(bulge, 0)), InputEvent.Up(High));

        var serve = match.NextHit(isServe: true);

        Assert.Equal(30 * spin, serve.InitFlightParams.AngularVelocity.Y, 0.01f);
        Assert.NotNull(match.Landing);
    }

    [Fact]
    public void A_serve_can_be_struck_sooner_than_planned()
    {
        using var match = new HumanMatch();
        match.Script.TimesServes = false;
        Run.Until(() => match.Player.ServeHelper.HasFinishedServeToss, match.Game);
        // TimeOfHit is counted from the end of the toss, so adding the clock gives the moment at
        // which the ball would be struck without a further request.
        var planned = match.Game.Clock.Time + match.Player.ServeHelper.TimeOfHit;

        match.Player.OnTryServe();
        match.NextHit(isServe: true);

        // The hit has to come earlier than planned by just ServeDelay. The tolerance of 0.04 s
        // leaves room for about two frames.
        Assert.Equal(match.Player.Tuning.Serve.ServeDelay, planned - match.Game.Clock.Time, 0.04);
    }

    [Fact]
    public void A_walk_that_is_planned_anew_still_leads_to_the_ball()
    {
        using var match = new HumanMatch();
        // Stopping 0.4 s ahead leaves the player time to walk to the ball after the first plan is
        // thrown away.
        match.TakeOver(secondsBeforeIdeal: 0.4f);
        match.Player.CancelMovePlan();

        match.Player.AdjustPosition();
        Assert.True(match.Player.MovePlan.IsActive);

        (match.Script.IsEnabled, match.Script.Returns) = (true, true);
        // With the script back in charge and exact, a timing near 0 shows that the new walk
        // arrived in time.
        Assert.Equal(0, match.NextHit().HitTiming, 0.01f);
        Assert.Equal(1, Math.Abs(match.Player.GetNormSpeed()));
    }

    [Fact]
    public void A_tap_beyond_the_net_marks_a_place_behind_the_own_end()
    {
        using var match = new HumanMatch();
        Run.For(0.5f, match.Game);

        match.Player.TryToMove(new(1280, 300));

        // The tapped point lies beyond the net, where the player can't stand, so its depth is held
        // at the own end, half a table length behind the net.
        Assert.Equal(new Vector3(Table.Width, 0, -Table.HalfLength), match.Player.MoveToPosition);
        Assert.True(match.Player.Feedback.Marker.IsEnabled);
    }

    [Fact]
    public void The_server_steps_along_the_end_line_but_no_farther_and_serves_in_from_there()
    {
        using var match = new HumanMatch();
        // The script is off so that it can't serve before the walk is over.
        match.Script.IsEnabled = false;
        match.Post(InputEvent.KeyDown(Key.Right));
        Run.For(3, match.Game);
        // Three seconds are more than the walk needs, so the player must have been stopped, at
        // most 5 cm short of the side line.
        Assert.InRange(match.Player.PlayerPosition.X, Table.HalfWidth - 0.05f, Table.HalfWidth);

        // The key is let go before the script serves, since a held direction key also aims the
        // hit.
        match.Post(InputEvent.KeyUp(Key.Right));
        (match.Script.IsEnabled, match.Script.AimX) = (true, -0.3f);
        match.NextHit(isServe: true);
        Assert.NotNull(match.Landing);
    }

    [Fact]
    public void A_lob_is_smashed()
    {
        using var game = new TestGame();
        new SmashBench().Open(game);
        var types = new List<HitType>();
        // The player exists only once the bench has opened its scene, so the handler can't be
        // attached sooner.
        game.Scene.Find<TableTennisHumanPlayer>()!.OnHit += hit => types.Add(hit.HitType);

        Run.Until(() => types.Contains(HitType.Smash), game, limit: 20);
    }

    [Fact]
    public void The_player_backs_away_from_a_smash()
    {
        using var game = new TestGame();
        new LobBench().Open(game);
        var player = game.Scene.Find<TableTennisHumanPlayer>()!;

        Run.Until(
            () => !player.BallFlyingTowardsMe && player.MovePlan.DesiredPosition == new Vector3(0, 0, -Table.Length), game, limit: 20);
    }

    [Fact]
    public void A_loop_comes_after_a_run_of_great_shots()
    {
        using var match = new HumanMatch(opponent: 12);
        match.Player.LoopParams = new() { GreatShotsTillLoop = 1 };

        Run.Until(() => match.Hits.Exists(IsLoop), match.Game, limit: 120);

        // Run.Until stops in the frame of the first loop, so the last hit is the loop and the one
        // before it is what earned it. That must be an ordinary rally shot.
        Assert.False(match.Hits[^2].IsServe || IsLoop(match.Hits[^2]));

        // Loops are recognised by their total spin alone, so the limit must stay above the spin of
        // ordinary shots and below that of a loop.
        static bool IsLoop(HitBallParamsPhysicsFlight hit) => hit.InitFlightParams.AngularVelocity.Length() > 45;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_times_well_beats_the_first_opponent(bool usesKeys)
    {
        using var match = new HumanMatch();
        match.Script.TimingSpread = 0.03f;
        match.Script.AimSpreadDegrees = 3;
        match.Script.UsesKeys = usesKeys;

        // The scripted timing now scatters by 0.03 s and the aim by 3 degrees, so the win has to
        // come from good play, not from exact play.
        Run.Until(() => match.Rules.IsGameWon, match.Game, limit: 900);

        Assert.Same(match.Player, match.Rules.PlayerThatWon);
    }

    [Fact]
    public void Who_only_starts_the_serves_loses_by_far_and_reaches_the_results()
    {
        using var match = new HumanMatch();
        (match.Script.TimesServes, match.Script.Returns) = (false, false);

        Run.Until(() => match.Player.Match.GameDone, match.Game, limit: 300);
        Run.Until(() => match.Game.Shows("Touch to continue"), match.Game, limit: 5);

        // Serves that are only started still land in, so a few points may come from them; four is
        // the most allowed.
        Assert.InRange(match.Rules.Score[0].TotalPoints, 0, 4);
    }
}
