/*
 * Draws a bar and a knob for a value that RangeControl holds. Track, groove and knob all follow
 * from the current bounds, so the drawing and the outline agree on where the knob is.
 */
namespace Vantaro;

/// <summary>A blue bar with a white knob, which is as large as the slider is high.</summary>
public class Slider : RangeControl
{
    public Slider(float value = 0, Action<float>? onChange = null) => (Value, OnChange) = (value, onChange);

    /// <summary>
    /// Half the height is left free at each end for the knob: at 240 by 44 the track runs from 22
    /// to 218, and a value of 0.5 puts the knob at 120.
    /// </summary>
    protected override Rect Track => Area.Inset(new Edges(Bounds.Height / 2, Bounds.Height * 0.27f));

    protected override (Rect Rect, float Radius) Outline => (Knob, Bounds.Height);

    protected override float StateScale => 1;

    private Rect Knob
        => Rect.Around(new Vector2(Track.X + Track.Width * Value, Track.Center.Y), new Vector2(Bounds.Height * (IsPressed ? 1.1f : 1)));

    protected override Vector2 MeasureContent(float availableWidth) => new(240, 44);

    protected override void Draw(Canvas canvas)
    {
        var groove = Track.Inset(new Edges(-Track.Height / 2, 0));
        canvas.Box(groove, Boxes.Track.Lined(Color.White.Faded(0.16f), 2));
        // The fill ends at the knob's centre, so the knob drawn afterwards covers its end.
        if (IsEnabled)
            canvas.Box(groove with { Width = Knob.Center.X - groove.X }, Boxes.BlueFill);
        var knob = Boxes.White.Rounded(Bounds.Height);
        canvas.Box(Knob, IsEnabled ? knob : knob with { Top = ButtonKind.Grey.Top, Bottom = ButtonKind.Grey.Bottom });
    }
}
