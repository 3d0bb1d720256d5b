namespace Vantaro;

/// <summary>A bar that never holds more than all or less than nothing.</summary>
public sealed class BarSliderControl(BoxStyle? fillStyle = null) : Bar(fillStyle)
{
    public void UpdateSlider(float progress) => Fill = MathEx.Clamp01(progress);
}
