namespace Vantaro;

/// <summary>Look-ups in the lists of config records.</summary>
public static class ConfigLists
{
    /// <summary>An index outside the list gives its first or last entry.</summary>
    public static T AtClamped<T>(this ImmutableArray<T> entries, int index) => entries[Math.Clamp(index, 0, entries.Length - 1)];
}
