/*
 * Checks how strokes, faults, lets and timeouts of one player appear in the game of the other when
 * messages take time, come late or are garbled. Most tests run an OnlinePair with scripted players
 * and switch a script off, or stop it from returning, to bring about one situation; two tests
 * question LatencyRules directly with plain numbers. ServeAs serves the tests that need a certain
 * verdict: it finds a launch that the rules judge so and plays it as Home's own hit. In each game
 * index 1 stands for the rival, so index 1 in Away's match and index 0 in Home's mean the same
 * player.
 */
namespace Vantaro.Tests;

public sealed class OnlineRallyTests
{
    [Fact]
    public void A_let_at_deuce_is_called_on_both_sides_and_served_again_by_the_same_player()
    {
        using var pair = new OnlinePair();
        pair.SetScore(10, 10);
        // With no return from Away, the let alone decides what happens next.
        pair.Away.Script.Returns = false;

        ServeAs(pair, RallyVerdict.Let);
        pair.Until(() => pair.Home.Game.Shows("Let: serve again") && pair.Away.Game.Shows("Let: serve again"), limit: 3);
        pair.Until(() => pair.IsAtServe, limit: 3);

        // At deuce the serve changes after each point, so Home serving again at 10:10 shows that
        // the let was not counted as one.
        Assert.True(pair.Home.Human.IsInServe);
        pair.AssertScore(10, 10);
    }

    [Fact]
    public void A_rally_allocates_nothing_between_its_strokes()
    {
        var relay = new StagedRelay(seed: 1) { Lag = 0.12f, Jitter = 0.03f };
        // The tapped line stands between Home and the relay and counts the bytes allocated in it,
        // so that they can be taken off the measurement below.
        var line = new TappedLine(relay.NewLine());
        using var home = new TestGame(seed: 1, connect: options => options with { RelayLine = line });
        using var away = new TestGame(seed: 2, connect: relay.Connect);
        StagedMatch.Meet(relay, home, away);
        StagedMatch.Open(home, away, setUp => setUp.SkipsIntro = true);
        home.Scene.Add(new ScriptedPlayer(1));
        away.Scene.Add(new ScriptedPlayer(2));
        var ball = home.Scene.Find<TableTennisMultiplayerMatchController>()!.Ball;

        List<bool> hasAllocated = [];
        // The condition runs Home's frame itself, so that the two readings enclose nothing but
        // that frame; Away is advanced by Run.Until, outside them.
        Run.Until(() =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread() - line.AllocatedBytes;
            home.Frame(ScratchGame.FrameSeconds);
            // What remains is the growth of the thread's total less the growth in the line: 500
            // bytes more on the thread, all 500 of them in the line, give 0 for the game.
            var allocated = GC.GetAllocatedBytesForCurrentThread() - line.AllocatedBytes - before;
            // Frames between rallies are not sampled. The list is added to after the second
            // reading, so its own growth is not measured either.
            if (ball.IsBallInGame)
                hasAllocated.Add(allocated > 0);
            // Of 600 frames an eighth, 75, may allocate. Strokes at one in fifteen make 40 and
            // pass; reports at one in four would make 150 and fail.
            return hasAllocated.Count == 600;
        }, away);

