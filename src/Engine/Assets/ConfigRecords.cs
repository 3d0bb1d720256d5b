namespace Vantaro.Engine;

/// <summary>A game's config records. Each is read on first use from the file in content/config that has its type's name.</summary>
public sealed class ConfigRecords(ContentFiles content)
{
    private readonly Dictionary<Type, object> records = [];

    public T Get<T>() where T : class
    {
        if (!records.TryGetValue(typeof(T), out var record))
            records[typeof(T)] = record = content.ReadJson<T>($"config/{typeof(T).Name}.json");
        return (T)record;
    }

    /// <summary>Gives this game other values than the file's, for a test or a bench.</summary>
    public void Change<T>(Func<T, T> change) where T : class => records[typeof(T)] = change(Get<T>());
}
