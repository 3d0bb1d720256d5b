namespace Vantaro.Engine;

/// <summary>Lines up its children from left to right.</summary>
public class Row(float gap = 8, Align justify = Align.Center) : Stack(0, gap, justify);

/// <summary>Lines up its children from top to bottom.</summary>
public class Column(float gap = 8, Align justify = Align.Center) : Stack(1, gap, justify);

/// <summary>
/// Lines up its visible children; hidden ones leave no gap, and those with a place of their own stay there.
/// Across the line a child without a size is stretched.
/// </summary>
public abstract class Stack(int axis, float gap, Align justify) : Widget
{
    public float Gap { get; set; } = gap;

    /// <summary>Where the children gather along the line when none of them grows.</summary>
    public Align Justify { get; set; } = justify;

    /// <summary>Where children with a size stand across the line.</summary>
    public Align Align { get; set; } = Align.Center;

    protected override Vector2 MeasureContent(float availableWidth)
    {
        var size = Vector2.Zero;
        var count = 0;
        foreach (var child in this)
        {
            if (!child.IsInFlow)
                continue;
            var wanted = child.Measure(availableWidth - Padding.Total.X);
            size[axis] += wanted[axis];
            size[1 - axis] = Math.Max(size[1 - axis], wanted[1 - axis]);
            count++;
        }
        size[axis] += Gap * Math.Max(0, count - 1);
        return size + Padding.Total;
    }

    protected override void ArrangeChildren()
    {
        var inner = Area.Inset(Padding);
        var (free, growth, shrinkable) = Survey(inner);
        var shrink = free < 0 && shrinkable > 0 ? Math.Min(1, -free / shrinkable) : 0;
        var rest = growth > 0 ? 0 : free + shrink * shrinkable;
        var along = inner.Min[axis] + rest * Justify.Share();

        foreach (var child in this)
        {
            if (!child.IsInFlow)
            {
                ArrangeFreely(child);
                continue;
            }
            var size = child.Measure(inner.Width);
            if (child.Grow > 0)
                size[axis] = Math.Max(0, free) * child.Grow / growth;
            else if (CanShrink(child))
                size[axis] *= 1 - shrink;
            if (child.Size[1 - axis] <= 0)
                size[1 - axis] = inner.Size[1 - axis];

            var position = inner.Min + (inner.Size - size) * Align.Share();
            position[axis] = along;
            child.Arrange(new Rect(position, size));
            along += size[axis] + Gap;
        }
    }

    private (float Free, float Growth, float Shrinkable) Survey(Rect inner)
    {
        var free = inner.Size[axis] + Gap;
        var growth = 0f;
        var shrinkable = 0f;
        foreach (var child in this)
        {
            if (!child.IsInFlow)
                continue;
            var length = child.Grow > 0 ? 0 : child.Measure(inner.Width)[axis];
            free -= length + Gap;
            growth += child.Grow;
            shrinkable += CanShrink(child) ? length : 0;
        }
        return (free, growth, shrinkable);
    }

    private bool CanShrink(Widget child)
        => child.Size[axis] <= 0 && child is Label or Stack && (axis == 0 || child is Label { Wraps: true });
}
