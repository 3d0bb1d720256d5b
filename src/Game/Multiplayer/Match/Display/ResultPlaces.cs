namespace Vantaro;

/// <summary>Both players' places in the league, on their cards of the results.</summary>
public sealed class ResultPlaces(MultiplayerGameDone results, MultiplayerParams online) : GameComponent
{
    private readonly List<(string Pid, LeaderboardPositionDisplay Display)> places = [];

    /// <summary>For when the match has been reported: what the lobby has left in the cache are the places before it.</summary>
    public void RefreshLeads()
    {
        if (IsDestroyed)
            return;
        var before = places.ConvertAll(place => Game.LeaderboardPositions.TryGetPlayerFromCachedList(place.Pid));
        Game.LeaderboardPositions.ClearPlayerCache();
        foreach (var ((pid, display), old) in places.Zip(before))
            display.FetchPlayerInfo(pid, new(HasOldPosition: old is not null, old));
    }

    protected override void OnCreate()
    {
        if (!MIntro.HasPidInIntro(online.MultiplayerVersion))
            return;
        AddPlace(teamTag: 0, online.Player1Pid, Align.Start);
        AddPlace(teamTag: 1, online.Player2Pid, Align.End);
    }

    private void AddPlace(int teamTag, string? pid, Align align)
    {
        var display = new LeaderboardPositionDisplay(Game, align: align);
        results.AddToCard(teamTag, display);
        places.Add((pid ?? "", display));
    }
}
