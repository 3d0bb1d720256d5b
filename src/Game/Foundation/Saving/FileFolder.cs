using System.Text;

namespace Vantaro;

/// <summary>A folder of whole files under bare names. No name can lead out of it.</summary>
internal sealed class FileFolder(string directory)
{
    private const string BrokenSuffix = ".broken";

    /// <summary>What a disk can do to any of these calls, as opposed to a bug.</summary>
    public static bool IsFailure(Exception exception) => SafeFile.IsDiskTrouble(exception) || exception is InvalidDataException;

    public static bool IsBareName(string name) => name is not ("" or "." or "..") && !name.AsSpan().ContainsAny("/\\:\0");

    public string FullPath(string name)
        => IsBareName(name) ? Path.Combine(directory, name) : throw new IOException($"'{name}' is not a bare file name.");

    public bool Contains(string name) => File.Exists(FullPath(name));

    public byte[] Read(string name, int maxLength)
    {
        using var stream = File.OpenRead(FullPath(name));
        if (stream.Length > maxLength)
            throw new InvalidDataException($"{name} is too long.");

        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }

    public string ReadText(string name, int maxLength) => Encoding.UTF8.GetString(Read(name, maxLength));

    public void Write(string name, byte[] bytes) => SafeFile.Write(FullPath(name), bytes);

    public void WriteText(string name, string text) => Write(name, Encoding.UTF8.GetBytes(text));

    public void Remove(string name)
    {
        if (Contains(name))
            File.Delete(FullPath(name));
    }

    /// <summary>Renames a damaged file, never over one that was kept earlier, and tells its new path; none when the disk refuses.</summary>
    public string? TryKeepAsBroken(string name, Log log)
    {
        try
        {
            return KeepAsBroken(name);
        }
        catch (Exception exception) when (IsFailure(exception))
        {
            log.Error($"Can't set {name} aside: {exception.Message}");
            return null;
        }
    }

    private string KeepAsBroken(string name)
    {
        var path = FullPath(name);
        var keptPath = path + BrokenSuffix;
        for (var number = 2; Path.Exists(keptPath); number++)
            keptPath = $"{path}{BrokenSuffix}.{number}";
        File.Move(path, keptPath);
        return keptPath;
    }
}
