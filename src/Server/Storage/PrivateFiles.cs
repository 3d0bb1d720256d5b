namespace Vantaro.Server;

/// <summary>Files that no other user of the machine may read: the database, its backups, the certificate's key.</summary>
public static class PrivateFiles
{
    /// <summary>Makes an empty file where there is none.</summary>
    public static void Touch(string path)
    {
        if (File.Exists(path))
            return;

        var options = new FileStreamOptions { Mode = FileMode.OpenOrCreate, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.Open(path, options).Dispose();
    }
}
