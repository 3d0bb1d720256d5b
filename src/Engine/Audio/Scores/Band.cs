/*
 * Mixes the notes of a score into interleaved stereo samples. Play takes the notes in order, gets
 * two channels for each from SamplesOf and adds them with AddToChannel to what the buffer already
 * holds. SamplesOf turns to MakeNote only for a note it hasn't met before. Random draws shift each
 * note's start and loudness, so the order of the notes affects the result.
 */
namespace Vantaro.Engine;

/// <summary>Plays a score into stereo samples. Every note is made once and then copied to its places.</summary>
internal sealed class Band(SoundRecipes recipes, Score score, Random random)
{
    private const float QuietestTail = 0.002f;

    /// <summary>
    /// Held times are cut to hundredths of a second, so notes held for 0.501 s and 0.509 s share
    /// the samples of whichever came first.
    /// </summary>
    private readonly Dictionary<(string Instrument, int? Key, int HeldHundredths), (float[] Left, float[] Right)> madeNotes = [];

    /// <summary>In a loop, what rings over the end goes on at the start.</summary>
    public void Play(Span<float> stereo, bool isLoop)
    {
        foreach (var note in score.Notes)
        {
            // Nobody plays like a clock.
            var seconds = MathF.Max(0, note.Start * score.SecondsPerBeat + random.Between(-0.003f, 0.003f));
            var gain = Decibels.ToGain(note.Level + score.Gain) * random.Between(0.94f, 1.06f);

            var start = 2 * (int)(seconds * Sound.FullRate);
            var samples = SamplesOf(note);
            var pan = Signal.Pan(note.Pan);
            AddToChannel(stereo, start, samples.Left, gain * pan.Left, isLoop);
            AddToChannel(stereo, start + 1, samples.Right, gain * pan.Right, isLoop);
        }
    }

    private (float[] Left, float[] Right) SamplesOf(Note note)
    {
        var recipe = recipes.RecipeOf(note);
        var held = recipe.Release > 0 ? note.Length * score.SecondsPerBeat : 0;
        var identity = (note.Instrument, note.Key, (int)(held * 100));
        if (madeNotes.TryGetValue(identity, out var made))
            return made;

        // Key 69 gives 440 Hz and key 81 gives 880; a drum gets 1, which leaves its recipe's hertz
        // as they are.
        var pitch = note.Key is { } key ? 440 * MathF.Pow(2, (key - 69) / 12f) : 1;
        var left = MakeNote(recipe, pitch * (1 - recipe.Detune), held);
        // Without detune both channels are one array, so neither may be changed in place.
        var right = recipe.Detune == 0 ? left : MakeNote(recipe, pitch * (1 + recipe.Detune), held);
        return madeNotes[identity] = (left, right);
    }

    private float[] MakeNote(Recipe recipe, float pitch, float heldSeconds)
    {
        var samples = Signal.TrimTail(new RecipeSynthesizer(recipe, pitch, random).Render(heldSeconds), QuietestTail);
        Signal.Scale(samples, Decibels.ToGain(recipe.Peak));
        return samples.ToArray();
    }

    private static void AddToChannel(Span<float> stereo, int target, float[] samples, float gain, bool isLoop)
    {
        foreach (var sample in samples)
        {
            if (target >= stereo.Length)
            {
                if (!isLoop)
                    return;
                // The length is even, so a target that wraps stays on its channel: with 10
                // samples, 11 becomes 1.
                target -= stereo.Length;
            }
            stereo[target] += gain * sample;
            target += 2;
        }
    }
}
