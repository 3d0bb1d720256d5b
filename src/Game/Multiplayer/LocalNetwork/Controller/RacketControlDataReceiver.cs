namespace Vantaro;

/// <summary>
/// A racket that turns with a controller. A calibration turns the wrapper, which is this component, against the controller's
/// attitude of that moment. So the racket stands as its reference pose has it, and follows every turn from there.
/// </summary>
public sealed class RacketControlDataReceiver : GameComponent
{
    private readonly Dictionary<PositionType, ControllerData> referencePoints = [];

    public RacketControlDataReceiver(Component racket) => Racket = Add(racket);

    public Component Racket { get; }
    public Vector3 InitPosition { get; init; }
    public Vector3 InitRotationEulerAngles { get; init; }

    public ConnectionHandler? MyHandler { get; set; }
    public bool ShouldPollForData { get; set; }

    public bool HasCallibratedForType(PositionType type) => referencePoints.ContainsKey(type);

    public void SetReferencePoint(PositionType type, ControllerData data)
    {
        Game.Debug.Log($"Racket - SetReferencePoint, remote orientation: {data.Motion.ScreenOrientation}");
        referencePoints[type] = data;
        if (Game.Config.Get<RacketCallibrationDB>().GetDefinitionForType(type) is not { } definition)
            return;
        Transform.Position = definition.Position;
        Transform.Rotation = QuaternionEx.Euler(definition.RotationEulerAngles) * Quaternion.Inverse(data.SceneAttitude);
        Racket.Transform.LocalRotation = data.SceneAttitude;
    }

    protected override void OnEnable()
    {
        referencePoints.Clear();
        ShouldPollForData = false;
        Transform.Position = InitPosition;
        Transform.Rotation = Quaternion.Identity;
        Racket.Transform.LocalRotation = QuaternionEx.Euler(InitRotationEulerAngles);
    }

    protected override void OnDisable() => MyHandler = null;

    protected override void Update()
    {
        if (ShouldPollForData && MyHandler is { IsActive: true } && MyHandler.TakeNewestControllerData() is { } newest)
            Racket.Transform.LocalRotation = newest.SceneAttitude;
    }
}
