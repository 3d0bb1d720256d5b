namespace Vantaro;

/// <summary>The button in the top right corner that steps through the views and stores the choice.</summary>
public sealed class CameraChangeButton(TTCameraController cameraController) : UiComponent
{
    private readonly Label label = new("", TextStyles.Outlined(20));

    public void OnClick() => SetCameraView(Game.PlayerSettings.Model.UsedCameraView + 1);

    public void SetCameraView(int usedCameraView)
    {
        Game.PlayerSettings.Model.UsedCameraView = cameraController.ChangeCameraView(usedCameraView);
        Game.PlayerSettings.Save();
        label.Text = cameraController.ActiveGroup.ToString();
    }

    protected override Widget Build()
    {
        var button = Button.WithIcon("camera", OnClick);
        button.IsFocusable = false;
        return new Widget { button.At(1200, 20, 56, 56, Hang.TopRight), label.At(1180, 84, 96, 24, Hang.TopRight) };
    }

    protected override void OnCreate() => SetCameraView(Game.PlayerSettings.Model.UsedCameraView);
}
