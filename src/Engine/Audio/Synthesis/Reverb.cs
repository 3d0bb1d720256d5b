namespace Vantaro.Engine;

/// <summary>A room: short delays smear each click, then four long ones feed each other.</summary>
/// <param name="decaySeconds">The time in which the echo falls by 60 dB.</param>
/// <param name="size">Scales the distances between the walls.</param>
internal sealed class Reverb(float decaySeconds, float size, int rate = Sound.FullRate)
{
    private const float MeanWallDelay = 2015;
    private const float TrebleKept = 0.55f;
    private const float Smear = 0.6f;

    private readonly Delay[] walls = MakeDelays([1427, 1783, 2153, 2699], size * rate / Sound.FullRate);
    private readonly Delay[] smears = MakeDelays([367, 223, 389, 239], size * rate / Sound.FullRate);
    private readonly float feedback = MathF.Pow(0.001f, MeanWallDelay * size / (Sound.FullRate * decaySeconds));
    private Vector4 echoes;

    /// <summary>Mixes the room into stereo samples. A loop gets the echo of its own end in its start, so that it has no seam.</summary>
    public void Apply(Span<float> stereo, float dry, float wet, bool isLoop = false)
    {
        if (isLoop)
        {
            var ringingSamples = Math.Min(stereo.Length, (int)(2 * decaySeconds * rate) * 2);
            for (var i = stereo.Length - ringingSamples; i < stereo.Length; i += 2)
                Step(stereo[i], stereo[i + 1]);
        }

        for (var i = 0; i < stereo.Length; i += 2)
        {
            Step(stereo[i], stereo[i + 1]);
            stereo[i] = dry * stereo[i] + wet * (echoes.X - echoes.Z);
            stereo[i + 1] = dry * stereo[i + 1] + wet * (echoes.Y - echoes.W);
        }
    }

    private void Step(float left, float right)
    {
        left = Diffuse(smears[1], Diffuse(smears[0], left));
        right = Diffuse(smears[3], Diffuse(smears[2], right));
        echoes += TrebleKept * (new Vector4(walls[0].Oldest, walls[1].Oldest, walls[2].Oldest, walls[3].Oldest) - echoes);

        // Taking half the sum from each line spreads it over the others without adding energy.
        var next = new Vector4(left, right, left, right) + feedback * (echoes - new Vector4(Vector4.Sum(echoes) / 2));
        walls[0].Push(next.X);
        walls[1].Push(next.Y);
        walls[2].Push(next.Z);
        walls[3].Push(next.W);
    }

    private static float Diffuse(Delay delay, float input)
    {
        var delayed = delay.Oldest;
        var stored = input - Smear * delayed;
        delay.Push(stored);
        return delayed + Smear * stored;
    }

    private static Delay[] MakeDelays(int[] lengths, float scale) => [.. lengths.Select(length => new Delay((int)(length * scale)))];

    private sealed class Delay(int length)
    {
        private readonly float[] samples = new float[length];
        private int position;

        public float Oldest => samples[position];

        public void Push(float sample)
        {
            samples[position] = sample;
            if (++position == samples.Length)
                position = 0;
        }
    }
}
