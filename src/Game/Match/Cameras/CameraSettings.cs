namespace Vantaro;

/// <summary>What a camera of <see cref="CameraSettings"/> is meant for.</summary>
public enum CameraPosition
{
    BallFollowCamera,
    ObserveTableCamera,
    BallHitCamera,
    CloseLookAim,
    CloseLookAim1,
    CloseLookAim2,
    CloseLookBall,
    ShowScore,
    ShowWin,
    ShowIntro,
}

/// <summary>Where the camera stands for a player who is a bare racket.</summary>
public sealed record HumanPlayerCamera
{
    public CameraPosition Position { get; init; }

    /// <summary>Its z counts from the end of the table.</summary>
    public Vector3 CameraDisplace { get; init; } = new(0, 2, 3.75f);

    /// <summary>It looks at a point so far above the table's top.</summary>
    public float CamLookAtYDisplace { get; init; }

    public float CamFOV { get; init; } = 40;
}

public sealed record CameraSettings
{
    /// <summary>One for each used camera group, in their order: the profile stores one index for both.</summary>
    public required ImmutableArray<HumanPlayerCamera> HumanCameras { get; init; }

    public HumanPlayerCamera? GetCamera(CameraPosition position) => HumanCameras.FirstOrDefault(camera => camera.Position == position);
}
