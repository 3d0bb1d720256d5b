namespace Vantaro;

/// <summary>A list that is emptied and refilled at every step. It keeps its storage, and hands out large records by reference.</summary>
public sealed class QVBetterList<T>
{
    private const int LeastCapacity = 32;

    private T[] buffer = [];

    /// <summary>Above 0 when left belongs after right.</summary>
    public delegate int CompareFunc(T left, T right);

    public int Count { get; private set; }
    public int Capacity => buffer.Length;

    public ref T this[int index] => ref buffer[index];

    public Enumerator GetEnumerator() => new(this);

    public void AllocateMore() => Array.Resize(ref buffer, Math.Max(2 * buffer.Length, LeastCapacity));

    public void Trim() => Array.Resize(ref buffer, Count);

    public void Clear() => Count = 0;

    public void Release()
    {
        buffer = [];
        Count = 0;
    }

    public void Add(in T item)
    {
        if (Count == buffer.Length)
            AllocateMore();
        buffer[Count++] = item;
    }

    public void AddRange(QVBetterList<T>? other)
    {
        for (int index = 0, count = other?.Count ?? 0; index < count; index++)
            Add(other![index]);
    }

    /// <summary>An index beyond the end appends.</summary>
    public void Insert(int index, T item)
    {
        Add(item);
        if (index >= Count - 1)
            return;
        Array.Copy(buffer, index, buffer, index + 1, Count - 1 - index);
        buffer[index] = item;
    }

    public bool Contains(T item) => IndexOf(item) >= 0;

    public bool Remove(T item)
    {
        var index = IndexOf(item);
        if (index >= 0)
            RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        if (index >= Count)
            return;
        Count--;
        Array.Copy(buffer, index + 1, buffer, index, Count - index);
        buffer[Count] = default!;
    }

    public T? Pop()
    {
        if (Count == 0)
            return default;
        var last = buffer[Count - 1];
        RemoveAt(Count - 1);
        return last;
    }

    /// <summary>The list's own storage, trimmed.</summary>
    public T[] ToArray()
    {
        Trim();
        return buffer;
    }

    /// <summary>Stable, and quick on a list that is nearly in order.</summary>
    public void Sort(CompareFunc compare)
    {
        for (var next = 1; next < Count; next++)
        {
            for (var index = next; index > 0 && compare(buffer[index - 1], buffer[index]) > 0; index--)
                (buffer[index - 1], buffer[index]) = (buffer[index], buffer[index - 1]);
        }
    }

    private int IndexOf(T item) => Array.IndexOf(buffer, item, 0, Count);

    /// <summary>Reads the count anew at each step, so the list may change meanwhile.</summary>
    public struct Enumerator(QVBetterList<T> list)
    {
        private int index = -1;

        public readonly ref T Current => ref list[index];

        public bool MoveNext() => ++index < list.Count;
    }
}
