namespace Vantaro;

/// <summary>Two tiers of rows round a rectangle with round corners, in eight blocks: sides and corners in turn.</summary>
public sealed record StandsLayout
{
    public const int Blocks = 8;

    public required Vector2 HalfSize { get; init; }
    public required float CornerRadius { get; init; }

    /// <summary>High enough for the lowest ribbon to be read over the boards.</summary>
    public required float FrontHeight { get; init; }

    public required int Rows { get; init; }
    public required int LowerRows { get; init; }
    public required float RowDepth { get; init; }
    public required float RowHeight { get; init; }
    public required float RibbonHeight { get; init; }
    public required float SeatWidth { get; init; }
    public required float AisleWidth { get; init; }

    /// <summary>How far behind the front of the stands a row begins. The row after the last one is the back wall.</summary>
    public float DepthOf(int row) => row * RowDepth;

    /// <summary>The height of the parapet in front of a row. One that carries a ribbon rises above the heads before it.</summary>
    public float HeightOf(int row)
    {
        var ribbonsBelow = (row >= LowerRows ? 1 : 0) + (row >= Rows ? 1 : 0);
        return FrontHeight + row * RowHeight + ribbonsBelow * (RibbonHeight + 0.3f);
    }

    public float LengthOf(int block, float depth)
        => IsCorner(block) ? MathF.PI / 2 * (CornerRadius + depth) : 2 * ((block % 4 == 0 ? HalfSize.X : HalfSize.Y) - CornerRadius);

    public static bool IsCorner(int block) => block % 2 == 1;

    /// <summary>A place on the floor, a share of the way along a block: from left to right for who looks at it from the court.</summary>
    public (Vector3 Place, Vector3 Inward) At(int block, float share, float depth)
    {
        var side = block / 2;
        var (sine, cosine) = float.SinCosPi((side + (IsCorner(block) ? share : 0)) / 2);
        var outward = new Vector3(sine, 0, cosine);
        var pivot = IsCorner(block) ? PivotAfter(side) : Vector3.Lerp(PivotAfter((side + 3) % 4), PivotAfter(side), share);
        return (pivot + outward * (CornerRadius + depth), -outward);
    }

    /// <summary>The seats of a row within a block. Each block keeps half an aisle free at both of its ends.</summary>
    public IEnumerable<(Vector3 Place, Vector3 Inward)> SeatsOf(int block, int row)
    {
        var length = LengthOf(block, DepthOf(row));
        var count = (int)((length - AisleWidth) / SeatWidth) - (IsCorner(block) ? 0 : row % 2);
        for (var seat = 0; seat < count; seat++)
        {
            var (place, inward) = At(block, 0.5f + (seat - (count - 1) / 2f) * SeatWidth / length, DepthOf(row));
            yield return (place with { Y = HeightOf(row) }, inward);
        }
    }

    /// <summary>The lamps are over the court: the further up a row is, the darker.</summary>
    public float BrightnessOf(int row) => float.Lerp(1, 0.42f, (float)row / Rows);

    private Vector3 PivotAfter(int side)
        => new((HalfSize.X - CornerRadius) * (side < 2 ? 1 : -1), 0, (HalfSize.Y - CornerRadius) * (side is 0 or 3 ? 1 : -1));
}
