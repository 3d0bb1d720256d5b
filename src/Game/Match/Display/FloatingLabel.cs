namespace Vantaro;

/// <summary>A short-lived text over a point of the world. It fades in real time and stays in game time, so a pause holds it.</summary>
public abstract class FloatingLabel(float textSize) : UiComponent(UiDepth.World)
{
    private const float Margin = 24;

    private Vector3 worldPosition;
    private float secondsLeft;

    public Label Label { get; } = new Label().Sized(8 * textSize, 1.4f * textSize).Hidden();

    protected override int Order => FrameOrder.Overlays;

    protected MatchDisplayConfig Config => field ??= Game.Config.Get<MatchDisplayConfig>();

    /// <summary>So much at the bottom of the screen is left to others.</summary>
    protected virtual float RoomBelow => 0;

    /// <summary>Real seconds since it was last shown.</summary>
    protected float Age { get; private set; }

    public void Hide() => (Label.Text, secondsLeft) = ("", 0);

    public void SetWorldPosition(Vector3 position) => worldPosition = position;

    protected void Show(string text, Color color, Vector3 position, float seconds)
    {
        (Label.Text, Label.Style) = (text, TextStyles.Word(textSize, color));
        (Label.IsVisible, Label.Alpha) = (true, 0);
        worldPosition = position;
        secondsLeft = seconds;
        Age = 0;
    }

    /// <summary>Gives the label its scale for its age.</summary>
    protected abstract void Shape();

    protected override Widget Build() => Label;

    protected override void OnDisable() => Hide();

    protected override void LateUpdate()
    {
        if (!Label.IsVisible)
            return;

        Age += Game.Clock.RealDelta;
        secondsLeft -= Game.Clock.Delta;
        Label.Alpha = MathEx.Clamp01(Label.Alpha + (secondsLeft > 0 ? 1 : -1) * Game.Clock.RealDelta / Config.LabelFadeSeconds);
        Label.IsVisible = secondsLeft > 0 || Label.Alpha > 0;
        Shape();

        var screen = Game.Ui.Size;
        var seen = Scene.Camera.WorldToScreen(worldPosition, screen);
        var border = Label.Layout.Size / 2 + new Vector2(Margin);
        var farthest = screen - border - new Vector2(0, RoomBelow);
        Label.Offset = Vector2.Clamp(new Vector2(seen.X, seen.Y), border, farthest) - screen / 2;
    }
}
