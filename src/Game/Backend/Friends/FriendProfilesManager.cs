namespace Vantaro;

/// <summary>The team: the player's profile and the friends'. The last reply is kept in a file for when the server is away.</summary>
public sealed class FriendProfilesManager(Game game) : ISteppedService
{
    private QVServerGetFriendProfiles? running;

    /// <summary>There are fresh profiles, or after a logout none.</summary>
    public event Action? OnProfilesAvailable;

    public FriendProfileWrapper? MyProfile { get; private set; }
    public IReadOnlyList<FriendProfileWrapper> FriendsProfiles { get; private set; } = [];

    /// <summary>The player's own comes first.</summary>
    public IReadOnlyList<FriendProfileWrapper> AllProfiles { get; private set; } = [];

    public bool IsLoading => running is not null;

    public int TeamCount => FriendsProfiles.Count;

    /// <summary>What other players call this one.</summary>
    public string PlayerName => MyProfile is { } mine ? QVFormat.FirstName(mine.PlayerName) : game.PlayerSettings.GetName();

    /// <summary>What other players see of this one. Empty without an account, and where pictures aren't shown.</summary>
    public string OnlinePictureUrl => game.PlayerSettings.UseProfilePictureInMultiplayer ? MyProfile?.PictureUrl ?? "" : "";

    public bool LacksTeamFor(StageDefinition stage) => !stage.HasEnoughTeamMembersToPlay(game.Server.IsLoggedIn, TeamCount);

    public void RefreshFriendProfiles()
    {
        if (!game.Server.IsLoggedIn)
        {
            Announce(null, []);
            return;
        }
        running = new(game, game.Config.Get<FriendProfileConfig>().GetProfileFiles())
        {
            Cache = CacheStategy.CacheToFile,
            CacheTimeToLive = QVRequestCache.InfiniteTimeToLive,
            CacheGetStrategy = CacheGetStrategy.GetFromCacheOnlyIfRequestFails,
        };
        game.Backend.GetFriendProfiles(running, OnRefreshProfilesFinished);
    }

    /// <summary>Whether the server has refused a call because it knows no account of this player.</summary>
    public bool TellsOfLapsedLogin(ServerRequest request)
        => game.SupportMenu.IsNetworkConnected() && !request.IsSuccess && request.ErrorMessage == game.ConfigBase.FacebookError;

    public void LogOut()
    {
        game.Server.LogOut();
        Announce(null, []);
    }

    /// <summary>Follows what happens elsewhere: a logout, and a career record that the cloud's has replaced.</summary>
    public void Step()
    {
        if (MyProfile is null)
            return;
        if (game.Server.IsLoggedIn)
            MyProfile.CareerScore = game.Career.ScoreDAO;
        else
            Announce(null, []);
    }

    private void OnRefreshProfilesFinished(QVServerGetFriendProfiles request)
    {
        if (request != running)
            return;
        running = null;
        if (request.Response is { } reply && game.Server.IsLoggedIn)
        {
            var mine = new FriendProfileWrapper(game.Career.ScoreDAO, reply.MyName, reply.MyId, reply.MyPicture?.Data?.Url);
            Announce(mine, [.. reply.Profiles.DistinctBy(friend => friend.Id).Select(friend => new FriendProfileWrapper(game, friend))]);
        }
        else if (TellsOfLapsedLogin(request))
        {
            LogOut();
        }
    }

    private void Announce(FriendProfileWrapper? mine, FriendProfileWrapper[] friends)
    {
        running = null;
        MyProfile = mine;
        FriendsProfiles = friends;
        AllProfiles = mine is null ? [] : [mine, .. friends];
        game.Achievements.TeamCount = TeamCount;
        if (TeamCount > 0)
            game.Achievements.UpdateAchievements(null);
        OnProfilesAvailable?.Invoke();
    }
}
