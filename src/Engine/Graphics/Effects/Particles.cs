namespace Vantaro.Engine;

/// <summary>Small things that fly in the world and fade: sparks, flames, confetti. When it is full, new ones are left out.</summary>
public sealed class Particles(ParticleStyle style) : Component, IVisual
{
    private readonly List<Particle> particles = [];
    private readonly Material material = new(style.IsSoft ? "glow" : "flat", style.Blending) { IsTwoSided = true };

    // Mere looks have their own dice, so that they never change how a seeded game goes.
    private Random Dice => field ??= new(style.Capacity);
    private Mesh? mesh;
    private Vector3? lastSource;
    private float owed;

    /// <summary>A steady stream from the component's position.</summary>
    public float PerSecond { get; set; }

    public int Count => particles.Count;

    /// <summary>After all that moves things.</summary>
    protected internal override int Order => int.MaxValue;

    /// <param name="scale">Multiplies their size and speed.</param>
    public void Burst(Vector3 position, int count, float scale = 1)
    {
        for (var i = 0; i < count && particles.Count < style.Capacity; i++)
        {
            var start = position + Scatter() * style.Spread;
            var velocity = (style.Velocity + Scatter() * style.Speed) * scale;
            var color = style.Colors[Dice.Next(style.Colors.Count)];
            var size = style.Size * scale * (0.7f + 0.6f * Dice.NextSingle());
            particles.Add(new(start, velocity, color, size, Dice.NextSingle() * MathF.Tau));
        }
    }

    protected override void OnDisable() => particles.Clear();

    protected override void LateUpdate()
    {
        var seconds = App.Clock.Delta;
        var kept = 0;
        for (var i = 0; i < particles.Count; i++)
        {
            var particle = particles[i];
            var velocity = (particle.Velocity - Vector3.UnitY * style.Gravity * seconds) / (1 + style.Drag * seconds);
            var age = particle.Age + seconds;
            if (age < style.Seconds)
                particles[kept++] = particle with { Position = particle.Position + velocity * seconds, Velocity = velocity, Age = age };
        }
        particles.RemoveRange(kept, particles.Count - kept);

        if (PerSecond > 0)
            Stream(seconds);
        else
            lastSource = null;
    }

    public void Submit(RenderQueue queue)
    {
        if (particles.Count == 0)
        {
            queue.Expect(material);
            return;
        }

        mesh ??= Mesh.ForQuads(style.Capacity);
        for (var i = 0; i < particles.Count; i++)
            Shape(particles[i], queue.Camera, mesh.Edit()[(4 * i)..]);
        mesh.CommitQuads(particles.Count);
        queue.Add(mesh, material, Matrix4x4.Identity);
    }

    /// <summary>Spreads this frame's particles along the way that the source has come, so that a fast one leaves no gaps.</summary>
    private void Stream(float seconds)
    {
        var source = Transform.Position;
        owed += PerSecond * seconds;
        var count = (int)owed;
        for (var i = 1; i <= count; i++)
            Burst(Vector3.Lerp(lastSource ?? source, source, (float)i / count), 1);
        owed -= count;
        lastSource = source;
    }

    private void Shape(Particle particle, Camera camera, Span<Vertex> quad)
    {
        var spent = particle.Age / style.Seconds;
        // One that flies into the lens shrinks away instead of covering the picture.
        var clearance = Math.Clamp(Vector3.Distance(particle.Position, camera.Position) - 1, 0, 1);
        var half = particle.Size / 2 * float.Lerp(1, style.EndSize, spent) * clearance;
        var turn = particle.Turn + particle.Age * style.Tumble;
        var (sine, cosine) = MathF.SinCos(turn);
        var right = (camera.Right * cosine + camera.Up * sine) * half;
        var up = (camera.Up * cosine - camera.Right * sine) * half * (style.Tumble == 0 ? 1 : MathF.Cos(1.7f * turn));
        var color = particle.Color with { A = particle.Color.A * MathF.Min(1, 2.5f * (1 - spent)) };
        for (var corner = 0; corner < 4; corner++)
        {
            var uv = new Vector2(corner is 1 or 2 ? 1 : 0, corner / 2);
            quad[corner] = new(particle.Position + right * (2 * uv.X - 1) + up * (2 * uv.Y - 1), Vector3.UnitY) { Color = color, Uv = uv };
        }
    }

    private Vector3 Scatter()
    {
        var height = 2 * Dice.NextSingle() - 1;
        var (sine, cosine) = float.SinCosPi(2 * Dice.NextSingle());
        var radius = MathF.Sqrt(1 - height * height);
        return new Vector3(radius * cosine, height, radius * sine) * MathF.Cbrt(Dice.NextSingle());
    }

    private readonly record struct Particle(Vector3 Position, Vector3 Velocity, Color Color, float Size, float Turn, float Age = 0);
}

public sealed record ParticleStyle
{
    public required int Capacity { get; init; }
    public required float Seconds { get; init; }
    public required float Size { get; init; }

    /// <summary>Each particle takes one of these.</summary>
    public required IReadOnlyList<Color> Colors { get; init; }

    /// <summary>Soft round spots, or else scraps with sharp corners.</summary>
    public bool IsSoft { get; init; } = true;

    public Blending Blending { get; init; } = Blending.Additive;

    /// <summary>The size at the end of its life, as a share of that at the start.</summary>
    public float EndSize { get; init; } = 1;

    /// <summary>How far from the source a particle may start, along each axis.</summary>
    public Vector3 Spread { get; init; }

    /// <summary>All start with this velocity, plus up to <see cref="Speed"/> in any direction.</summary>
    public Vector3 Velocity { get; init; }

    public float Speed { get; init; }
    public float Gravity { get; init; }
    public float Drag { get; init; }

    /// <summary>Radians a second.</summary>
    public float Tumble { get; init; }
}
