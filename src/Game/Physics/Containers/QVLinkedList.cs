namespace Vantaro;

public sealed class QVLinkedListNode<T>
{
    public T Value { get; set; } = default!;
    public QVLinkedListNode<T>? Previous { get; internal set; }
    public QVLinkedListNode<T>? Next { get; internal set; }
}

/// <summary>A doubly linked list that takes its nodes from a pool, and counts the work of sorting itself.</summary>
public sealed class QVLinkedList<T>
{
    public QVLinkedListNode<T>? First { get; private set; }
    public QVLinkedListNode<T>? Last { get; private set; }
    public int Count { get; private set; }

    /// <summary>The top of the pool of free nodes, which are chained through their <c>Previous</c>.</summary>
    public QVLinkedListNode<T>? Buffer { get; private set; }

    /// <summary>The comparisons and moves of the last sort.</summary>
    public int SortIterations { get; private set; }

    public void AddLast(T value) => Link(GetNode(value), Last, null);

    public void AddFirst(T value) => Link(GetNode(value), null, First);

    public void Remove(QVLinkedListNode<T> node)
    {
        RemoveAndDetachNode(node).Previous = Buffer;
        node.Next = null;
        Buffer = node;
    }

    /// <summary>The node keeps its own links, and doesn't go to the pool.</summary>
    public QVLinkedListNode<T> RemoveAndDetachNode(QVLinkedListNode<T> node)
    {
        Join(node.Previous, node.Next);
        Count--;
        return node;
    }

    public void Clear()
    {
        while (First is { } node)
            Remove(node);
    }

    /// <summary>Empties the list and fills the pool, so that this many values need no new node.</summary>
    public void Reserve(int count)
    {
        while (Count < count)
            AddLast(default!);
        Clear();
    }

    /// <summary>For a list in no order. Both sorts ascend, and move values, not nodes.</summary>
    public void QuickSort(IComparer<T> comparer)
    {
        SortIterations = 0;
        QuickSort(First, Last, comparer);
    }

    /// <summary>For a list that is nearly in order: that costs about one iteration a node.</summary>
    public void InsertionSort(IComparer<T> comparer)
    {
        if (First is null)
            return;
        SortIterations = 0;
        for (var next = First; next is not null; next = next.Next)
        {
            for (var node = next; node.Previous is { } before && comparer.Compare(before.Value, node.Value) > 0; node = before)
            {
                SwapValue(before, node);
                SortIterations++;
            }
            SortIterations++;
        }
    }

    private static void SwapValue(QVLinkedListNode<T> a, QVLinkedListNode<T> b) => (a.Value, b.Value) = (b.Value, a.Value);

    /// <summary>Equal and ascending keys all fall below the pivot, so that side loops: a recursion would be too deep.</summary>
    private void QuickSort(QVLinkedListNode<T>? low, QVLinkedListNode<T>? high, IComparer<T> comparer)
    {
        while (low is not null && high is not null && low != high && low != high.Next)
        {
            var pivot = Partition(low, high, comparer);
            QuickSort(pivot.Next, high, comparer);
            high = pivot.Previous;
        }
    }

    private QVLinkedListNode<T> Partition(QVLinkedListNode<T> low, QVLinkedListNode<T> high, IComparer<T> comparer)
    {
        var firstAbove = low;
        SortIterations++;
        for (var node = low; node != high; node = node.Next!)
        {
            SortIterations++;
            if (comparer.Compare(node.Value, high.Value) > 0)
                continue;
            SwapValue(firstAbove, node);
            firstAbove = firstAbove.Next!;
        }
        SwapValue(firstAbove, high);
        return firstAbove;
    }

    private QVLinkedListNode<T> GetNode(T value)
    {
        var node = Buffer ?? new();
        Buffer = node.Previous;
        node.Value = value;
        return node;
    }

    private void Link(QVLinkedListNode<T> node, QVLinkedListNode<T>? previous, QVLinkedListNode<T>? next)
    {
        Join(previous, node);
        Join(node, next);
        Count++;
    }

    private void Join(QVLinkedListNode<T>? previous, QVLinkedListNode<T>? next)
    {
        if (previous is null)
            First = next;
        else
            previous.Next = next;

        if (next is null)
            Last = previous;
        else
            next.Previous = previous;
    }
}
