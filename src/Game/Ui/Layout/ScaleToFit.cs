namespace Vantaro;

/// <summary>A panel that scales its content to a share of its own length along one axis.</summary>
public abstract class ScaleToFit : Widget
{
    private readonly Widget content;
    private readonly int axis;

    protected ScaleToFit(Widget content, int axis)
    {
        (this.content, this.axis) = (content, axis);
        Add(content);
    }

    /// <summary>The share of the panel that the content fills.</summary>
    public float Space { get; set; } = 0.9f;

    public bool ShrinkOnly { get; set; }

    /// <summary>Without it the content is neither scaled nor moved.</summary>
    public bool Centers { get; set; } = true;

    /// <summary>Where the content's middle lies along the axis, from the left or the top.</summary>
    protected abstract float MiddleShare { get; }

    protected override void ArrangeChildren()
    {
        var size = content.Measure(float.PositiveInfinity);
        var middle = Area.Center;
        if (Centers && size[axis] > 0)
        {
            var scale = Space * Bounds.Size[axis] / size[axis];
            content.Scale = ShrinkOnly ? Math.Min(1, scale) : scale;
            middle[axis] = Bounds.Size[axis] * MiddleShare;
        }
        content.Arrange(Rect.Around(middle, size));
    }
}

public sealed class ScaleToFitHorizontally(Widget content) : ScaleToFit(content, axis: 0)
{
    /// <summary>The share of the panel that lies to the right of the content's middle.</summary>
    public float RightPercent { get; set; } = 0.5f;

    protected override float MiddleShare => 1 - RightPercent;
}

public sealed class ScaleToFitInPanel(Widget content) : ScaleToFit(content, axis: 1)
{
    /// <summary>1 puts the content's middle on the panel's lower edge, 0 on its upper.</summary>
    public float BottomPercent { get; set; } = 0.5f;

    protected override float MiddleShare => BottomPercent;
}
