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

    /// <summary>The report to the leaderboards has ended, or none was due: the places can be fetched anew.</summary>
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

    /// <summary>Reports to the leaderboards, and has the results shown when no text is left to read.</summary>
    public void ShowResults(
        MultiplayerGameDone.GameParams results, bool shouldUpdateLeaderboards, Action<MultiplayerGameDone.GameParams> show)
    {
        var stakes = new OnlineStakes(Game, online);
        var winnings = results.WinnerIndex == 0 && online.UseRoomParams ? stakes.Prize : 0;
        Game.Debug.Trace($"Should update leaderboards {shouldUpdateLeaderboards}");
        if (shouldUpdateLeaderboards)
            stakes.UpdateLeaderboards(winnings, () => OnLeadUpdateComplete?.Invoke());
        else
            OnLeadUpdateComplete?.Invoke();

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
