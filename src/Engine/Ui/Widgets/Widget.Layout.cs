namespace Vantaro.Engine;

public partial class Widget
{
    private Vector2 designedSize;
    private Matrix3x2 childrenToScreen = Matrix3x2.Identity;

    public Place? Place { get; set; }

    /// <summary>The size of a widget without a place. A direction that is 0 is left to the parent.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Its share of the room that is left in its row or column.</summary>
    public float Grow { get; set; }

    /// <summary>Kept free around the children that have no place.</summary>
    public Edges Padding { get; set; }

    /// <summary>
    /// Moves it from where the layout put it. Like scale and rotation it takes the children along and disturbs no neighbour.
    /// </summary>
    public Vector2 Offset { get; set; }

    public float Scale { get; set; } = 1;

    /// <summary>A further scale for each direction; -1 mirrors.</summary>
    public Vector2 Stretch { get; set; } = Vector2.One;

    /// <summary>Clockwise.</summary>
    public float Rotation { get; set; }

    /// <summary>What scale and rotation turn about, in shares of its size.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>Where the last layout put it in its parent.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>Its own rectangle, from (0, 0).</summary>
    public Rect Area => new(0, 0, Bounds.Width, Bounds.Height);

    public Matrix3x2 ToScreen { get; private set; } = Matrix3x2.Identity;

    /// <summary>Where it is seen on the screen, in interface units.</summary>
    public Rect ScreenRect => Area.Transformed(ToScreen);

    internal bool IsInFlow => IsVisible && Place is null;

    /// <summary>Moves all children, as scrolling or a button that is pressed down does.</summary>
    protected virtual Vector2 ContentOffset => Vector2.Zero;

    /// <summary>A scale that comes from the widget's own state and leaves <see cref="Scale"/> to its user.</summary>
    protected virtual float StateScale => 1;

    public Vector2 ToLocal(Vector2 screenPoint)
        => Matrix3x2.Invert(ToScreen, out var inverse) ? Vector2.Transform(screenPoint, inverse) : new Vector2(float.MinValue);

    /// <summary>Sets the offset so that its pivot lies on a point of the screen.</summary>
    public void MoveToScreenPoint(Vector2 point)
    {
        var inParent = Parent is null ? point : Parent.ToLocal(point) - Parent.ContentOffset;
        Offset = inParent - Bounds.Min - Bounds.Size * Pivot;
    }

    /// <summary>The size that it asks for in a row, column, grid or scroll view.</summary>
    public Vector2 Measure(float availableWidth)
        => Size is { X: > 0, Y: > 0 } ? Size : SizeOr(MeasureContent(Size.X > 0 ? Size.X : availableWidth));

    /// <summary>For layouts: gives the widget its rectangle in the parent, and lays out its children.</summary>
    public void Arrange(Rect bounds) => Arrange(bounds, bounds.Size);

    internal Vector2 SizeOr(Vector2 otherwise) => new(Size.X > 0 ? Size.X : otherwise.X, Size.Y > 0 ? Size.Y : otherwise.Y);

    protected virtual Vector2 MeasureContent(float availableWidth)
    {
        var size = Vector2.Zero;
        foreach (var child in children)
        {
            if (child.IsVisible)
                size = Vector2.Max(size, child.Place?.Rect.Max ?? child.Measure(availableWidth - Padding.Total.X) + Padding.Total);
        }
        return size;
    }

    protected virtual void ArrangeChildren()
    {
        foreach (var child in children)
            ArrangeFreely(child);
    }

    protected void ArrangeFreely(Widget child)
        => child.ArrangeIn(child.Place is null ? Area.Inset(Padding) : Area, Bounds.Size - designedSize);

    /// <param name="extra">By how much the room is larger than designed.</param>
    internal void ArrangeIn(Rect room, Vector2 extra)
    {
        if (!IsVisible)
            return;
        if (Place is { } place)
            Arrange(place.Resolve(extra), place.Rect.Size);
        else
            Arrange(Rect.Around(room.Center, SizeOr(room.Size)), SizeOr(room.Size - extra));
    }

    private void Arrange(Rect bounds, Vector2 designed)
    {
        Bounds = bounds;
        designedSize = designed;
        ToScreen = LocalMatrix() * (Parent?.childrenToScreen ?? Matrix3x2.Identity);
        childrenToScreen = Matrix3x2.CreateTranslation(ContentOffset) * ToScreen;
        ArrangeChildren();
    }

    private Matrix3x2 LocalMatrix()
    {
        var move = Matrix3x2.CreateTranslation(Bounds.Min + Offset + slideFrom * slideLeft);
        var scale = Stretch * Scale * StateScale;
        if (scale == Vector2.One && Rotation == 0)
            return move;
        var pivot = Bounds.Size * Pivot;
        return Matrix3x2.CreateScale(scale, pivot) * Matrix3x2.CreateRotation(Rotation, pivot) * move;
    }
}
