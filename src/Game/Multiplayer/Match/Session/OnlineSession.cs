/*
 * Each frame the session drains the network and then takes at most one path: before play it
 * repeats the start signal, during play it reports positions and times the serve, and after the
 * result it watches for a rival who has gone. Incoming messages pass through Deserialize, where
 * the state of the game decides which still count; what the session doesn't know goes on to the
 * match. The match must call OnRulesReady before play can begin in the ordinary way, and a drop
 * also marks the game as started.
 */
namespace Vantaro;

/// <summary>
/// Keeps two devices' matches in step: their start, serves, score, drops, the claim of a win, chat and rematch.
/// It knows neither ball nor players, so matches of both generations use it. Add it when the display has been bound.
/// </summary>
public sealed partial class OnlineSession(IOnlineMatch match, MatchParams setUp, MatchUI ui) : GameComponent, QVNetworkDeserializer
{
    private const float SyncInterval = 1;

    /// <summary>The reports also show TCP a lost packet at once, so they go on when nothing moves.</summary>
    private const float ReportInterval = 1 / 15f;

    private const byte ChatChannel = 1;

    /// <summary>This match's: a rematch changes the set-up while this scene is still fading.</summary>
    private readonly MultiplayerParams online = setUp.MultiplayerParams;

    /// <summary>
    /// Set by the tap on the intro or by the rules being ready, whichever comes first. Until then
    /// the rival's start signal isn't recorded.
    /// </summary>
    private bool canSendInitGameSync;
    private bool hasFinishedGameInit;
    private bool receivedInitialGameSync;
    /// <summary>
    /// Starts at zero, so the first signal goes out at once and the next a SyncInterval later.
    /// </summary>
    private float timeBeforeSendSync;
    private float timeTillReport;

    public DisconnectHandler DisconnectHandler { get; private set; } = null!;
    public RematchAgreement Rematch { get; private set; } = null!;
    public OnlineDisplay Display { get; private set; } = null!;
    public MRemotePosInfo LastReceivedRemotePosInfo { get; private set; } = MRemotePosInfo.None;
    /// <summary>
    /// A drop sets this too, so a match cut off before its start is settled as an interrupted one
    /// and BeginPlay is skipped.
    /// </summary>
    public bool HasStartedGame { get; private set; }

    private QVNetwork Network => Game.Network;
    /// <summary>
    /// False during a drop although IsGameRunning stays true, so reports, the serve clock and score
    /// messages all rest until the connection is back.
    /// </summary>
    private bool IsPlaying => HasStartedGame && IsGameRunning && DisconnectHandler.IsConnectionOk;

    /// <summary>The player has tapped the intro away, and the rival may hear of it.</summary>
    public void OnPlayerEntered() => canSendInitGameSync = true;

    /// <summary>The own rules could begin.</summary>
    public void OnRulesReady()
    {
        // Set here as well, so a player who leaves the intro standing doesn't hold up the rival.
        canSendInitGameSync = true;
        hasFinishedGameInit = true;
    }

    public void ShowPauseDialog()
        => ui.ShowPauseDialog("Paused", "Resume Game?\n[FFDD66]Play goes on behind this![-]", "Resume", "Menu\n(Forfeit Game)");

    public void SendPresetMessage(string message)
    {
        new MPresetMessage(message).Send(Network, ChatChannel);
        Display.MessageToOpponent(message);
    }

    /// <summary>
    /// Restarts the timer, so a report sent out of turn, as before a toss, puts off the next
    /// regular one by a full interval.
    /// </summary>
    public void SendPositionReport()
    {
        timeTillReport = ReportInterval;
        (match.DescribePositions() with { RealTime = (float)Game.Clock.RealTime, PingTime = Network.PingMilliseconds }).Send(Network);
    }

