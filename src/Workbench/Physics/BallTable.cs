/*
 * Builds the table as one component: its mesh, a rigid-body world, four cushion lines and eleven
 * balls. The constructor makes the cushions, then the balls, and finally calls Rack, which needs
 * them all. Balls share one BallSurface, so a change to it reaches the whole set. The constants
 * tie the drawn table to the physical one, as both are derived from the same half sizes and
 * height.
 */
namespace Vantaro.Workbench;

/// <summary>A cloth table with cushions, a white ball and a rack of ten, bound to a rigid-body world.</summary>
public sealed class BallTable : Component
{
    public const float BallRadius = 0.045f;
    public const float BallMass = 0.17f;
    public const float Height = 0.2f;

    private const float HalfLength = 1.27f;
    private const float HalfWidth = 0.66f;
    private const float RailWidth = 0.09f;
    /// <summary>
    /// Rows of 1, 2, 3 and 4 balls make ten, which with the white one must match the eleven entries
    /// of Colors. With more rows Rack would run past the end of Balls.
    /// </summary>
    private const int RackRows = 4;

    private static readonly ImmutableArray<uint> Colors =
        [0xFFFFFF, 0xFFC62E, 0x3E9BFF, 0xFF5A36, 0xB06BFF, 0x22243A, 0xFF9E2E, 0x1FC8B8, 0xE8417E, 0x8CE04A, 0x8A5A36];

    private readonly Material plain = new("plain");

    public BallTable()
    {
        Add(new MeshRenderer(TableMesh, plain));
        Add(World);
        World.World.WorldConstants.FloorPhysicsDefinitions = new()
        {
            DynamicFrictionCoefficient = 0.2f,
            RollingFrictionCoefficient = 0.03f,
        };

        var cushions = World.Add(new QVPCompositeLineCollider { Name = "Cushions", Tag = "cushion" });
        // The lines lie at the height of the balls' middles, 0.2 + 0.045 = 0.245, so that a ball
        // meets them at its widest.
        cushions.Transform.LocalPosition = new(0, Height + BallRadius, 0);
        Vector3[] corners = [new(-1, 0, -1), new(1, 0, -1), new(1, 0, 1), new(-1, 0, 1)];
        // The corners are given for a half size of 1 and scaled here: (1, 0, 1) ends up at (1.27,
        // 0, 0.66).
        cushions.Transform.LocalScale = new(HalfLength, 1, HalfWidth);
        foreach (var (index, corner) in corners.Index())
            cushions.Add(new QVPLineCollider(new() { Point1 = corner, Point2 = corners[(index + 1) % corners.Length] }));

        Balls = [.. Colors.Select(color => World.Add(CreateBall(Color.Hex(color))))];
        Rack();
    }

    public QVPWorld World { get; } = new()
    {
        World = { MaxCollisionSubsteps = 20 },
        DefaultBodyDefinitions = new()
        {
            RestitutionCoefficient = 0.8f,
            CoefficientOfRestitutionPriority = 1,
            DynamicFrictionCoefficient = 0.15f,
            DynamicFrictionPriority = 1,
            UseHeightOffsetInCollision = true,
        },
    };

    public PhysicsBodyDefinition BallSurface { get; } = new()
    {
        RestitutionCoefficient = 0.95f,
        ApplyThrow = true,
        UseVelocityFriction = true,
        FrictionCoefficients = new(0.01f, 0.1f, 1),
    };

    /// <summary>The white one first.</summary>
    public ImmutableArray<QVPBody> Balls { get; }

    /// <summary>Places the balls in the scene. The world takes them from there when it is built again.</summary>
    public void Rack()
    {
        // A ball's diameter plus half a millimetre, 0.0905, so that racked balls don't touch or
        // overlap at the start.
        const float spacing = 2 * BallRadius + 0.0005f;
        Balls[0].Transform.Position = new(-HalfLength / 2, Height + BallRadius, 0);
        var next = 1;
        for (var row = 0; row < RackRows; row++)
        {
            for (var place = 0; place <= row; place++)
            {
                // Rows are cos 30° of a spacing apart, about 0.078, and shifted sideways by half a
                // spacing. So a ball is one full spacing from its neighbours in the next row as
                // well as in its own.
                var x = HalfLength / 2 + row * spacing * float.CosPi(1 / 6f);
                // Centres each row on the middle line: the four places of the last row lie at
                // -1.5, -0.5, 0.5 and 1.5 spacings.
                Balls[next++].Transform.Position = new(x, Height + BallRadius, (place - row / 2f) * spacing);
            }
        }
    }

    private static Mesh TableMesh()
    {
        var mesh = new MeshBuilder().Paint(Color.Hex(0x0E8F6A)).Box(new(0, Height / 2, 0), new(2 * HalfLength, Height, 2 * HalfWidth));
        // The rails rise to 0.263, a little above the balls' middles at 0.245.
        var height = Height + 1.4f * BallRadius;
        mesh.Paint(Color.Hex(0x8A4B2A), shine: 0.3f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The long rails reach past the cloth by a rail's width at both ends and so fill the
            // corners; the short ones fit between them.
            mesh.Box(new(0, height / 2, side * (HalfWidth + RailWidth / 2)), new(2 * (HalfLength + RailWidth), height, RailWidth));
            mesh.Box(new(side * (HalfLength + RailWidth / 2), height / 2, 0), new(RailWidth, height, 2 * HalfWidth));
        }
        return mesh.Build();
    }

    /// <summary>With a dot at each pole, which shows how it turns.</summary>
    private static Mesh BallMesh(Color color) => new MeshBuilder()
        .Paint(color, shine: 0.7f).Sphere(Vector3.Zero, BallRadius, 24)
        .Paint(color == Color.White ? Palette.Red : Color.White, shine: 0.7f)
        .Sphere(Vector3Ex.Up * BallRadius * 0.32f, BallRadius * 0.72f)
        .Sphere(-Vector3Ex.Up * BallRadius * 0.32f, BallRadius * 0.72f)
        .Build();

    private QVPBody CreateBall(Color color)
    {
        var ball = new QVPBody(new QVPSphereCollider(new() { Radius = BallRadius, Mass = BallMass }))
        {
            Body = new() { Type = PhysicsBody.PhysicsBodyType.DynamicBody, Tag = "ball", PhysicsDefinitions = BallSurface },
        };
        ball.Add(new MeshRenderer(() => BallMesh(color), plain));
        return ball;
    }
}
