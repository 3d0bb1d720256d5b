/*
 * A widget that emits particles on its own clock, which Play sets to zero. Update advances that
 * clock, lets Emit create what has fallen due and then has MoveParticles place it. This order
 * matters, since a newborn gets its position, scale and colour only there, before it is drawn.
 * Settings are read in every frame, while life, speed and sprite are fixed at birth.
 */
namespace Vantaro;

/// <summary>Small sprites that spray from a widget's middle, or travel from there to another widget.</summary>
public sealed partial class Particle2D(ParticleSettings settings, bool autoStart = true) : Widget
{
    /// <summary>
    /// Keeps the loop in Emit finite when SpawnRate is zero.
    /// </summary>
    private const float ShortestSpawnRate = 0.001f;

    private readonly List<ParticleUnit> particles = [];
    private bool isStarted;
    private long lastFrame = long.MinValue;
    private float time;
    private float cycleStart;
    private float nextSpawn;
    private int emittedInCycle;

    public enum Emitter
    {
        Point,

        /// <summary>Within the ellipse that fills the widget.</summary>
        Circle,
        Rect,
    }

    /// <summary>A particle's life has ended; one that travels has arrived.</summary>
    public event Action? OnParticleEnd;

    public ParticleSettings Settings { get; set; } = settings;
    /// <summary>
    /// Its place is read in every frame, so a moving target is followed; null lets particles fly
    /// freely.
    /// </summary>
    public Widget? TravelTo { get; set; }

    /// <summary>It keeps its pace while the world is slowed or paused.</summary>
    public bool UsesRealTime { get; init; }

    public IReadOnlyList<ParticleUnit> Particles => particles;

    /// <summary>Starts over; the first particle comes at once.</summary>
    public void Play()
    {
        isStarted = true;
        time = 0;
        cycleStart = 0;
        nextSpawn = 0;
        emittedInCycle = 0;
        // Those still flying vanish without OnParticleEnd.
        particles.Clear();
    }

    public void SetSpriteName(string name) => Settings = Settings with { Sprites = [name] };

    public void SetPoolSize(int size) => particles.EnsureCapacity(size);

    protected override void Update(float seconds)
    {
        var clock = Ui!.App.Clock;
        // A gap in the frame numbers means that updates were missed: 12 after 10 counts as hidden,
        // 11 after 10 doesn't. The initial minimum makes the first update count too.
        var wasHidden = clock.FrameCount > lastFrame + 1;
        lastFrame = clock.FrameCount;
        if (wasHidden && autoStart)
            Play();
        if (!isStarted)
            return;

        var delta = UsesRealTime ? seconds : clock.Delta;
        time += delta;
        Emit();
        MoveParticles(delta);
    }

    private void Emit()
    {
        // Without either flag a new batch starts after each Duration. PlayOnce stops after one
        // batch, and Looping emits on without regard to MaxParticles.
        if (Settings is { Looping: false, PlayOnce: false } && time >= cycleStart + Settings.Duration)
        {
            cycleStart = time;
            nextSpawn = time;
            emittedInCycle = 0;
        }

        // After a hitch, those that would be dead by now are never born.
        nextSpawn = Math.Max(nextSpawn, time - Settings.LifeTime.Max);
        // One frame may owe several births, each with its own start time: at a SpawnRate of 0.05
        // and a time of 0.12, they start at 0, 0.05 and 0.10.
        while (nextSpawn <= time && (Settings.Looping || emittedInCycle < Settings.MaxParticles))
        {
            Generate(nextSpawn);
            nextSpawn += Math.Max(Settings.SpawnRate, ShortestSpawnRate);
            emittedInCycle++;
        }
    }

    private void Generate(float startTime)
    {
        var (random, sprites) = (Ui!.App.Random, Ui.Sprites);
        // Without a usable sprite nothing is born, yet Emit still counts the attempt towards
        // MaxParticles.
        if (Settings.Sprites.IsEmpty)
            return;
        var name = Settings.Sprites[random.Next(Settings.Sprites.Length)];
        if (!sprites.Has(name))
            return;

        // Zero degrees points up, as Y grows downwards, and 90 points right.
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Settings.AngleDegrees.Random(random)));
        var turn = new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle());
        particles.Add(new ParticleUnit
        {
            Sprite = sprites.Get(name),
            StartTime = startTime,
            MaxLife = Settings.LifeTime.Random(random),
            Scale = Settings.Size.Random(random),
            Velocity = new Vector2(sine, -cosine) * Settings.Power.Random(random),
            GeneratedPosition = PlaceOfBirth(random),
            StartPoint = ScreenRect.Center,
            OrtoDistance = Settings.OrtoDistance.Random(random),
            LocalRotation = Turn(Vector3.Lerp(Settings.MinRotationDegrees, Settings.MaxRotationDegrees, turn)),
        });
    }

    private Vector2 PlaceOfBirth(Random random)
    {
        // Offsets are from the middle: a width of 100 gives -50 to 50.
        var inRect = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * Bounds.Size;
        var (sine, cosine) = MathF.SinCos(random.NextSingle() * MathF.PI);
        return Settings.Emitter switch
        {
            Emitter.Rect => inRect,
            Emitter.Circle => inRect * new Vector2(cosine, sine),
            _ => Vector2.Zero,
        };
    }
}
