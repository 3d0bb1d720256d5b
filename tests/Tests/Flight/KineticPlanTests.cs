/*
 * Plays elements of a KineticPlan frame by frame and compares the character's place, turn and
 * animator with what the clip records promise. The plan stands on the far side and faces the net,
 * towards -z, so a hop to the right goes towards -x. Tests queue elements with AddElement, let Run
 * advance the game, and read the result from plan.Transform, plan.Animator and plan.Count, which
 * drops as elements finish. Records come from the config of the test's own game, so one test may
 * change them without touching another.
 */
namespace Vantaro.Tests;

public sealed class KineticPlanTests : IDisposable
{
    private static readonly Vector3 Start = new(0.2f, 0, 2);

    private readonly TestGame game = new();
    private readonly KineticPlan plan;

    public KineticPlanTests()
    {
        plan = game.Scene.Add(new KineticPlan());
        (plan.Transform.Position, plan.Transform.Rotation) = (Start, KineticPlan.FacingNet(1));
    }

    private KineticAnimationInfoDB Records => game.Config.Get<KineticAnimationInfoDB>();
    private MoveAnimationInfo HopRight => Records.GetOrCreateMoveAnimationByEnum(MoveAnimationsStateEnum.HopRight);
    private HitAnimationInfo Forehand => Records.GetOrCreateHitAnimationByEnum(HitAnimationsStateEnum.ForehandTopspin1);

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_foreseen_end_holds_in_every_frame_of_a_plan()
    {
        plan.AddElement(new KineticElementMove(HopRight) { StartFromCurrentPosition = true });
        plan.AddElement(new KineticElementMove(HopRight) { StartFromCurrentPosition = true, AnimatorSpeed = 2 });
        // A hop lasts 0.45 s and covers 0.5 m. At double speed the second takes 0.225 s, which
        // makes 0.675 s and 1 m in all.
        Assert.Equal(0.675f, plan.GetTransformStateAfterAllAnimationsFinish().Duration, 0.001f);

        for (var frame = 0; frame < 50; frame++)
        {
            // The way already covered and the way still to come must add up to the same end in all
            // frames, also while one hop hands over to the next and after the plan is empty.
            var end = plan.GetTransformStateAfterAllAnimationsFinish();
            AssertNear(Start - Vector3.UnitX, end.Position, 0.02f);
            AssertNear(-Vector3.UnitZ, end.Rotation.Rotate(Vector3.UnitZ));
            Run.Frames(1, game);
        }
        Assert.Equal(0, plan.Count);
    }

    [Theory]
    [InlineData(true, AnimatorNames.Idle)]
    [InlineData(false, "HopRight")]
    public void The_last_element_decides_on_idle(bool continueWithIdle, string state)
    {
        plan.AddElement(
            new KineticElementMove(HopRight) { StartFromCurrentPosition = true, AnimatorSpeed = 2, ContinueWithIdle = continueWithIdle });
        // The hop is over after 0.225 s, so the rest of the second shows the state it leaves
        // behind. The animator's speed must be back at 1 in both cases.
        Run.For(1, game);
        Assert.Equal((state, 1f), (plan.Animator.Current.Name, plan.Animator.Speed));
    }

    [Theory]
    [InlineData(0, 0)]      // already there
    [InlineData(1, 0)]
    [InlineData(1, -0.1f)]
    public void A_glide_without_time_puts_the_character_there(float way, float duration)
    {
        var target = Start + Vector3.UnitX * way;
        plan.AddElement(new KineticElementMoveConstant { DesiredEndPosition = target, Duration = duration });
        // One frame has to do. Way divided by a duration of 0 would give infinity, or NaN for no
        // way at all, and neither may reach the transform or the animator.
        Run.Frames(1, game);
        Assert.Equal((target, 0f), (plan.Transform.Position, plan.Animator.GetFloat(AnimatorNames.SpeedX)));
        Assert.True(plan.ActiveElement!.IsFinished);
    }

    [Theory]
    [InlineData(-2, -2)]
    [InlineData(2, 2)]
    public void A_glide_tells_its_speed_as_the_character_sees_it(float z, float speedX)
    {
        plan.Transform.Position = new(0, 0, z);
        plan.AddElement(new KineticElementMoveConstant { DesiredEndPosition = new(-1, 0, z), Duration = 0.5f });
        Run.For(0.25f, game);
        AssertNear(new(-0.5f, 0, z), plan.Transform.Position);
        // The glide moves at -2 m/s along the world's x axis. Players on the two sides face each
        // other, so the same movement has opposite signs for them.
        Assert.Equal(speedX, plan.Animator.GetFloat(AnimatorNames.SpeedX));
    }

    [Theory]
    [InlineData(0.2f, 0)]
    [InlineData(0.4f, 0.5f)]
    [InlineData(0.7f, 1)]
    public void Shift_and_turn_are_blended_in_over_their_window(float seconds, float share)
    {
        var clip = Forehand with { AdjustmentsTimeWindow = new(0.2f, 0.6f) };
        // StartFromCurrentPosition is not set, so the element begins at its own StartPosition and
        // faces +z, whatever the character did before. That is why the turn is measured from +z.
        // At 0.4 s half of the window from 0.2 to 0.6 has passed, which gives 0.5 m and 45
        // degrees.
        plan.AddElement(new KineticElementMove(clip) { StartPosition = Start, AdjustPosition = Vector3.UnitX, AdjustAngleDegrees = 90 });
        Run.For(seconds, game);
        AssertNear(Start + Vector3.UnitX * share, plan.Transform.Position);
        Assert.Equal(90 * share, Vector3Ex.Angle(Vector3.UnitZ, plan.Transform.Forward), 0.1f);
    }

