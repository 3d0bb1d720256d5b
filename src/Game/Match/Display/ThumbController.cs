namespace Vantaro;

/// <summary>A thumb pad on the screen: its base lies where the finger came down, and its thumb where the finger is.</summary>
public sealed class ThumbController() : UiComponent(UiDepth.World)
{
    private const float FadeSeconds = 0.2f;
    private const float BaseSize = 150;
    private const float ThumbSize = 68;

    private readonly Widget pad = new Widget { Alpha = 0 }.Hidden();
    private readonly Box controllerBase = new(Boxes.Pill.Lined(Color.White.Faded(0.5f), 3));
    private readonly Box thumb = new(Boxes.White.Rounded(ThumbSize / 2));
    private bool isHidden = true;

    /// <summary>Both are pixels of the screen.</summary>
    public void ShowOnPosition(Vector2 firstTouch, Vector2 finger)
    {
        Place(controllerBase, firstTouch, BaseSize);
        Place(thumb, finger, ThumbSize);
        isHidden = false;
    }

    public void Hide() => isHidden = true;

    protected override Widget Build() => pad.With(controllerBase, thumb);

    protected override void Update()
    {
        pad.Alpha = MathEx.Clamp01(pad.Alpha + (isHidden ? -1 : 1) * Game.Clock.RealDelta / FadeSeconds);
        pad.IsVisible = pad.Alpha > 0;
    }

    private void Place(Widget part, Vector2 pixel, float size)
    {
        var corner = pixel / Game.Screen.Scale - new Vector2(size / 2);
        part.At(corner.X, corner.Y, size, size, Hang.TopLeft);
    }
}
