namespace Vantaro.Workbench;

/// <summary>Benches and benchmarks stand in no list: writing the class is enough.</summary>
internal static class Subclasses
{
    public static IEnumerable<T> CreateAll<T>() => typeof(T).Assembly.GetExportedTypes()
        .Where(type => type.IsSubclassOf(typeof(T)) && !type.IsAbstract)
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .Select(type => (T)Activator.CreateInstance(type)!);
}
