namespace Vantaro.Engine;

/// <summary>The one door through which replies and other results of slow work enter a frame: at its start, on its thread.</summary>
public sealed class Arrivals
{
    private readonly List<(Task Work, Action HandOver)> awaited = [];

    /// <summary>Calls back in the first frame that finds the work done, and never at once. Work that has thrown throws there.</summary>
    public void When<T>(Task<T> work, Action<T> onArrived) => awaited.Add((work, () => onArrived(work.GetAwaiter().GetResult())));

    /// <summary>What a callback starts waits for the next frame.</summary>
    internal void TakeIn()
    {
        for (int index = 0, left = awaited.Count; left > 0; left--)
        {
            var (work, handOver) = awaited[index];
            if (!work.IsCompleted)
            {
                index++;
                continue;
            }

            awaited.RemoveAt(index);
            handOver();
        }
    }
}
