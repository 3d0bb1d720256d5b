/*
 * Checks which camera view is active, where it stands and how it ties in with stored settings and
 * slow motion. Some tests put a lone controller into the scene with a small hand-made
 * configuration, drive it by interval changes and compare its pose with worked-out numbers. Others
 * open a real match and let it play until the wanted situation comes up. The tests of one case
 * share a single game and its time scale, so a pause or hold set in a test acts on everything that
 * runs in it.
 */
using static Vantaro.CameraGroupType;
using static Vantaro.GameplayIntervalType;

namespace Vantaro.Tests;

public sealed class CameraTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so settings and time scale changed by
    /// one case don't reach the next through this field.
    /// </summary>
    private readonly TestGame game = new();

    private CameraBehavioursDB Shipped => game.Config.Get<CameraBehavioursDB>();
    /// <summary>
    /// Built anew on each read and without any views, but with the shipped movement values, so that
    /// a test adds just the views it is about.
    /// </summary>
    private CameraBehavioursDB Empty => new() { SteadySpeed = Shipped.SteadySpeed, Leeway = Shipped.Leeway };
    private TimeScale TimeScale => game.Clock.TimeScale;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(5, ServeCamera, 2)] // 5 counts round to the second used group
    [InlineData(-1, ServeCamera, 2)]
    [InlineData(0, ServeCamera, 1)]
    [InlineData(0, BallHitNet, 2)] // only another group has one
    [InlineData(0, WinShot, null)]
    public void The_stored_view_and_the_interval_choose_the_behaviour(int storedView, GameplayIntervalType interval, int? expected)
    {
        game.PlayerSettings.Model.UsedCameraView = storedView;
        // Fov serves as a label here, telling which entry was chosen. Only Group0 and Group2 are
        // used, so a stored 5 gives 5 mod 2 = 1, the second of them. Entries 2 and 3 both fit
        // Group2 in a serve, and the earlier one wins.
        var camera = Open(Empty with
        {
            ObserveBehaviours =
            [
                new() { GameIntervalType = ServeCamera, SupportedGroups = [Group0], Fov = 1 },
                new() { GameIntervalType = ServeCamera, AdditionalTypes = [BallHitNet], SupportedGroups = [Group2], Fov = 2 },
                new() { GameIntervalType = ServeCamera, SupportedGroups = [Group2, Group0], Fov = 3 },
            ],
        });

        camera.ChangeGameplayInterval(interval);

        // Without a fitting view in any group the behaviour is null, and the cast keeps that null
        // for the comparison.
        Assert.Equal(expected, (int?)camera.CameraBehaviour?.Fov);
    }

    [Fact]
    public void The_button_steps_through_the_views_and_the_next_start_keeps_the_choice()
    {
        var camera = Open(Shipped);
        game.Scene.Add(new CameraChangeButton(camera));
        var seen = new List<CameraGroupType>();

        // The fourth press matters: three would lead back to the first view, and a choice that was
        // not saved would go unnoticed after the restart.
        for (var press = 0; press < 4; press++)
        {
            game.Tap("camera");
            seen.Add(camera.ActiveGroup);
        }

        Assert.Equal([Group1, Group2, Group0, Group1], seen);
        using var again = game.StartAgain();
        Assert.Equal(Group1, again.OpenMatch(MatchParams.CreateAgainst(again, 0)).CameraController.ActiveGroup);
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 0)]
    [InlineData(-5, 2)] // from a damaged file
    public void The_racket_modes_button_saves_the_next_view_before_it_tells_its_listeners(int stored, int next)
    {
        // The damaged value -5 wraps round to 1 among three views, so the next one is 2.
        var cameras = game.Config.Get<CameraSettings>().HumanCameras;
        game.PlayerSettings.Model.UsedCameraView = stored;
        var button = game.Scene.Add(new CameraButton());
        var heard = new List<HumanPlayerCamera>();
        // Reads the view inside the event, so the list would hold the old camera if the button
        // told its listeners before it had moved on.
        button.OnCameraChanged += () => heard.Add(button.CurrentCameraBehaviour);

        game.Tap("camera");

        Assert.Equal([cameras[next]], heard);
        Assert.True(game.Shows($"{next}"));
        // Both modes store their choice in the same setting, so an index from one has to mean a
        // view in the other as well.
        Assert.Equal(Shipped.UsedCameraGroupTypes().Length, cameras.Length);
        using var again = game.StartAgain();
        Assert.Equal(next, again.PlayerSettings.Model.UsedCameraView);
    }

    [Fact]
    public void A_winning_shot_is_slowed_for_a_moment_and_a_pause_neither_runs_on_nor_uses_it_up()
    {
        var match = PlayToSlowMotion();

        TimeScale.IsPaused = true;
        var ball = match.Ball.Position;
        Run.For(3, game);
        Assert.Equal(ball, match.Ball.Position);

        TimeScale.IsPaused = false;
        // The three paused seconds must not count: the slow motion still runs after 0.7 seconds of
        // play and is over after 0.9.
        Run.For(0.7f, game);
        Assert.Equal(0.35f, TimeScale.Value);
        Run.For(0.2f, game);
        Assert.Equal(1, TimeScale.Value);
        Run.For(0.4f, game);
        Assert.Equal(RegularPlayCamera, match.CameraController.ActivePositionType);
    }

    [Theory]
    [InlineData("touch", 1)]
    [InlineData("match ends", 1)]
    [InlineData("view ends in a hold", 0)]
    [InlineData("debug pause", 0)]
    public void Slow_motion_never_outlives_its_view(string what, float speed)
    {
        var match = PlayToSlowMotion();

        switch (what)
        {
            case "touch":
                game.Input.PostTap(new(800, 500));
                break;
            case "match ends":
                match.Starter.DestroyInstantiatedWorldObjects();
                break;
            case "view ends in a hold":
                TimeScale.IsHeld = true;
                match.CameraController.ChangeGameplayInterval(RegularPlayCamera);
                break;
            default:
                TimeScale.BaseSpeed = 0;
                match.CameraController.Refresh();
                break;
        }
        Run.Frames(2, game);

        // In the two cases that stand still the speed is 0 with or without slow motion, so its
        // removal is checked on its own.
        Assert.Null(TimeScale.SlowMotion);
        Assert.Equal(speed, TimeScale.Value);
    }

    [Fact]
    public void The_camera_looks_after_a_shot_that_goes_long()
    {
        using var match = new HumanMatch();
        // A wide spread in timing makes the scripted player miss the table sooner or later.
        match.Script.TimingSpread = 0.2f;

        Run.Until(() => match.Player.Match.CameraController.ActivePositionType == BallMissTable, match.Game, limit: 300);

        Assert.Null(match.Landing);
    }

    [Theory]
    [InlineData(2.3f, -3.98f, 330)]
    [InlineData(-2.3f, -3.98f, 30)] // not mirrored
    [InlineData(0, -4.6f, 360)] // a whole turn is no turn
    public void The_orbit_starts_from_its_pose_without_a_jump_and_tells_when_it_is_round(float x, float z, float yaw)
    {
        // Each start lies on the circle of radius 4.6 and looks at its centre: for x = 2.3 and z =
        // -3.98, a yaw of 330 points along (-0.5, 0.87), straight back to the middle.
        var camera = Open(Empty with
        {
            FlyAroundObjectBehaviours =
            [
                new()
                {
                    GameIntervalType = RegularPlayCamera, XSemiAxis = 4.6f, ZSemiAxis = 4.6f, InitialPos = new(x, 2.3f, z),
                    InitialRot = new(16, yaw, 0), MoveIntoPositionSpeed = 4, BaseCircleRotationSpeed = 30, SweepAngleBeforeDone = MathF.PI,
                },
            ],
        });
        var isDone = false;
        camera.OnBehaviourDoneNotify = () => isDone = true;
        camera.Refresh();

        Run.Until(() => isDone, game, limit: 9);

        // A sweep of pi is half a turn, so the camera ends opposite its start, at (-x, -z), and
        // again faces the centre.
        AssertNear(new(-x, 2.3f, -z), camera.Rig.Position, 0.1f);
        AssertNear(new Vector3(x, 0, z).Normalized(), camera.Rig.Forward.OnGround().Normalized(), 0.02f);
    }

    [Fact]
    public void A_view_hears_of_the_toss_and_the_contact_only_while_it_runs()
    {
        var camera = Open(Empty with
        {
            PrepareBehaviours = [new() { GameIntervalType = ServeCamera, FinalPosOffsetFromBallAtStart = new(0, 1, -2) }],
            FollowBehaviours = [new() { GameIntervalType = RegularPlayCamera, CameraOffset = new(1, 3, 0.5f), MinZTableLength = 2 }],
        });
        var ball = new Transform { Position = new(1, 1, -1) };

        camera.ChangeGameplayInterval(ServeCamera);
        // Comes during the serve view, which has to ignore it; the follow view must not find it
        // later either.
        camera.HitPointUpdate(new(9, 9, 9), 1, 1);
        camera.ServeBallPosition(ball);
        camera.OnActionWaitDone();
        // Raised after the wait is done, so the view must keep to the earlier height: (1, 1, -1)
        // plus the offset (0, 1, -2) gives (1, 2, -3).
        ball.Position = new(1, 2, -1);
        camera.Settle();
        AssertNear(new(1, 2, -3), camera.Camera.Position);

        camera.ChangeGameplayInterval(RegularPlayCamera);
        camera.Settle();
        AssertNear(new(1, 3, Table.Length), camera.Camera.Position);
        camera.HitPointUpdate(new(0.5f, 1, -3), -1, -2);
        camera.Settle();
        // For side -1 the offset turns round in X and Z: 0.5 - 1 = -0.5 and -3 - 0.5 = -3.5, while
        // the height stays 3.
        AssertNear(new(-0.5f, 3, -3.5f), camera.Camera.Position);
    }

    [Fact]
    public void The_racket_view_steps_to_the_coming_ball_and_holds_over_the_own_shot()
    {
        var match = game.OpenMatch(BotMatch.SetUp(game, 0, 0));
        var racket = new Racket();
        game.Scene.Add(racket).Init(0, -1, match, canAlwaysHit: true);
        Run.Until(() => match.GetPlayer(0).BallFlyingTowardsMe, game);
        var camera = match.CameraController;

        camera.ChangeGameplayInterval(RacketCamera, TTCameraOptions.ForPlayer(racket));
        camera.Settle();
        // The view takes a fifth of the rebound's sideways place, 0.4, and a tenth of its distance
        // from the near table end. The rebound peaks at Z = -1, hence HalfLength - 1.
        var stepped = new Vector3(0.2f * 0.4f, 2.2f, -Table.HalfLength - 3.05f + 0.1f * (Table.HalfLength - 1));
        AssertNear(stepped, camera.Camera.Position);

        (match.Ball.PlayerThatHitBall, racket.HighestPositionAfterRebound) = (racket, Vector3.Zero);
        // The ball now counts as hit by this racket and the rebound point is 0; a view that still
        // followed it would slide to X = 0.
        camera.Settle();
        AssertNear(stepped, camera.Camera.Position);
    }

    [Fact]
    public void The_zoom_ends_before_the_face_of_its_player()
    {
        var player = game.OpenMatch(MatchParams.CreateAgainst(game, 0)).GetAvatar(1);
        var camera = Open(Empty with
        {
            ZoomCameras = [new() { GameIntervalType = WinShot, InitialPositionOffset = new(3, 3, 0), Angle = 180, HorizontalDistance = 2 }],
        });

        camera.ChangeGameplayInterval(WinShot, TTCameraOptions.ForPlayer(player));
        Run.For(3, game);

        // The far player looks towards negative Z, so a place 2 units along that direction is in
        // front of the face.
        AssertNear(player.PlayerPosition - 2 * Vector3.UnitZ, camera.Rig.Position);
        AssertNear((player.Body.Head - camera.Rig.Position).Normalized(), camera.Rig.Forward, 0.03f);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.01f)
        => Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}.");

    private TTCameraController Open(CameraBehavioursDB config) => game.Scene.Add(new TTCameraController(config));

    private TableTennisMatchController PlayToSlowMotion()
    {
        var setUp = BotMatch.SetUp(game, 29, 0);
        // Keeps the match from ending before a slow motion has come up.
        setUp.GamesToWinMatch = int.MaxValue;
        var match = game.OpenMatch(setUp);
        Run.Until(() => TimeScale.SlowMotion is not null, game, limit: 900);
        return match;
    }

    /// <summary>
    /// A player whose rebound point the test sets by hand, so that the expected camera place can be
    /// worked out without a real flight.
    /// </summary>
    private sealed class Racket : TableTennisPlayerBase, IRacketPlayer
    {
        public override Outfit Outfit => Game.Outfits.Opponent("");
        public Vector3 RacketPosition => Vector3.Zero;
        public Vector3 HighestPositionAfterRebound { get; set; } = new(0.4f, 1, -1);
    }
}
