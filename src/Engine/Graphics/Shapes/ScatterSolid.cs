namespace Vantaro.Engine;

/// <summary>Balls spread evenly over an egg, as curls are over a head.</summary>
public sealed record ScatterSolid : Solid
{
    private const float GoldenAngle = 2.399963f;
    private const float GoldenRatio = 1.618034f;

    /// <summary>The name of the egg.</summary>
    public required string On { get; init; }

    /// <summary>The name of a solid: only balls whose middle lies inside it are kept.</summary>
    public required string Within { get; init; }

    /// <summary>How many would cover the whole egg.</summary>
    public required int Count { get; init; }

    public required float SmallestRadius { get; init; }
    public required float LargestRadius { get; init; }

    protected override DistanceField BuildPlain(SolidLibrary library)
    {
        var egg = (EggSolid)library[On];
        var region = library.Build(Within);
        var balls = Enumerable.Range(0, Count)
            .Select(i => new Vector4(egg.PointAbove(Direction(i), 0), float.Lerp(SmallestRadius, LargestRadius, i * i * GoldenRatio % 1)))
            .Where(ball => region.DistanceTo(ball.AsVector3()) < 0);
        return new GroupField([.. balls.Select(ball => new GroupField.Member(new LimbField([ball]), SolidMode.Add, Blend))]);
    }

    /// <summary>Winds from the top down, like the seeds of a sunflower.</summary>
    private Vector3 Direction(int index)
    {
        var height = 1 - 2 * (index + 0.5f) / Count;
        var width = MathF.Sqrt(1 - height * height);
        var (sine, cosine) = MathF.SinCos(index * GoldenAngle);
        return new Vector3(width * cosine, height, width * sine);
    }
}
