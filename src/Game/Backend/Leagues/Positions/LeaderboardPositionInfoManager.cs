using static Vantaro.Records.PlayerPositions;

namespace Vantaro;

/// <summary>The players' places in the running competition: from its cache, or else from the server.</summary>
public sealed class LeaderboardPositionInfoManager(Game game)
{
    private readonly List<PlayerPosition> playerPositions = [];
    private int timesCleared;

    /// <param name="onComplete">Runs at once for a cached player, and gets none when the server has no answer.</param>
    public void GetPlayerPostion(string pid, Action<PlayerPosition?> onComplete)
    {
        if (TryGetPlayerFromCachedList(pid) is { } cached)
        {
            onComplete(cached);
            return;
        }

        var askedAt = timesCleared;
        var request = new GetPlayerPositionsRequest(game);
        request.AddData(new PlayerPositions { Players = [new() { PlayerId = pid }] });
        game.Backend.GetPlayerPositionList(request, reply =>
        {
            var position = reply.Response?.Players.FirstOrDefault();
            // A place from before a match must not pass for the one after it.
            if (askedAt == timesCleared)
                AddPlayerPositionFromExternalSource(position);
            onComplete(position);
        });
    }

    public PlayerPosition? TryGetPlayerFromCachedList(string pid) => playerPositions.Find(position => position.PlayerId == pid);

    public void AddPlayerPositionFromExternalSource(PlayerPosition? position)
    {
        if (position is null)
            return;
        playerPositions.RemoveAll(other => other.PlayerId == position.PlayerId);
        playerPositions.Add(position);
    }

    public void ClearPlayerCache()
    {
        playerPositions.Clear();
        timesCleared++;
    }
}
