/*
 * Draws a signal meter of four rising bars with a word beneath, recoloured as a whole at each call
 * of SetSpeedDisplay.
 */
namespace Vantaro;

/// <summary>Four bars and a word for how good the connection is.</summary>
public sealed class ConnectionSpeedIndicatorController : Box
{
    private const int BarCount = 4;
    private static readonly Color DefaultColour = Color.White.Faded(0.2f);

    private readonly Box[] bars = new Box[BarCount];
    private readonly Label speedLabel = new("", TextStyles.Outlined(18));

    public ConnectionSpeedIndicatorController() : base(Boxes.Glass.Rounded(18))
    {
        for (var i = 0; i < BarCount; i++)
        {
            // Heights run 10, 17, 24, 31, and each top is 43 minus the height, so the bars share
            // one baseline.
            var height = 10 + 7 * i;
            bars[i] = new Box(new BoxStyle(DefaultColour, 2)).At(11 + 9 * i, 43 - height, 7, height);
            Add(bars[i]);
        }
        Add(speedLabel.At(-20, 58, 96, 22));
    }

    public void SetSpeedDisplay(ConnectionSpeedRange? speed)
    {
        speedLabel.Text = speed?.Name ?? "";
        // With no speed the comparison with null is false, so every bar goes faint.
        for (var i = 0; i < BarCount; i++)
            bars[i].Style = new BoxStyle(i < speed?.NumberOfShadedBars ? speed.Colour : DefaultColour, 2);
    }
}
