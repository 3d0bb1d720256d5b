namespace Vantaro;

/// <summary>Runs requests in their order, a few at a time, so that a long list doesn't fetch all its pictures in one frame.</summary>
public sealed class QVRequestLimitter : ISteppedService, IDisposable
{
    private const int RequestLimit = 4;

    private readonly List<ServerRequest> pendingRequests = [];
    private readonly List<RunningRequest> runningRequests = [];
    private readonly List<RunningRequest> stepped = [];
    private int lastGroupId;

    /// <summary>A screen puts it into all its requests, and stops them by it. It is never the 0 of requests without a group.</summary>
    public int GetGroupId() => ++lastGroupId;

    /// <summary>Its <see cref="ServerRequest.OnComplete"/> is called when it has ended, and never at once.</summary>
    public void Add(ServerRequest request) => pendingRequests.Add(request);

    /// <summary>A stopped request never calls back.</summary>
    public void StopRequest(ServerRequest? request) => StopAll(other => other == request);

    public void StopRequestsWithGroup(int groupId) => StopAll(request => request.GroupId == groupId);

    public void Dispose() => StopAll(_ => true);

    public void Step()
    {
        // Over a copy, since a callback may stop any of them.
        stepped.AddRange(runningRequests);
        while (stepped is [.., var running])
        {
            stepped.RemoveAt(stepped.Count - 1);
            if (!runningRequests.Contains(running) || running.Steps.MoveNext())
                continue;
            runningRequests.Remove(running);
            running.Request.OnComplete?.Invoke(running.Request);
        }

        while (runningRequests.Count < RequestLimit && pendingRequests is [var next, ..])
        {
            pendingRequests.RemoveAt(0);
            runningRequests.Add(new(next, next.RequestCotask()));
        }
    }

    private void StopAll(Predicate<ServerRequest> isMeant)
    {
        pendingRequests.RemoveAll(isMeant);
        foreach (var running in runningRequests.FindAll(running => isMeant(running.Request)))
        {
            runningRequests.Remove(running);
            running.Steps.Dispose();
        }
    }

    private sealed record RunningRequest(ServerRequest Request, IEnumerator<Wait> Steps);
}
