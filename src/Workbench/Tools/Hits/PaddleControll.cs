/*
 * Each update casts the first touch onto a level plane, puts the racket there, and turns racket
 * and camera by how far aside it is. A press then launches the ball from the racket's new place.
 * PaddleBench builds the scene for it: the racket's parent, the ball and the camera.
 */
namespace Vantaro.Workbench;

/// <summary>The racket follows the held pointer, the camera leans with it, and each press sends the older ball to the far half.</summary>
public sealed class PaddleControll(Transform racket, CameraController cam, Ball ball) : GameComponent
{
    private const float PlaneHeight = 1;
    /// <summary>
    /// The sign of the racket's half along Z; the ball is sent to the opposite one.
    /// </summary>
    private const float Side = -1;

    /// <summary>No flight can be planned from above the net itself.</summary>
    private const float NearestToNet = 0.01f;

    private static readonly Vector3 CameraDisplace = new(0, 2.2f, -4.2f);

    private readonly InputControl pointer = new();

    protected override void OnCreate() => Add(pointer);

    protected override void Update()
    {
        if (Game.Input.WasBackPressed)
        {
            Game.ScreenNavigation.LoadMain();
            return;
        }

        // A plane holds the points whose height plus its last number is 0, so the minus puts it at
        // height 1.
        var plane = new Plane(Vector3Ex.Up, -PlaneHeight);
        // With no touch, or a ray that doesn't meet the plane, the racket and the camera stay as
        // they were.
        if (pointer.TrackedTouches is not [var touch, ..] || cam.Camera.ScreenToPlane(touch.Pos, Game.Screen.Size, plane) is not { } point)
            return;
        // A pointer beyond the net leaves the racket at -0.01, just on its own side.
        racket.Position = point with { Z = MathF.Min(point.Z, Side * NearestToNet) };
        // The tilt grows up to 60 degrees at 0.5 aside and stays there: 0.25 gives -30, and -0.25
        // gives 30.
        racket.Rotation = QuaternionEx.AngleAxis(-60 * Math.Clamp(2 * point.X, -1, 1), Vector3Ex.Forward);
        // The eye goes 0.3 of the way aside but keeps looking at the middle, which makes the view
        // lean.
        var eye = CameraDisplace with { X = 0.3f * point.X };
        cam.SetTarget(eye, Transform.LookRotation(Vector3Ex.Up * PlaneHeight - eye), cam.Initial.Fov);
        // Comes after the move, because Hit takes the racket's position as the start of the ball.
        if (pointer.ButtonDown)
            Hit();
    }

    private void Hit()
    {
        ball.MakeKinematic();
        ball.Position = racket.Position;
        // The ball is to come down after half a second in the middle of the far half, wherever the
        // racket is.
        ball.HitBall(
            new()
            {
                BallPosition = racket.Position,
                LandingPosition = new(0, Table.TabletopY, -Side * Table.HalfLength / 2),
                HeightAboveNet = Table.NetHeight,
                TimeToLand = 0.5f,
                Spinx = 10,
                UseNormalTime = true,
                Rebound = 1,
                RacketTimeScale = 1,
            },
            playerThatHit: null);
    }
}

/// <summary>
/// Sets the scene up by hand, with the camera where CameraDisplace has it for a pointer in the
/// middle.
/// </summary>
public sealed class PaddleBench : ToolBench
{
    protected override void SetUp()
    {
        Scene.Add(new NavigationManager());
        Scene.Camera.Place(new(0, 2.2f, -4.2f), new(0, 1, 0), 40);
        var racket = Scene.Add(new Component());
        racket.Transform.Position = new(0, 1, -1.5f);
        // The model hangs below the parent that is moved, so the ball leaves from 0.21 above the
        // model's own origin.
        racket.Add(new ControllerRacket()).Transform.LocalPosition = new(0, -0.21f, 0);
        var ball = Scene.Add(new Ball());
        Scene.Add(new OlderBallLook(ball));
        Scene.Add(new PaddleControll(racket.Transform, Scene.Add(new CameraController()), ball));
        Readout(() => "Press to send the ball, and hold to move the racket.");
    }
}
