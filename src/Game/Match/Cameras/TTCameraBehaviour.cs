namespace Vantaro;

/// <summary>What is going on in a match, as far as the camera cares.</summary>
public enum GameplayIntervalType
{
    ServeCamera,
    ReceiveServeCamera,
    RegularPlayCamera,
    FlyAroundCourtCamera,
    BallHitNet,
    BallHitMiss,
    BallMissTable,
    BallHitFloor,
    WinShot,
    None,
    OpponentReceiveBallCamera,
    IntroCameraLeft,
    IntroCameraRight,
    RacketCamera,
    IntroCamera,
}

/// <param name="Player">Whom the view is about.</param>
/// <param name="OnDone">Called by a view that comes to an end by itself.</param>
/// <param name="Delay">Holds over the view's own delay.</param>
public readonly record struct TTCameraOptions(TableTennisPlayerBase? Player, Action? OnDone = null, float? Delay = null)
{
    public static TTCameraOptions ForPlayer(TableTennisPlayerBase player) => new(player);
}

/// <summary>One way to move the match camera. The config holds its numbers; every controller runs a copy of its own.</summary>
public abstract class TTCameraBehaviour
{
    public required GameplayIntervalType GameIntervalType { get; init; }
    public ImmutableArray<GameplayIntervalType> AdditionalTypes { get; init; } = [];
    public ImmutableArray<CameraGroupType> SupportedGroups { get; init; } = [];

    /// <summary>Rates of easing, per second. That of the rotation also serves the field of view.</summary>
    public float MoveSpeed { get; init; } = 4;

    public float RotationSpeed { get; init; } = 4;

    /// <summary>In degrees, from top to bottom.</summary>
    public float Fov { get; init; } = 50;

    protected TTCameraController Controller { get; private set; } = null!;
    protected TTCameraOptions Options { get; private set; }
    protected Camera Camera => Controller.Rig;

    public bool IsGameIntervalSupported(GameplayIntervalType interval)
        => interval == GameIntervalType || AdditionalTypes.Contains(interval);

    public bool IsGroupSupported(CameraGroupType group) => SupportedGroups.Contains(group);

    public TTCameraBehaviour Copy() => (TTCameraBehaviour)MemberwiseClone();

    /// <summary>Also called while the view is running, which starts it anew.</summary>
    public void Start(TTCameraController controller, TTCameraOptions options)
    {
        (Controller, Options) = (controller, options);
        OnStart();
    }

    /// <param name="seconds">Real time: the camera moves on in slow motion and in a pause.</param>
    public abstract void Update(float seconds);

    public virtual void OnEnd() { }

    protected virtual void OnStart() { }

    protected void EaseTowards(Vector3 position, Vector3 lookAt, float seconds)
        => EaseTowards(position, Transform.LookRotation(lookAt - position), seconds);

    protected void EaseTowards(Vector3 position, Quaternion rotation, float seconds)
    {
        Camera.EasePosition(position, seconds * MoveSpeed);
        Camera.EaseRotation(rotation, seconds * RotationSpeed);
        Camera.EaseFieldOfView(Fov, seconds * RotationSpeed);
    }

    /// <summary>Keeps a z at least so many half lengths of the table away from the net.</summary>
    protected static float AwayFromNet(float z, float halfLengths)
        => MathEx.Sign(z) * MathF.Max(MathF.Abs(z), halfLengths * Table.HalfLength);
}
