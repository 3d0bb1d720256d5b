namespace Vantaro;

/// <summary>A list that keeps its slots when it is cleared, so that a search in every frame allocates nothing.</summary>
public sealed class ZeroMemoryReleaseList<T>
{
    private readonly List<T> slots = [];

    public int Count { get; set; }

    /// <summary>Also reaches the stale slots beyond <see cref="Count"/>.</summary>
    public T this[int index]
    {
        get => slots[index];
        set => slots[index] = value;
    }

    public void Add(T item)
    {
        if (Count < slots.Count)
            slots[Count] = item;
        else
            slots.Add(item);
        Count++;
    }

    public void Clear() => Count = 0;

    public void Sort(IComparer<T> comparer) => slots.Sort(0, Count, comparer);
}
