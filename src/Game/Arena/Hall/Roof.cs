/*
 * Builds the lamps over the court as four meshes: truss, lamps, glare and beams. The last three
 * take places and aims from Lamps(), so a change there moves them together, while the truss is
 * laid out on its own from the same HalfSide and LampHeight. OnCreate shows the first three; the
 * beams are queued in Submit, because they depend on the quality at that moment, and their mesh is
 * built when first needed.
 */
namespace Vantaro;

/// <summary>A square of lamps over the court, with their glare and their beams.</summary>
public sealed class Roof(Material walls) : Scenery, IVisual
{
    private const int LampsOnASide = 5;
    private const float HalfSide = 4.6f;

    /// <summary>The beams have faded before they reach the match camera's view.</summary>
    private const float BeamLength = 3.8f;

    private readonly Material beams = new("beam", Blending.Additive);
    private Mesh? beamMesh;

    protected override void OnCreate()
    {
        Show("truss", BuildTruss, walls);
        Show("lamps", BuildLamps, new Material("plain") { CastsShadow = false });
        Show("glare", BuildGlare, new Material("halo", Blending.Additive) { IsTwoSided = true });
    }

    void IVisual.Submit(RenderQueue queue)
    {
        if (queue.Quality.HasAtmosphere)
            queue.Add(beamMesh ??= Game.Scenery.Get("beams", BuildBeams), beams, Transform.Matrix);
    }

    private IEnumerable<(Vector3 Place, Vector3 Aim)> Lamps()
    {
        for (var lamp = 0; lamp < 4 * LampsOnASide; lamp++)
        {
            // The remainder gives the place on a side and the integer division below gives the
            // side. Lamp 7 is on side 1, with along = 4.6 * (4 / 5 - 1) = -0.92. A side runs from
            // -4.6 to 2.76 and leaves out +4.6, since that corner holds the next side's first
            // lamp.
            var along = HalfSide * (2f * (lamp % LampsOnASide) / LampsOnASide - 1);
            var turn = Matrix4x4.CreateRotationY(lamp / LampsOnASide * MathF.PI / 2);
            var place = Vector3.Transform(new(along, Config.LampHeight, HalfSide), turn);
            // Aims at the floor, at 45% of the lamp's distance from the middle: from x = 4.6
            // towards x = 2.07.
            yield return (place, Vector3.Normalize(place * new Vector3(0.45f, 0, 0.45f) - place));
        }
    }

    private Mesh BuildTruss()
    {
        const int braces = 20;
        var builder = new MeshBuilder().Paint(Stands.Shade(1.1f, trim: 0.5f), glow: 0.6f);
        for (var side = 0; side < 4; side++)
        {
            // Moved out first and turned afterwards, so that the side goes round the middle of the
            // court.
            builder.Placement = Matrix4x4.CreateTranslation(0, Config.LampHeight + 0.2f, HalfSide)
                * Matrix4x4.CreateRotationY(side * MathF.PI / 2);
            builder.Box(Vector3.Zero, new(2 * HalfSide, 0.07f, 0.07f))
                .Box(new(0, 0.4f, 0), new(2 * HalfSide, 0.07f, 0.07f))
                .Box(new(HalfSide, 4, 0), new(0.03f, 8, 0.03f));
            for (var brace = 0; brace < braces; brace++)
                builder.Lathe(Joint(brace), Joint(brace + 1) - Joint(brace), [new(0.02f, 0), new(0.02f, 0.6f)], sides: 3);
        }
        return builder.Build();

        // Even joints lie on the lower rail and odd ones on the upper, which makes the braces a
        // zigzag.
        static Vector3 Joint(int index) => new(HalfSide * (2f * index / braces - 1), index % 2 * 0.4f, 0);
    }

    private Mesh BuildLamps()
    {
        var builder = new MeshBuilder();
        foreach (var (place, aim) in Lamps())
        {
            builder.Paint(Color.Hex(0x2A3470), glow: 0.4f)
                .Lathe(place, aim, [new(0, -0.2f), new(0.07f, -0.2f), new(0.17f, 0.1f)], sides: 10);
            builder.Paint(Color.Hex(0xFFF6E6), glow: 4).Lathe(place, aim, [new(0.17f, 0.1f), new(0, 0.14f)], sides: 10);
        }
        return builder.Build();
    }

    private Mesh BuildGlare()
    {
        var lamps = Lamps().ToArray();
        var mesh = Mesh.ForQuads(lamps.Length);
        for (var corner = 0; corner < 4 * lamps.Length; corner++)
        {
            var (place, aim) = lamps[corner / 4];
            // A lamp's four vertices share one position, so Uv alone tells them apart: (0,0),
            // (1,0), (1,1), (0,1).
            var uv = new Vector2(corner % 4 is 1 or 2 ? 1 : 0, corner % 4 / 2);
            mesh.Edit()[corner] = new(place + aim * 0.16f, aim) { Color = Color.Hex(0xD8DCFF, 0.8f), Uv = uv, Uv2 = new(0.85f, 0) };
        }
        mesh.CommitQuads(lamps.Length);
        return mesh;
    }

    private Mesh BuildBeams()
    {
        var builder = new MeshBuilder().Paint(Color.Hex(0x9FB0FF, 0.16f));
        foreach (var (place, aim) in Lamps())
            builder.Lathe(place, aim, [new(0.16f, 0.1f), new(0.85f, BeamLength)], sides: 12);
        return builder.Build();
    }
}
