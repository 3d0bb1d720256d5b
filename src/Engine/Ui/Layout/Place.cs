namespace Vantaro.Engine;

/// <summary>
/// The edges that a placed widget keeps its distance to when its parent is larger than designed. Opposite ones stretch it.
/// </summary>
[Flags]
public enum Hang
{
    Middle = 0,
    Left = 1,
    Right = 2,
    Top = 4,
    Bottom = 8,
    TopLeft = Top | Left,
    TopRight = Top | Right,
    BottomLeft = Bottom | Left,
    BottomRight = Bottom | Right,
    Wide = Left | Right,
    Tall = Top | Bottom,
    All = Wide | Tall,
}

public enum Align
{
    Start,
    Center,
    End,
}

/// <summary>Where a widget lies in its parent at the designed size, which for a whole screen is 1280 x 720.</summary>
public readonly record struct Place(Rect Rect, Hang Hang = Hang.Middle)
{
    /// <summary>The rectangle in a parent that is larger than designed by <paramref name="extra"/>.</summary>
    public Rect Resolve(Vector2 extra)
    {
        var start = new Vector2(Share(Hang.Left, Hang.Right), Share(Hang.Top, Hang.Bottom));
        var end = Vector2.One - new Vector2(Share(Hang.Right, Hang.Left), Share(Hang.Bottom, Hang.Top));
        return Rect.Between(Rect.Min + extra * start, Rect.Max + extra * end);
    }

    private float Share(Hang own, Hang opposite)
    {
        if ((Hang & own) != 0)
            return 0;
        return (Hang & opposite) != 0 ? 1 : 0.5f;
    }
}

public static class AlignExtensions
{
    /// <summary>How much of the free room lies before the aligned thing.</summary>
    public static float Share(this Align align) => (int)align / 2f;
}
