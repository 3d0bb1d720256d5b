namespace Vantaro;

/// <summary>A progress bar; green unless it is given another fill.</summary>
public class Bar(BoxStyle? fillStyle = null) : Widget
{
    /// <summary>From 0 to 1.</summary>
    public float Fill { get; set; }

    /// <summary>A second, bright fill behind the first: where a gain would take it.</summary>
    public float Gain { get; set; }

    public BoxStyle FillStyle { get; set; } = fillStyle ?? Boxes.GreenFill;
    public BoxStyle TrackStyle { get; set; } = Boxes.Track;

    /// <summary>It grows from the right.</summary>
    public bool IsReversed { get; set; }

    public Tween FillTo(float fill, float seconds, Ease ease = Ease.Out)
    {
        var from = Fill;
        return Animate(nameof(Fill), seconds, share => Fill = float.Lerp(from, fill, share), ease);
    }

    protected override Vector2 MeasureContent(float availableWidth) => new(120, 16);

    protected override void Draw(Canvas canvas)
    {
        canvas.Box(Area, TrackStyle);
        DrawFill(canvas, Gain, Boxes.GreenFill);
        DrawFill(canvas, Fill, FillStyle);
    }

    private void DrawFill(Canvas canvas, float share, in BoxStyle style)
    {
        if (!(share > 0))
            return;
        var inner = Area.Grown(Bounds.Height >= 20 ? -2 : 0);
        // The least bit of progress is a whole dot.
        var width = float.Lerp(inner.Height, inner.Width, Math.Min(share, 1));
        canvas.Box(inner with { X = IsReversed ? inner.Right - width : inner.X, Width = width }, style);
    }
}