        // Swipes and hits are one frame in fifteen. The position reports would be one in four, each way.
        Assert.InRange(hasAllocated.Count(has => has), 0, hasAllocated.Count / 8);
    }

    [Fact]
    public void The_hitter_is_told_why_his_ball_was_a_fault()
    {
        using var pair = new OnlinePair();

        // Many serves lose the point to the receiver, so the fault is named too; otherwise the
        // first one found might fail for another reason and bring up another text.
        ServeAs(pair, RallyVerdict.PointToReceiver, ShotFault.Net);

        pair.Until(() => pair.Home.Score == (0, 1), limit: 5);
        Assert.True(pair.Home.Game.Shows("Serve in the net"));
    }

    [Fact]
    public void A_missed_toss_is_served_again_on_the_same_clock_and_then_timed_out()
    {
        using var pair = new OnlinePair();
        pair.Home.Script.IsEnabled = false;
        // Ten seconds of the serve clock are used up before the toss, which makes a restarted
        // clock easy to tell from one that ran on.
        pair.For(10);
        pair.Home.Game.Press(Key.Space);
        pair.Until(() => pair.Home.Match.Ball.StartedServe);
        // Resetting the player after the toss has begun leaves the ball without a stroke.
        pair.Home.Human.Reset();

        pair.Until(() => pair.Home.Match.Ball.IsHeld && pair.Away.Match.Ball.IsHeld, limit: 3);
        pair.AssertScore(0, 0);
        // On Away's screen board 1 belongs to Home. A timer at 0.3 or less shows that the second
        // attempt got no fresh time.
        Assert.InRange(pair.Away.Match.Ui.ScoreBoards[1].Timer.Fill, 0, 0.3f);

        pair.Until(() => pair.Away.Game.Shows("Opponent Timeout! You win a point!"), limit: 5);
        Assert.True(pair.Home.Game.Shows("Timeout! You lost a point!"));
        pair.AssertScore(0, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // the rival has missed one of them, and plays on
    public void The_fourth_time_out_ends_the_match_on_both_sides(bool isOneLost)
    {
        using var pair = new OnlinePair();
        pair.Home.Script.IsEnabled = false;
        pair.Home.Match.Rules.TimeoutCount[0] = 3;
        // Both entries count Home's timeouts, each in its own game. With 2 here Away would reach
        // only 3 by itself, and must still end the match together with Home.
        pair.Away.Match.Rules.TimeoutCount[1] = isOneLost ? 2 : 3;

        pair.Until(() => pair.ShowResults);

        Assert.Equal(((0, 1), (1, 0)), (pair.Home.Record, pair.Away.Record));
    }

    [Fact]
    public void The_replica_tosses_where_the_server_has_stepped_to()
    {
        using var pair = new OnlinePair();
        pair.Home.Script.IsEnabled = false;
        pair.Until(() => pair.IsAtServe);
        // The key goes down and is not released, so the server keeps stepping sideways until the
        // toss.
        pair.Home.Game.Input.Post(InputEvent.KeyDown(Key.Right));
        pair.For(0.3f);
        pair.Home.Game.Press(Key.Space);

        pair.Until(() => pair.Away.Match.Ball.StartedServe);

        // Without a real step to the side the comparison below would pass even if the replica
        // ignored the movement.
        Assert.True(pair.Home.Human.ServePosition.X > 0.3f);
        // Each side sees the table from its own end, so Home's position is turned into Away's
        // space before the two are compared.
        var contact = RemoteSpace.RemoteToLocalPos(pair.Home.Human.ServePosition);
        Assert.InRange(Vector3.Distance(contact, pair.Away.Match.GetAvatar(1).ServePosition), 0, 0.03f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Ball_and_racket_wait_at_the_contact_for_a_late_hit(bool isServe)
    {
        using var pair = new OnlinePair(timingSpread: 0.01f);
        // Home serves first, so a serve is watched by Away and the first return by Home.
        var (hitter, watcher) = isServe ? (pair.Home, pair.Away) : (pair.Away, pair.Home);
        var plan = hitter.Human.KineticPlan;
        // The lag may rise only after the stroke has begun and before the ball is hit: then the
        // watcher learns of the stroke in time and of the hit late.
        pair.Until(() => isServe ? hitter.Match.Ball.StartedServe : plan.LastElement is KineticElementHit { OnHit: not null });
        pair.Relay.Lag = 0.8f;

        pair.Until(() => watcher.Match.Ball.IsStopped, limit: 2);
        pair.For(0.3f);
        var waiting = watcher.Match.BallLook.Transform.Position;
        Assert.InRange(Vector3.Distance(waiting, watcher.Match.GetAvatar(1).Body.Rubber), 0, 0.08f);

        pair.Until(() => watcher.Human.BallFlyingTowardsMe, limit: 2);
        // The flight that arrives late must begin where the ball was waiting, or the ball would be
        // seen to jump.
        Assert.InRange(Vector3.Distance(waiting, watcher.Match.Ball.FlightSequence.PositionAt(0)), 0, 0.03f);
    }

    [Fact]
    public void A_rival_who_lets_a_ball_pass_is_seen_to_swing_at_it()
    {
        using var pair = new OnlinePair();
        pair.Away.Script.Returns = false;

        pair.Until(() => pair.Home.Match.GetAvatar(1).Body.Motion.IsSwinging, limit: 5);

        // The swing has to show while the ball is still in play, not after the point has been
        // decided.
        Assert.True(pair.Home.Match.Ball.IsBallInGame);
    }

    [Fact]
    public void Steps_made_with_the_keys_are_not_taken_back_by_the_rivals_hit()
    {
        using var pair = new OnlinePair(timingSpread: 0.01f);
        var human = pair.Home.Human;
        pair.Until(() => pair.Home.Match.Ball.IsBallInGame);
        pair.Home.Game.Input.Post(InputEvent.KeyDown(Key.D));

        var before = human.PlayerPosition;
        // C# evaluates the left operand first, so the comparison sets the new position against
        // itself and is false; it is there to record the position at each check. Once the ball
        // flies towards Home, the short circuit skips it, and before keeps the position from the
        // check ahead of the rival's hit.
        pair.Until(() => human.BallFlyingTowardsMe || (before = human.PlayerPosition) != before);

        // The held key must have moved the player well away, or there would be no step that could
        // be taken back.
        Assert.True(before.X > 0.5f, $"{before}");
        Assert.InRange(Vector3.Distance(before, human.PlayerPosition), 0, 0.1f);
    }

    [Theory]
    [InlineData(20, 0.96f, 1.04f)]
    [InlineData(80, 0.80f, 1.11f)] // the receiver makes up for 50 ms at most
    [InlineData(250, 0.50f, 1.11f)]
    public void A_shot_is_slowed_at_its_hitter_and_hurried_at_its_receiver(int ping, float atHitter, float atReceiver)
    {
        var rules = new LatencyRules(ping, ping, FramerateRatio: 1, EngineScale: 1);

        Assert.Equal(atHitter, rules.AfterOwnHit(0.45f), 0.01f);
        // The expected factor adds the ping to the flight of 0.45 s: 20 ms give 0.47 / 0.45, about
        // 1.04. From 50 ms on the addition is capped, so 80 and 250 ms both give 0.50 / 0.45,
        // about 1.11.
        Assert.Equal(atReceiver, rules.AfterRemoteHit(0.45f), 0.01f);
    }

    [Theory]
    [InlineData(0.2f, 0.3f, 1.5f)]
    [InlineData(0, 0, 1)] // no time left on either side
    [InlineData(0, 0.3f, 1)]
    [InlineData(0.001f, 0.3f, 3)] // next to none at the sender
    public void A_received_swipe_gives_the_ball_as_long_as_the_rival_had(float leftThere, float leftHere, float speed)
    {
        // The hit is due at time 1, so subtracting what is left from 1 gives the moment of sending
        // here and the moment of receipt below.
        var swipe = new MStartSwipe(new() { HitName = "", TimeOfHit = 1 }, default, 1 - leftThere, GameTimescale: 1, 0, 1);

        // The speed is the time left here over the time left there: 0.3 / 0.2 = 1.5. With nothing
        // left on either side it stays 1, and 0.3 / 0.001 = 300 is cut to 3.
        Assert.Equal(speed, new LatencyRules(0, 0, 1, 1).AfterRemoteSwipe(swipe, 1 - leftHere), 0.001f);
    }

    [Fact]
    public void Garbled_and_untimely_messages_never_break_the_game()
    {
        // A match to 1000 points does not end under the flood of messages.
        using var pair = new OnlinePair(lag: 0, points: 1000);
        var random = new Random(1);
        // Byte 8 holds the message type. Score messages are left out because the score at the end
        // is to show that points were really played.
        var frames = MessageTests.Frames().Where(frame => frame[8] != (byte)QVNetworkMessageType.GameScoreSync).ToArray();
        float[] numbers = [0, -1, 1e-30f, 0.004f, 0.2f, 17, 999, -999, 1e6f, float.NaN, float.PositiveInfinity];

        for (var i = 0; i < 3000; i++)
        {
            var frame = frames[random.Next(frames.Length)].ToArray();
            // None, one or two values of four bytes are overwritten, from offset 12 on, so the
            // type at byte 8 stays intact. A frame of 16 bytes has only the value at offset 12 to
            // change; shorter ones are sent unchanged, as there would be no index to draw.
            for (var changes = random.Next(3); changes > 0 && frame.Length >= 16; changes--)
                BitConverter.TryWriteBytes(frame.AsSpan(4 * random.Next(3, frame.Length / 4)), random.GetItems(numbers, 1)[0]);
            // The frame goes out on Away's line but past Away's game, so Home receives it as a
            // message from its rival.
            pair.Away.Line.Send(RelayFrames.Of(RelayFrame.Sure, frame));
            Run.Frames(random.Next(2, 5), pair.Games);

            Assert.InRange(pair.Home.Game.GameTime.GameTimescale, QVGameTime.MinTimescale, 3);
            // Lengths are not negative and cannot cancel out, so one coordinate that is NaN or
            // infinite, in either vector, makes the sum fail the check.
            Assert.True(float.IsFinite(pair.Home.Match.Ball.Position.Length() + pair.Home.Human.PlayerPosition.Length()));
        }
        Assert.NotEqual((0, 0), pair.Home.Score);
    }

    /// <summary>Home's next serve is replaced, as it leaves the racket, by the nearest one that the rules judge so.</summary>
    private static void ServeAs(OnlinePair pair, RallyVerdict verdict, ShotFault fault = ShotFault.None)
    {
        var (match, human) = (pair.Home.Match, pair.Home.Human);
        // The script must not serve before the chosen ball does. It is not switched on again here,
        // so Home stays passive afterwards unless the test enables it.
        pair.Home.Script.IsEnabled = false;
        pair.Until(() => pair.IsAtServe);
        var start = new FlightParams(new(0, 1, -1.5f), default, default);
        // The grid has 40 forward speeds from 3 to 4.95 and 60 downward ones from 0 to 2.95. The
        // speed is the outer loop, so First takes the slowest serve that fits and, at that speed,
        // the least steep; it throws if none does.
        var serves = from speed in Enumerable.Range(60, 40)
                     from sinking in Enumerable.Range(0, 60)
                     select start with { Velocity = new(0, -0.05f * sinking, 0.05f * speed) };
        var serve = serves.First(launch => Judge(launch) == (verdict, fault));

        // Judging has launched the match's own ball many times, so the state of a serve just
        // struck by Home is set up again by hand before the hit is reported.
        human.BallRemovedFromGame();
        (match.Ball.IsServeBall, match.Ball.PlayerThatHitBall) = (true, human);
        // The hit uses the same time step as the judging below. A different step could bend the
        // simulated flight and change the verdict.
        match.OnPlayerHitBall(human, new HitBallParamsPhysicsFlight
        {
            InitFlightParams = serve,
            SimDeltaTime = ShotQuery.StepOf(isServe: true),
            IsServe = true,
            HitType = HitParamsDB.HitType.Serve,
        });

        (RallyVerdict, ShotFault) Judge(FlightParams launch)
        {
            match.Ball.Launch(new(launch, match.Game.ShotSearch.SymFlight) { DeltaTime = ShotQuery.StepOf(isServe: true) });
            var shot = new ShotParams(isServeShot: true, human.TableSide);
            // Tuple elements are evaluated from left to right, so the fault is read after Foresee
            // has followed the flight.
            return (shot.Foresee(match.Ball.FlightSequence), shot.Fault);
        }
    }
}
