namespace Vantaro.Desktop;

/// <summary>The game that a command line asks for: its folder, its first scene, its scripted input.</summary>
public class Launch(CommandLine line)
{
    private readonly InputScript? script = line.InputFile is { } file ? ReadScript(file) : null;

    public static string DefaultDataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vantaro");

    /// <summary>Nobody has played in the data folder yet, so the game will begin with the lessons.</summary>
    public bool IsFirstStart => DataFolder is { } folder && !File.Exists(Path.Combine(folder, SavedFiles.Player));

    private bool IsPlayersGame => line.Scene is null && line.Screenshot is null;

    /// <summary>Benches and screenshots never touch the player's saved game, unless they are told its folder.</summary>
    private string? DataFolder => line.DataFolder ?? (IsPlayersGame ? DefaultDataFolder : null);

    /// <summary>Two games on one folder would each save their own state over the other's.</summary>
    /// <returns>Null when the game plays in a folder that nobody else knows.</returns>
    public FolderLock? LockDataFolder()
    {
        if (DataFolder is not { } folder)
            return null;
        return FolderLock.TryTake(folder) ?? throw new StartException(
            $"Vantaro is open already, with the saved game in {folder}.\nA second window needs another folder: {ProgramNames.Game} --data DIR")
        {
            NeedsMessageBox = line.OpensWindow,
        };
    }

    public Game CreateGame()
    {
        var game = IsPlayersGame
            ? new Game(Connect(new AppOptions
            {
                DataFolder = DataFolder!,
                Seed = line.Seed ?? Random.Shared.Next(),
                WriteLog = Console.Error.WriteLine,
            }))
            : new ScratchGame(line.Seed ?? 1, line.DataFolder, Console.Error.WriteLine, Connect);
        game.Screen = line.Size ?? Screen.Design;
        if (line.NamesServer)
            game.Server.Name(line.Server);
        return game;
    }

    public virtual void OpenFirstScene(Game game)
    {
        if (line.Scene is null)
        {
            game.Start();
            return;
        }

        var bench = Bench.Named(line.Scene) ?? throw new StartException($"There is no scene '{line.Scene}'. {ProgramNames.Game} --list names them.");
        bench.Open(game);
        foreach (var text in line.Presses)
        {
            var button = bench.Controls.OfType<BenchButton>().FirstOrDefault(button => button.Text == text)
                ?? throw new StartException($"The scene {bench.Name} has no button '{text}'.");
            button.Press();
        }
    }

    public void Frame(Game game, float seconds)
    {
        script?.PostUntil(game.Clock.RealTime + seconds, game.Input);
        game.Frame(seconds);
    }

    /// <summary>The start was only to be timed, and it has come far enough.</summary>
    public bool IsProbeOver(Game game) => line.Probe == "" || line.Probe == game.Scene.Name;

    /// <summary>The only place where a game is given the machine's network.</summary>
    private static AppOptions Connect(AppOptions options)
    {
        var internet = new InternetHandler();
        return options with
        {
            BindDatagramSocket = DatagramSocket.Bind,
            HttpHandler = internet,
            RelayLine = RelaySocket.CreateLine(internet),
            HasNetwork = new NetworkWatch().IsAvailable,
        };
    }

    private static InputScript ReadScript(string file)
    {
        try
        {
            return InputScript.Parse(File.ReadAllText(file));
        }
        catch (Exception error) when (error is FormatException || SafeFile.IsDiskTrouble(error))
        {
            throw new StartException($"{file}: {error.Message}");
        }
    }
}
