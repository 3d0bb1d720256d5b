/*
 * Shows a level from 0 to 1 as a bar beside a flame. SetFireAmount stores the level in the bar
 * itself, and Update reads it back to choose the bar's color and the flame's strength.
 */
namespace Vantaro;

/// <summary>The meter of the fire shot. It blinks when it is full.</summary>
public sealed class FireShotUI : UiComponent
{
    private const float BlinkSeconds = 0.1f;

    private readonly Bar slider = new(new BoxStyle(Color.White, 1000));
    private readonly Sprite flame = new("flame");
    private float blinkTime;

    public float Fill => slider.Fill;

    public void SetFireAmount(float amount)
    {
        slider.Fill = MathEx.Clamp01(amount);
        // Restarts the blinking, so a meter that has just filled begins with red.
        blinkTime = 0;
    }

    protected override Widget Build()
        => new Box(Boxes.Pill) { flame.At(10, 6, 32, 32), slider.At(48, 14, 112, 16) }.At(24, 652, 176, 44, Hang.BottomLeft);

    protected override void Update()
    {
        var isFull = slider.Fill >= 1;
        // One cycle lasts 0.2 seconds: at 0.05 the bar is red, at 0.15 white.
        var color = isFull && blinkTime % (2 * BlinkSeconds) < BlinkSeconds ? Palette.Red : Color.White;
        blinkTime += Game.Clock.Delta;
        slider.FillStyle = slider.FillStyle with { Top = color, Bottom = color };
        flame.Alpha = isFull ? 1 : 0.45f;
    }
}
