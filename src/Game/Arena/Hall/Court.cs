/*
 * Builds the floor, two painted titles lying on it, and a ring of boards with rails, all sized
 * from the config. OnCreate hands each mesh builder to Show along with its material. Boards and
 * rails go through the same BuildBoards loop with a different callback, which keeps each rail on
 * its board. Floor and Boards are public so that the hall can restyle them, while titles and rails
 * keep the materials made here.
 */
namespace Vantaro;

/// <summary>The floor on which the match is played, and the boards round it.</summary>
public sealed class Court : Scenery
{
    private const float BoardGap = 0.03f;

    public Material Floor { get; } = new("floor") { Order = 2, CastsShadow = false };
    public Material Boards { get; } = new("sign") { CastsShadow = false };

    protected override void OnCreate()
    {
        var title = Game.Scenery.Get("floor title", PaintTitle);
        Show("floor", BuildFloor, Floor);
        Show("floor titles", BuildTitles, new Material("decal", Blending.Alpha) { Order = -2 }.Set("texture0", title));
        Show("boards", () => BuildBoards(AddPanels), Boards);
        Show("rails", () => BuildBoards(AddRail), new Material("plain") { CastsShadow = false });
    }

    private Painting PaintTitle()
    {
        var text = Config.Title;
        return new(512, 128, painter => painter.Text(text, new(256, 64), new(112, Color.White) { MaxWidth = 490 }));
    }

    /// <summary>Its light is worked out at the corners of its cells, so they must be small.</summary>
    private Mesh BuildFloor()
    {
        var half = Config.CourtHalfSize;
        return new MeshBuilder()
            .Sheet(20, 32, (u, v) => (new(half.X * (2 * u - 1), 0, half.Y * (2 * v - 1)), Vector3.UnitY, default)).Build();
    }

    /// <summary>
    /// The vectors are half extents, so each title measures 2 by 0.5, the 4:1 shape of the 512 by
    /// 128 painting; change both together or the text is stretched. They lie 0.003 above the floor
    /// to stay clear of its surface, with their tops pointing away from the middle.
    /// </summary>
    private static Mesh BuildTitles() => new MeshBuilder()
        .Paint(Color.White.WithAlpha(0.26f))
        .Quad(new(2.2f, 0.003f, 0), new(0, 0, -1), new(0.25f, 0, 0))
        .Quad(new(-2.2f, 0.003f, 0), new(0, 0, 1), new(-0.25f, 0, 0))
        .Build();

    private Mesh BuildBoards(Action<MeshBuilder, int> addBoard)
    {
        var builder = new MeshBuilder();
        var half = Config.CourtHalfSize;
        var pitch = Config.BoardSize.X + BoardGap;
        for (var side = 0; side < 4; side++)
        {
            // Even sides run along the court's X extent and stand at its Z edge; odd sides swap
            // the two.
            var (reach, distance) = side % 2 == 0 ? (half.X, half.Y) : (half.Y, half.X);
            // Only whole boards are placed; what is left over is shared equally by the two ends of
            // the side.
            var count = (int)(2 * reach / pitch);
            for (var board = 0; board < count; board++)
            {
                // Centres the row: four boards stand at -1.5, -0.5, 0.5 and 1.5 pitches.
                var place = new Vector3((board - (count - 1) / 2f) * pitch, Config.BoardSize.Y / 2, distance);
                // The shift must come before the turn, which then swings the board round the
                // court's centre instead of on the spot.
                builder.Placement = Matrix4x4.CreateTranslation(place) * Matrix4x4.CreateRotationY(side * MathF.PI / 2);
                // Adding the side starts each side one cell further along the strip, wrapping at
                // its end.
                addBoard(builder, (board + side) % Stencils.BoardCells);
            }
        }
        return builder.Build();
    }

    private void AddPanels(MeshBuilder builder, int cell)
    {
        var right = Vector3.UnitX * Config.BoardSize.X / 2;
        var up = Vector3.UnitY * Config.BoardSize.Y / 2;
        // The inset of a hundredth of a cell keeps texture filtering from picking up the
        // neighbouring picture.
        var topLeft = new Vector2((cell + 0.01f) / Stencils.BoardCells, 0);
        var bottomRight = new Vector2((cell + 0.99f) / Stencils.BoardCells, 1);
        builder.Paint(new(1, 0, 0), shine: 0).Quad(Vector3.Zero, right, up, topLeft, bottomRight);
        // The back, 0.02 further out and darker, has its right reversed so that it faces outward
        // and its picture isn't mirrored.
        builder.Paint(new(0.45f, 0, 0), shine: 0).Quad(Vector3.UnitZ * 0.02f, -right, up, topLeft, bottomRight);
    }

    private void AddRail(MeshBuilder builder, int cell)
    {
        // Relative to the board's centre this is its top edge, midway between the front at 0 and
        // the back at 0.02.
        var corner = new Vector3(Config.BoardSize / 2, 0.01f);
        builder.Paint(Color.Hex(0xC9CFE8), shine: 0.2f).Cylinder(corner with { X = -corner.X }, corner, 0.02f, sides: 6);
    }
}