    public void Deserialize(QVNetworkMessageType type, QVNetwork network)
    {
        // Chat, positions and rematch answers have no guard because they matter after the end too.
        // StartServe needs only a running game: the rival may start a moment earlier and announces
        // each serve once, so waiting for IsPlaying would lose it and the serve would not begin.
        switch (type)
        {
            case QVNetworkMessageType.MultiplayerMessage:
                Display.MessageFromOpponent(MPresetMessage.Deserialize(network).Msg);
                break;
            case QVNetworkMessageType.MRacketPos:
                OnRemotePosInfoUpdate(MRemotePosInfo.Deserialize(network, Game.Clock.RealTime));
                break;
            case QVNetworkMessageType.AcceptRematch:
                Rematch.OnOpponentAccept(MRematchAccept.Deserialize(network));
                break;
            case QVNetworkMessageType.DeclineRematch:
                Rematch.OnOpponentDecline();
                break;
            case QVNetworkMessageType.InitGameSync when IsGameRunning:
                OnInitGameSync();
                break;
            case QVNetworkMessageType.StartServe when IsGameRunning:
                OnRemoteStartServe();
                break;
            case QVNetworkMessageType.StartServeRecived when IsPlaying:
                OnRemoteStartServeReceived();
                break;
            case QVNetworkMessageType.GameScoreSync when IsPlaying:
                OnRemoteSync(MGameScoreSync.Deserialize(network));
                break;
            case QVNetworkMessageType.ReconnectSync when IsPlaying:
                OnOpponentHadDropped();
                break;
            case var _ when IsPlaying:
                match.Deserialize(type, network);
                break;
        }
    }

    protected override void OnCreate()
    {
        Display = Add(new OnlineDisplay(ui, online));
        OnLeadUpdateComplete += Add(new ResultPlaces(ui.GameDone, online)).RefreshLeads;
        DisconnectHandler = Add(new DisconnectHandler(this, online.SupportRoomNameGUID ?? ""));
        Rematch = new(Game, setUp, ui.GameDone);
    }

    protected override void OnEnable()
    {
        Network.OnMessageReceived += PollAll;
        Network.OnNotice += OnNotice;
    }

    protected override void OnDisable()
    {
        // Undoes OnEnable; a handler left behind would go on draining messages into a session that
        // is switched off.
        Network.OnMessageReceived -= PollAll;
        Network.OnNotice -= OnNotice;
    }

    protected override void Update()
    {
        // Polled first, so the branches below act on what has just arrived. A started game with a
        // broken connection matches none of them.
        PollAll(Network);
        // While a win is claimed only the relay matters, so its readiness is shown instead of the
        // rival's connection.
        Display.IsConnecting = IsClaiming ? !Network.IsReady : IsGameRunning && DisconnectHandler.IsReconnecting;
        if (IsPlaying)
        {
            if ((timeTillReport -= Game.Clock.RealDelta) < 0)
                SendPositionReport();
            RunServeClock();
        }
        else if (!IsGameRunning)
            HangUpIfAlone();
        else if (!HasStartedGame)
            SynchroniseStart();
    }

    private void PollAll(QVNetwork network)
    {
        while (network.HasData())
            network.PollMessage(this);
    }

    private void SynchroniseStart()
    {
        if (canSendInitGameSync && (timeBeforeSendSync -= Game.Clock.RealDelta) <= 0)
        {
            timeBeforeSendSync = SyncInterval;
            Game.Debug.Log("Sending Init Game Sync");
            Network.Send(QVNetworkMessageType.InitGameSync);
        }
        // Tried each frame, since the rival's signal may have come before the own rules were
        // ready.
        StartIfBothReady();
    }

    /// <summary>One that comes before the player is ready isn't recorded: it will come again.</summary>
    private void OnInitGameSync()
    {
        match.OnOpponentReady();
        if (!canSendInitGameSync || receivedInitialGameSync)
            return;
        receivedInitialGameSync = true;
        // Once started, this device stops repeating its signal, so it must answer now. The rival
        // sends only when he can also record, so this answer counts.
        Network.Send(QVNetworkMessageType.InitGameSync);
        StartIfBothReady();
    }

    private void StartIfBothReady()
    {
        // Both the frame loop and the message handler lead here; the first check keeps BeginPlay
        // to a single call.
        if (HasStartedGame || !receivedInitialGameSync || !hasFinishedGameInit)
            return;
        HasStartedGame = true;
        match.BeginPlay();
    }

    private void OnRemotePosInfoUpdate(in MRemotePosInfo report)
    {
        // Kept even when play is over, because HangUpIfAlone reads its timestamp to notice a rival
        // who plays on.
        LastReceivedRemotePosInfo = report;
        if (!IsPlaying)
            return;
        match.OnRemotePosInfoUpdate(report);
        // Above 1 when the rival's scale is the larger: 2 against an own 1 gives 2. The ping shown
        // is the sum of both, so 40 here and 60 there make 100.
        var framerateRatio = report.FramerateScale / match.DescribePositions().FramerateScale;
        Display.ShowConnection(Network.PingMilliseconds + report.PingTime, framerateRatio);
    }
}
