namespace Vantaro;

/// <summary>A target on the far half. Places on the table are (across, along) from the middle of the net.</summary>
public sealed record HighlightDefinition
{
    public Vector2 PositionOnTable { get; init; }
    public float Width { get; init; }
    public float Height { get; init; }

    /// <summary>Place and size count in half widths and half lengths of the table, not in metres.</summary>
    public bool UseTableDimensions { get; init; }

    public string Text { get; init; } = "";
    public bool ShouldMove { get; init; }
    public Vector2 Speed { get; init; }

    /// <summary>The limits of its slide: across in metres, along in half lengths.</summary>
    public FloatRange XMoveRange { get; init; }
    public FloatRange YMoveRange { get; init; }

    public Vector2 RealSize => new Vector2(Width, Height) * Unit;
    public Vector2 RealPositionOnTable => PositionOnTable * Unit;

    /// <summary>Where its centre may be without a corner leaving the far half.</summary>
    public FloatRange OnTableXRange => new(-Table.HalfWidth + RealSize.X / 2, Table.HalfWidth - RealSize.X / 2);
    public FloatRange OnTableYRange => new(RealSize.Y / 2, Table.HalfLength - RealSize.Y / 2);

    private Vector2 Unit => UseTableDimensions ? new Vector2(Table.HalfWidth, Table.HalfLength) : Vector2.One;

    /// <summary>For a target that hasn't slid. Its edges count as inside.</summary>
    public bool IsPositionInside(Vector3 contact) => IsPositionInside(contact, RealPositionOnTable);

    public bool IsPositionInside(Vector3 contact, Vector2 center)
        => Math.Abs(contact.X - center.X) <= RealSize.X / 2 && Math.Abs(contact.Z - center.Y) <= RealSize.Y / 2;

    public Vector2 KeptOnTable(Vector2 center) => new(OnTableXRange.Clamp(center.X), OnTableYRange.Clamp(center.Y));
}
