/*
 * Holds two containers against the standard library. The array list goes through 2000 random
 * operations next to a plain List, and the linked list is sorted by either of its algorithms, then
 * refilled without allocating. Fixed seeds make a failure repeatable.
 */
namespace Vantaro.Tests;

public sealed class ContainerTests
{
    [Fact]
    public void The_array_list_agrees_with_a_plain_list()
    {
        var (list, plain) = (new QVBetterList<int>(), new List<int>());
        var random = new Random(1);
        for (var round = 0; round < 2000; round++)
        {
            // The index can lie up to two past the end: RemoveAt must then do nothing, and Insert
            // must append.
            var (value, index) = (random.Next(50), random.Next(plain.Count + 3));
            switch (random.Next(7))
            {
                case 0:
                    Assert.Equal(plain.Remove(value), list.Remove(value));
                    break;
                case 1:
                    list.RemoveAt(index);
                    plain = [.. plain.Where((_, place) => place != index)];
                    break;
                case 2:
                    // Popping an empty list gives 0, as LastOrDefault does.
                    Assert.Equal(plain.LastOrDefault(), list.Pop());
                    plain = [.. plain.SkipLast(1)];
                    break;
                case 3:
                    // Compares tens alone, so 12 and 17 tie. OrderBy is stable, hence this sort
                    // must keep their order as well.
                    list.Sort((a, b) => a / 10 - b / 10);
                    plain = [.. plain.OrderBy(each => each / 10)];
                    break;
                // Three of the seven draws insert, so the list tends to grow.
                default:
                    list.Insert(index, value);
                    plain.Insert(Math.Min(index, plain.Count), value);
                    break;
            }
        }
        Assert.Equal(plain, list.ToArray());
    }

    [Theory]
    [InlineData(true, 300, 1000)]
    [InlineData(false, 300, 1000)]
    [InlineData(true, 3000, 1)]  // all keys equal
    public void The_linked_list_sorts_and_reuses_its_nodes(bool isQuick, int count, int kinds)
    {
        var random = new Random(1);
        var values = Enumerable.Range(0, count).Select(_ => random.Next(kinds)).ToList();
        var list = new QVLinkedList<int>();
        values.ForEach(list.AddFirst);

        if (isQuick)
            list.QuickSort(Comparer<int>.Default);
        else
            list.InsertionSort(Comparer<int>.Default);

        var sorted = new List<int>();
        for (var node = list.First; node is not null; node = node.Next)
            sorted.Add(node.Value);
        Assert.Equal(values.Order(), sorted);
        // Clear has to keep the nodes for AddLast, or the refill would allocate.
        Allocations.AssertNone(() =>
        {
            list.Clear();
            foreach (var value in values)
                list.AddLast(value);
        });
    }
}
