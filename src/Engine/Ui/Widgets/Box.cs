namespace Vantaro.Engine;

/// <summary>A rounded box that other widgets can stand on.</summary>
public class Box(BoxStyle style) : Widget
{
    public BoxStyle Style { get; set; } = style;

    protected override void Draw(Canvas canvas) => canvas.Box(Area, Style);
}

/// <summary>A widget whose look is drawn by a method, given the canvas and the widget's area.</summary>
public sealed class Drawing(Action<Canvas, Rect> draw) : Widget
{
    protected override void Draw(Canvas canvas) => draw(canvas, Area);
}
