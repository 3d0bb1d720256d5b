/*
 * Shows the table as three meshes: the top, the net and a frame that holds everything else. Sizes
 * that matter to play come from Table, and the rest are fixed numbers in metres. The frame
 * describes one half of the table and is built twice, the second time turned by half a turn. Top
 * and Net are public, so that their looks can be changed from outside, whereas the frame's colours
 * are painted into its mesh.
 */
namespace Vantaro;

/// <summary>The table with its net, as it is seen. It also stands alone, outside of a hall.</summary>
public sealed class TableModel : Scenery
{
    private const float TopThickness = 0.03f;
    /// <summary>
    /// From the middle of the table to a post. Net, tape and posts share it, so they stay joined
    /// when it changes.
    /// </summary>
    private const float NetReach = 0.9075f;

    private static Color Steel => Color.Hex(0xD5DAEC);
    private static Color Navy => Color.Hex(0x1B2466);
    private static Color Orange => Color.Hex(0xFF5A3C);

    public Material Top { get; } = new Material("table")
        .Set("tint0", Color.Hex(0x1A6FD4))
        .Set("lineCol", Color.White)
        .Set("halfSize", new Vector3(Table.HalfWidth, 0, Table.HalfLength));

    /// <summary>
    /// The net is a single flat quad and would vanish from one end of the table if it had one side.
    /// </summary>
    public Material Net { get; } = new Material("net", Blending.Alpha) { IsTwoSided = true }.Set("tint0", Color.Hex(0x1C2750));

    protected override void OnCreate()
    {
        Show("table top", BuildTop, Top);
        Show("table frame", BuildFrame, new Material("plain") { Order = 1 });
        Show("net", BuildNet, Net);
    }

    /// <summary>
    /// The middle lies half a thickness down, which puts the upper face exactly at TabletopY.
    /// </summary>
    private static Mesh BuildTop()
        => new MeshBuilder().Box(new(0, Table.TabletopY - TopThickness / 2, 0), new(Table.Width, TopThickness, Table.Length)).Build();

    private static Mesh BuildNet() => new MeshBuilder()
        .Quad(new(0, Table.TabletopY + Table.NetHeight / 2, 0), Vector3.UnitX * NetReach, Vector3.UnitY * Table.NetHeight / 2)
        .Build();

    private static Mesh BuildFrame()
    {
        // The apron touches the underside of the top and stands back 2.5 cm on every edge. The
        // tape's upper edge is exactly at NetTop.
        var builder = new MeshBuilder()
            .Paint(Navy).Box(new(0, Table.TabletopY - TopThickness - 0.025f, 0), new(Table.Width - 0.05f, 0.05f, Table.Length - 0.05f))
            .Paint(Color.White, glow: 0.1f).Box(new(0, Table.NetTop - 0.008f, 0), new(2 * NetReach, 0.016f, 0.006f));
        for (var half = 0; half < 2; half++)
        {
            // Half a turn swaps both x and z, so the post at +x also serves -x, and the legs at +z
            // also serve -z.
            builder.Placement = Matrix4x4.CreateRotationY(half * MathF.PI);
            AddNetPost(builder);
            AddLegs(builder, side: -1);
            AddLegs(builder, side: 1);
            builder.Paint(Steel, glow: 0.25f)
                .Cylinder(new(-0.56f, 0.30f, 1.03f), new(0.56f, 0.30f, 1.03f), 0.016f, 8)
                .Paint(Navy, glow: 0.5f).Box(new(0, 0.52f, 0.99f), new(1.06f, 0.2f, 0.015f))
                .Paint(Orange, glow: 0.5f).Box(new(0, 0.43f, 0.99f), new(1.06f, 0.022f, 0.02f));
        }
        return builder.Build();
    }

    private static void AddNetPost(MeshBuilder builder) => builder
        .Paint(Orange, shine: 0.3f)
        .Cylinder(new(NetReach, Table.TabletopY - 0.03f, 0), new(NetReach, Table.NetTop + 0.004f, 0), 0.011f, 8)
        .Box(new(NetReach - 0.095f, Table.TabletopY - 0.012f, 0), new(0.21f, 0.034f, 0.036f));

    private static void AddLegs(MeshBuilder builder, int side)
    {
        var x = 0.56f * side;
        // The apron spans 0.03 to 0.08 below the tabletop, so the legs end hidden inside it.
        var underTop = Table.TabletopY - 0.07f;
        // One call makes an outer and an inner leg, a rail between them and two feet. The feet's
        // axis is as high as their radius, 0.05, so they just touch the floor.
        builder.Paint(Steel, shine: 0.3f, glow: 0.25f)
            .Cylinder(new(x, 0.08f, 1.08f), new(x, underTop, 0.94f), 0.026f, 10)
            .Cylinder(new(x, 0.08f, 0.26f), new(x, underTop, 0.16f), 0.022f, 10)
            .Cylinder(new(x, 0.30f, 1.03f), new(x, 0.30f, 0.22f), 0.014f, 8)
            .Paint(Orange, shine: 0.2f, glow: 0.25f)
            .Cylinder(new(x - 0.024f, 0.05f, 1.085f), new(x + 0.024f, 0.05f, 1.085f), 0.05f)
            .Cylinder(new(x - 0.024f, 0.05f, 0.265f), new(x + 0.024f, 0.05f, 0.265f), 0.05f);
    }
}
