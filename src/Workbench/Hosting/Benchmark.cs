using System.Diagnostics;
using System.Runtime;

namespace Vantaro.Workbench;

public readonly record struct Figure(string Name, double Value, string Unit)
{
    public override string ToString() => $"{Name} {Value:0.#####} {Unit}";
}

/// <summary>What only the desktop can do for a benchmark.</summary>
public interface IBenchmarkHost
{
    /// <summary>Draws a game's present frame at 1280 x 720 without smooth edges, and returns when the picture is finished.</summary>
    void Draw(Game game);

    /// <summary>Starts the game as a new process. Milliseconds until it has drawn a frame of the named scene, or any frame.</summary>
    double MillisecondsToStart(string dataFolder, string? sceneName = null);
}

/// <summary>Measures some lines of <c>./play --bench</c>. All benchmarks together must stay below two minutes.</summary>
public abstract class Benchmark
{
    public string Name => GetType().Name[..^nameof(Benchmark).Length];

    public static IEnumerable<Benchmark> CreateAll() => Subclasses.CreateAll<Benchmark>();

    public abstract IEnumerable<Figure> Measure(IBenchmarkHost host);

    protected static double Percentile(IEnumerable<double> values, double share)
    {
        var sorted = values.Order().ToArray();
        return sorted[(int)Math.Round(share * (sorted.Length - 1))];
    }

    /// <summary>The median time of some runs, after the compiler has had time to optimise them.</summary>
    protected static double MedianMilliseconds(int runs, Action action)
    {
        WarmUp(action);
        return Percentile(Enumerable.Range(0, runs).Select(_ => Milliseconds(action)), 0.5);
    }

    /// <summary>The time that the fastest tenth of the frames stays under: other programs disturb it least.</summary>
    protected static double DrawMilliseconds(IBenchmarkHost host, Game game, int frames = 30)
    {
        var times = new double[frames];
        for (var i = 0; i < frames; i++)
        {
            game.Frame(ScratchGame.FrameSeconds);
            times[i] = Milliseconds(() => host.Draw(game));
        }
        return Percentile(times, 0.1);
    }

    protected static double Milliseconds(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    protected static long AllocatedBytes(Action action)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    /// <summary>Runs it until the compiler, which optimises busy code in the background, has nearly nothing left to do.</summary>
    protected static void WarmUp(Action action)
    {
        const int mostRounds = 12;
        for (var round = 0; round < mostRounds; round++)
        {
            var compiled = JitInfo.GetCompiledMethodCount();
            for (var watch = Stopwatch.StartNew(); watch.ElapsedMilliseconds < 150;)
                action();
            if (round > 0 && JitInfo.GetCompiledMethodCount() - compiled < 20)
                return;
        }
    }
}
