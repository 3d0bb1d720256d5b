namespace Vantaro.Engine;

/// <summary>A sound played from a score: the music, and the interface, which shares its instruments and its key.</summary>
internal sealed class ScoredSound(string name, SoundKind kind, string text, SoundRecipes recipes, bool isLoop)
    : SoundDefinition(name, kind)
{
    private const float DryTailSeconds = 0.3f;
    private const float EchoingTailSeconds = 2.5f;

    /// <summary>The end is cut where it has fallen to this share of the peak.</summary>
    private const float QuietestTail = 0.008f;

    // The game asks for the length while the worker synthesises, so the first reading may come from either thread.
    private readonly Lazy<Score> score = new(() => Parse(name, text));

    public override int Variants => 1;
    public override bool IsLoop => isLoop;
    public override float Seconds => Score.Seconds + (isLoop ? 0 : Score.Hall is null ? DryTailSeconds : EchoingTailSeconds);

    private Score Score => score.Value;

    protected override ImmutableArray<Sound> Synthesize(Random random)
    {
        Span<float> stereo = new float[2 * (int)(Seconds * Sound.FullRate)];
        new Band(recipes, Score, random).Play(stereo, isLoop);
        if (Score.Hall is { } hall)
            new Reverb(decaySeconds: 1.5f, size: 1).Apply(stereo, dry: 1, wet: Decibels.ToGain(hall) / 2, isLoop);
        if (!isLoop)
            stereo = Signal.TrimTail(stereo, QuietestTail * Signal.Peak(stereo));
        return [new Sound(stereo, channels: 2)];
    }

    private static Score Parse(string name, string text)
    {
        try
        {
            return Score.Parse(text);
        }
        catch (FormatException error)
        {
            throw new FormatException($"The score of \"{name}\": {error.Message}", error);
        }
    }
}
