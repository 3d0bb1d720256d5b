namespace Vantaro.Tests;

public static class Allocations
{
    private const int Tries = 3;

    /// <summary>
    /// Code that allocates does so in every run. The thread's counter can also jump by itself now and then,
    /// so the least of a few runs counts.
    /// </summary>
    public static void AssertNone(Action action) => Assert.Equal(0, Enumerable.Range(0, Tries).Min(_ => BytesOf(action)));

    private static long BytesOf(Action action)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
