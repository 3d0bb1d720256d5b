namespace Vantaro;

/// <summary>A white bubble: somebody's voice. Its tail runs from the nearest side to a point outside.</summary>
public class SpeechBubble(Vector2 tip, float radius = 24) : Box(Boxes.White.Rounded(radius))
{
    /// <summary>Where the tail ends, in the bubble's own area.</summary>
    public Vector2 Tip { get; set; } = tip;

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        var isAtSide = Tip.X < 0 || Tip.X > Bounds.Width;
        var half = Math.Min(24, (isAtSide ? Bounds.Height : Bounds.Width) / 6);
        var spread = isAtSide ? new Vector2(0, half) : new Vector2(half, 0);
        var clearance = new Vector2(2) + spread / half * (half + Style.Radius);
        var root = Vector2.Min(Vector2.Max(Tip, clearance), Bounds.Size - clearance);
        canvas.Polygon([root - spread, root + spread, Tip], Color.Lerp(Style.Top, Style.Bottom, root.Y / Bounds.Height));
    }
}
