namespace Vantaro;

/// <summary>A view that the player can choose. It is whatever behaviours the config marks with it.</summary>
public enum CameraGroupType
{
    Group0, Group1, Group2, Group3, Group4, Group5, Group6, Group7, Group8,
    Group9, Group10, Group11, Group12, Group13, Group14, Group15, Group16, DefaultGroup,
}

public sealed record CameraBehavioursDB
{
    /// <summary>How fast the picture follows the behaviours, per second. It takes the corners out of their moves.</summary>
    public required float SteadySpeed { get; init; }

    public required LeewayConfig Leeway { get; init; }

    /// <summary>Without one, the camera stays as it is after a point.</summary>
    public CameraLeanConfig? Lean { get; init; }


    public ImmutableArray<TTCameraBehaviourStaticCamera> StaticCameras { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourPrepareForAction> PrepareBehaviours { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourObserveAction> ObserveBehaviours { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourFollowPosition> FollowBehaviours { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourFlyAroundObject> FlyAroundObjectBehaviours { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourPlayCamera> PlayCameras { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourServeCamera> ServeCameras { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourLookAtBall> LookAtCameras { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourZoomToPlayer> ZoomCameras { get; init; } = [];
    public ImmutableArray<TTCameraBehaviourRacketPlayer> RacketCameras { get; init; } = [];

    /// <summary>Where several would serve, the first in this order does.</summary>
    public ImmutableArray<TTCameraBehaviour> GetAllBehaviours() =>
    [
        .. StaticCameras, .. PrepareBehaviours, .. ObserveBehaviours, .. FollowBehaviours, .. FlyAroundObjectBehaviours,
        .. PlayCameras, .. ServeCameras, .. LookAtCameras, .. ZoomCameras, .. RacketCameras,
    ];

    public ImmutableArray<CameraGroupType> UsedCameraGroupTypes()
        => [.. GetAllBehaviours().SelectMany(behaviour => behaviour.SupportedGroups).Distinct().Order()];
}
