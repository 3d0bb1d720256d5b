namespace Vantaro.Workbench;

/// <summary>
/// A game that goes the same way every time: a fixed date and seed, and a data folder that is removed with it.
/// One also runs at each start of the real game, as its rehearsal, so by itself it must never reach a server.
/// </summary>
/// <param name="connect">Adds a network to its options.</param>
public class ScratchGame(
    int seed = 1, string? dataFolder = null, Action<string>? writeLog = null, Func<AppOptions, AppOptions>? connect = null)
    : Game(CreateOptions(seed, dataFolder, writeLog, connect))
{
    public const float FrameSeconds = 1 / 60f;

    public static readonly DateTime StartDate = new(2027, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>A data folder that was handed in belongs to its giver.</summary>
    public override void Dispose()
    {
        base.Dispose();
        if (dataFolder is null && Directory.Exists(DataFolder))
            Directory.Delete(DataFolder, recursive: true);
        GC.SuppressFinalize(this);
    }

    private static AppOptions CreateOptions(int seed, string? dataFolder, Action<string>? writeLog, Func<AppOptions, AppOptions>? connect)
    {
        var options = new AppOptions
        {
            DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("vantaro-").FullName,
            FlushesSaves = false,
            Seed = seed,
            StartDate = StartDate,
            WriteLog = writeLog,
        };
        return connect?.Invoke(options) ?? options;
    }
}
