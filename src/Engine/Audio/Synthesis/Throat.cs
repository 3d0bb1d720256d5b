/*
 * Makes the samples of a single voice, either a shout along a recipe's vowels (Call) or random
 * syllables (Talk). Both create a Throat of their own and let Utter fill the buffer block by
 * block. Phase, loudness, formants and filter state carry over from one block to the next, so the
 * blocks have to be uttered in order on the same instance.
 */
namespace Vantaro.Engine;

/// <summary>One person's voice: a buzz through three resonances that move from vowel to vowel.</summary>
internal sealed class Throat(float breath, Random random)
{
    public const float TalkSeconds = 3;

    private const int Rate = CrowdSynthesis.Rate;
    private const int BlockLength = 64;
    private const float SyllablesPerSecond = 4.4f;
    /// <summary>
    /// Letters that stand here twice come up twice as often: e, o and y in 2 of 9 syllables each.
    /// </summary>
    private const string TalkVowels = "aeiouyyeo";

    /// <summary>
    /// Must not become readonly: Next would then advance a copy of the struct and return the same
    /// number each time.
    /// </summary>
    private WhiteNoise air = new(random);
    private Vector3 formants = new(500, 1500, 2500);
    private Vector3 lowPassed, bandPassed;
    private float phase, loudness, hiss, lastAir;

    private static Vector3 FormantWidths => new(0.16f, 0.11f, 0.09f);
    private static Vector3 FormantShares => new(1, 0.7f, 0.45f);

    /// <summary>A drawn-out shout on the recipe's vowels.</summary>
    public static float[] Call(CrowdRecipe recipe, Random random)
    {
        var throat = new Throat(recipe.Breath, random);
        var ownPitch = random.Between(0.75f, 1.25f);
        var samples = new float[(int)(recipe.Seconds * random.Between(0.75f, 1.25f) * Rate)];
        for (var start = 0; start < samples.Length; start += BlockLength)
        {
            var share = (float)start / samples.Length;
            var vowel = recipe.Vowels[(int)(share * recipe.Vowels.Length)];
            // Full loudness is wanted until 70% of the call, then a straight fall: at a share of
            // 0.85 it is 0.5.
            throat.Utter(samples, start, vowel, ownPitch * recipe.Pitch.At(share), MathF.Min(1, (1 - share) / 0.3f));
        }
        return samples;
    }

    /// <summary>Syllables that nobody understands, with pauses.</summary>
    public static float[] Talk(Random random)
    {
        var throat = new Throat(breath: 0.25f, random);
        var ownPitch = random.Next(2) == 0 ? 115 : 205;
        var samples = new float[(int)(TalkSeconds * Rate)];
        var syllable = throat.BeginSyllable(0);
        var intonation = 1f;
        for (var start = 0; start < samples.Length; start += BlockLength)
        {
            if (start >= syllable.End)
                syllable = throat.BeginSyllable(start);
            intonation += 0.03f * (syllable.Intonation - intonation);
            var seconds = (float)start / Rate;
            // Sinks from 1.12 to 0.88 over the three seconds, with a slow wave of 0.06 around that
            // line.
            var melody = 1.12f - 0.08f * seconds + 0.06f * MathF.Sin(seconds * 4.1f + ownPitch);
            throat.Utter(samples, start, syllable.Vowel, ownPitch * melody * intonation, syllable.Loudness);
        }
        return samples;
    }

    private Syllable BeginSyllable(int start)
    {
        // A pause is a syllable of loudness 0. Of the other 78%, four in ten start with a hiss,
        // which is about 31% of all.
        var isPause = random.NextSingle() < 0.22f;
        var hasConsonant = !isPause && random.NextSingle() < 0.4f;
        if (hasConsonant)
            hiss = 0.16f;
        return new Syllable(
            TalkVowels[random.Next(TalkVowels.Length)],
            Loudness: isPause ? 0 : random.Between(0.4f, 1),
            Intonation: random.Between(0.86f, 1.2f),
            End: start + (int)(Rate / SyllablesPerSecond * random.Between(0.6f, 1.4f)));
    }

    /// <summary>Fills one block, moving a step towards the vowel and the loudness. The last tenth of a second dies away.</summary>
    private void Utter(float[] samples, int start, char vowel, float pitch, float wantedLoudness)
    {
        var isEnding = start > samples.Length - Rate / 10;
        // Loudness and formants go only a part of the way in each block, since a jump would click.
        loudness += 0.08f * ((isEnding ? 0 : wantedLoudness) - loudness);
        formants += 0.06f * (FormantsOf(vowel) - formants);
        hiss *= 0.93f;

        var turns = 2 * Vector3.Sin(formants * MathF.PI / Rate);
        var phaseStep = pitch * (1 + 0.012f * MathF.Sin(start * 0.0014f)) / Rate;
        foreach (ref var sample in samples.AsSpan(start, Math.Min(BlockLength, samples.Length - start)))
        {
            phase += phaseStep;
            if (phase > 1)
                phase--;
            var noise = air.Next();
            // A falling ramp with a pulse in the first 12% of each cycle: at phase 0.1 it is 0.4 +
            // 0.6 = 1, at 0.5 it is 0, before breath and loudness.
            var buzz = loudness * (0.5f - phase + (phase < 0.12f ? 0.6f : 0) + breath * noise);
            // The next line needs the lowPassed that is new here. Working from the old one would
            // feed energy into the resonances.
            lowPassed += turns * bandPassed;
            bandPassed += turns * (new Vector3(buzz) - lowPassed - FormantWidths * bandPassed);
            // A resonance peaks at 1 / width, which the factor FormantWidths evens out. The hiss
            // bypasses resonances and loudness, and the difference of neighbouring noise values
            // favours its treble.
            sample = hiss * (noise - lastAir) + Vector3.Dot(FormantShares * FormantWidths, bandPassed);
            lastAir = noise;
        }
    }

    /// <summary>
    /// An unknown letter, capitals included, throws only when the call reaches it.
    /// </summary>
    private static Vector3 FormantsOf(char vowel) => vowel switch
    {
        'a' => new(760, 1150, 2550),
        'e' => new(540, 1800, 2550),
        'i' => new(310, 2150, 2900),
        'o' => new(500, 860, 2450),
        'u' => new(340, 780, 2300),
        'y' => new(480, 1450, 2500),
        _ => throw new FormatException($"A crowd can't say '{vowel}'; its vowels are a, e, i, o, u and y."),
    };

    private readonly record struct Syllable(char Vowel, float Loudness, float Intonation, int End);
}
