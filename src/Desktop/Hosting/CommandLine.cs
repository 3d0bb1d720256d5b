/*
 * Turns the program's arguments into an immutable record that Commands, Launch and CrashHandler
 * read. Parse takes the arguments from a queue, and each known option replaces the record by a
 * copy with its setting changed; local functions fetch and check the values. Settings that were
 * not given stay null or at their default, and the readers decide what that means. The steps of a
 * screen walk are only stored here, and run later against a game. Bad input ends in a
 * StartException.
 */
namespace Vantaro.Desktop;

public sealed record CommandLine
{
    /// <summary>
    /// The name is padded to 27 columns, the width at which the descriptions of the options begin.
    /// </summary>
    public static string Usage => $"""
        {ProgramNames.Game,-27}play the game
          --data DIR               keep the saved game in this folder
          --server ADDRESS         play with this server from now on; "off" ends that. {ProgramNames.Server} starts one
          --size 1280x720          the size of the window or picture
          --quality LEVEL          high, low or lowest; without it the machine decides, and pictures are high
          --seed N                 draw the same chances every time
          --input FILE             play the events of a file, one a line: 0.5 down 640 360, 0.6 move 700 300,
                                   0.7 up 700 300, 0.9 tap 80 40, 1 wheel 640 360 -2, 1.2 key Escape, 1.5 text Ada
          --list                   print the names of the workbench's scenes
          --scene NAME             open one of them
          --press TEXT             press this button of the scene first; may be given again
          --screenshot FILE        write a PNG instead of opening a window
          --after SECONDS[,...]    when to take it; with several times the files are numbered
          --frames N               take the next frames too, 60 a second, N in all
          --tap TEXT               before that, tap the button with this text as soon as it comes
          --type TEXT              type into the field that has the keys
          --until TEXT             wait until this text is shown, and print all that is
          --points N               let a scripted hand play until so many points are over, and print the score.
                                   These four go in their order, as often as given, and in real time, as a server does
          --bake                   photograph the crowd's spectators anew, after the characters have changed
          --bench [NAME]           print measured figures: all, or those of one benchmark
          --bots POINTS            let two computer players play without a window, and print how it went
          --opponents A,B          which two, by their places in the roster from 0
        """;

    public bool WantsHelp { get; init; }
    public bool WantsList { get; init; }
    public bool WantsBake { get; init; }
    /// <summary>
    /// Null lets Launch choose: the default folder for the player's own game, none for a scene or a
    /// screenshot.
    /// </summary>
    public string? DataFolder { get; init; }
    /// <summary>
    /// Tells "--server off" from no --server at all. Both leave Server null, but only the first
    /// makes Launch pass that null on to the game.
    /// </summary>
    public bool NamesServer { get; init; }
    public ServerAddress? Server { get; init; }
    public Screen? Size { get; init; }
    public GraphicsQuality? Quality { get; init; }
    /// <summary>
    /// Without it the player's game gets a random seed, while scratch games and bot matches use 1
    /// and so stay repeatable.
    /// </summary>
    public int? Seed { get; init; }
    public string? InputFile { get; init; }
    public string? Scene { get; init; }
    /// <summary>
    /// Pressed in this order once the scene is open. Each must equal a button's whole text, and
    /// without a scene they are not looked at.
    /// </summary>
    public ImmutableList<string> Presses { get; init; } = [];
    public string? Screenshot { get; init; }
    /// <summary>
    /// Seconds of game time after the walk has ended, which TakeScreenshots turns into frame
    /// numbers.
    /// </summary>
    public ImmutableArray<float> After { get; init; } = [1];
    public int Frames { get; init; } = 1;

    /// <summary>The steps that lead to the picture.</summary>
    public ImmutableList<Action<ScreenWalk>> Walk { get; init; } = [];

    public int? BotPoints { get; init; }
    /// <summary>
    /// Places in the roster. Without --opponents both are 0, so that place plays against itself.
    /// </summary>
    public (int Near, int Far) Opponents { get; init; }

    /// <summary>What the names of the wanted benchmarks contain; empty for all.</summary>
    public string? Benchmarks { get; init; }

    /// <summary>For the benchmark of the start: end as soon as this scene has been drawn, with an empty name any scene.</summary>
    public string? Probe { get; init; }

    /// <summary>Somebody sits in front of it, who may not see the console.</summary>
    public bool OpensWindow
        => this is { Benchmarks: null, BotPoints: null, Screenshot: null, Probe: null } && !(WantsHelp || WantsList || WantsBake);

