namespace Vantaro;

// After a meeting, the one who didn't drop out settles the point. If both did, the match's first server does.
public sealed partial class OnlineSession : DisconnectHandlerDelegate
{
    /// <summary>This device is back from a drop, and no score has come since.</summary>
    private bool awaitsSettlement;

    void DisconnectHandlerDelegate.OnDisconnect()
    {
        HasStartedGame = true;
        awaitsSettlement = false;
        ForgetServe();
        Display.HideWaitingTime();

        // A banner that ran on would ask for a serve.
        ui.TextMessagesDisplay.Hide();
        match.Interrupt();
        if (!Game.SupportMenu.IsNetworkConnected())
            EndByForfeit(isPlayerWinner: false, DisconnectHandler.ForfeitText);
    }

    void DisconnectHandlerDelegate.OnReconnect(bool currentPlayerWasWaiting)
    {
        awaitsSettlement = !currentPlayerWasWaiting;
        if (currentPlayerWasWaiting)
            match.SettleInterruptedPoint(winnerTag: 0);
        else
            Network.Send(QVNetworkMessageType.ReconnectSync);
    }

    void DisconnectHandlerDelegate.OnGameShouldFinishBecauseOfDisconnect(bool currentPlayerForfeited, string msg)
        => EndByForfeit(!currentPlayerForfeited, msg);

    void DisconnectHandlerDelegate.UpdateWaitingTime(float timeRemaining) => Display.ShowWaitingTime(timeRemaining);

    void DisconnectHandlerDelegate.StopShowingWaitingTime() => Display.HideWaitingTime();

    private void OnOpponentHadDropped()
    {
        if (awaitsSettlement && online.ActiveTag == 0)
            match.SettleInterruptedPoint(winnerTag: null);
    }
}
