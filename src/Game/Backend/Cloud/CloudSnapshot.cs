namespace Vantaro;

/// <summary>The server's version of the saved game, every file of which is known to be ours and readable.</summary>
/// <param name="Files">By name. No bytes stand for a file that the other device didn't have.</param>
public sealed record CloudSnapshot(int Id, string Guid, IReadOnlyDictionary<string, byte[]> Files)
{
    /// <summary>Takes only the files with these names: a name from outside could lead anywhere on the disk.</summary>
    /// <returns>Null when one of them is broken.</returns>
    public static CloudSnapshot? Read(CloudSyncData answer, IEnumerable<string> names)
    {
        var files = new Dictionary<string, byte[]>();
        foreach (var name in names)
        {
            if (answer.GetFile(name) is not { } file)
                continue;
            if (Base64Records.ToBytes(file.Data ?? "") is not { } bytes || !ProgressFile.Named(name)!.CanDecode(bytes))
                return null;
            files[name] = bytes;
        }
        return new(answer.SnapshotId, answer.SnapshotGUID, files);
    }

    /// <summary>An empty record for a file that isn't there.</summary>
    public T Decode<T>(string name) where T : class, IRecord<T>, new() => ProtoSerializer.Deserialize<T>(Files.GetValueOrDefault(name, []));
}
