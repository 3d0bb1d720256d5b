namespace Vantaro;

/// <summary>
/// Brings an ended week to the player: the prizes, then the final standings. It waits for a moment at which that disturbs nothing,
/// and pays only then, so a prize that a closing scene cuts off is still there in the next menu.
/// </summary>
public sealed class WinningsCaller : GameComponent
{
    private bool isCheckDue;
    private LeaderboardsAdapter? standingsToShow;

    /// <summary>Whether the final standings follow the prizes.</summary>
    public bool DisplayLeaderboard { get; set; } = true;

    /// <summary>The next check brings made-up winnings, if no real ones wait.</summary>
    public bool Test { get; set; }

    /// <summary>Has it look for prizes. The menus, the profile and the rooms do when they open.</summary>
    public void Activate() => isCheckDue = true;

    public void DisplayWinnings(LeaderboardsAdapter winnings)
    {
        ApplyWinnings(winnings);
        if (!winnings.Leaderboards.Any(board => board.IsPlayerRanked))
            return;
        var prizesLayer = Game.Navigation.Layer<PrizesPopUpLayer>();
        prizesLayer.Init([.. winnings.Leaderboards.Select(board => (board.Name, board.Winnings))], () => OnDisplayPrizesComplete(winnings));
        Game.Navigation.PushModal(prizesLayer);
    }

    public void ApplyWinnings(LeaderboardsAdapter winnings)
    {
        Game.Prizes.ApplyWinnings(winnings, Game.Wallet);
        CheckPrizes();
    }

    protected override void OnEnable() => Game.Prizes.OnCompFinished += OnCompFinished;

    protected override void OnDisable() => Game.Prizes.OnCompFinished -= OnCompFinished;

    protected override void Update()
    {
        if ((isCheckDue || standingsToShow is not null) && Game.Navigation.IsFree)
            TakeNextStep();
    }

    private void TakeNextStep()
    {
        if (standingsToShow is not null)
        {
            var displayLayer = Game.Navigation.Layer<LeaderboardsLayer>();
            displayLayer.LeaderboardSet(standingsToShow);
            Game.Navigation.Push(displayLayer);
            standingsToShow = null;
            return;
        }

        var winnings = Game.Prizes.GetPrizesIfCompFinished()
            ?? (Test ? LeaderboardsAdapter.CreateTestSegmentedLeaderboard(Game.Random) : null);
        isCheckDue = false;
        Test = false;
        if (winnings is null)
            CheckPrizes();
        else
            DisplayWinnings(winnings);
    }

    private void OnCompFinished(LeaderboardsAdapter winnings) => Activate();

    /// <summary>It runs while the pop-up is being popped, when no screen may be pushed.</summary>
    private void OnDisplayPrizesComplete(LeaderboardsAdapter winnings) => standingsToShow = DisplayLeaderboard ? winnings : null;

    private void CheckPrizes()
    {
        if (!Game.Server.IsNamed)
            return;
        Game.Debug.Log("Check Prizes");
        Game.Prizes.CheckPrizes(Game.PlayerSettings.GetDisplayEloRatingInt(), Game.PlayerSettings.LeagueCountry);
    }
}
