namespace Vantaro;

/// <summary>One thing that a style class sets. A kind that doesn't suit the widget leaves it alone.</summary>
public sealed record StyleProperty
{
    public enum PropertyType
    {
        Color,

        /// <summary>A sprite's picture, or a button's icon.</summary>
        Sprite,

        /// <summary>A label's edge: its colour, and as a vector its width and its drop. Zero is none.</summary>
        LabelEffect,
        UseGradient,
        Size,

        /// <summary>The offset from where the layout puts the widget.</summary>
        LocalPosition,
        Active,

        /// <summary>Whether a control can be used.</summary>
        Enable,
        Pivot,

        /// <summary>Changes nothing: none of the typefaces has a slant.</summary>
        FontSlant,
        ButtonKind,
    }

    public required PropertyType Type { get; init; }
    public Color ColorValue { get; init; } = Color.White;
    public Vector2 Vector2Value { get; init; }
    public bool BoolValue { get; init; }

    /// <summary>Of a sprite or a kind of button.</summary>
    public string NameValue { get; init; } = "";

    public void ApplyTo(Widget widget)
    {
        switch (Type, widget)
        {
            case (PropertyType.Color, _):
                widget.Color = ColorValue;
                break;
            case (PropertyType.Sprite, Sprite sprite):
                sprite.SpriteName = NameValue;
                break;
            case (PropertyType.Sprite, Button button):
                button.Icon = NameValue;
                break;
            case (PropertyType.LabelEffect, Label label):
                label.Style = label.Style.Outlined(ColorValue, Vector2Value.X, Vector2Value.Y);
                break;
            case (PropertyType.UseGradient, Label label):
                label.Style = label.Style with { HasGradient = BoolValue };
                break;
            case (PropertyType.Size, _):
                Resize(widget, Vector2.Truncate(Vector2Value));
                break;
            case (PropertyType.LocalPosition, _):
                widget.Offset = Vector2Value;
                break;
            case (PropertyType.Active, _):
                widget.IsVisible = BoolValue;
                break;
            case (PropertyType.Enable, Control control):
                control.IsEnabled = BoolValue;
                break;
            case (PropertyType.Pivot, _):
                widget.Pivot = Vector2Value;
                break;
            case (PropertyType.ButtonKind, Button button):
                button.Kind = ButtonKind.Named(NameValue) ?? throw new InvalidDataException($"There is no kind of button \"{NameValue}\".");
                break;
        }
    }

    private static void Resize(Widget widget, Vector2 size)
    {
        widget.Size = size;
        if (widget.Place is { } place)
            widget.Place = place with { Rect = new Rect(place.Rect.Min + (place.Rect.Size - size) * widget.Pivot, size) };
    }
}