    /// <summary>
    /// Repeating an option overrides its earlier value, so "--seed 1 --seed 2" leaves 2; only
    /// --press and the four walk options add up. The first argument that doesn't fit ends the
    /// parsing with a StartException.
    /// </summary>
    public static CommandLine Parse(IEnumerable<string> arguments)
    {
        var line = new CommandLine();
        // The loop and the value functions share this queue, so a value that has been taken is not
        // read as an option afterwards.
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var option))
        {
            line = option switch
            {
                "--help" or "-h" => line with { WantsHelp = true },
                "--list" => line with { WantsList = true },
                "--bake" => line with { WantsBake = true },
                "--data" => line with { DataFolder = Value() },
                "--server" => line with { NamesServer = true, Server = ParseServer(Value()) },
                "--size" => line with { Size = ParseSize(Value()) },
                "--quality" => line with { Quality = ParseQuality(Value()) },
                "--seed" => line with { Seed = Number(Value(), int.MinValue, int.MaxValue) },
                "--input" => line with { InputFile = Value() },
                "--scene" => line with { Scene = Value() },
                "--press" => line with { Presses = line.Presses.Add(Value()) },
                "--screenshot" => line with { Screenshot = Value() },
                "--after" => line with { After = [.. Value().Split(',').Select(time => Number(time, 0f, 36_000f))] },
                "--frames" => line with { Frames = Number(Value(), 1, 3600) },
                "--tap" => Step(Value(), (walk, text) => walk.Tap(text)),
                "--type" => Step(Value(), (walk, text) => walk.Type(text)),
                "--until" => Step(Value(), (walk, text) => Console.WriteLine(walk.WaitFor(text))),
                "--points" => Step(Number(Value(), 1, 99), (walk, points) => Console.WriteLine(walk.Play(points))),
                "--bench" => line with { Benchmarks = OptionalValue() },
                "--bots" => line with { BotPoints = Number(Value(), 1, 10_000_000) },
                "--opponents" => line with { Opponents = ParseOpponents(Value()) },
                "--probe" => line with { Probe = OptionalValue() },
                _ => throw new StartException($"There is no option '{option}'. {ProgramNames.Game} --help lists them."),
            };

            // The value is fetched and checked now, but the step runs only when TakeScreenshots
            // walks. All four walk options append to the same list, which keeps their order on the
            // command line.
            CommandLine Step<T>(T value, Action<ScreenWalk, T> step) => line with { Walk = line.Walk.Add(walk => step(walk, value)) };

            // An empty value counts as missing. "--data --list" fails here instead of making a
            // folder named --list.
            string Value() => OptionalValue() is { Length: > 0 } value ? value : throw new StartException($"{option} needs a value.");

            // Peeks first, so that a following option stays in the queue. Only two dashes mark an
            // option: "--seed -5" gives -5. The result is empty when nothing suitable follows, and
            // a bare --bench therefore matches all benchmarks, as every name contains the empty
            // string. An argument that is itself empty is taken too; BenchmarkHost passes one to
            // probe for any scene.
            string OptionalValue() => rest.TryPeek(out var next) && !next.StartsWith("--") ? rest.Dequeue() : "";

            // The type follows from the bounds: 0f makes it a float, 1 an int. Both bounds are
            // allowed, and NaN is refused because it fails either comparison.
            T Number<T>(string text, T min, T max) where T : INumber<T>
                => T.TryParse(text, null, out var number) && number >= min && number <= max
                    ? number
                    : throw new StartException($"{option} needs a number from {min} to {max}, not '{text}'.");

            (int, int) ParseOpponents(string text) => text.Split(',') is [var near, var far]
                ? (Number(near, 0, 999), Number(far, 0, 999))
                : throw new StartException($"--opponents needs two places in the roster like 0,5, not '{text}'.");

            GraphicsQuality ParseQuality(string text)
                => GraphicsQuality.Named(text) ?? throw new StartException($"--quality is high, low or lowest, not '{text}'.");

            // "1280" and "1x2x3" don't split into two parts and get the message about the form.
            // "10x720" does, and fails in Number because 10 is below 64.
            Screen ParseSize(string text) => text.Split('x') is [var width, var height]
                ? new Screen(Number(width, 64, 8192), Number(height, 64, 8192))
                : throw new StartException($"--size needs a size like 1280x720, not '{text}'.");
        }
        return line;
    }

    private static ServerAddress? ParseServer(string text)
    {
        // Null here means playing without a server; Parse sets NamesServer beside it, so the
        // choice isn't lost.
        if (text == "off")
            return null;
        return ServerAddress.TryParse(text, out var address, out var fault)
            ? address
            : throw new StartException($"--server {text}: {fault}");
    }
}
