namespace Vantaro;

// A serve starts when the server's device has announced it, and the receiver's rules have asked for it too.
// Whatever ends or repeats a point travels as a score record, which the other device takes over as it is.
public sealed partial class OnlineSession
{
    public const float ServeSeconds = 15;

    private bool hasAskedForRivalsServe;
    private bool hasRivalAnnouncedServe;
    private bool hasAnnouncedOwnServe;
    private bool isTossRepeated;
    private float serveDuration;

    /// <summary>The own rules want this serve. <see cref="IOnlineMatch.BeginServe"/> follows when the rival's do too.</summary>
    public void AskForServe(int teamTag)
    {
        if (!IsPlaying)
            return;
        if (teamTag == 0)
        {
            hasAnnouncedOwnServe = true;
            Network.Send(QVNetworkMessageType.StartServe);
            return;
        }
        hasAskedForRivalsServe = true;
        StartRivalsServeIfAgreed();
    }

    /// <summary>Before the ball is taken from the players and the rules go on.</summary>
    public void SendScore(in MGameScoreSync sync)
    {
        EndPoint(sync);
        sync.Send(Network);
    }

    private void OnRemoteSync(in MGameScoreSync sync)
    {
        EndPoint(sync);
        match.OnRemoteSync(sync);
    }

    private void EndPoint(in MGameScoreSync sync)
    {
        isTossRepeated = sync is { PlayerTagThatWonPoint: < 0, IsDisconnect: false } && match.ServingPlayer is not null;
        awaitsSettlement = false;
        ForgetServe();
    }

    private void ForgetServe()
    {
        hasAskedForRivalsServe = false;
        hasRivalAnnouncedServe = false;
        hasAnnouncedOwnServe = false;
        ui.HideServeTime();
    }

    private void OnRemoteStartServe()
    {
        hasRivalAnnouncedServe = true;
        StartRivalsServeIfAgreed();
    }

    private void StartRivalsServeIfAgreed()
    {
        if (!hasAskedForRivalsServe || !hasRivalAnnouncedServe)
            return;
        BeginServe(teamTag: 1);
        Network.Send(QVNetworkMessageType.StartServeRecived);
    }

    private void OnRemoteStartServeReceived()
    {
        if (hasAnnouncedOwnServe)
            BeginServe(teamTag: 0);
    }

    /// <summary>After a missed toss the clock runs on, or a server could stall for ever.</summary>
    private void BeginServe(int teamTag)
    {
        ForgetServe();
        if (!isTossRepeated)
            serveDuration = 0;
        match.BeginServe(teamTag);
    }

    /// <summary>Each device times out only its own player.</summary>
    private void RunServeClock()
    {
        if (match.ServingPlayer is not { } server)
        {
            ui.HideServeTime();
            return;
        }
        serveDuration += Game.GameTime.DeltaTime;
        ui.SetServeTime(server, Math.Max(ServeSeconds - serveDuration, 0), ServeSeconds);
        if (server.TeamTag == 0 && serveDuration >= ServeSeconds)
            match.OnServeTimeOut();
    }
}
