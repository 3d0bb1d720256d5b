/*
 * Adds decaying sine tones and filtered noise bands into one mono buffer, then scales the sum by
 * an attack, a release and a closing fade. Render is the way in: it sizes the buffer and passes it
 * to AddTones for up to four tones at a time and to AddNoise for each band. Both work in blocks,
 * take the pitch at a block's start from PitchAt and get their decay from KeptPerSample. The
 * shaping only multiplies what is there, so it has to follow the adding.
 */
namespace Vantaro.Engine;

/// <summary>Turns a recipe into dry mono samples.</summary>
/// <param name="pitch">Multiplies every frequency: about 1 for an effect, the note's hertz for an instrument.</param>
internal sealed class RecipeSynthesizer(Recipe recipe, float pitch, Random random)
{
    private const int Rate = Sound.FullRate;
    private const float SamplesPerMillisecond = Rate / 1000f;
    private const float HighestFrequency = Rate * 0.45f;
    private const float Inaudible = 5e-4f;
    private const float VibratoOnsetSamples = 0.25f * Rate;
    private const float ConcertPitch = 440;

    /// <summary>Glide and vibrato move the pitch once in this many samples.</summary>
    private const int BlockLength = 32;

    private readonly float holdSamples = recipe.Hold * SamplesPerMillisecond;

    public float[] Render(float heldSeconds = 0)
    {
        // A held note rings on for five release times after it is let go, by when it is below 1%
        // (e^-5). Without a release, heldSeconds is ignored.
        var milliseconds = recipe.Release > 0 ? heldSeconds * 1000 + recipe.Release * 5 : recipe.Length;
        var samples = new float[(int)(milliseconds * SamplesPerMillisecond)];
        foreach (var tones in recipe.Tones.Chunk(4))
            AddTones(samples, tones);
        foreach (var band in recipe.Noises)
            AddNoise(samples, band);

        ShapeAttack(samples);
        if (recipe.Release > 0)
            ShapeRelease(samples.AsSpan((int)(heldSeconds * Rate)));
        Signal.FadeOut(samples, Rate / 100);
        return samples;
    }

    /// <summary>Four tones at once. Each is a pointer that turns a little with every sample and shrinks; its height is the sound.</summary>
    private void AddTones(Span<float> samples, Tone[] tones)
    {
        // Without glide, vibrato or hold, TurnsAt gives the same answer for every block, so asking
        // once is enough.
        var isSteady = recipe.Glide.StartPitch == 1 && recipe.Vibrato.Depth == 0 && recipe.Hold == 0;
        // Height starts at zero and width at the gain, so a tone begins without a jump. Places
        // that a chunk of fewer than four leaves over stay silent.
        Vector4 height = default, width = default, sine = default, cosine = default;
        for (var i = 0; i < tones.Length; i++)
            width[i] = tones[i].Frequency * pitch < HighestFrequency ? Decibels.ToGain(tones[i].Level) : 0;

        for (var start = 0; start < samples.Length; start += BlockLength)
        {
            if (Vector4.Sum(Vector4.Abs(height) + Vector4.Abs(width)) < Inaudible)
                return;
            if (start == 0 || !isSteady)
                (sine, cosine) = TurnsAt(start, tones);
            foreach (ref var sample in Block(samples, start))
            {
                // Sine and cosine already hold the decay, so this turns and shrinks at once. Both
                // results need the old height, hence the single assignment.
                sample += Vector4.Sum(height);
                (height, width) = (height * cosine + width * sine, width * cosine - height * sine);
            }
        }
    }

    private (Vector4 Sine, Vector4 Cosine) TurnsAt(int sample, Tone[] tones)
    {
        // With positive damping, higher notes die sooner: pitch 880 and damping 1 give 0.5, which
        // halves each decay time.
        var stretch = MathF.Pow(ConcertPitch / pitch, recipe.Damping);
        var anglePerHertz = MathF.Tau * PitchAt(sample) / Rate;
        Vector4 sines = default, cosines = default;
        for (var i = 0; i < tones.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(tones[i].Frequency * anglePerHertz);
            var kept = sample < holdSamples ? 1 : KeptPerSample(tones[i].Decay * stretch);
            sines[i] = sine * kept;
            cosines[i] = cosine * kept;
        }
        return (sines, cosines);
    }

