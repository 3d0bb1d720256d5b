using System.Diagnostics.CodeAnalysis;

namespace Vantaro;

/// <summary>Saves and loads whole records. A full disk or a damaged file never stops the game: the result is false.</summary>
public sealed class ProtoIO(Game game)
{
    /// <summary>A save that the cloud doesn't notice: for start states, caches and what belongs to this device.</summary>
    public bool SaveToFile<T>(string filename, T? model) where T : class, new() => SaveToFile(filename, game.FileIO, model);

    /// <summary>The regular save of the player's progress.</summary>
    public bool SaveToFileCloudSync<T>(string filename, T? model) where T : class, new()
        => SaveToFile(filename, game.CloudSync.GetDefaultFileIO(), model);

    public bool SaveToFile<T>(string filename, QVFileIO fileIO, T? model) where T : class, new()
    {
        model ??= new();
        (model as IExpiringRecord)?.DropExpired(game.Clock.Now);
        game.Debug.Log($"{filename} -- {typeof(T).FullName}");
        return Attempt("save", filename, () => fileIO.Write(filename, ProtoSerializer.Serialize(model)));
    }

    /// <summary>For a record that is encoded already.</summary>
    public bool SaveBytes(string filename, QVFileIO fileIO, byte[] bytes) => Attempt("save", filename, () => fileIO.Write(filename, bytes));

    /// <summary>Removes a file and its copy.</summary>
    public bool Remove(string filename) => Attempt("remove", filename, () => game.FileIO.Remove(filename));

    /// <summary>False when neither the file nor its copy holds a record. It is safe to save then: damaged ones are kept.</summary>
    public bool LoadFromFile<T>(string filename, [NotNullWhen(true)] out T? model) where T : class, IRecord<T>, new()
    {
        model = new RecordLoader<T>(game, filename).Load();
        return model is not null;
    }

    public static bool LoadFromByteStream<T>(ReadOnlySpan<byte> bytes, [NotNullWhen(true)] out T? model)
        where T : class, IRecord<T>, new()
        => ProtoSerializer.TryDeserialize(bytes, out model);

    public static bool LoadFromBase64String<T>(string? text, [NotNullWhen(true)] out T? model) where T : class, IRecord<T>, new()
        => Base64Records.TryRead(text, out model);

    /// <exception cref="InvalidDataException">The record can't be encoded.</exception>
    public static string SerializeToByte64(object model) => Base64Records.Write(model);

    private bool Attempt(string verb, string filename, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Log.Error($"Can't {verb} {filename}: {exception.Message}");
            return false;
        }
    }
}
