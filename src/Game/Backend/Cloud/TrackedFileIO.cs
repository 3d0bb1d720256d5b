namespace Vantaro;

/// <summary>The plain files, for a synchronisation that must hear of every write.</summary>
public abstract class TrackedFileIO(QVFileIO plain) : QVFileIO
{
    // Noted first: a game that dies between the two must not hold a change of which the synchronisation knows nothing.
    public override void Write(string path, string text)
    {
        NoteWrite(path);
        plain.Write(path, text);
    }

    public override void Write(string path, byte[] bytes)
    {
        NoteWrite(path);
        plain.Write(path, bytes);
    }

    public override string ReadText(string path) => plain.ReadText(path);

    public override byte[] Read(string path) => plain.Read(path);

    public override bool FileExists(string path) => plain.FileExists(path);

    public override DateTime LastWriteTimeUtc(string path) => plain.LastWriteTimeUtc(path);

    public override Stream FileReadStream(string path) => plain.FileReadStream(path);

    protected abstract void NoteWrite(string path);
}

public sealed class QVSnapshotFileIO(QVFileIO plain, QVSnapshotCloudSync snapshotSync) : TrackedFileIO(plain)
{
    protected override void NoteWrite(string path) => snapshotSync.UpdateSnapshot();
}

public sealed class QVCloudSyncFileIO(QVFileIO plain, QVCloudSyncFileIOSync sync) : TrackedFileIO(plain)
{
    protected override void NoteWrite(string path) => sync.SetGuid(path, QVUID.NewGuid());
}
