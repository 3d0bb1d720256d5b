using System.Runtime.InteropServices;

namespace Vantaro;

/// <summary>Finds entries by a key without creating objects, so that screens may ask in every frame.</summary>
public static class KeyedLists
{
    public static T? FindBy<T, TKey>(this ImmutableArray<T> entries, Func<T, TKey> keyOf, TKey key) where T : class
        => Find(entries.AsSpan(), keyOf, key);

    public static T? FindBy<T, TKey>(this List<T> entries, Func<T, TKey> keyOf, TKey key) where T : class
        => Find(CollectionsMarshal.AsSpan(entries), keyOf, key);

    /// <summary>Adds the entry and gives it back, as in <c>list.FindBy(…) ?? list.Added(new())</c>.</summary>
    public static T Added<T>(this List<T> entries, T entry)
    {
        entries.Add(entry);
        return entry;
    }

    private static T? Find<T, TKey>(ReadOnlySpan<T> entries, Func<T, TKey> keyOf, TKey key) where T : class
    {
        foreach (var entry in entries)
        {
            if (EqualityComparer<TKey>.Default.Equals(keyOf(entry), key))
                return entry;
        }

        return null;
    }
}
