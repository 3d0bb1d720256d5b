/*
 * Builds the case from fixed rectangles and signals the result of a spin. The wheel takes the text
 * of each entry from the config. Wheel and Lights are public, for others to drive, while the
 * plate's glow is changed only by Rest, which puts it out, and BlinkSpinBck, which fades it in and
 * out in turn.
 */
namespace Vantaro;

/// <summary>The golden case of the daily spin, 504 x 520, with its lamps and the plate behind the entry that counts.</summary>
public sealed class SlotMachine : Widget
{
    private const float BlinkSeconds = 0.1f;

    private readonly Box highlight = new(new BoxStyle(Color.Hex(0xFFFBE0), Color.Hex(0xFFE066), 20).Lined(Palette.Orange, 5));

    public SlotMachine(DailySpinConfig config, int startIndex)
    {
        Wheel = new ScrollWheel(new Vector2(408, 432), 144, index => $"{config.PrizeForIndex(index)}", startIndex);
        // The plate runs from 188 to 332, so its middle is 260, which is also the middle of the
        // wheel (44 + 432 / 2) and of both pointers; move one and the others must follow.
        this.With(
            new Box(Boxes.Plate(0xC8741A, 0x8A4510, 10)).At(496, 232, 84, 56),
            new Box(Boxes.Plate(0xFFD64A, 0xF58A1E, 44).Lined(Color.Hex(0xFFF0B0), 4).Shadowed(Palette.Shadow, 32, 12)),
            new Box(new BoxStyle(Color.Hex(0x6A2A10), 26)).At(36, 34, 432, 452),
            new Box(new BoxStyle(Color.Hex(0x8F9AD8), Color.Hex(0xF4F6FF), 18) { BottomRadius = 0 }).At(48, 44, 408, 217),
            new Box(new BoxStyle(Color.Hex(0xF4F6FF), Color.Hex(0x8F9AD8)) { BottomRadius = 18 }).At(48, 260, 408, 216),
            new Box(Boxes.Plate(0xFFEFA8, 0xFFC23E).Lined(Palette.Orange, 5)).At(40, 188, 424, 144).With(highlight),
            Wheel.At(48, 44, 408, 432),
            new Sprite("spin-pointer").Around(46, 260, 52, 52),
            new Sprite("spin-pointer") { Stretch = new Vector2(-1, 1) }.Around(458, 260, 52, 52),
            Lights.At(18, 17, 468, 486));
    }

    public ScrollWheel Wheel { get; }

    public DSLights Lights { get; } = new();

    public void Rest()
    {
        highlight.Alpha = 0;
        Lights.Light = Color.White;
        Lights.AreAllOn = false;
        Lights.Tempo = 1;
    }

    /// <summary>After an odd number of blinks the plate stays bright.</summary>
    public IEnumerator<Wait> BlinkSpinBck(int times)
    {
        // Three blinks fade 0 to 1, 1 to 0 and 0 to 1, each in 0.1 seconds; zero blinks leave the
        // plate alone.
        for (var blink = 0; blink < times; blink++)
            yield return Wait.For(UIAnimTools.DoFadeFromTo(highlight, blink % 2, 1 - blink % 2, BlinkSeconds));
    }
}
