namespace Vantaro.Engine;

/// <summary>An icon or a flag, as large as fits. White icons take the widget's colour. An empty name shows nothing.</summary>
public class Sprite(string spriteName = "") : Widget
{
    private string? checkedName;

    public string SpriteName { get; set; } = spriteName;

    /// <summary>Fills its area, whatever the shape.</summary>
    public bool IsStretched { get; set; }

    /// <summary>Makes it a nine-slice: these borders, in the icon's own 64 units, keep their shape while the middle stretches.</summary>
    public Edges? Borders { get; set; }

    /// <summary>Interface units for one unit of a nine-slice's borders.</summary>
    public float BorderScale { get; set; } = 1;

    /// <summary>The colour of a copy that lies 2 lower, behind it.</summary>
    public Color DropColor { get; set; }

    private SpriteShape? Shape
    {
        get
        {
            // Looked up during the layout, so that a wrong name also throws in a game without a window.
            if (checkedName != SpriteName && Ui is { } ui)
            {
                field = SpriteName.Length > 0 ? ui.Sprites.Get(SpriteName) : null;
                checkedName = SpriteName;
            }
            return field;
        }
    }

    /// <summary>Where the picture lies in the area.</summary>
    protected Rect Frame => IsStretched || Borders is not null || Shape is null ? Area : Shape.FitInto(Area);

    protected override Vector2 MeasureContent(float availableWidth)
    {
        var natural = Shape?.Size ?? Vector2.Zero;
        if (Shape is null || Size == Vector2.Zero)
            return natural;
        return natural * Math.Max(Size.X / natural.X, Size.Y / natural.Y);
    }

    protected override void ArrangeChildren()
    {
        _ = Shape;
        base.ArrangeChildren();
    }

    protected override void Draw(Canvas canvas)
    {
        if (Shape is not { } shape)
            return;
        if (Borders is { } borders)
        {
            canvas.NineSlice(shape, Area, borders, BorderScale, Color.White);
            return;
        }
        if (DropColor.A > 0)
            canvas.Sprite(shape, Frame.Moved(0, 2), DropColor);
        canvas.Sprite(shape, Frame, Color.White);
    }
}
