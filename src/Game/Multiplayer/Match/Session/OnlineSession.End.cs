namespace Vantaro;

// A loss is booked at once, a win when the relay has granted its claim.
public sealed partial class OnlineSession
{
    /// <summary>
    /// A rival who still reports so long after the end plays on, by a count that a drop has torn. Only leaving ends his match.
    /// </summary>
    private const float LongestAfterplaySeconds = 10;

    private double? decidedAt;
    private WinClaim? claim;
    private string? forfeitText;
    private bool hasLeft;
    private bool hasLostOpponent;
    private bool isReporting;
    private bool hasResults;

    /// <summary>The results are due, and no report to the leaderboards is on its way: the places can be fetched anew.</summary>
    public event Action? OnLeadUpdateComplete;

    public bool IsGameRunning => decidedAt is null && !hasLeft;

    private bool IsClaiming => claim is { IsEnabled: true };

    /// <summary>The first result counts. It comes back through <see cref="IOnlineMatch.Book"/>.</summary>
    public void Decide(MatchResult result)
    {
        if (!IsGameRunning)
            return;
        decidedAt = Game.Clock.RealTime;
        hasLostOpponent = !DisconnectHandler.IsConnectionOk;
        ui.EndPausing();
        ForgetServe();
        if (result.IsWon)
            claim = Add(new WinClaim($"{online.SupportRoomNameGUID}#{online.RematchNumber}", isGranted => OnVerdict(result, isGranted)));
        else
            Conclude(result, forfeitText);
    }

    /// <summary>Tells the leaderboards of a result as it is booked: the game may be closed before anything is shown.</summary>
    public void Report(bool isWon)
    {
        isReporting = true;
        var stakes = new OnlineStakes(Game, online);
        stakes.UpdateLeaderboards(isWon ? stakes.Prize : 0, () =>
        {
            isReporting = false;
            TellLeadUpdate();
        });
    }

    /// <summary>Has the results shown when no text is left to read.</summary>
    public void ShowResults(MultiplayerGameDone.GameParams results, Action<MultiplayerGameDone.GameParams> show)
    {
        hasResults = true;
        TellLeadUpdate();

        var winnings = results.WinnerIndex == 0 && online.UseRoomParams ? new OnlineStakes(Game, online).Prize : 0;
        Game.ScreenNavigation.MenuParams.ShowTrainingTutorial = false;
        StartTask(ShowAfterBanner(() => show(results with
        {
            Winnings = winnings,
            Level1 = $"{LevelSystem.DisplayLevel(Game.PlayerSettings.Level())}",
            Level2 = $"{LevelSystem.DisplayLevel(online.OpponentLevel)}",
            OnDone = Leave,
        })));
    }

    /// <summary>The button on the results.</summary>
    public void OnRematch()
    {
        if (Rematch.OpponentStatus == RematchStatus.Declined)
            Leave();
        else
            Rematch.SendRequest();
    }

    /// <summary>From the pause dialog. The fee is gone and the loss is counted, but the rating stays.</summary>
    public void Forfeit()
    {
        if (IsGameRunning)
            new OnlineStakes(Game, online).UpdateLeaderboards(coins: 0, onComplete: null);
        Leave();
    }

    public void Leave()
    {
        if (hasLeft || Rematch.IsAgreed)
            return;
        hasLeft = true;
        Rematch.Decline();
        Network.StopServer();
        Game.Clock.TimeScale.Reset();
        if (setUp.WayOut is { } wayOut)
            wayOut();
        else
            Game.ScreenNavigation.LoadMain(MenuParams.ShowScreen.Multiplayer);
    }

    private void TellLeadUpdate()
    {
        if (hasResults && !isReporting)
            OnLeadUpdateComplete?.Invoke();
    }

    private void EndByForfeit(bool isPlayerWinner, string text)
    {
        forfeitText = text;
        match.Declare(isPlayerWinner);
    }

    private void OnVerdict(MatchResult win, bool isGranted)
    {
        if (isGranted)
            Conclude(win, forfeitText);
        else
            Conclude(win with { IsWon = false, Grade = 0, End = MatchEnd.Disconnect }, DisconnectHandler.ForfeitText);
    }

    private void Conclude(MatchResult result, string? text)
    {
        if (text is not null)
            ui.TextMessagesDisplay.ShowText(text, match.Complete);
        match.Book(result);
    }

    private IEnumerator<Wait> ShowAfterBanner(Action show)
    {
        while (ui.TextMessagesDisplay.IsShowing)
            yield return Wait.NextFrame;
        show();
        Rematch.SetUpButtons();
    }

    private void OnNotice(RelayNotice notice)
        => hasLostOpponent |= decidedAt is not null && notice is RelayNotice.PeerLeft or RelayNotice.ConnectionFailed;

    /// <summary>A rival who came back to a finished game would wait for ever for its next serve.</summary>
    private void HangUpIfAlone()
    {
        hasLostOpponent |= LastReceivedRemotePosInfo.ReceivedTimestamp > decidedAt + LongestAfterplaySeconds;
        if (!hasLostOpponent || IsClaiming)
            return;
        Network.StopServer();
        Rematch.OnOpponentDecline();
    }
}
