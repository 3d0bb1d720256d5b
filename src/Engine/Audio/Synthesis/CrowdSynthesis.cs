/*
 * Synthesises the noise of a crowd as stereo samples. Synthesize makes a small pool of voices and
 * one of claps, which all variants share; SynthesizeVariant then lets AddSpeaker and AddClapper
 * scatter copies for each person through AddCopy, and finishes with reverb, fade and peak.
 * Everything draws from one Random, so changing the order or number of draws changes every sample
 * that follows.
 */
namespace Vantaro.Engine;

/// <summary>Spectators. A few voices and hands are made once; the crowd is many copies, each with its own start, pitch and seat.</summary>
internal sealed class CrowdSynthesis(string name, CrowdRecipe recipe) : SoundDefinition(name, SoundKind.Crowd)
{
    /// <summary>Far voices have no treble, so half the rate is enough.</summary>
    public const int Rate = Sound.FullRate / 2;

    private const int DifferentVoices = 12;
    private const int DifferentHands = 16;

    public override int Variants => recipe.Variants;
    public override float Seconds => recipe.Length;
    public override bool IsLoop => recipe.Loop;

    private bool IsTalking => recipe.Vowels.Length == 0;

    protected override ImmutableArray<Sound> Synthesize(Random random)
    {
        // A pool is empty just when its level is missing, and SynthesizeVariant checks the same
        // levels before it picks from one.
        var voices = Make(recipe.Voices is null ? 0 : DifferentVoices, () => IsTalking ? Throat.Talk(random) : Throat.Call(recipe, random));
        var hands = Make(recipe.Claps is null ? 0 : DifferentHands, () => Clap(random));
        return [.. Make(Variants, () => SynthesizeVariant(voices, hands, random))];
    }

    private Sound SynthesizeVariant(float[][] voices, float[][] hands, Random random)
    {
        var stereo = new float[2 * (int)(recipe.Length * Rate)];
        for (var person = 0; person < recipe.People; person++)
        {
            if (recipe.Voices is { } voiceLevel)
                AddSpeaker(stereo, voices, GainOfOne(voiceLevel), random);
            if (recipe.Claps is { } clapLevel)
                AddClapper(stereo, hands, 3 * GainOfOne(clapLevel), random);
        }

        // From far seats one hears the room more than the people.
        new Reverb(decaySeconds: 2.2f, size: 1, Rate).Apply(stereo, dry: 0.6f, wet: 0.35f, IsLoop);
        if (!IsLoop)
            Signal.FadeOut(stereo, Rate);
        // Comes after the reverb and the fade, so that the peak holds for the finished samples.
        Signal.Normalize(stereo, recipe.Peak);
        return new Sound(stereo, channels: 2, Rate);
    }

    private void AddSpeaker(float[] stereo, float[][] voices, float gain, Random random)
    {
        var seat = random.Between(-1, 1);
        // The power pulls the starts forward: with a spread of 0.2 s, half of the callers join
        // within about 0.07 s and the rest trail in.
        var first = IsTalking ? random.Between(0, recipe.Length) : recipe.Spread * MathF.Pow(random.NextSingle(), 1.5f);
        // A caller is heard once, as last equals first. A talker goes on for nearly the whole
        // length but stops early enough not to run into their own first words when the loop comes
        // round. Below TalkSeconds + 1 the loop body never runs.
        var last = IsTalking ? first + recipe.Length - Throat.TalkSeconds - 1 : first;
        for (var start = first; start <= last; start += Throat.TalkSeconds + random.Between(0.2f, 2.2f))
        {
            var voice = voices[random.Next(voices.Length)];
            AddCopy(stereo, voice, start, speed: random.Between(0.84f, 1.2f), gain * random.Between(0.35f, 1.35f), seat);
        }
    }

    private void AddClapper(float[] stereo, float[][] hands, float gain, Random random)
    {
        // With a rhythm all share one start and pace; without, each person begins, tires and claps
        // at their own.
        var (first, end, pace) = recipe.Rhythm > 0
            ? (0.02f, recipe.Length - 0.1f, recipe.Rhythm)
            : (random.Between(0, 2 * recipe.Spread), recipe.Length * random.Between(0.35f, 0.85f), random.Between(3.2f, 4.8f));
        var seat = random.Between(-1, 1);
        gain *= random.Between(0.35f, 1.35f);
        for (var beat = first; beat < end; beat += 1 / pace)
        {
            // The difference of two draws strays up to 20 ms either way but mostly stays near 0. A
            // start below 0 would fall outside the buffer.
            var start = MathF.Max(0, beat + 0.02f * (random.NextSingle() - random.NextSingle()));
            // Claps are made at the full rate, so they are read two samples a frame to keep their
            // pitch at half the rate.
            var speed = random.Between(0.85f, 1.15f) * Sound.FullRate / Rate;
            AddCopy(stereo, hands[random.Next(hands.Length)], start, speed, gain * random.Between(0.7f, 1.3f), seat);
        }
    }

    /// <summary>What runs over the end of a loop goes on at its start.</summary>
    private void AddCopy(float[] stereo, float[] part, float start, float speed, float gain, float seat)
    {
        var (left, right) = Signal.Pan(seat);
        var target = 2 * (int)(start * Rate);
        // Stopping two samples short keeps whole + 1 inside the part: 100 samples at speed 2 give
        // 49 frames, and the last reads samples 96 and 97.
        var frames = (int)((part.Length - 2) / speed);
        for (var frame = 0; frame < frames; frame++, target += 2)
        {
            if (target >= stereo.Length)
            {
                if (!IsLoop)
                    return;
                // A talker may start almost two lengths in, hence the remainder. The length is
                // even, so left stays left.
                target %= stereo.Length;
            }
            var position = frame * speed;
            var whole = (int)position;
            var sample = gain * float.Lerp(part[whole], part[whole + 1], position - whole);
            stereo[target] += sample * left;
            stereo[target + 1] += sample * right;
        }
    }

    /// <summary>
    /// Independent voices add up by the root of their number, so each of 100 people gets a tenth
    /// and the level hardly depends on the head count.
    /// </summary>
    private float GainOfOne(float levelOfAll) => Decibels.ToGain(levelOfAll) / MathF.Sqrt(recipe.People);

    private static float[] Clap(Random random)
    {
        var palm = new NoiseBand(random.Between(700, 2500), Sharpness: 1.2f, Level: 0, Decay: random.Between(5, 12));
        var snap = new NoiseBand(4200, Sharpness: 0.7f, Level: -12, Decay: 3);
        return new RecipeSynthesizer(new Recipe { Noises = [palm, snap], Length = 60, Peak = 0 }, pitch: 1, random).Render();
    }

    private static T[] Make<T>(int count, Func<T> make) => [.. Enumerable.Range(0, count).Select(_ => make())];
}
