namespace Vantaro.Engine;

/// <summary>A short mono sound in several variants. Each carries a little of the hall, so the mixer needs no echo.</summary>
internal sealed class EffectSound(string name, Recipe recipe) : SoundDefinition(name, SoundKind.Effect)
{
    private const float EchoSeconds = 0.25f;

    public override int Variants => recipe.Variants;
    public override float Seconds => recipe.Length / 1000 + EchoSeconds;

    protected override ImmutableArray<Sound> Synthesize(Random random)
        => [.. Enumerable.Range(0, Variants).Select(variant => SynthesizeVariant(variant, random))];

    private Sound SynthesizeVariant(int variant, Random random)
    {
        var pitch = Variants == 1 ? 1 : 1 + recipe.Spread * (2f * variant / (Variants - 1) - 1);
        var varied = recipe with { Tones = [.. recipe.Tones.Select(tone => Vary(tone, random))] };
        var samples = AddHall(new RecipeSynthesizer(varied, pitch, random).Render());
        Signal.FadeOut(samples, Sound.FullRate / 10);
        Signal.Normalize(samples, recipe.Peak);
        return new Sound(samples, channels: 1);
    }

    /// <summary>Nothing is struck at the same spot twice, so each variant has its tones a little differently strong.</summary>
    private static Tone Vary(Tone tone, Random random)
        => tone with { Frequency = tone.Frequency * random.Between(0.995f, 1.005f), Level = tone.Level + random.Between(-2, 2) };

    private float[] AddHall(float[] dry)
    {
        var mono = new float[dry.Length + (int)(EchoSeconds * Sound.FullRate)];
        var stereo = new float[2 * mono.Length];
        for (var i = 0; i < dry.Length; i++)
            stereo[2 * i] = stereo[2 * i + 1] = dry[i];

        new Reverb(decaySeconds: 0.5f, size: 0.8f).Apply(stereo, dry: 1, wet: Decibels.ToGain(recipe.Hall));
        for (var i = 0; i < mono.Length; i++)
            mono[i] = stereo[2 * i] + stereo[2 * i + 1];
        return mono;
    }
}
