namespace Vantaro;

/// <summary>A button over a running match that steps through choices. The choice is named under it for a moment after each press.</summary>
public sealed class SteppingButton : Widget
{
    private const float NameSeconds = 1.2f;

    public SteppingButton(string icon, Action step)
    {
        var button = Button.WithIcon(icon, OnPress);
        button.IsFocusable = false;
        this.With(button.At(0, 0, 56, 56), Choice.At(-20, 64, 96, 24));

        void OnPress()
        {
            step();
            Choice.StopTweens();
            Choice.Alpha = 1;
            Choice.FadeTo(0, 0.3f).After(NameSeconds);
        }
    }

    public Label Choice { get; } = new("", TextStyles.Outlined(20)) { Alpha = 0 };
}
