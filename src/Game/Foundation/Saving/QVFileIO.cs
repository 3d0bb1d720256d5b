namespace Vantaro;

/// <summary>Where the bytes of saved files go. A path is a bare file name, and every failure throws.</summary>
public abstract class QVFileIO
{
    public abstract void Write(string path, string text);

    public abstract void Write(string path, byte[] bytes);

    public abstract string ReadText(string path);

    public abstract byte[] Read(string path);

    public abstract bool FileExists(string path);

    public abstract DateTime LastWriteTimeUtc(string path);

    /// <summary>The caller closes the stream.</summary>
    public abstract Stream FileReadStream(string path);
}
