namespace Vantaro;

/// <summary>Where a shot, seen from above, passes over the opponent's half of the table.</summary>
public readonly record struct TableIntersectionSearch(TableIntersectionSearch.Intersection Enter, TableIntersectionSearch.Intersection Exit)
{
    public bool IsIntersectionFound => Enter.IsSet && Exit.IsSet;

    public float OnTableLength => Vector3Ex.HorizontalDistance(Enter.Position, Exit.Position);

    /// <summary>Follows a ray over the half on the given side, which begins <paramref name="minZ"/> behind the net.</summary>
    public static TableIntersectionSearch FindIntersectionsWithTable(Vector3 start, Vector3 direction, float opponentTableSide, float minZ)
    {
        var side = MathEx.Sign(opponentTableSide);
        direction = direction.Normalized();
        ReadOnlySpan<Vector3?> crossings =
        [
            CrossingWithZ(start, direction, side * minZ),
            CrossingWithZ(start, direction, side * Table.HalfLength),
            CrossingWithX(start, direction, -Table.HalfWidth),
            CrossingWithX(start, direction, Table.HalfWidth),
        ];

        TableIntersectionSearch found = default;
        foreach (var crossing in crossings)
        {
            if (crossing is { } point && Table.IsPosOnTable(point) && side * point.Z >= Math.Abs(minZ))
                found = found.Add(new(true, point, Math.Abs(point.Z - start.Z)));
        }
        return found;
    }

    /// <summary>The directions from a position to the middles of the left and the right edge of that area, on the floor.</summary>
    public static Vector3Range GetHorizontalDirectionRange(Vector3 position, float opponentTableSide, float minZ)
    {
        var near = MathEx.Sign(opponentTableSide) * Math.Abs(minZ);
        var far = MathEx.Sign(opponentTableSide) * Table.HalfLength;
        Span<Vector3> directions =
        [
            Towards(-Table.HalfWidth, near), Towards(-Table.HalfWidth, far),
            Towards(Table.HalfWidth, near), Towards(Table.HalfWidth, far),
        ];
        directions.Sort(static (a, b) => a.X.CompareTo(b.X));
        return new((directions[0] + directions[1]) / 2, (directions[2] + directions[3]) / 2);

        Vector3 Towards(float x, float z) => (new Vector3(x, 0, z) - position).Normalized();
    }

    private static Vector3? CrossingWithZ(Vector3 start, Vector3 direction, float z)
        => IsAhead(z - start.Z, direction.Z) ? new(start.X + (z - start.Z) * direction.X / direction.Z, 0, z) : null;

    private static Vector3? CrossingWithX(Vector3 start, Vector3 direction, float x)
        => IsAhead(x - start.X, direction.X) ? new(x, 0, start.Z + (x - start.X) * direction.Z / direction.X) : null;

    private static bool IsAhead(float distance, float direction)
        => direction != 0 && (distance == 0 || MathEx.Sign(distance) == MathEx.Sign(direction));

    private TableIntersectionSearch Add(Intersection crossing) => new(
        !Enter.IsSet || crossing.Dz <= Enter.Dz ? crossing : Enter,
        !Exit.IsSet || crossing.Dz >= Exit.Dz ? crossing : Exit);

    /// <summary>A point on the floor under the edge of the area, and its distance along z from the start of the ray.</summary>
    public readonly record struct Intersection(bool IsSet, Vector3 Position, float Dz);
}
