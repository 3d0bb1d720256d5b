/*
 * Builds the stands from the measures in StandsLayout, with one mesh of rows and one of ribbons
 * for each block. BuildBlock goes outwards from the walkway over the rows to the back wall, and
 * nearly every surface is a band that AddBand bends along the block. Layout.At gives places for
 * bands, aisle lights and ribbons alike, so they follow the same curve and neighbouring blocks
 * meet. Brightness and trim travel in the vertex colour through Shade, which is why colours here
 * are not real colours.
 */
namespace Vantaro;

/// <summary>Rows, seats and lit ribbons. Each block is a mesh of its own, so that those behind the camera cost nothing.</summary>
public sealed class Stands(Material walls) : Scenery
{
    private const float WallHeight = 16;

    /// <summary>Lengths of its painting a second. Only the upper ribbons run: behind the ball nothing should move.</summary>
    private const float RibbonSpeed = 0.05f;

    public Material Ribbons { get; } = new("sign") { CastsShadow = false };

    private StandsLayout Layout => Config.Stands;

    protected override void OnCreate()
    {
        foreach (var block in Enumerable.Range(0, StandsLayout.Blocks))
        {
            Show($"stands {block}", () => BuildBlock(block), walls);
            Show($"ribbons {block}", () => BuildRibbons(block), Ribbons);
        }
    }

    /// <summary>A colour for the surface "building".</summary>
    public static Color Shade(float brightness, float trim = 0) => new(brightness, trim, 0);

    private Mesh BuildBlock(int block)
    {
        var builder = new MeshBuilder().Paint(Shade(1.1f));
        // The walkway reaches in under the court's mat.
        AddBand(builder, block, new(-Layout.CornerRadius, -0.02f), new(0, -0.02f));
        for (var row = 0; row < Layout.Rows; row++)
            AddRow(builder, block, row);

        // Starts 0.1 below the last row's floor, which lies 0.3 under its parapet, so that no gap
        // shows between them.
        var wallFoot = new Vector2(Layout.DepthOf(Layout.Rows), Layout.HeightOf(Layout.Rows - 1) - 0.4f);
        builder.Paint(Shade(0.3f));
        AddBand(builder, block, wallFoot, wallFoot with { Y = WallHeight });
        return builder.Build();
    }

    private void AddRow(MeshBuilder builder, int block, int row)
    {
        const float parapet = 0.07f;
        const float legRoom = 0.3f;
        var top = new Vector2(Layout.DepthOf(row), Layout.HeightOf(row));
        var brightness = Layout.BrightnessOf(row);
        // The front of a row starts at the floor of the row before it, or at the walkway's height
        // for the first, so the steps close up.
        var foot = row == 0 ? -0.02f : Layout.HeightOf(row - 1) - legRoom;

        builder.Paint(Shade(1.1f * brightness, trim: 0.1f));
        AddBand(builder, block, top with { Y = foot }, top);
        builder.Paint(Shade(1.3f * brightness, trim: 0.6f));
        AddBand(builder, block, top, top + new Vector2(parapet, 0));
        builder.Paint(Shade(0.6f * brightness));
        AddBand(builder, block, top - new Vector2(0, legRoom), top + new Vector2(Layout.RowDepth, -legRoom));

        builder.Paint(Shade(1.1f * brightness, trim: 1));
        foreach (var (place, inward) in Layout.SeatsOf(block, row))
            AddSeatBack(builder, place - inward * 0.55f, inward);

        // Share 0 is the start of the block, where SeatsOf leaves half an aisle free. The light
        // stands 1 cm before the row's front, clear of its surface.
        var (aisle, toCourt) = Layout.At(block, 0, top.X - 0.01f);
        builder.Paint(Shade(1, trim: 1), glow: 5 * brightness)
            .Quad(aisle with { Y = top.Y - 0.02f }, Vector3.Cross(toCourt, Vector3.UnitY) * 0.22f, Vector3.UnitY * 0.015f);
    }

    private static void AddSeatBack(MeshBuilder builder, Vector3 place, Vector3 inward)
    {
        ReadOnlySpan<Vector2> outline =
            [new(-0.2f, -0.3f), new(-0.23f, 0.13f), new(-0.15f, 0.22f), new(0.15f, 0.22f), new(0.23f, 0.13f), new(0.2f, -0.3f)];
        var right = Vector3.Cross(inward, Vector3.UnitY);
        var color = builder.Color;
        var last = 0;
        foreach (var corner in outline)
        {
            // Corners below the seat back's middle get a quarter of the brightness, so it darkens
            // downwards. The builder's own colour is put back at the end for the next seat.
            builder.Color = color with { R = color.R * (corner.Y < 0 ? 0.25f : 1) };
            last = builder.AddVertex(place + right * corner.X + Vector3.UnitY * corner.Y, inward);
        }
        // A fan round the last vertex: six corners give four triangles. It relies on the six
        // having been added one after another, with consecutive indices.
        for (var corner = 1; corner < outline.Length - 1; corner++)
            builder.AddTriangle(last, last - corner, last - corner - 1);
        builder.Color = color;
    }

    private Mesh BuildRibbons(int block)
    {
        var builder = new MeshBuilder();
        // The front, the first row of the upper tier and the back wall. HeightOf leaves room for a
        // ribbon at the latter two.
        foreach (var row in (ReadOnlySpan<int>)[0, Layout.LowerRows, Layout.Rows])
        {
            var depth = Layout.DepthOf(row) - 0.02f;
            var top = Layout.HeightOf(row) - 0.03f;
            var lengths = Enumerable.Range(0, StandsLayout.Blocks).Select(each => Layout.LengthOf(each, depth)).ToArray();
            // Rounded to whole paintings round the entire ring, so that the end meets the
            // beginning. With a ring of 100 m and a ribbon 0.8 high, 100 / 6.4 = 15.6 becomes 16
            // paintings of 6.25 m.
            var paintingsPerMetre = MathF.Round(lengths.Sum() / (Layout.RibbonHeight * Stencils.RibbonAspect)) / lengths.Sum();

            builder.Color = Shade(row == 0 ? 0.8f : 1);
            builder.Uv2 = new(row == 0 ? 0 : RibbonSpeed, 0);
            builder.Sheet(ColumnsOf(block), 1, (u, v) =>
            {
                var (place, inward) = Layout.At(block, u, depth);
                // Measured from the start of block 0 rather than of this block, so the lettering
                // runs on from one mesh to the next.
                var along = lengths[..block].Sum() + u * lengths[block];
                return (place with { Y = top - v * Layout.RibbonHeight }, inward, new(along * paintingsPerMetre, v));
            });
        }
        return builder.Build();
    }

    /// <summary>A strip along the block between two points given as depth and height. It faces the court, or the roof.</summary>
    private void AddBand(MeshBuilder builder, int block, Vector2 from, Vector2 to) => builder.Sheet(ColumnsOf(block), 1, (u, v) =>
    {
        var point = Vector2.Lerp(from, to, v);
        var (place, inward) = Layout.At(block, u, point.X);
        // Equal heights mean a floor, which faces up. The exact comparison works because callers
        // derive both heights of a floor from the same value.
        return (place with { Y = point.Y }, from.Y == to.Y ? Vector3.UnitY : inward, default);
    });

    /// <summary>
    /// Corners are arcs and need more columns to look round.
    /// </summary>
    private static int ColumnsOf(int block) => StandsLayout.IsCorner(block) ? 10 : 3;
}
