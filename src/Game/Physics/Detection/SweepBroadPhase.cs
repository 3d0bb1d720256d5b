namespace Vantaro;

/// <summary>
/// Sweep and prune along x: finds the pairs of bodies whose rectangles overlap during a step, so that only those need the exact test.
/// The order of the last step is kept, and is cheap to mend after small movements.
/// </summary>
public sealed class SweepBroadPhase(CollisionStats stats)
{
    private readonly XAxisComparer xAxisCompare = new();
    private readonly QVLinkedList<AxisItem> axisSortedList = new();

    /// <summary>While sweeping: the rectangles that may still reach the next one.</summary>
    private readonly QVLinkedList<AxisItem> activeList = new();

    /// <summary>The result of the last fill. In a pair the first body's rectangle begins further left.</summary>
    public QVBetterList<CollisionPair> PotentialCollisions { get; } = new();

    /// <summary>Must be called when the bodies are no longer the same.</summary>
    public void Clear() => axisSortedList.Clear();

    public void FillPotentialCollisions(
        QVBetterList<PhysicsBody> bodies, float deltaTime, float integrationTime, PhysicsWorld.PhysicsConstants constants)
    {
        if (axisSortedList.Count == bodies.Count)
        {
            for (var node = axisSortedList.First; node is not null; node = node.Next)
                node.Value = ItemOf(node.Value.Body.Body);
            axisSortedList.InsertionSort(xAxisCompare);
        }
        else
        {
            axisSortedList.Clear();
            foreach (var body in bodies)
                axisSortedList.AddLast(ItemOf(body));
            axisSortedList.QuickSort(xAxisCompare);
            activeList.Reserve(bodies.Count);
        }
        Sweep();

        AxisItem ItemOf(PhysicsBody body)
        {
            var collider = new ColliderBody(body, body.TransformAfterDelta(deltaTime, integrationTime, constants));
            return new(collider, collider.Bounds);
        }
    }

    private void Sweep()
    {
        PotentialCollisions.Clear();
        stats.SweepChecks = 0;
        for (var node = axisSortedList.First; node is not null; node = node.Next)
        {
            if (!node.Value.Body.Body.Shape.IsActive)
                continue;
            stats.SweepChecks += activeList.Count;
            PairWithActive(node.Value);
            activeList.AddLast(node.Value);
        }
        activeList.Clear();

        stats.SweepItems = axisSortedList.Count;
        stats.SweepPotentialCollisions = PotentialCollisions.Count;
        stats.SortIterations = axisSortedList.SortIterations;
    }

    private void PairWithActive(in AxisItem item)
    {
        for (var node = activeList.First; node is not null;)
        {
            var next = node.Next;
            var bounds = node.Value.Bounds;
            if (bounds.TopRightBound.X < item.Bounds.BottomLeftBound.X)
                activeList.Remove(node);
            else if (AABBBounds.CanCollideY(bounds, item.Bounds) && (node.Value.Body.Body.IsDynamic || item.Body.Body.IsDynamic))
                PotentialCollisions.Add(new(node.Value.Body, item.Body));
            node = next;
        }
    }

    public readonly record struct CollisionPair(ColliderBody Body1, ColliderBody Body2);

    private readonly record struct AxisItem(ColliderBody Body, AABBBounds Bounds);

    private sealed class XAxisComparer : IComparer<AxisItem>
    {
        public int Compare(AxisItem a, AxisItem b) => a.Bounds.BottomLeftBound.X.CompareTo(b.Bounds.BottomLeftBound.X);
    }
}
