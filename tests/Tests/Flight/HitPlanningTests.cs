/*
 * Checks how a player picks, times and plays a stroke for a coming ball. The searches of
 * KineticPlan look along the flight for a point to hit; the controller builds a HitPlan per stroke
 * on top of them, chooses one and queues its elements in the plan. The controller works on the
 * very plan that the constructor put into the scene, so moving plan.Transform moves the player it
 * plans for. Tests that look at the played result then run the game until the plan is empty.
 */
using static Vantaro.HitAnimationsStateEnum;

namespace Vantaro.Tests;

public sealed class HitPlanningTests : IDisposable
{
    private const float Step = 0.1f;
    private static readonly FloatRange Stretch = new(-0.3f, 0.3f);

    private readonly TestGame game = new();
    private readonly KineticPlan plan;
    private readonly PlayerAnimationsController controller;

    public HitPlanningTests()
    {
        plan = game.Scene.Add(new KineticPlan());
        plan.Transform.Position = new(0, 0, -2.05f);
        controller = new(plan);
    }

    private HitAnimationInfo Forehand => game.Config.Get<KineticAnimationInfoDB>().GetOrCreateHitAnimationByEnum(ForehandTopspin1);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0.55f, 0.95f, -2.05f, 0.8f, 0)]     // comes to where the player stands
    [InlineData(0.55f, 0.95f, -1.4f, 0.55f, 0)]     // the nearer spots lie in the table
    [InlineData(1.35f, 0.95f, -2.05f, 0.8f, 1)]     // needs a run
    [InlineData(2.1f, 0.95f, -2.05f, 1.1f, 1.51f)]  // only a later ball can be reached
    [InlineData(4, 0.95f, -2.05f, 0, 0)]            // too wide
    [InlineData(0.55f, 1.21f, -2.05f, 0, 0)]        // too high
    public void The_search_takes_the_reachable_ball_with_the_least_way_along_the_table(
        float x, float y, float playerZ, float time, float speed)
    {
        var search = new HitSearch(LevelBall(x, y), -1, 0.05f, Forehand);
        // The cases fit a stroke that meets the ball 0.55 m to the side and 0.45 m ahead. The ball
        // is at z = -1.6 after 0.8 s, which suits a player at -2.05 without a step. For x = 2.1
        // the ball at 1.1 s is at z = -2.2, so the way is 1.55 m aside and 0.6 m back: 1.66 m at
        // 1.51 m/s, just under the 1.52 given. At 1.05 s it would take 1.55 m/s.
        var point = KineticPlan.FindHitPointMinimizeZIncludeSpeed(search, new(new(0, 0, playerZ), 3, 1.52f, 1.5f), Stretch, Stretch);

        // A time of 0 in the data stands for no hit point, and then the time and speed of the
        // result are 0 too.
        Assert.Equal(time > 0, point.FoundHitPosition);
        Assert.Equal(time, point.FlightTimeWhenHit, 0.001f);
        Assert.Equal(speed, point.SpeedToPosition, 0.01f);
    }

    [Fact]
    public void The_other_searches_choose_by_their_own_rules()
    {
        var search = new HitSearch(LevelBall(0.55f), -1, Step, Forehand);
        var player = new PlayerReach(plan.Transform.Position, 3, 1.5f, 1.5f);

        // MaxTime counts from the bounce at 0.5 s and not from the launch, so 0.3 means the ball
        // at 0.8 s.
        Assert.Equal(0.3f, KineticPlan.FindHitPointMinimizeZ(search, player.Position, 3).MaxTime, 0.001f);
        Assert.Equal(0.3f, KineticPlan.FindHitPointMaximizeReacheabilityIncludeSpeed(search, player).MaxTime, 0.001f);
        Assert.Equal(0.3f, KineticPlan.FindHitPoint(search).MaxTime, 0.001f);
        Assert.Equal(0.1f, KineticPlan.FindHitPoint(search, game.Debug).MaxTime, 0.001f);
        Assert.Equal(0.4f, KineticPlan.FindHitPointClosestToPlayer(search).MaxTime, 0.001f);
        // A flight without stages gives an empty result and no exception.
        Assert.Equal(default, KineticPlan.FindHitPoint(new HitSearch(new(), -1, Step, Forehand)));
    }

    [Theory]
    [InlineData(0.55f, 0.95f, false, ForehandTopspin1)]
    [InlineData(0.75f, 0.95f, false, ForehandDrive2)]        // the shortest way to the side
    [InlineData(-0.3f, 0.95f, false, BackhandTopspin3Hit1)]
    [InlineData(-0.3f, 1.15f, false, Smash)]                 // a lower group, however far
    [InlineData(0.9f, 0.5f, false, ForehandTopspin3)]
    [InlineData(0.55f, 0.95f, true, ForehandBackspin1)]
    [InlineData(5, 0.95f, false, null)]
    public void The_stroke_fits_the_ball(float x, float y, bool isSwipeBack, HitAnimationsStateEnum? stroke)
    {
        var hitList = controller.GetHitList(new Vector3(0, 0, isSwipeBack ? -1 : 1));
        // CreateHitPlans tries the strokes of the list on this ball and ChooseHitPlan compares
        // what comes back. It returns null when no stroke gets there, as for the ball at x = 5.
        var chosen = controller.ChooseHitPlan(controller.CreateHitPlans(hitList, LevelBall(x, y), Step, comeClose: false));
        Assert.Equal(stroke, chosen?.HitParams.HitEnum);
    }

    [Theory]
    [InlineData(-2.35f, false, 0.95f)]
    [InlineData(-2.35f, true, 0.65f)]   // a long wait is cut by three quarters
    [InlineData(-1.55f, true, 0.7f)]    // a hasty ball is given 0.2 s
    [InlineData(-1.75f, true, 0.65f)]
    public void Coming_close_evens_out_the_wait_after_the_bounce(float playerZ, bool comeClose, float flightTime)
    {
        plan.Transform.Position = new(0, 0, playerZ);
        // With 5 m/s the way does not limit the choice: even the 0.6 m from z = -2.35 to -1.75
        // take 0.12 s.
        controller.MaxMoveSpeed = 5;
        Assert.Equal(flightTime, PlanForehand(LevelBall(0.55f), comeClose).HitFlightTime, 0.001f);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(0.45f, 1)]
    public void A_walk_comes_first_only_with_time_to_spare(float secondsFlown, int elements)
    {
        var flight = LevelBall(0.7f);
        // The flight is advanced before planning, so the plan has less time left, while
        // HitFlightTime still counts from the launch.
        flight.Update(secondsFlown);
        var hitPlan = PlanForehand(flight);
        controller.AddHitAnimation(hitPlan, flight, null);

        Assert.Equal(elements, plan.Count);
        // The stroke reaches 0.55 m to the side, so for a ball at x = 0.7 the player ends at 0.15,
        // whether he walks there first or shifts during the swing.
        Assert.Equal(0.15f, plan.GetTransformStateAfterAllAnimationsFinish().Position.X, 0.001f);
        // The speed makes 0.4 s of the clip fill the time until contact. With 0.8 s left the clip
        // would run at half speed.
        Assert.Equal(0.4f / (hitPlan.HitFlightTime - secondsFlown), hitPlan.HitAnimSpeed, 0.001f);
    }

    [Fact]
    public void A_miss_runs_towards_the_ball_and_swings_through_the_air()
    {
        var flight = LevelBall(4);
        var plans = controller.CreateHitPlans(controller.GetHitList(isBackHit: false), flight, Step, comeClose: false);
        var miss = PlayerAnimationsController.ChooseMissPlan(controller.CreateMissPlans(plans, flight, Step))!;
        controller.FillPlanForMiss(miss);

        Assert.InRange(miss.HitPoint.MinApproachOptional, 2, 4);
        // A miss has no ball to meet, so its swing must not adapt its pace to the flight.
        Assert.Null(plan.GetFirstElementOfType<KineticElementHit>()!.TrackFlight);
        Run.Until(() => plan.Count == 0, game);
        Assert.InRange(plan.Transform.Position.X, 3, 4.5f);
    }

    [Theory]
    [InlineData("Smash", "Smash", 0.4f)]
    [InlineData("7", "ForehandTopspin1", 0)]    // no name, though a parser would take it
    [InlineData("smash", "ForehandTopspin1", 0)]
    [InlineData(null, "ForehandTopspin1", 0)]
    public void A_remote_stroke_is_replayed_only_under_a_known_name(string? name, string played, float endX)
    {
        var place = new Vector3(0.4f, 0, -2);
        // Under a known name the stroke ends at the place that was sent, x = 0.4. Under any other
        // name here the forehand is played where the player stands, so x stays 0 and the sent
        // place is not used.
        controller.AddHitAnimation(new RemoteHit(name, 0.8f, new(0.85f, 1.2f, -1.6f), place, true, place), LevelBall(0.85f), Step, null);

        Assert.Equal(played, plan.GetFirstElementOfType<KineticElementHit>()!.HitInfo.AnimatorStateName);
        Assert.Equal(endX, plan.GetTransformStateAfterAllAnimationsFinish().Position.X);
    }

    [Theory]
    [InlineData(-2, 1, ForehandTopspin1)]
    [InlineData(-2, -1, BackhandTopspin1Hit2)]
    [InlineData(2, -1, ForehandTopspin1)]
    public void A_quick_hit_swings_on_the_side_of_the_ball(float playerZ, float ballX, HitAnimationsStateEnum stroke)
    {
        plan.Transform.Position = new(0, 0, playerZ);
        controller.AddQuickHitAt(new(ballX, 1, 0));
        // The side is the one the player sees: at z = 2 he faces the other way, so a ball at x =
        // -1 is on his forehand.
        Assert.Equal(stroke.ToString(), plan.GetFirstElementOfType<KineticElementHit>()!.HitInfo.AnimatorStateName);
    }

    [Fact]
    public void A_step_before_the_serve_keeps_to_its_line_and_ends_in_the_stance()
    {
        controller.FillServeMoveLeftPlan(isInCrouch: true, zPos: -2.3f);
        Run.Until(() => plan.Count == 0, game);

        Assert.Equal(controller.ServeStepLeftDistance, plan.Transform.Position.X, 0.04f);
        // The depth is compared exactly because the element holds it to the given line, while the
        // way to the side comes from the clip and gets a tolerance.
        Assert.Equal((-2.3f, "ServeCrouch"), (plan.Transform.Position.Z, plan.Animator.Current.Name));
    }

    [Fact]
    public void Held_keys_ask_for_one_hop_after_another()
    {
        var right = new KeysInputData(Vector3.UnitX);
        Assert.Null(controller.GetNewKineticMoveAnimation(default));
        plan.AddElement(controller.GetNewKineticMoveAnimation(right)!);
        Run.Frames(3, game);
        // The hop has just begun, so the held key must not queue a second one yet.
        Assert.Null(controller.GetNewKineticMoveAnimation(right));

        Run.Until(() => controller.GetNewKineticMoveAnimation(right) != null, game);
        // A hop covers about 0.5 m, so the next one is granted shortly before the first has ended
        // and the movement does not stall between them.
        Assert.InRange(plan.Transform.Position.X, 0.35f, 0.5f);
    }

    /// <summary>A ball that comes to the near side at z = -1 after half a second, and flies on straight at 2 m/s.</summary>
    private static FlightSequence LevelBall(float x, float y = 0.95f)
    {
        var sequence = new FlightSequence();
        AddStage(new(new(x, y, 1), new(0, 0, -4), default), 0.5f, HitObjectTag.Table);
        // The second stage ends at z = -1 - 2 * 0.72 = -2.44 after 1.22 s, which bounds how late a
        // stroke can meet the ball.
        AddStage(new(new(x, y, -1), new(0, 0, -2), default), 0.72f, HitObjectTag.Floor);
        sequence.Reset();
        return sequence;

        void AddStage(FlightParams start, float duration, HitObjectTag end)
        {
            var flight = new GravityBallFlight { Gravity = Vector3.Zero };
            flight.Launch(start);
            sequence.AddStage(flight, start, duration, end);
        }
    }

    /// <summary>
    /// The list holds one stroke, so the tests of timing do not depend on which stroke would be
    /// chosen. Assert.Single also fails if that stroke gets no plan.
    /// </summary>
    private HitPlan PlanForehand(FlightSequence flight, bool comeClose = false)
        => Assert.Single(controller.CreateHitPlans([new(ForehandTopspin1, 0, default)], flight, Step, comeClose));
}
