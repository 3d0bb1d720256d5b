namespace Vantaro.Engine;

/// <summary>A curved limb that follows the surface of an egg, as a lock of hair lies on a skull.</summary>
public sealed record StrandSolid : Solid
{
    /// <summary>The name of the egg.</summary>
    public required string On { get; init; }

    /// <summary>
    /// Each point is: degrees around (0 in front, 90 at positive x), degrees up (90 on top, more goes on over the top),
    /// how far the strand's outside stands off the egg, and its radius.
    /// </summary>
    public required ImmutableArray<Vector4> Path { get; init; }

    /// <summary>With more than one, each further strand is turned on by <see cref="StepDegrees"/>.</summary>
    public int Count { get; init; } = 1;

    public float StepDegrees { get; init; }

    protected override DistanceField BuildPlain(SolidLibrary library)
    {
        var egg = (EggSolid)library[On];
        var strands = Enumerable.Range(0, Count).Select(i => Lay(egg, i * StepDegrees));
        return new GroupField([.. strands.Select(strand => new GroupField.Member(strand, SolidMode.Add, Blend))]);
    }

    private LimbField Lay(EggSolid egg, float turnDegrees)
    {
        var points = Path.Select(point =>
            new Vector4(egg.PointAbove(Direction(point.X + turnDegrees, point.Y), point.Z - point.W), point.W));
        return new LimbField(LimbField.CurveThrough([.. points]));
    }

    private static Vector3 Direction(float aroundDegrees, float upDegrees)
    {
        var (aroundSine, aroundCosine) = MathF.SinCos(float.DegreesToRadians(aroundDegrees));
        var (upSine, upCosine) = MathF.SinCos(float.DegreesToRadians(upDegrees));
        return new Vector3(aroundSine * upCosine, upSine, aroundCosine * upCosine);
    }
}
