using System.Text;

namespace Vantaro;

/// <summary>The kind of synchronisation that hands every saved file to the platform's own store.</summary>
public sealed class QVWhisperSyncFileIOSync(Game game) : QVFileIOCloudSync(game.FileIO)
{
    private readonly QVWhisperSyncFileIO local = new(game, isLocalVersion: true);
    private readonly QVWhisperSyncFileIO cloud = new(game, isLocalVersion: false);

    public override QVFileIO GetDefaultFileIO() => local;

    public override QVFileIO GetCloudFileIO() => cloud;

    public override bool IsInConflict(string name) => game.AmazonGameCircle.WsIsInConflict(name);

    public override void Synchronize() => game.AmazonGameCircle.WsSynchronize();
}

/// <summary>One side of the platform's store. A write to the cloud's side settles a conflict.</summary>
public sealed class QVWhisperSyncFileIO(Game game, bool isLocalVersion) : QVFileIO
{
    private QVAmazonGameCircle Store => game.AmazonGameCircle;

    public override void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>The local file is written too, since that is what a start loads.</summary>
    public override void Write(string path, byte[] bytes)
    {
        game.FileIO.Write(path, bytes);
        Store.WsSetBytes(path, bytes, markResolved: !isLocalVersion);
    }

    public override string ReadText(string path) => Encoding.UTF8.GetString(Read(path));

    public override byte[] Read(string path)
        => (isLocalVersion ? Store.WsGetBytes(path) : Store.WsGetCloudBytes(path)) ?? throw new FileNotFoundException(null, path);

    public override bool FileExists(string path) => isLocalVersion ? Store.WsIsSet(path) : Store.WsGetCloudString(path).Length > 0;

    /// <summary>The store keeps no dates.</summary>
    public override DateTime LastWriteTimeUtc(string path) => game.Clock.UtcNow;

    public override Stream FileReadStream(string path) => new MemoryStream(Read(path));
}
