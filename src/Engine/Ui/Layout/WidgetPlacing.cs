namespace Vantaro.Engine;

/// <summary>Says in one expression where a widget lies and what it holds.</summary>
public static class WidgetPlacing
{
    /// <summary>Puts it at a place in its parent. On a whole screen that is the place in a 1280 x 720 picture.</summary>
    public static T At<T>(this T widget, float x, float y, float width, float height, Hang hang = Hang.Middle) where T : Widget
    {
        widget.Place = new Place(new Rect(x, y, width, height), hang);
        return widget;
    }

    /// <summary>As <see cref="At"/>, with the place of its middle.</summary>
    public static T Around<T>(this T widget, float x, float y, float width, float height, Hang hang = Hang.Middle) where T : Widget
        => widget.At(x - width / 2, y - height / 2, width, height, hang);

    /// <summary>Fixes its size in a row, column or grid, or in the middle of any other parent. 0 leaves that direction free.</summary>
    public static T Sized<T>(this T widget, float width, float height) where T : Widget
    {
        widget.Size = new Vector2(width, height);
        return widget;
    }

    public static T Sized<T>(this T widget, float side) where T : Widget => widget.Sized(side, side);

    /// <summary>Lets it take the room that is left in its row or column.</summary>
    public static T Growing<T>(this T widget, float share = 1) where T : Widget
    {
        widget.Grow = share;
        return widget;
    }

    public static T Padded<T>(this T widget, float sides, float ends) where T : Widget
    {
        widget.Padding = new Edges(sides, ends);
        return widget;
    }

    public static T Named<T>(this T widget, string name) where T : Widget
    {
        widget.Name = name;
        return widget;
    }

    public static T Hidden<T>(this T widget) where T : Widget
    {
        widget.IsVisible = false;
        return widget;
    }

    public static T With<T>(this T widget, IEnumerable<Widget> children) where T : Widget => widget.With(children.ToArray());

    public static T With<T>(this T widget, params Widget[] children) where T : Widget
    {
        foreach (var child in children)
            widget.Add(child);
        return widget;
    }
}
