using System.Runtime.CompilerServices;

namespace Vantaro.Engine;

/// <summary>Everything on one side of a plane. It is endless, so it serves only to carve and to clip.</summary>
public sealed record HalfSpaceSolid : Solid
{
    public required Vector3 From { get; init; }

    /// <summary>Points into the solid.</summary>
    public required Vector3 Towards { get; init; }

    protected override DistanceField BuildPlain(SolidLibrary library) => new HalfSpaceField(From, Vector3.Normalize(Towards));

    private sealed class HalfSpaceField(Vector3 origin, Vector3 inwards) : DistanceField(FieldBounds.Endless)
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public override float DistanceTo(Vector3 point) => Vector3.Dot(origin - point, inwards);
    }
}