    [Fact]
    public void A_checkpoint_makes_up_for_travel_that_was_lost()
    {
        plan.AddElement(
            new KineticElementMove(HopRight with { Checkpoints = [new(0.1f, new(0.3f, 0, 0))] }) { StartFromCurrentPosition = true });
        Run.For(1, game);
        // The clip alone has moved 0.11 m after 0.1 s, but the checkpoint demands 0.3 m there. The
        // remaining 0.35 s of the clip then add 0.5 * 0.35 / 0.45 = 0.39 m on top.
        AssertNear(Start - Vector3.UnitX * (0.3f + 0.5f * 0.35f / 0.45f), plan.Transform.Position, 0.01f);
    }

    [Fact]
    public void A_plan_that_must_not_move_stands_still_and_keeps_its_element()
    {
        plan.DontMove = true;
        plan.AddElement(new KineticElementMove(HopRight) { StartFromCurrentPosition = true });
        plan.AddElement(new KineticElementMove(HopRight));
        // Cancelling drops the element that still waits and leaves the active one, which DontMove
        // then keeps from ending.
        plan.CancelAllPendingElements();
        Run.For(2, game);
        Assert.Equal((Start, 1), (plan.Transform.Position, plan.Count));
    }

    [Theory]
    [InlineData(0.15f)]
    [InlineData(0.4f)]
    [InlineData(1.5f)]
    public void A_swing_after_long_idling_meets_the_ball_once_and_on_time(float secondsAway)
    {
        // Long idling leaves the animator far into its idle clip. The swing that fades in must not
        // take that time for its own progress, or it would count as past the contact at once.
        Run.For(37.4f, game);
        var flight = new GravityBallFlight();
        var contacts = new List<(float FlightTime, float ClipTime)>();
        // Advances the flight with the game's clock. The flight is not launched because the
        // element goes by its time and not by its place.
        game.Scene.Add(new BallClock(flight));
        plan.AddElement(new KineticElementHit(Forehand)
        {
            StartFromCurrentPosition = true,
            CrossFadeDuration = 0.05f,
            AnimatorSpeed = 3,
            AnimatorSpeedAfterHit = 2,
            TrackFlight = flight,
            FlightTimeWhenHit = secondsAway,
            OnHit = _ => contacts.Add((flight.FlightTime, plan.Animator.NormalizedTime)),
        });

        // The wait also ends if the playback speed leaves the range from 0 to 2. The plan would
        // then still hold its element, and the check of Count below would fail.
        Run.Until(() => plan.Count == 0 || plan.Animator.Speed is < 0 or > 2, game);

        var contact = Assert.Single(contacts);
        // Contact may come up to one frame early but not late, apart from rounding.
        Assert.InRange(secondsAway - contact.FlightTime, -1e-4f, ScratchGame.FrameSeconds + 1e-4f);
        Assert.InRange(contact.ClipTime, 0.24f, 0.41f);
        Assert.Equal(0, plan.Count);
    }

    [Theory]
    [InlineData(true, 2.3f)]
    [InlineData(false, 2)]
    public void A_pinned_serve_move_ends_on_its_line_and_can_be_shifted(bool isPinnedThroughout, float depthOnTheWay)
    {
        var crouch = Records.GetOrCreateServeMoveAnimationByEnum(ServeMoveAnimationsStateEnum.ServeCrouch);
        var move =
            new KineticServeMoveElement(crouch) { StartFromCurrentPosition = true, ZMoveConstraint = new(true, isPinnedThroughout, 2.3f) };
        plan.AddElement(move);
        Run.For(0.2f, game);
        // A move pinned throughout is on its line from the start, while the other is still at its
        // old depth after 0.2 s. Both reach 2.3 by the end.
        Assert.Equal(depthOnTheWay, plan.Transform.Position.Z);

        move.UpdatePosition(new(0.5f, 0, 0.1f));
        Run.For(0.5f, game);
        // The shift is added to the target and moves the pinned line too: x = 0.2 + 0.5 and z =
        // 2.3 + 0.1.
        AssertNear(new(0.7f, 0, 2.4f), plan.Transform.Position);
    }

    [Fact]
    public void A_missing_record_is_made_once_and_its_element_ends_at_once()
    {
        Records.HitAnimations.Clear();
        var bare = game.Scene.Add(new KineticPlan());
        var made = Forehand;
        // The lookup through the general enum must find the record that the hit enum has just
        // made, and not make a second one.
        Assert.Same(made, Records.GetOrCreateAnimationByEnum(KineticAnimationsStateEnum.ForehandTopspin1));

        bare.AddElement(new KineticElementHit(made) { StartFromCurrentPosition = true, CrossFadeDuration = 0.05f });
        Run.Frames(2, game);
        // A record made on demand brings no travel, so its element is gone within two frames and
        // the plan cannot get stuck on it.
        Assert.Equal((0, Vector3.Zero), (bare.Count, bare.Transform.Position));
    }

    private static void AssertNear(Vector3 expected, Vector3 actual, float within = 0.001f)
        => Assert.True(Vector3.Distance(expected, actual) <= within, $"{actual} is not {expected}.");

    private sealed class BallClock(BallFlight flight) : Component
    {
        protected override void Update() => flight.Update(App.Clock.Delta);
    }
}
