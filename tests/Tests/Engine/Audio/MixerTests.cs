/*
 * Compares the samples that come out of the mixer with the sounds they were made from. A test
 * starts sounds on its own game, then `Listen` advances game and mixer together, one block for
 * each frame, and returns the interleaved stereo samples. `AssertHeard` subtracts the expected
 * music from what it hears, so its start second must equal the time already listened to. The sound
 * bank is shared by the tests of the class, while game and mixer are new for each test.
 */
namespace Vantaro.Tests;

/// <summary>Listens to a game as a sound device would.</summary>
public sealed class MixerTests(MixerTests.FinishedSounds sounds) : IClassFixture<MixerTests.FinishedSounds>, IDisposable
{
    /// <summary>
    /// Left and right samples for a sixtieth of a second, which ties one mixed block to one game
    /// frame.
    /// </summary>
    private const int SamplesPerFrame = 2 * Sound.FullRate / 60;

    /// <summary>4 dB.</summary>
    private const float MasterGain = 1.585f;

    private readonly TestGame game = new();
    private readonly Mixer mixer = new(sounds.Bank);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_sound_is_audible_unclipped_and_ends_or_loops_without_a_click()
    {
        foreach (var definition in game.Audio.Catalog.All)
            Assert.All(Enumerable.Range(0, definition.Variants), variant => Check(definition, sounds.Bank.Find(definition.Name, variant)!));

        static void Check(SoundDefinition definition, Sound sound)
        {
            var (peak, largestStep) = (0f, 0f);
            // Starts at 1 because each step is measured from the frame before.
            for (var frame = 1; frame < sound.Frames; frame++)
            {
                peak = MathF.Max(peak, MathF.Abs(sound[frame, 0]));
                largestStep = MathF.Max(largestStep, MathF.Abs(sound[frame, 0] - sound[frame - 1, 0]));
            }
            var seam = MathF.Abs(sound[0, 0] - sound[sound.Frames - 1, 0]);

            Assert.True(peak is > 0.03f and < 0.9f, $"{definition.Name} peaks at {peak}");
            // A loop's last frame runs into its first, so that jump may be up to half the largest
            // step within the sound. A sound that ends has to finish almost where it began.
            Assert.True(seam < (definition.IsLoop ? largestStep / 2 : 0.002f), $"{definition.Name} jumps by {seam}");
            Assert.True(sound.Seconds < definition.Seconds + 0.001f, $"{definition.Name} is longer than the game thinks");
        }
    }

    [Fact]
    public void A_stroke_comes_from_its_side_and_then_there_is_silence()
    {
        game.Audio.Play("racket drive", pan: -0.6f);

        var stroke = Listen(0.5f);

        // Even samples are the left channel, odd ones the right; pan -0.6 makes the left twice as
        // loud.
        Assert.Equal(2, Peak(stroke.Where((_, i) => i % 2 == 0)) / Peak(stroke.Where((_, i) => i % 2 == 1)), 0.01f);
        Assert.Equal(0, Peak(Listen(0.1f)));
    }

    [Theory]
    [InlineData(SoundGroup.Music, -6, 0.5f)]
    [InlineData(SoundGroup.Music, float.NegativeInfinity, 0)]
    [InlineData(SoundGroup.Effects, -20, 1)]
    public void A_groups_level_acts_on_its_playing_sounds_alone(SoundGroup group, float decibels, float gain)
    {
        game.Audio.Music.Play("menu music");
        Listen(2);

        game.Audio.SetLevel(group, decibels);
        // Gives the new level a tenth of a second to settle. -6 dB is a factor of 10^(-6/20),
        // about 0.5.
        Listen(0.1f);

        AssertHeard("menu music", fromSecond: 2.1f, gain);
    }

