/*
 * Hangs a cube over the table and paints one picture for its four sides. The constructor ties
 * Paint to a Painting and puts that into the material Picture, so whatever shows Picture follows
 * the score without being told. Setting Score asks for a new painting, and Paint then chooses
 * between the title and the two sides' points. The meshes depend on Config and stay as they are
 * when the score changes.
 */
namespace Vantaro;

/// <summary>What the hall's screens show. Home is the local player's side.</summary>
public readonly record struct HallScore(string HomeName, int HomePoints, string AwayName, int AwayPoints, string Caption = "");

/// <summary>The cube of four screens over the table. Without a score they show the title.</summary>
public sealed class ScoreScreens : Scenery
{
    private const float HalfWidth = 1.35f;
    private const float HalfHeight = 0.84f;

    private readonly Material walls;
    private readonly Painting painting;

    public ScoreScreens(Material walls)
    {
        this.walls = walls;
        painting = new(512, 320, Paint);
        Picture = new Material("screen") { CastsShadow = false }.Set("texture0", painting);
    }

    public Material Picture { get; }

    public HallScore? Score
    {
        get;
        set
        {
            // Scores compare by value, so setting an equal one costs no repaint. Paint reads
            // Score, so the new value must be in place by the time it runs.
            if (field != value)
                painting.Redraw();
            field = value;
        }
    }

    protected override void OnCreate()
    {
        Show("cube", BuildCube, walls);
        Show("cube screens", BuildScreens, Picture);
    }

    private Mesh BuildCube()
    {
        var middle = Vector3.UnitY * Config.CubeHeight;
        // The underside of the body, whose height is 2 * 0.84 + 0.2 = 1.88, so 0.94 below the
        // middle.
        var bottom = middle - Vector3.UnitY * (HalfHeight + 0.1f);
        return new MeshBuilder()
            .Paint(Stands.Shade(0.8f), glow: 0.5f).Box(middle, new(2 * HalfWidth + 0.16f, 2 * HalfHeight + 0.2f, 2 * HalfWidth + 0.16f))
            .Box(middle + Vector3.UnitY * 5, new(0.12f, 9, 0.12f))
            .Box(bottom - Vector3.UnitY * 0.12f, new(2.1f, 0.16f, 2.1f))
            .Paint(Stands.Shade(1, trim: 1), glow: 6).Box(bottom, new(2 * HalfWidth + 0.2f, 0.05f, 2 * HalfWidth + 0.2f))
            .Paint(Stands.Shade(0.8f), glow: 0.9f)
            .Box(bottom - Vector3.UnitY * 0.005f, new(2 * HalfWidth + 0.06f, 0.05f, 2 * HalfWidth + 0.06f))
            .Paint(Stands.Shade(1, trim: 1), glow: 30).Box(bottom - Vector3.UnitY * 0.2f, new(1.5f, 0.02f, 1.5f))
            .Build();
    }

    private Mesh BuildScreens()
    {
        var builder = new MeshBuilder();
        for (var side = 0; side < 4; side++)
        {
            builder.Placement = Matrix4x4.CreateRotationY(side * MathF.PI / 2);
            // The body's face is 1.43 from the axis and the screen 1.44; in the same plane the two
            // would flicker.
            builder.Quad(new(0, Config.CubeHeight, -HalfWidth - 0.09f), Vector3.UnitX * HalfWidth, Vector3.UnitY * HalfHeight);
        }
        return builder.Build();
    }

    private void Paint(IPainter painter)
    {
        painter.Gradient(Vector2.Zero, new(512, 320), isDownward: true, Color.Hex(0x2438C8), Color.Hex(0x101A66));
        if (Score is not { } score)
        {
            painter.Icon("cup-gold", new(256, 100), 140);
            painter.Text(Config.Title, new(256, 236), new(92, Color.White) { MaxWidth = 450 });
            return;
        }
        painter.Text(score.Caption, new(256, 36), new(34, Color.Hex(0xFFC62E)) { MaxWidth = 460 });
        // The columns are centred 120 to either side of the picture's middle, 256. Their boxes
        // cover 40 to 232 and 280 to 472.
        PaintSide(painter, 136, score.HomeName, score.HomePoints, Config.HomeColor);
        PaintSide(painter, 376, score.AwayName, score.AwayPoints, Config.AwayColor);
    }

    private static void PaintSide(IPainter painter, float x, string name, int points, Color color)
    {
        painter.Text(name.ToUpperInvariant(), new(x, 92), new(46, Color.White) { MaxWidth = 220 });
        painter.Box(new(x - 96, 130), new(192, 164), color, radius: 24);
        painter.Text($"{points}", new(x, 212), new(140, Color.White) { MaxWidth = 170 });
    }
}
