namespace Vantaro;

/// <summary>What one online match costs and brings: fee, counters, rating, prize and the report to the leaderboards.</summary>
public sealed class OnlineStakes(Game game, MultiplayerParams online)
{
    public int Prize => IsPaidRoom && !IsAgainstOneself ? Room!.Prize : 0;

    private MultiplayerRooms Rooms => game.Config.Get<MultiplayerRooms>();
    private RoomInfo? Room => Rooms.FindRoomByType(online.RoomType);
    private PlayerModel Profile => game.PlayerSettings.Model;
    private bool IsPaidRoom => Room is { Fee: > 0 };
    private bool HasIds => MIntro.HasPidInIntro(online.MultiplayerVersion);
    private bool IsAgainstOneself => HasIds && !string.IsNullOrEmpty(online.Player2Pid) && online.Player1Pid == online.Player2Pid;

    /// <summary>The match counts as lost from its start, so closing the game saves nobody.</summary>
    public void Start()
    {
        Profile.MultiplayerLoses++;
        if (IsPaidRoom)
            game.Wallet.BuyItem(Room!.Fee, Rooms.MultiplayerCurrencyType);
        game.PlayerSettings.Save();
    }

    /// <returns>Whether the match may count for the leaderboards: against one rival, a paid one does so once a day.</returns>
    public bool Book(bool isWon)
    {
        // The rating moves by the number of matches before this one.
        Profile.MultiplayerLoses = Math.Max(0, Profile.MultiplayerLoses - 1);
        if (!IsAgainstOneself)
            game.PlayerSettings.UpdateEloRating(isWon ? 1 : 0, online.EloRank);
        if (isWon)
            Profile.MultiplayerWins++;
        else
            Profile.MultiplayerLoses++;
        if (isWon && Prize > 0)
            game.Wallet.AddCurrency(Rooms.MultiplayerCurrencyType, Prize);
        game.PlayerSettings.Save();

        if (!IsPaidRoom || !HasIds || IsAgainstOneself)
            return true;
        if (game.PlayedGames.IsGamePlayed(online.Player2Pid))
            return false;
        game.PlayedGames.OnGamePlayed(online.Player2Pid, online.RoomType);
        return true;
    }

    /// <summary>For the first generation's match, which moves neither rating nor leaderboards.</summary>
    public void BookUnrated(bool isWon)
    {
        if (!isWon)
            return;
        Profile.MultiplayerLoses = Math.Max(0, Profile.MultiplayerLoses - 1);
        Profile.MultiplayerWins++;
        game.Wallet.AddCurrency(Rooms.MultiplayerCurrencyType, Prize);
        game.PlayerSettings.Save();
    }

    /// <param name="onComplete">Runs however the report ends, and at once when none is due.</param>
    public void UpdateLeaderboards(int coins, Action? onComplete)
    {
        game.Debug.Trace($"Multiplayer report: {online.Player1Pid} {online.Player2Pid}");
        if (!online.UseRoomParams || Room is not { ShouldReportToServer: true } || IsAgainstOneself || online.IsRematch)
        {
            onComplete?.Invoke();
            return;
        }
        var player = game.PlayerSettings;
        var report = new UpdateRequest(game, player.GetDisplayEloRatingInt(), game.FriendProfiles.PlayerName, player.LeagueCountry)
        {
            Score = coins,
            ImageUrl = game.FriendProfiles.OnlinePictureUrl,
        };
        game.Backend.UpdateUser(report, _ => onComplete?.Invoke());
    }
}
