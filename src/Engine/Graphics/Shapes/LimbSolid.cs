using System.Runtime.CompilerServices;

namespace Vantaro.Engine;

/// <summary>A ball that changes its size while it travels along a path.</summary>
public sealed record LimbSolid : Solid
{
    /// <summary>Each point is x, y, z and the radius there. One point gives a ball.</summary>
    public required ImmutableArray<Vector4> Path { get; init; }

    /// <summary>Curves through the points; otherwise the limb runs straight from one to the next.</summary>
    public bool Curve { get; init; }

    protected override DistanceField BuildPlain(SolidLibrary library)
        => new LimbField(Curve ? LimbField.CurveThrough([.. Path]) : [.. Path]);
}

internal sealed class LimbField(Vector4[] path) : DistanceField(BoundsOf(path))
{
    private const int StepsBetweenPoints = 4;

    private readonly Piece[] pieces =
        [.. Enumerable.Range(0, Math.Max(path.Length - 1, 1)).Select(i => new Piece(path[i], path[Math.Min(i + 1, path.Length - 1)]))];

    /// <summary>A Catmull-Rom curve as a longer list of points.</summary>
    public static Vector4[] CurveThrough(Vector4[] points)
    {
        var curve = new List<Vector4> { points[0] };
        for (var i = 0; i + 1 < points.Length; i++)
        {
            var (from, to) = (points[i], points[i + 1]);
            var leaving = i > 0 ? (to - points[i - 1]) / 2 : to - from;
            var arriving = i + 2 < points.Length ? (points[i + 2] - from) / 2 : to - from;
            for (var step = 1; step <= StepsBetweenPoints; step++)
            {
                var t = (float)step / StepsBetweenPoints;
                curve.Add(Vector4.Lerp(from, to, t * t * (3 - 2 * t)) + t * (1 - t) * ((1 - t) * leaving - t * arriving));
            }
        }
        return [.. curve];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override float DistanceTo(Vector3 point)
    {
        var distance = float.MaxValue;
        foreach (ref readonly var piece in pieces.AsSpan())
            distance = float.MinNative(distance, piece.DistanceTo(point));
        return distance;
    }

    private static FieldBounds BoundsOf(Vector4[] path)
        => path.Select(point => FieldBounds.Around(point.AsVector3(), new Vector3(point.W))).Aggregate((all, next) => all.Union(next));

    /// <summary>A cone with round ends that meet its side without a crease.</summary>
    private readonly struct Piece
    {
        private readonly Vector3 start;
        private readonly Vector3 direction;
        private readonly float length;
        private readonly float radius;
        private readonly float widening;
        private readonly float lean;

        public Piece(Vector4 from, Vector4 to)
        {
            var way = (to - from).AsVector3();
            start = from.AsVector3();
            length = Math.Max(way.Length(), 1e-6f);
            direction = way / length;
            radius = from.W;
            widening = (to.W - from.W) / length;
            lean = widening / MathF.Sqrt(Math.Max(1 - widening * widening, 0.01f));
        }

        public float DistanceTo(Vector3 point)
        {
            var offset = point - start;
            var along = Vector3.Dot(offset, direction);
            var squaredAside = float.MaxNative(offset.LengthSquared() - along * along, 0);
            // The nearest ball of a widening cone lies a little towards its thick end.
            var nearest = float.ClampNative(along + lean * MathF.Sqrt(squaredAside), 0, length);
            return MathF.Sqrt(squaredAside + (along - nearest) * (along - nearest)) - radius - widening * nearest;
        }
    }
}
