/*
 * Moves the stage's camera once a frame, in LateUpdate. A behaviour, while there is one, has the
 * camera to itself, and the target pose, the following and its delay all stand still. Otherwise
 * following may first shift the target's position, and then position, rotation and field of view
 * each ease towards the target. Callers only change that shared state; apart from an instant cut,
 * a behaviour's start and UpdateFov, the camera itself moves in LateUpdate.
 */
namespace Vantaro;

/// <summary>The camera rig of the first generation. It runs a behaviour, or else eases to a pose, which may follow something.</summary>
public sealed class CameraController : GameComponent
{
    public readonly record struct CameraPosition(Vector3 Position, Quaternion Rotation, float Fov);

    private readonly record struct Following(Transform Target, Vector3 Start, float Distance, float MaxDistanceFromStart);

    private const float NormalSpeed = 10;

    private readonly List<CameraPosition> savedPositions = [];
    private CameraPosition target;
    private Following? following;
    private float followDelay;
    private float speed = NormalSpeed;

    public Camera Camera { get; private set; } = null!;
    public CameraBehaviour? CameraBehaviour { get; private set; }

    /// <summary>Where the camera stood at first, or where it was last told to idle.</summary>
    public CameraPosition Initial { get; private set; }

    public float FovLandscape { get; init; } = 40;
    public float FovPortrait { get; init; } = 60;

    protected override int Order => FrameOrder.Cameras;

    public void SetCameraBehaviour(CameraBehaviour behaviour, bool instant)
    {
        CameraBehaviour = behaviour;
        behaviour.Start(Camera, instant);
    }

    public void SetTarget(Vector3 position, Quaternion rotation, float fov, float easingSpeed = NormalSpeed)
    {
        // Without this a running behaviour would keep LateUpdate from ever easing to the new
        // target.
        StopFollowing();
        (target, speed) = (new(position, rotation, fov), easingSpeed);
    }

    public void SetTarget(int savedPositionIndex)
    {
        var (position, rotation, fov) = SavedPosition(savedPositionIndex);
        SetTarget(position, rotation, fov);
    }

    /// <summary>Cuts there. The field of view goes on as it was.</summary>
    public void SetTargetInstant(Vector3 position, Quaternion rotation)
    {
        // The target has to move along with the camera, or the next LateUpdate would ease it back
        // to the old pose.
        SetTarget(position, rotation, target.Fov, speed);
        (Camera.Position, Camera.Rotation) = (position, rotation);
    }

    public void SetTargetInstant(int savedPositionIndex)
        => SetTargetInstant(SavedPosition(savedPositionIndex).Position, SavedPosition(savedPositionIndex).Rotation);

    public void StartFollowing(Transform followed, float delay) => StartFollowing(followed, 1.5f, Camera.FieldOfViewDegrees, 100, delay);

    /// <summary>Keeps a distance behind something, until the camera has strayed too far. A running behaviour keeps the camera.</summary>
    public void StartFollowing(Transform followed, float distance, float targetFov, float maxDistanceFromStart, float delay)
    {
        // The start is where the camera stands now, not where it stands when the delay is over.
        // Until then it goes on easing to the earlier target.
        following = new(followed, Camera.Position, distance, maxDistanceFromStart);
        target = target with { Fov = targetFov };
        followDelay = delay;
        speed = NormalSpeed;
    }

    /// <summary>Drops the behaviour too.</summary>
    public void StopFollowing() => (following, CameraBehaviour) = (null, null);

    /// <returns>Its index.</returns>
    public int SavePosition(CameraPosition pose)
    {
        // Poses are only ever appended, so an index stays valid for as long as the rig lives.
        savedPositions.Add(pose);
        return savedPositions.Count - 1;
    }

    public CameraPosition SavedPosition(int index) => savedPositions[index];

    /// <summary>
    /// Only records the pose and keeps its field of view; the camera doesn't move.
    /// </summary>
    public void SetIdleTransform(Vector3 position, Quaternion rotation)
        => Initial = Initial with { Position = position, Rotation = rotation };

    /// <summary>One step towards the field of view that suits the window's shape.</summary>
    public void UpdateFov() => Camera.EaseFieldOfView(Game.Screen.Aspect > 1 ? FovLandscape : FovPortrait, Game.Clock.Delta * speed);

    protected override void OnCreate()
    {
        Camera = this.FindStage().Camera;
        // The target starts at the camera's own pose, so the rig holds still until it is told
        // otherwise.
        Initial = target = new(Camera.Position, Camera.Rotation, Camera.FieldOfViewDegrees);
    }

    protected override void LateUpdate()
    {
        if (CameraBehaviour is { } behaviour)
        {
            behaviour.Update(Camera, Game.Clock);
            return;
        }

        followDelay = MathF.Max(0, followDelay - Game.Clock.Delta);
        if (following is { } follow && followDelay == 0)
            Follow(follow);
        // At the normal speed and 60 frames a second this is 10 / 60, about 0.17.
        var share = Game.Clock.Delta * speed;
        Camera.EasePosition(target.Position, share);
        Camera.EaseRotation(target.Rotation, share);
        Camera.EaseFieldOfView(target.Fov, share);
    }

    private void Follow(in Following follow)
    {
        var away = Camera.Position - follow.Target.Position;
        // The new position lies on the line from the followed thing to the camera: at 4 m away
        // with a distance of 1.5, the camera is drawn 2.5 m closer. When it is already near enough
        // it isn't pushed back, and once it has strayed too far the last target stays.
        if (Vector3.Distance(Camera.Position, follow.Start) < follow.MaxDistanceFromStart && away.Length() > follow.Distance)
            target = target with { Position = follow.Target.Position + away.Normalized() * follow.Distance };
    }
}
