namespace Vantaro;

/// <summary>Steps through the used camera groups, and the match camera follows at once.</summary>
public sealed class CameraChangeButton(TTCameraController cameraController) : CameraViewButton
{
    public override void OnClick() => SetCameraView(UsedCameraView + 1);

    public void SetCameraView(int view)
    {
        UsedCameraView = cameraController.ChangeCameraView(view);
        Label.Text = cameraController.ActiveGroup.ToString();
    }

    protected override void OnCreate() => SetCameraView(UsedCameraView);
}
