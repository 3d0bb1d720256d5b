namespace Vantaro;

/// <summary>Steps through the cameras of <see cref="CameraSettings"/>. Whoever listens moves the camera.</summary>
public sealed class CameraButton : CameraViewButton
{
    public event Action? OnCameraChanged;

    public HumanPlayerCamera CurrentCameraBehaviour => Cameras[Wrapped(UsedCameraView)];

    private ImmutableArray<HumanPlayerCamera> Cameras => Game.Config.Get<CameraSettings>().HumanCameras;

    public override void OnClick()
    {
        UsedCameraView = Wrapped(UsedCameraView + 1);
        UpdateLabel();
        OnCameraChanged?.Invoke();
    }

    public void UpdateLabel() => UITools.ChangeText(Label, UsedCameraView);

    protected override void OnCreate() => UpdateLabel();

    /// <summary>A saved file may hold any number, a negative one too.</summary>
    private int Wrapped(int view) => (view % Cameras.Length + Cameras.Length) % Cameras.Length;
}
