namespace Vantaro;

/// <summary>Lets the player swing the camera around a character by dragging. The camera glides after a leader.</summary>
public sealed class CharacterRotationController(Transform playerModel) : GameComponent
{
    private const float FramesPerSecond = 60;

    /// <summary>Degrees. A smaller drag waits until it has added up, and a slower swing stops.</summary>
    private const float LeastStep = 0.2f;

    /// <summary>For a drag across the whole screen, to the right and downwards.</summary>
    private static readonly Vector2 DegreesPerScreen = new(360, -90);

    private RotationControllerSettings settings = new();
    private CameraOrbit orbit;
    private int? draggingPointer;
    private Vector2 inPoint;
    private Vector2 curPoint;

    /// <summary>Degrees in a sixtieth of a second.</summary>
    private Vector2 rotVelocity;

    /// <summary>Where the camera wants to be.</summary>
    public Transform CameraLeader { get; } = new();

    public Transform DisplayCamera { get; } = new();
    public bool EnableRotation { get; private set; }

    /// <summary>Degrees: the turn about the vertical, and the tilt.</summary>
    public Vector2 Rot { get; private set; }

    /// <summary>The share of the screen, from its left edge, in which a drag may begin.</summary>
    public float ViewportWidth { get; set; } = 1;

    private CharacterDisplayConfig Config => Game.Config.Get<CharacterDisplayConfig>();

    /// <summary>Starts anew from the leader's present pose. Without rotation the camera jumps there; with it, it glides.</summary>
    public void SetRotationEnabled(RotationControllerSettings? newSettings, bool isEnabled)
    {
        settings = newSettings ?? settings;
        orbit = CameraOrbit.Around(playerModel.Position, CameraLeader.Position, CameraLeader.Rotation);
        Rot = Vector2.Zero;
        rotVelocity = Vector2.Zero;
        draggingPointer = null;
        EnableRotation = isEnabled;
        if (!isEnabled)
            Follow(1, 1);
    }

    protected override void Update()
    {
        var seconds = Game.Clock.RealDelta;
        if (EnableRotation && seconds > 0)
            Turn(seconds * FramesPerSecond);
        Follow(Config.CameraMoveSpeed * seconds, Config.CameraRotationSpeed * seconds);
    }

    protected override void OnDisable() => draggingPointer = null;

    private void Turn(float frames)
    {
        if (ReadDrag())
        {
            var step = (curPoint - inPoint) / Game.Screen.Size * DegreesPerScreen;
            // The frame of the release often brings no movement of its own; the swing then keeps the speed of the frame before.
            if (draggingPointer is not null || step != Vector2.Zero)
                rotVelocity = step / frames;
            if (!IsNoticeable(step))
                return;
            inPoint = curPoint;
            SwingBy(step);
        }
        else if (IsNoticeable(rotVelocity))
        {
            rotVelocity /= MathF.Pow(Config.Friction, frames);
            SwingBy(rotVelocity * frames);
        }
    }

    /// <returns>Whether a drag was under way at some time in this frame.</returns>
    private bool ReadDrag()
    {
        var isDragged = draggingPointer is not null;
        foreach (var input in Game.Input.Events)
        {
            if (draggingPointer is null && BeginsDrag(input))
            {
                (draggingPointer, inPoint) = (input.Pointer, input.Position);
                isDragged = true;
            }
            if (!input.IsPointer || input.Pointer != draggingPointer)
                continue;
            curPoint = input.Position;
            if (input.EndsPress)
                draggingPointer = null;
        }
        return isDragged;
    }

    private bool BeginsDrag(InputEvent input)
        => input is { Kind: InputKind.PointerDown, IsClaimed: false } && input.Position.X <= Game.Screen.Width * ViewportWidth;

    private static bool IsNoticeable(Vector2 degrees) => Math.Abs(degrees.X) > LeastStep || Math.Abs(degrees.Y) > LeastStep;

    private void SwingBy(Vector2 degrees)
    {
        Rot = settings.Clamp(Rot + degrees);
        var extension = settings.Extension.Lerp(settings.ExtensionAngleRange.InverseLerp(Rot.Y));
        (CameraLeader.Position, CameraLeader.Rotation) = orbit.PoseAt(Rot, extension);
        Follow(1, 1);
    }

    private void Follow(float moveShare, float turnShare)
    {
        DisplayCamera.Position = Vector3Ex.Lerp(DisplayCamera.Position, CameraLeader.Position, moveShare);
        DisplayCamera.Rotation = Quaternion.Slerp(DisplayCamera.Rotation, CameraLeader.Rotation, Math.Min(turnShare, 1));
    }
}
