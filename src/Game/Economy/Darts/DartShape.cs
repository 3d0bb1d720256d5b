namespace Vantaro;

/// <summary>The shape of a dart's part: an outline of radii along z, turned all round or cut out as flat fins.</summary>
public sealed record DartShape
{
    public required ImmutableArray<Vector2> Outline { get; init; }

    /// <summary>0 for a round part.</summary>
    public int Fins { get; init; }

    public Mesh BuildMesh()
    {
        var builder = new MeshBuilder();
        if (Fins == 0)
            builder.Lathe(Vector3.Zero, Vector3.UnitZ, Outline.AsSpan());
        for (var fin = 0; fin < Fins; fin++)
        {
            builder.Placement = Matrix4x4.CreateRotationZ(MathF.Tau * fin / Fins);
            builder.Sheet(1, Outline.Length - 1, (outwards, along) =>
            {
                var edge = Outline[(int)MathF.Round(along * (Outline.Length - 1))];
                return (new Vector3(edge.X * outwards, 0, edge.Y), Vector3.UnitY, new Vector2(along, outwards));
            });
        }
        return builder.Build();
    }
}
