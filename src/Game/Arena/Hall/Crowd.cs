namespace Vantaro;

/// <summary>The spectators: one quad each, showing one of the game's own characters. They watch, clap or cheer.</summary>
public sealed class Crowd : Scenery
{
    private const float RisePerSecond = 3.5f;
    private const float FallPerSecond = 0.55f;
    private const float FlashesPerSecond = 26;

    private Particles flashes = null!;
    private Random? dice;
    private float cheer;
    private float cheerSecondsLeft;

    public Material Material { get; } = new("crowd", Blending.Cutout) { Order = 1 };

    /// <summary>Where the excitement settles between cheers: 0 sits still, 0.5 is applause, 1 has everybody jump.</summary>
    public float Mood { get; set; } = 0.06f;

    /// <summary>What the arena's look makes of the crowd's volume.</summary>
    public float Loudness => Material.GetValue("loudness").X;

    public float Excitement { get; private set; }

    /// <summary>Lifts the excitement for a while. A weaker cheer doesn't cut a stronger one short.</summary>
    public void Cheer(float strength = 1, float seconds = 1.6f)
    {
        if (cheerSecondsLeft > 0 && strength < cheer)
            return;
        cheer = Math.Clamp(strength, 0, 1);
        cheerSecondsLeft = seconds;
    }

    protected override void OnCreate()
    {
        Material.Set("texture0", Game.Scenery.Get("spectators", () => new ImageTexture(SpectatorStrip.FileName)));
        flashes = Add(new Particles(Config.Flashes));
        foreach (var block in Enumerable.Range(0, StandsLayout.Blocks))
            Show($"crowd {block}", () => BuildBlock(block), Material);
    }

    protected override void Update()
    {
        var seconds = Game.Clock.Delta;
        cheerSecondsLeft -= seconds;
        var target = cheerSecondsLeft > 0 ? MathF.Max(cheer, Mood) : Mood;
        Excitement += Math.Clamp(target - Excitement, -FallPerSecond * seconds, RisePerSecond * seconds);
        Material.Set("excitement", Excitement);
        if (Excitement > 0.5f)
            TakePhotographs(seconds);
    }

    /// <summary>Its dice are its own, so that the crowd never changes how a seeded game goes.</summary>
    private void TakePhotographs(float seconds)
    {
        dice ??= new(1);
        if (dice.NextSingle() > FlashesPerSecond * Excitement * seconds)
            return;
        var layout = Config.Stands;
        var row = dice.Next(layout.Rows);
        if (TakenFrom(row, dice) > Material.GetValue("occupancy").X)
            return;
        var (place, _) = layout.At(dice.Next(StandsLayout.Blocks), dice.NextSingle(), layout.DepthOf(row) - 0.2f);
        flashes.Burst(Transform.ToWorld(place with { Y = layout.HeightOf(row) + 0.55f }), 1);
    }

    /// <summary>The occupancy from which a seat is taken. The hall fills from the front: a small crowd leaves the top empty.</summary>
    private float TakenFrom(int row, Random random)
    {
        var height = (float)row / Config.Stands.Rows;
        return float.Lerp(0.9f * height, float.Lerp(0.8f, 1, height), random.NextSingle());
    }

    /// <summary>The front rows come first, so that what they hide is never shaded.</summary>
    private Mesh BuildBlock(int block)
    {
        var random = new Random(block);
        var builder = new MeshBuilder();
        for (var row = 0; row < Config.Stands.Rows; row++)
        {
            foreach (var (place, inward) in Config.Stands.SeatsOf(block, row))
            {
                var takenFrom = TakenFrom(row, random);
                var brightness = Config.Stands.BrightnessOf(row) * float.Lerp(0.75f, 1, random.NextSingle());
                builder.Color = new(brightness, takenFrom, random.NextSingle(), random.NextSingle());
                AddSpectator(builder, place, inward, random);
            }
        }
        var mesh = builder.Build();
        new CrowdSetter(SpectatorStrip.Spectators, SpectatorStrip.Cells).SetRandomCrowd(mesh, random);
        return mesh;
    }

    /// <summary>Each sits a little differently, and half of them are mirrored. The waist stays hidden behind the parapet.</summary>
    private static void AddSpectator(MeshBuilder builder, Vector3 seat, Vector3 inward, Random random)
    {
        const float hidden = 0.17f;
        var half = SpectatorStrip.CellMetres / 2 * float.Lerp(0.86f, 1, random.NextSingle());
        var right = Vector3.Cross(inward, Vector3.UnitY);
        var middle = seat - inward * (0.12f + 0.12f * random.NextSingle()) + right * 0.12f * (random.NextSingle() - 0.5f);
        var left = random.Next(2);
        builder.Quad(middle + Vector3.UnitY * (half.Y - hidden), right * half.X, Vector3.UnitY * half.Y, new(left, 0), new(1 - left, 1));
    }
}
