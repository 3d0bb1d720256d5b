namespace Vantaro;

/// <summary>The view of a first-generation player: it steps to where the ball will come up, and drifts back over the own shot.</summary>
public sealed record HumanPlayerCamera : CameraBehaviour, IRacketView
{
    private IRacketHolder player = null!;

    public Vector3 CameraDisplace { get; init; } = new(0, 2, 3.75f);
    public float CamLookAtYDisplace { get; init; }
    public float CamPosXFactor { get; init; } = 1.5f;
    public float CamPosZFactor { get; init; } = 0.75f;
    public FloatRange ZRange { get; init; } = new(-1, 10);
    public float ViewDirectionFactor { get; init; } = 1;
    public float Xtoz { get; init; }
    public float ServeViewDirectionFactor { get; init; }

    /// <summary>Before a serve: how much of the x of the own ball, or of the receiving racket, the camera follows.</summary>
    public float Racketx { get; init; }

    /// <summary>The share of <see cref="Racketx"/> that holds while the own shot flies, and the rate of easing then.</summary>
    public float RacketxReturn { get; init; }

    public float ReturnMoveSpeed { get; init; } = 2;
    public float CamFOV { get; init; } = 40;

    private bool IsOwnShotFlying => player.MatchBall.IsBallInGame && !player.HasBall;

    public HumanPlayerCamera For(IRacketHolder humanPlayer) => this with { player = humanPlayer };

    public override (Vector3 Position, Quaternion Rotation) DesiredPose()
    {
        var side = player.TableSide;
        if (player is { HasBall: true, IsInServe: false } && player.MatchBall.LandingOn(side) is { } landing)
            return this.ReceivingPose(landing.Apex, side);

        var x = Racketx * (player.IsInServe ? player.MatchBall.Position.X : player.Racket.Position.X);
        if (player.IsInServe || player.IsRivalServing)
            return this.WaitingPose(x, x * ServeViewDirectionFactor, side);
        x *= IsOwnShotFlying ? RacketxReturn : 0;
        return this.WaitingPose(x, x, side);
    }

    public override void Start(Camera camera, bool instant)
    {
        base.Start(camera, instant);
        if (instant)
            camera.FieldOfViewDegrees = CamFOV;
    }

    public override void Update(Camera camera, Clock clock)
    {
        var share = clock.RealDelta * (IsOwnShotFlying ? ReturnMoveSpeed : MoveSpeed);
        var (position, rotation) = DesiredPose();
        camera.EasePosition(position, share);
        camera.EaseRotation(rotation, share);
        camera.EaseFieldOfView(CamFOV, share);
    }
}
