using System.Runtime.Versioning;

namespace Vantaro.Engine;

/// <summary>Writes beside a file and moves the result over it, so that there is always a whole one.</summary>
public static class SafeFile
{
    /// <summary>Throws when the disk refuses. The old file is then as it was.</summary>
    /// <param name="isSecret">Only its owner may read it, from its first byte on.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, bool isSecret = false)
    {
        var temporary = path + ".tmp";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (isSecret && !OperatingSystem.IsWindows())
            CreateForOwnerOnly(temporary);
        File.WriteAllBytes(temporary, bytes);
        File.Move(temporary, path, overwrite: true);
    }

    /// <summary>False, with a line in the log, when the disk refuses. The old file is then as it was.</summary>
    public static bool TryWrite(string path, ReadOnlySpan<byte> bytes, Log log, bool isSecret = false)
    {
        try
        {
            Write(path, bytes, isSecret);
            return true;
        }
        catch (Exception error) when (IsDiskTrouble(error))
        {
            log.Error($"Could not write {path}: {error.Message}");
            return false;
        }
    }

    public static bool IsDiskTrouble(Exception error) => error is IOException or UnauthorizedAccessException;

    [UnsupportedOSPlatform("windows")]
    private static void CreateForOwnerOnly(string path)
    {
        File.Delete(path);
        const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write, UnixCreateMode = OwnerOnly };
        File.Open(path, options).Dispose();
    }
}