    [Fact]
    public void The_match_music_takes_over_at_the_same_beat()
    {
        game.Audio.Music.Play("menu music");
        Listen(3);

        game.Audio.Music.Play("match music");
        Listen(2);

        // The match music is 2 seconds old but is expected at its fifth second: it carries on from
        // the position of the menu music.
        AssertHeard("match music", fromSecond: 5, gain: 1);
    }

    [Fact]
    public void The_music_steps_back_for_a_win_and_returns()
    {
        game.Audio.Music.Play("menu music");
        Listen(2);

        // At volume 0 the win adds nothing to the samples, so what is measured is the music alone.
        game.Audio.Play("win", volume: 0);
        Listen(1);
        AssertHeard("menu music", fromSecond: 3, gain: 0);
        // 2 + 1 + 5.9 seconds, and the 0.1 that the check above listened to, make 9.
        Listen(5.9f);
        AssertHeard("menu music", fromSecond: 9, gain: 1);
    }

    [Fact]
    public void A_loop_goes_round_until_it_is_stopped()
    {
        var claps = game.Audio.Play("match point");
        var round = game.Audio.Catalog["match point"].Seconds;
        var heard = Listen(2 * round + 1);

        // Both are counts of samples, two per frame. The comparison skips the first second and
        // sets one round against the next.
        var (second, length) = (2 * Sound.FullRate, 2 * (int)MathF.Round(round * Sound.FullRate));
        Assert.True(Peak(heard[second..length]) > 0.1f);
        Assert.True(Peak(heard[second..(second + length)].Zip(heard[(second + length)..], (a, b) => a - b)) < 0.001f);

        claps.Stop();
        Listen(0.1f);
        Assert.Equal(0, Peak(Listen(0.5f)));
    }

    [Fact]
    public void Many_loud_sounds_at_once_stay_within_the_range()
    {
        for (var i = 0; i < 12; i++)
            game.Audio.Play("racket smash");

        Assert.InRange(Peak(Listen(0.2f)), 0.9f, 1);
    }

    [Fact]
    public void Playing_and_mixing_allocate_nothing()
    {
        var block = new float[SamplesPerFrame];
        // A first run outside the measurement takes the allocations that happen just once.
        PlayRally();

        Allocations.AssertNone(PlayRally);

        void PlayRally()
        {
            for (var frame = 0; frame < 120; frame++)
            {
                if (frame % 30 == 0)
                    game.Audio.Play("table");
                Step(block);
            }
        }
    }

    private void AssertHeard(string name, float fromSecond, float gain)
    {
        var sound = sounds.Bank.Find(name, variant: 0)!;
        // A position in stereo frames, hence the halving. Sample i then belongs to frame start + i
        // / 2 and channel i % 2.
        var start = (int)MathF.Round(fromSecond * 60) * SamplesPerFrame / 2;
        Assert.InRange(Peak(Listen(0.1f).Select((sample, i) => sample - gain * MasterGain * sound[start + i / 2, i % 2])), 0, 0.002f);
    }

    private float[] Listen(float seconds)
    {
        var heard = new float[(int)MathF.Round(seconds * 60) * SamplesPerFrame];
        for (var start = 0; start < heard.Length; start += SamplesPerFrame)
            Step(heard.AsSpan(start, SamplesPerFrame));
        return heard;
    }

    private void Step(Span<float> block)
    {
        // The game's frame comes first, so that the mixer follows the state this frame has left
        // and the block contains it.
        Run.Frames(1, game);
        mixer.Follow(game.Audio);
        mixer.Mix(block);
    }

    private static float Peak(IEnumerable<float> samples) => samples.Max(MathF.Abs);

    public sealed class FinishedSounds : IAsyncLifetime
    {
        public SoundBank Bank { get; } = new(new SoundCatalog(new ContentFiles(ContentFiles.FindFolder())).All);

        /// <summary>
        /// The test framework awaits this before the first test, so the bank has finished its
        /// sounds when they look them up.
        /// </summary>
        public Task InitializeAsync() => Bank.Completion;

        public Task DisposeAsync() => Task.CompletedTask;
    }
}
