using Microsoft.Win32.SafeHandles;

namespace Vantaro.Engine;

/// <summary>Keeps a second program out of a data folder. The system holds the lock, so even a killed process gives it up.</summary>
public sealed class FolderLock : IDisposable
{
    private const string FileName = "game.lock";

    /// <summary>How Linux, macOS and Windows say that somebody else holds the file.</summary>
    private static readonly ImmutableArray<int> HeldByAnother = [11, 35, unchecked((int)0x80070020)];

    private readonly SafeFileHandle? file;

    private FolderLock(SafeFileHandle? file) => this.file = file;

    /// <returns>Null when another has it. A folder that can't be written to needs no lock: nobody can change it.</returns>
    public static FolderLock? TryTake(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            return new(File.OpenHandle(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            return HeldByAnother.Contains(error.HResult) ? null : new(null);
        }
    }

    public void Dispose() => file?.Dispose();
}
