namespace Vantaro;

/// <summary>Looks after a ball that decides the point, in slow motion if wanted, and then reports that it is done.</summary>
public sealed class TTCameraBehaviourLookAtBall : TTCameraBehaviour
{
    private Vector3 startPosition;
    private Quaternion startRotation;
    private float time;
    private bool isSlowedDown;
    private bool wasSkipped;

    /// <summary>From where the ball was when the view began: x away from the middle line, z towards the player's end.</summary>
    public Vector3 OffsetFromStart { get; init; }

    public Vector3 LookAtOffset { get; init; }
    public bool MovePosition { get; init; }
    public bool MoveRotation { get; init; }

    /// <summary>A ball that passes under the camera would otherwise turn it to the floor.</summary>
    public float MaxTurnDegrees { get; init; } = 180;

    public float Delay { get; init; }
    public bool SlowDownTime { get; init; }
    public float TimeScale { get; init; } = 0.2f;

    /// <summary>Of the slow motion, in real seconds after the delay. A touch ends it sooner.</summary>
    public float Duration { get; init; } = 1;

    public float TotalDuration { get; init; } = 3;

    private Game Game => Controller.Game;

    public override void Update(float seconds)
    {
        if (Options.Player is not { } player)
            return;
        var ball = player.Match.Ball.Position;
        var delay = Options.Delay ?? Delay;
        if (time < delay)
            startPosition = ball;
        var isRunning = Game.Clock.TimeScale is { IsStopped: false, BaseSpeed: > 0 };
        if (isRunning)
            time += seconds;
        if (time < delay)
            return;

        if (isRunning)
        {
            wasSkipped |= IsTouched();
            SlowDown(SlowDownTime && Controller.MaySlowDown && !wasSkipped && time - delay < Duration);
        }
        Follow(ball + LookAtOffset, player.TableSide, seconds);
        if (time - delay > TotalDuration)
            Options.OnDone?.Invoke();
    }

    public override void OnEnd() => SlowDown(false);

    protected override void OnStart()
    {
        SlowDown(false);
        (time, wasSkipped) = (0, false);
        (startPosition, startRotation) = (Options.Player?.Match.Ball.Position ?? Vector3.Zero, Camera.Rotation);
    }

    private void Follow(Vector3 lookAt, float tableSide, float seconds)
    {
        var eye = Camera.Position;
        if (MovePosition)
        {
            eye = startPosition.OnGround() + OffsetFromStart * new Vector3(MathEx.Sign(startPosition.X), 1, tableSide);
            Camera.EasePosition(eye, seconds * MoveSpeed);
        }
        if (MoveRotation)
            Camera.EaseRotation(WithinTurn(Transform.LookRotation(lookAt - eye)), seconds * RotationSpeed);
        Camera.EaseFieldOfView(Fov, seconds * RotationSpeed);
    }

    private Quaternion WithinTurn(Quaternion rotation)
    {
        var degrees = startRotation.DegreesTo(rotation);
        return degrees <= MaxTurnDegrees ? rotation : Quaternion.Slerp(startRotation, rotation, MaxTurnDegrees / degrees);
    }

    private bool IsTouched()
    {
        foreach (var input in Game.Input.Events)
        {
            if (input.Kind == InputKind.PointerDown)
                return true;
        }
        return false;
    }

    /// <summary>Takes back only the slow motion that this view has asked for.</summary>
    private void SlowDown(bool isOn)
    {
        if (isOn != isSlowedDown)
            Game.Clock.TimeScale.SlowMotion = isOn ? TimeScale : null;
        isSlowedDown = isOn;
    }
}
