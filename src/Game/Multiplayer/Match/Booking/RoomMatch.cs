namespace Vantaro;

/// <summary>The listener of an online match: it books the stakes of its room, anew for each rematch.</summary>
public sealed class RoomMatch : MatchEventsDelegate
{
    public void StartMatch(TableTennisMatchController match) => StakesOf(match).Start();

    public void BookResult(TableTennisMatchController match, MatchResult result)
    {
        var shouldUpdateLeaderboards = StakesOf(match).Book(result.IsWon);
        match.Game.Debug.Trace($"Should update leaderboards {shouldUpdateLeaderboards}");
        if (shouldUpdateLeaderboards && match is TableTennisMultiplayerMatchController online)
            online.Session.Report(result.IsWon);
    }

    public void MatchComplete(TableTennisMatchController match, MatchResult result) => match.OnGameWon(result.IsWon);

    private static OnlineStakes StakesOf(TableTennisMatchController match) => new(match.Game, match.Params.MultiplayerParams);
}
