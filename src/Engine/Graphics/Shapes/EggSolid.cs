using System.Runtime.CompilerServices;

namespace Vantaro.Engine;

/// <summary>An ellipsoid.</summary>
public sealed record EggSolid : Solid
{
    public required Vector3 At { get; init; }
    public required Vector3 Radii { get; init; }

    /// <summary>The point that lies <paramref name="lift"/> above the surface in a direction from the middle.</summary>
    public Vector3 PointAbove(Vector3 direction, float lift) => At + direction * (Radii + new Vector3(lift));

    protected override DistanceField BuildPlain(SolidLibrary library) => new EggField(At, Radii);

    /// <summary>Exact on the surface and close enough near it.</summary>
    private sealed class EggField(Vector3 centre, Vector3 radii) : DistanceField(FieldBounds.Around(centre, radii))
    {
        private readonly Vector3 inverseRadii = Vector3.One / radii;
        private readonly float depth = Math.Min(radii.X, Math.Min(radii.Y, radii.Z));

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public override float DistanceTo(Vector3 point)
        {
            var scaled = (point - centre) * inverseRadii;
            var size = scaled.Length();
            var growth = (scaled * inverseRadii).Length();
            return growth < 1e-6f ? -depth : size * (size - 1) / growth;
        }
    }
}
