/*
 * Runs benchmarks and gives them two services: drawing a game offscreen and timing a fresh start
 * of the program. PrintFigures selects by part of a name, then hands one host, with one hidden
 * window and presenter, to the selected benchmarks in turn. MillisecondsToStart runs this same
 * program with --probe and waits for the line that GameLoop prints once the probed scene has had
 * its frame.
 */
using System.Diagnostics;

namespace Vantaro.Desktop;

public sealed class BenchmarkHost(Window window, Presenter presenter) : IBenchmarkHost
{
    public static void PrintFigures(string name)
    {
        var all = Benchmark.CreateAll().ToArray();
        var benchmarks = all.Where(benchmark => benchmark.Name.Contains(name, StringComparison.OrdinalIgnoreCase)).ToArray();
        if (benchmarks.Length == 0)
            throw new StartException($"There is no benchmark '{name}', only {string.Join(", ", all.Select(benchmark => benchmark.Name))}.");

        using var window = new Window(Screen.Design, isOffscreen: true);
        using var presenter = new Presenter(window, GraphicsQuality.Low);
        var host = new BenchmarkHost(window, presenter);
        // SelectMany is lazy, so one benchmark's figures are printed before the next is measured.
        foreach (var figure in benchmarks.SelectMany(benchmark => benchmark.Measure(host)))
            Console.WriteLine(figure);
    }

    public void Draw(Game game)
    {
        presenter.Draw(game);
        // OpenGL only queues commands; Finish waits until they are carried out, so that a time
        // taken around Draw includes them.
        window.Gl.Finish();
    }

    public double MillisecondsToStart(string dataFolder, string? sceneName = null)
    {
        string[] arguments = ["--data", dataFolder, "--probe", sceneName ?? ""];
        var program = Environment.ProcessPath!;
        // Under the dotnet host the process path is the host's, which needs the assembly as its
        // first argument.
        if (Path.GetFileNameWithoutExtension(program) == "dotnet")
            arguments = [typeof(BenchmarkHost).Assembly.Location, .. arguments];

        var watch = Stopwatch.StartNew();
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        var answer = process.StandardOutput.ReadLineAsync();
        var isReady = answer.Wait(TimeSpan.FromSeconds(15)) && answer.Result == GameLoop.ProbeAnswer;
        // Read before Kill and WaitForExit, so that the shutdown isn't counted.
        var milliseconds = watch.Elapsed.TotalMilliseconds;
        if (!isReady)
            process.Kill();
        process.WaitForExit();
        return isReady ? milliseconds : throw new StartException($"The game never drew {sceneName ?? "a frame"}.");
    }
}
