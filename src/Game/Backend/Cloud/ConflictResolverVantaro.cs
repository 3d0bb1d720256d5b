namespace Vantaro;

/// <summary>Tells the cloud synchronisation which files are the game's, and is told what has become of them.</summary>
public abstract class ConflictResolverBase
{
    public abstract IReadOnlyList<string> FilesToSync();

    /// <summary>The cloud's snapshot has replaced the files.</summary>
    public abstract void OnConflict();

    /// <summary>Single files are about to be sent.</summary>
    public virtual void OnBeginSync()
    {
    }

    /// <summary>The server has told its state of the single files. Taking any of them over is up to the resolver.</summary>
    public virtual void OnConflict(QVCloudSyncFileIOSync sync)
    {
    }
}

public sealed class ConflictResolverVantaro(Game game) : ConflictResolverBase
{
    public override IReadOnlyList<string> FilesToSync() => game.Config.Get<ConflictResolver>().FilesToSync;

    public override void OnConflict() => game.SavedRecords.ReloadAll();
}

public sealed record ConflictResolver
{
    /// <summary>Each is a <see cref="ProgressFile"/>. The server keeps no others.</summary>
    public required ImmutableArray<string> FilesToSync { get; init; }
}
