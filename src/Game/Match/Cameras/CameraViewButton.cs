namespace Vantaro;

/// <summary>A button in the top right corner that steps through views. The profile keeps the choice.</summary>
public abstract class CameraViewButton : UiComponent
{
    private readonly SteppingButton button;

    protected CameraViewButton() => button = new SteppingButton("camera", OnClick);

    protected Label Label => button.Choice;

    protected int UsedCameraView
    {
        get => Game.PlayerSettings.Model.UsedCameraView;
        set
        {
            Game.PlayerSettings.Model.UsedCameraView = value;
            Game.PlayerSettings.Save();
        }
    }

    public abstract void OnClick();

    protected override Widget Build() => new Widget { button.At(1200, 20, 56, 56, Hang.TopRight) };
}
