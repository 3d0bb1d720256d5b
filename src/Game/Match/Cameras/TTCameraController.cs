namespace Vantaro;

/// <summary>Moves the players out from under a screen that covers a part of the picture, whichever behaviour is running.</summary>
/// <param name="TiltDegrees">Downwards, which lifts them.</param>
/// <param name="ZoomDegrees">Taken from the field of view, which moves them outwards.</param>
public readonly record struct CameraFraming(float TiltDegrees, float ZoomDegrees);

/// <summary>
/// Moves the camera of the scene or view that it stands in. It runs one behaviour at a time,
/// chosen by what is going on in the match and by the view that the player has stored.
/// </summary>
public sealed class TTCameraController(CameraBehavioursDB config) : GameComponent
{
    /// <summary>An easing step this long goes the whole way.</summary>
    private const float SettleSeconds = 1;

    private readonly ImmutableArray<TTCameraBehaviour> behaviours = [.. config.GetAllBehaviours().Select(behaviour => behaviour.Copy())];
    private readonly Leeway leeway = new(config.Leeway);
    private readonly Camera goal = new();
    private TTCameraOptions options;

    /// <summary>The camera that is seen and heard through.</summary>
    public Camera Camera { get; private set; } = null!;

    /// <summary>What the behaviours move. The camera follows it closely.</summary>
    public Camera Rig { get; } = new();

    public ImmutableArray<CameraGroupType> UsedGroups { get; } = config.UsedCameraGroupTypes();
    public CameraGroupType ActiveGroup { get; private set; } = CameraGroupType.Group1;
    public GameplayIntervalType ActivePositionType { get; private set; } = GameplayIntervalType.RegularPlayCamera;
    public TTCameraBehaviour? CameraBehaviour { get; private set; }

    public CameraFraming Framing { get; set; }

    /// <summary>Online it may not: the rival's world would run on.</summary>
    public bool MaySlowDown { get; set; } = true;
    public CameraLean? Lean { get; } = config.Lean is { } lean ? new(lean) : null;

    // The running behaviour's listeners. Every switch clears all but the last.
    public Action<Vector3, float, float>? OnHitPointUpdatePos { get; set; }
    public Action<Transform>? OnWaitTransformSet { get; set; }
    public Action? OnWaitDone { get; set; }
    public Action? OnBehaviourDoneNotify { get; set; }

    protected override int Order => FrameOrder.Cameras;

    /// <summary>The interval that is running starts anew.</summary>
    public void ChangeGameplayInterval(GameplayIntervalType interval, TTCameraOptions cameraOptions = default)
    {
        (ActivePositionType, options) = (interval, cameraOptions);
        Refresh();
    }

    public void ChangeCameraGroup(CameraGroupType group)
    {
        ActiveGroup = group;
        Refresh();
    }

    /// <summary>Takes the group at this place among the used ones, counting round and round.</summary>
    /// <returns>The place that it has come to.</returns>
    public int ChangeCameraView(int view)
    {
        var index = UsedGroups.IsEmpty ? 0 : (view % UsedGroups.Length + UsedGroups.Length) % UsedGroups.Length;
        ChangeCameraGroup(UsedGroups.IsEmpty ? CameraGroupType.DefaultGroup : UsedGroups[index]);
        return index;
    }

    public void Refresh()
    {
        var before = CameraBehaviour;
        OnHitPointUpdatePos = null;
        OnWaitTransformSet = null;
        OnWaitDone = null;
        CameraBehaviour = GetCameraBehaviour(ActiveGroup, ActivePositionType);
        if (before != CameraBehaviour)
            before?.OnEnd();
        CameraBehaviour?.Start(this, options);
    }

    /// <summary>The first for this interval in the group; failing that, the first for it in any group.</summary>
    public TTCameraBehaviour? GetCameraBehaviour(CameraGroupType group, GameplayIntervalType interval)
    {
        TTCameraBehaviour? ofAnyGroup = null;
        foreach (var behaviour in behaviours)
        {
            if (!behaviour.IsGameIntervalSupported(interval))
                continue;
            if (behaviour.IsGroupSupported(group))
                return behaviour;
            ofAnyGroup ??= behaviour;
        }
        return ofAnyGroup;
    }

    public void HitPointUpdate(Vector3 hitPosition, float cameraOffsetSignX, float cameraOffsetSignZ)
        => OnHitPointUpdatePos?.Invoke(hitPosition, cameraOffsetSignX, cameraOffsetSignZ);

    public void ServeBallPosition(Transform ball) => OnWaitTransformSet?.Invoke(ball);

    public void OnActionWaitDone() => OnWaitDone?.Invoke();

    public void BehaviourDone() => OnBehaviourDoneNotify?.Invoke();

    /// <summary>Cuts to where the running behaviour is heading.</summary>
    public void Settle()
    {
        CameraBehaviour?.Update(SettleSeconds);
        leeway.Clear();
        OpenPicture(SettleSeconds);
        FollowRig(1);
    }

    /// <summary>Cuts to where the rig is.</summary>
    public void Cut()
    {
        Lean?.Cut();
        leeway.Clear();
        FollowRig(1);
    }

    protected override void OnCreate()
    {
        Camera = this.FindStage().Camera;
        Rig.Position = Camera.Position;
        Rig.Rotation = Camera.Rotation;
        Rig.FieldOfViewDegrees = Camera.FieldOfViewDegrees;
        ChangeCameraView(Game.PlayerSettings.Model.UsedCameraView);
    }

    protected override void OnDisable() => CameraBehaviour?.OnEnd();

    protected override void LateUpdate()
    {
        var seconds = Game.Clock.RealDelta;
        CameraBehaviour?.Update(seconds);
        OpenPicture(seconds);
        Lean?.Update(seconds);
        FollowRig(seconds * config.SteadySpeed);
    }

    private void OpenPicture(float seconds) => leeway.Update(Rig, Game.Screen.Aspect, options.Player, seconds);

    private void FollowRig(float share)
    {
        // Turning by half of what the picture grows at one edge leaves the other edge where it was.
        var tilt = QuaternionEx.AngleAxis(Framing.TiltDegrees + (leeway.Below - leeway.Above) / 2, Vector3.UnitX);
        goal.Position = Rig.Position;
        goal.Rotation = Rig.Rotation * tilt;
        goal.FieldOfViewDegrees = Rig.FieldOfViewDegrees - Framing.ZoomDegrees + leeway.Above + leeway.Below;
        Lean?.Apply(goal);

        Camera.EasePosition(goal.Position, share);
        Camera.EaseRotation(goal.Rotation, share);
        Camera.EaseFieldOfView(goal.FieldOfViewDegrees, share);
    }
}
