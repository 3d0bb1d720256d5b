namespace Vantaro.Desktop;

/// <summary>Copies on the graphics card. One that isn't asked for between two sweeps is freed, and made anew should it come back.</summary>
internal sealed class GpuCache<TSource, TCopy>(Func<TSource, TCopy> create) : IDisposable
    where TSource : class
    where TCopy : IDisposable
{
    private readonly Dictionary<TSource, Entry> entries = [];

    public TCopy Get(TSource source)
    {
        if (!entries.TryGetValue(source, out var entry))
            entries[source] = entry = new(create(source));
        entry.IsUsed = true;
        return entry.Copy;
    }

    public void Sweep()
    {
        foreach (var (source, entry) in entries)
        {
            if (!entry.IsUsed)
            {
                entry.Copy.Dispose();
                entries.Remove(source);
            }
            entry.IsUsed = false;
        }
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Copy.Dispose();
        entries.Clear();
    }

    private sealed class Entry(TCopy copy)
    {
        public TCopy Copy { get; } = copy;
        public bool IsUsed { get; set; }
    }
}
