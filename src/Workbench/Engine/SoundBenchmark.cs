/*
 * Times the making of all sounds, and then the mixing of one second of busy play. The second
 * figure needs the bank that the first one makes, so they must be read in order.
 */
namespace Vantaro.Workbench;

public sealed class SoundBenchmark : Benchmark
{
    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        SoundBank? bank = null;
        // The bank is assigned inside the timed call, and waiting for Completion includes all of
        // its work in the figure.
        yield return new("sound.synthesis.ms", Milliseconds(() => (bank = new SoundBank(game.Audio.Catalog.All)).Completion.Wait()), "ms");

        var mixer = new Mixer(bank!);
        // Made once and filled again in each run, so its allocation isn't timed.
        var second = new float[2 * Sound.FullRate];
        // Music and murmur start outside the timed function and lie under the strokes of its runs.
        game.Audio.Music.Play("match music");
        game.Audio.Play("murmur");
        yield return new("sound.mix.ms_per_s", MedianMilliseconds(20, MixASecondOfPlay), "ms");

        void MixASecondOfPlay()
        {
            game.Audio.Play("racket drive");
            game.Audio.Play("table");
            game.Audio.Play("cheer");
            mixer.Follow(game.Audio);
            mixer.Mix(second);
            // Moves the game on by one second, to match the second that was mixed.
            game.Frame(1);
        }
    }
}
