namespace Vantaro.Workbench;

/// <summary>
/// A game that goes the same way every time: a fixed date and seed, and a data folder that is removed with it.
/// One also runs at each start of the real game, as its rehearsal, so by itself it must never reach a server.
/// </summary>
public class ScratchGame(int seed = 1, string? dataFolder = null, Action<string>? writeLog = null) : Game(new AppOptions
{
    DataFolder = dataFolder ?? Directory.CreateTempSubdirectory("vantaro-").FullName,
    Seed = seed,
    StartDate = StartDate,
    WriteLog = writeLog,
})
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
}
