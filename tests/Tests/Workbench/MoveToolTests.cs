/*
 * Runs the movement, animation import and hitting benches in a real game and checks where players,
 * rackets and balls end up. Most tests call Open, which starts a bench in the shared game and
 * returns the tool to drive from its scene. They then advance the game with Run until the motion
 * has happened, and compare positions or velocities within tolerances.
 */
namespace Vantaro.Tests;

public sealed class MoveToolTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0.15, 0, 0)]      // too short for a hop
    [InlineData(0, 0.4, 1)]
    [InlineData(-0.95, 0.1, 1)]   // the far hop first, stretched
    [InlineData(1.9, -0.9, 5)]    // the first sequence that arrives, not the shortest
    public void The_path_search_ends_where_it_was_asked_to(float x, float z, int hops)
    {
        var demo = Open<MoveListBench, MoveListDemo>();
        // The target is an offset from the start marker, so x = -0.95, z = 0.1 asks for a spot
        // almost one unit to the side and expects a single hop.
        demo.EndMarker = demo.StartMarker + new Vector3(x, 0, z);

        demo.GoToPosition();
        demo.Play();
        Run.For(3, game);

        Assert.Equal(hops, demo.MoveList.Count);
        // With no hop the player must still stand on the start marker, 0.15 short of the target.
        Near.Equal(hops == 0 ? demo.StartMarker : demo.EndMarker, game.Scene.Find<KineticPlan>()!.Transform.Position, 0.005f);
    }

    [Fact]
    public void A_path_is_searched_in_the_frame_of_whoever_walks_it()
    {
        var plan = game.Scene.Add(new KineticPlan());

        var path = plan.FindPathToGetToPosition(new(new(0, 0, 2), new(0.5f, 3, 2), KineticPlan.FacingNet(1)));

        // Facing the net this way, a move towards positive x is a hop to the left.
        Assert.Equal("HopLeft", Assert.Single(path.AnimList).AnimatorStateName);
        // The target's height of 3 is ignored: the path ends at y = 0, the height it began at.
        Near.Equal(new(0.5f, 0, 2), path.EndPosition);
    }

    [Fact]
    public void The_import_finds_the_shipped_contacts_right_and_a_moved_one_wrong_and_saves_what_it_measured()
    {
        var import = Open<AnimationImportBench, KineticAnimationImport>();
        var strokes = import.Records().HitAnimations;
        // Only this record is shifted, by 0.1, well beyond the 0.02 allowed below, so exactly one
        // may differ.
        var moved = strokes[0] with { HitPosition = strokes[0].HitPosition + new Vector3(0.1f, 0, 0) };
        game.Clock.TimeScale.BaseSpeed = 4;

        import.ImportAnimations([moved, .. strokes.Skip(1)]);
        Run.Until(() => import.ImportingAnimation is null, game);

        Assert.Equal(strokes.Count, import.Imported.Count);
        Assert.Same(moved, Assert.Single(import.Imported, record => record.Differs).Given);
        var saved = StrictJson.Read<KineticAnimationInfoDB>(File.ReadAllBytes(import.Save()!), "the saved copy");
        // Compared with the unshifted contact: the saved copy must hold the measured position, not
        // the wrong one handed in.
        Near.Equal(strokes[0].HitPosition, saved.HitAnimations[0].HitPosition, 0.02f);
        Assert.NotEqual(default, saved.HitAnimations[0].HandRotationAtHit);
    }

    [Fact]
    public void The_hit_demo_and_the_return_demo_bring_the_racket_to_the_ball()
    {
        foreach (var bench in (Bench[])[new HitBallBench(), new ReturnBallBench()])
        {
            bench.Open(game);
            Run.For(2, game);

            var meter = game.Scene.Find<HitMeter>()!;
            // Rules out a small distance that only means no hit point was calculated.
            Assert.NotEqual(default, meter.CalculatedHitPoint);
            Assert.InRange(meter.Distance, 0, 0.03f);
        }
    }

    [Fact]
    public void The_control_rig_returns_the_shooters_ball_at_a_swipe()
    {
        var ball = Open<PlayerControlBench, PhysicsBall>();
        // Stage 1 begins after the bounce, so the swipe meets a ball that may be returned.
        Run.Until(() => ball.FlightSequence.ActiveStageIndex == 1, game);

        game.Drag(new(640, 500), new(640, 400), frames: 3);

        // The wait is the check: the ball must fly towards positive z and cross z = 0 within the
        // limit.
        Run.Until(() => ball.Velocity.Z > 0 && ball.Position.Z > 0, game, limit: 1.5f);
    }

    [Theory]
    [InlineData(0, 1.5f, 0.4f)] // early: before the bounce
    [InlineData(1, 0.4f, 1.5f)]
    public void The_control_rigs_own_swings_have_one_height_when_early_and_one_when_late(int stage, float whenEarly, float whenLate)
    {
        var rig = Open<PlayerControlBench, PlayerControl>();
        var ball = game.Scene.Find<PhysicsBall>()!;
        (rig.UseHitFromDB, rig.UseHeightMinMax) = (false, true);
        (rig.HeightMin, rig.HeightMax) = (new(whenEarly, whenEarly), new(whenLate, whenLate));
        Run.Until(() => ball.Position.Z < 0 && ball.FlightSequence.ActiveStageIndex == stage, game);

        rig.HitButtonPressed();
        Run.Until(() => ball.Velocity.Z > 0, game, limit: 1.5f);

        // Read as soon as the ball turns round, before gravity has flattened the climb much.
        Assert.InRange(ball.Velocity.Y / ball.Velocity.Z, 0.6f, 0.7f);
    }

    [Fact]
    public void The_motion_test_hops_on_without_repetitions()
    {
        var rig = Open<MotionTestBench, MotionTestController>();
        rig.Repetitions = 0;

        Run.Until(() => rig.State == "HopRight", game);
        Run.Until(() => rig.State == "HopLeft", game);
    }

    /// <summary>
    /// The bench must open first, because that puts the tool into the scene. A missing tool comes
    /// back as null and fails at its first use.
    /// </summary>
    private TTool Open<TBench, TTool>() where TBench : Bench, new() where TTool : class
    {
        new TBench().Open(game);
        return game.Scene.Find<TTool>()!;
    }
}
