namespace Vantaro;

/// <summary>Setters that accept a missing widget, lines between points, and the ways to line a list up with one of its items.</summary>
public static class UITools
{
    public static void SetActive(Widget? widget, bool active) => widget?.IsVisible = active;

    public static void SetActive(Component? component, bool active) => component?.IsEnabled = active;

    public static void ChangeText(Label? label, string? text) => label?.Text = text ?? "";

    /// <summary>Makes a new text only when the number has changed, so it may be called in every frame.</summary>
    public static void ChangeText(Label? label, long number)
    {
        Span<char> digits = stackalloc char[20];
        number.TryFormat(digits, out var length);
        if (label is not null && !digits[..length].SequenceEqual(label.Text))
            label.Text = new string(digits[..length]);
    }

    public static void ChangeSprite(Sprite? sprite, string? spriteName) => sprite?.SpriteName = spriteName ?? "";

    public static void ChangeStyle(UIStyledItem? item, string styleName) => item?.SetStyle(styleName);

    /// <summary>Has the widget wear a class of the style sheet from now on.</summary>
    public static void ChangeStyle(Widget? widget, string styleName)
        => ChangeStyle(widget is null ? null : UIStyledItem.Of(widget), styleName);

    public static void SetColor(Widget? widget, Color color) => widget?.Color = color;

    /// <param name="screenPosition">In pixels.</param>
    public static void SetScreenPosition(Widget? widget, Vector2 screenPosition)
    {
        if (widget?.Ui is { } ui)
            widget.MoveToScreenPoint(screenPosition / ui.PixelsPerUnit);
    }

    /// <summary>As <see cref="LineLocalSpace"/>, between two points of the screen.</summary>
    public static void Line(Widget line, Vector2 start, Vector2 end)
        => LineLocalSpace(line, line.Parent?.ToLocal(start) ?? start, line.Parent?.ToLocal(end) ?? end);

    /// <summary>Stretches an upright widget from one point of its parent to another. It keeps its width.</summary>
    public static void LineLocalSpace(Widget line, Vector2 start, Vector2 end)
    {
        var width = line.Place?.Rect.Width ?? line.Size.X;
        var length = MathF.Round(Vector2.Distance(start, end));
        line.At(start.X - width / 2, start.Y - length, width, length, Hang.TopLeft);
        line.Pivot = new Vector2(0.5f, 1);
        line.Rotation = MathF.Atan2(end.X - start.X, start.Y - end.Y);
    }

    // A scroll view lays itself out before it moves, so one call is enough, even on a list that was just filled.
    public static void CenterOnScroll(Widget? target, ScrollView? scrollView, bool atOnce = false)
        => AlignOnScroll(target, scrollView, ScrollAxis.Horizontal, Align.Center, 0, atOnce);

    public static void AlignToLeftOnScroll(Widget? target, ScrollView? scrollView, float padding = 0, bool atOnce = false)
        => AlignOnScroll(target, scrollView, ScrollAxis.Horizontal, Align.Start, padding, atOnce);

    public static void AlignToRightOnScroll(Widget? target, ScrollView? scrollView, float padding = 0, bool atOnce = false)
        => AlignOnScroll(target, scrollView, ScrollAxis.Horizontal, Align.End, padding, atOnce);

    public static void AlignToTopOnScroll(Widget? target, ScrollView? scrollView, float padding = 0, bool atOnce = false)
        => AlignOnScroll(target, scrollView, ScrollAxis.Vertical, Align.Start, padding, atOnce);

    public static void AlignToBottomOnScroll(Widget? target, ScrollView? scrollView, float padding = 0, bool atOnce = false)
        => AlignOnScroll(target, scrollView, ScrollAxis.Vertical, Align.End, padding, atOnce);

    private static void AlignOnScroll(Widget? target, ScrollView? scrollView, ScrollAxis axis, Align align, float padding, bool atOnce)
    {
        if (target is not null && scrollView is not null && (scrollView.Axis == axis || align == Align.Center))
            scrollView.ScrollTo(target, align, padding, atOnce);
    }
}
