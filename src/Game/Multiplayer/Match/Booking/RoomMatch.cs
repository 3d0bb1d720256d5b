namespace Vantaro;

/// <summary>The listener of an online match: it books the stakes of its room, anew for each rematch.</summary>
public sealed class RoomMatch : MatchEventsDelegate
{
    private bool shouldUpdateLeaderboards;

    public void StartMatch(TableTennisMatchController match) => StakesOf(match).Start();

    public void BookResult(TableTennisMatchController match, MatchResult result)
        => shouldUpdateLeaderboards = StakesOf(match).Book(result.IsWon);

    public void MatchComplete(TableTennisMatchController match, MatchResult result)
    {
        if (match is TableTennisMultiplayerMatchController online)
            online.OnMultiplayerGameWon(result.IsWon, shouldUpdateLeaderboards);
        else
            match.OnGameWon(result.IsWon);
    }

    private static OnlineStakes StakesOf(TableTennisMatchController match) => new(match.Game, match.Params.MultiplayerParams);
}
