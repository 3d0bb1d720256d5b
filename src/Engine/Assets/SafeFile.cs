namespace Vantaro.Engine;

/// <summary>Writes beside a file and moves the result over it, so that there is always a whole one.</summary>
public static class SafeFile
{
    /// <summary>Throws when the disk refuses. The old file is then as it was.</summary>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var temporary = path + ".tmp";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(temporary, bytes);
        File.Move(temporary, path, overwrite: true);
    }

    /// <summary>False, with a line in the log, when the disk refuses. The old file is then as it was.</summary>
    public static bool TryWrite(string path, ReadOnlySpan<byte> bytes, Log log)
    {
        try
        {
            Write(path, bytes);
            return true;
        }
        catch (Exception error) when (IsDiskTrouble(error))
        {
            log.Error($"Could not write {path}: {error.Message}");
            return false;
        }
    }

    public static bool IsDiskTrouble(Exception error) => error is IOException or UnauthorizedAccessException;
}
