namespace Vantaro;

/// <summary>A button in the top right corner that steps through views. The profile keeps the choice.</summary>
public abstract class CameraViewButton : UiComponent
{
    private const float NameSeconds = 1.2f;

    /// <summary>The view's name. It is seen for a moment after a press.</summary>
    protected Label Label { get; } = new("", TextStyles.Outlined(20)) { Alpha = 0 };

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

    protected override Widget Build()
    {
        var button = Button.WithIcon("camera", OnPress);
        button.IsFocusable = false;
        return new Widget { button.At(1200, 20, 56, 56, Hang.TopRight), Label.At(1180, 84, 96, 24, Hang.TopRight) };
    }

    private void OnPress()
    {
        OnClick();
        Label.StopTweens();
        Label.Alpha = 1;
        Label.FadeTo(0, 0.3f).After(NameSeconds);
    }
}
