namespace Vantaro;

/// <summary>A group that turns to face a camera: in every frame, or once at its start.</summary>
public sealed class Billboard : GameComponent
{
    /// <summary>The scene's camera, unless another is given.</summary>
    public Camera? Camera { get; init; }

    public bool LookOnlyOnAwake { get; init; }

    protected override int Order => FrameOrder.Overlays;

    protected override void OnStart() => FaceCamera();

    protected override void LateUpdate()
    {
        if (!LookOnlyOnAwake)
            FaceCamera();
    }

    private void FaceCamera() => Transform.LookAt((Camera ?? Scene.Camera).Position);
}
