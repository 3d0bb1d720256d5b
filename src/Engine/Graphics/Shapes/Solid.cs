using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;

namespace Vantaro.Engine;

/// <summary>The description of a rounded solid as it stands in a content file. "is" names the kind and comes first.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "is")]
[JsonDerivedType(typeof(EggSolid), "egg")]
[JsonDerivedType(typeof(LimbSolid), "limb")]
[JsonDerivedType(typeof(HalfSpaceSolid), "half")]
[JsonDerivedType(typeof(StrandSolid), "strand")]
[JsonDerivedType(typeof(ScatterSolid), "scatter")]
[JsonDerivedType(typeof(GroupSolid), "group")]
[JsonDerivedType(typeof(NamedSolid), "named")]
public abstract record Solid
{
    /// <summary>What this solid does to those before it in its group.</summary>
    public SolidMode Mode { get; init; }

    /// <summary>The width over which the seam with them is rounded. Less than one and a half cells of the mesh looks ragged.</summary>
    public float Blend { get; init; }

    /// <summary>Moves the surface outwards, as cloth lies over a body.</summary>
    public float Grow { get; init; }

    /// <summary>What lies at positive x is repeated at negative x.</summary>
    public bool Mirror { get; init; }

    public DistanceField Build(SolidLibrary library)
    {
        var field = BuildPlain(library);
        if (Grow != 0)
            field = new GrownField(field, Grow);
        return Mirror ? new MirroredField(field) : field;
    }

    protected abstract DistanceField BuildPlain(SolidLibrary library);

    private sealed class GrownField(DistanceField inner, float margin) : DistanceField(inner.Bounds.Grown(Math.Max(margin, 0)))
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public override float DistanceTo(Vector3 point) => inner.DistanceTo(point) - margin;
    }

    private sealed class MirroredField(DistanceField inner)
        : DistanceField(inner.Bounds with { Min = inner.Bounds.Min with { X = -inner.Bounds.Max.X } })
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public override float DistanceTo(Vector3 point) => inner.DistanceTo(point with { X = Math.Abs(point.X) });
    }
}

public enum SolidMode
{
    Add,

    /// <summary>Takes away what lies inside it.</summary>
    Carve,

    /// <summary>Keeps only what lies inside it.</summary>
    Clip,
}