    private void AddNoise(Span<float> samples, NoiseBand band)
    {
        var noise = new WhiteNoise(random);
        var filter = new DoubleBandPass();
        var kept = KeptPerSample(band.Decay);

        // A narrow band lets less through, and is raised by as much.
        var gain = Decibels.ToGain(band.Level) * 3 * MathF.Sqrt(band.Sharpness * Rate / 10 / (band.Frequency * pitch));
        for (var start = 0; start < samples.Length && gain > Inaudible; start += BlockLength)
        {
            // The limit lies below half the rate, which keeps the sine in Tune positive and the
            // filter stable. Retuning leaves the filter's history alone, so a glide doesn't
            // interrupt the sound.
            filter.Tune(MathF.Min(band.Frequency * PitchAt(start), HighestFrequency), band.Sharpness);
            var fall = start < holdSamples ? 1 : kept;
            foreach (ref var sample in Block(samples, start))
            {
                sample += gain * filter.Pass(noise.Next());
                gain *= fall;
            }
        }
    }

    private void ShapeAttack(Span<float> samples)
    {
        var length = Math.Min(samples.Length, (int)(recipe.Attack * SamplesPerMillisecond));
        for (var i = 0; i < length; i++)
            samples[i] *= 0.5f - 0.5f * MathF.Cos(MathF.PI * i / length);
    }

    private void ShapeRelease(Span<float> released)
    {
        var kept = KeptPerSample(recipe.Release);
        var gain = 1f;
        foreach (ref var sample in released)
        {
            sample *= gain;
            gain *= kept;
        }
    }

    private float PitchAt(int sample)
    {
        // From a StartPitch of 2 the factor is 2 at first and about 1.37 after one settling time,
        // as the offset falls to 1/e.
        var glide = (recipe.Glide.StartPitch - 1) * MathF.Exp(-sample / (recipe.Glide.Settling * SamplesPerMillisecond));
        var vibrato = recipe.Vibrato.Depth * MathF.Sin(MathF.Tau * recipe.Vibrato.Frequency * sample / Rate);
        return pitch * (1 + glide + vibrato * MathF.Min(1, sample / VibratoOnsetSamples));
    }

    /// <summary>
    /// The decay is the time to fall to 1/e, about 37%: 10 ms are 480 samples, so each keeps
    /// e^(-1/480), about 0.998.
    /// </summary>
    private static float KeptPerSample(float decayMilliseconds) => MathF.Exp(-1 / (decayMilliseconds * SamplesPerMillisecond));

    private static Span<float> Block(Span<float> samples, int start) => samples.Slice(start, Math.Min(BlockLength, samples.Length - start));

    /// <summary>The same band filter twice in a row, for steeper flanks.</summary>
    private struct DoubleBandPass
    {
        private float inputShare, lastShare, secondLastShare;
        private (float Last, float SecondLast) inputs, middles, outputs;

        public void Tune(float frequency, float sharpness)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * frequency / Rate);
            var width = sine / (2 * sharpness);
            inputShare = width / (1 + width);
            lastShare = 2 * cosine / (1 + width);
            secondLastShare = (1 - width) / (1 + width);
        }

        public float Pass(float input)
        {
            // The first pass's output is the second's input, so middles is history for both. The
            // histories may move on only when both results are known.
            var middle = inputShare * (input - inputs.SecondLast) + lastShare * middles.Last - secondLastShare * middles.SecondLast;
            var output = inputShare * (middle - middles.SecondLast) + lastShare * outputs.Last - secondLastShare * outputs.SecondLast;
            inputs = (input, inputs.Last);
            middles = (middle, middles.Last);
            outputs = (output, outputs.Last);
            return output;
        }
    }
}
