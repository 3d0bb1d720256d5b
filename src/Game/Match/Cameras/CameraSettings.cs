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

public sealed record CameraSettings
{
    /// <summary>One for each used camera group, in their order: the profile stores one index for both.</summary>
    public required ImmutableArray<HumanPlayerCamera> HumanCameras { get; init; }

    public HumanPlayerCamera? GetCamera(CameraPosition position) => HumanCameras.FirstOrDefault(camera => camera.Position == position);
}
