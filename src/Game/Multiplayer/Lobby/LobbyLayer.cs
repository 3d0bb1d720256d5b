namespace Vantaro;

/// <summary>What both lobbies share: as soon as a rival is in the room they exchange introductions, from which the match is made.</summary>
public abstract class LobbyLayer(string stagingName) : MenuScreen(stagingName)
{
    protected const string NoNetworkStatus = "You need to be connected to a network...";
    protected const string FoundStatus = "Found an opponent!";

    /// <summary>A rival who hasn't introduced himself by then is given up.</summary>
    private const float SecondsForIntro = 10;

    private static readonly FloatRange TimeStampSpread = new(0, 10);

    private ResumableTask? exchange;
    private float introTimeStamp;

    public override bool CanBeInterrupted => false;

    /// <summary>The match's data, once the rival's introduction has been accepted.</summary>
    public MultiplayerParams? Rival { get; private set; }

    /// <summary>A rival is in the room.</summary>
    public bool IsConnected => Network.ConnectedPlayers() > 0;

    /// <summary>The match is being loaded, and the connection is the match's.</summary>
    protected bool IsLoading { get; private set; }

    /// <summary>The own player id; empty while it isn't known.</summary>
    protected string Pid { get; private set; } = "";

    protected QVNetwork Network => Game.Network;

    /// <summary>What the names of this lobby's rooms at the relay begin with.</summary>
    protected virtual string RoomName => Game.ConfigBase.GetMatchServerAppName();

    /// <summary>The own place on the leaderboard, which saves the rival asking for it.</summary>
    protected virtual PlayerPositions.PlayerPosition? OwnPosition => null;

    /// <summary>Looks for a rival from the beginning: the last one has left or said nothing.</summary>
    protected abstract void Restart();

    protected abstract void OnRivalFound();

    protected abstract void OnRivalAccepted(MultiplayerParams rival);

    protected abstract void OnNotice(RelayNotice notice);

    protected override void OnCreate()
    {
        introTimeStamp = (float)(Game.Clock.Time - Navigation.CreatedAt) + TimeStampSpread.Random(Game.Random);
        Add(new BannerHider());
    }

    protected override void OnEnable()
    {
        Pid = "";
        Game.PlayerSettings.UpdateModel();
        Game.KeepsScreenAwake = true;
        Network.OnNotice += Hear;
    }

    protected override void OnDisable()
    {
        Network.OnNotice -= Hear;
        if (IsLoading)
            return;
        Disconnect();
        Game.KeepsScreenAwake = false;
    }

    protected virtual void Disconnect()
    {
        exchange?.Stop();
        Rival = null;
        Network.StopServer();
    }

    /// <summary>Comes before connecting: it also makes this install known to the relay.</summary>
    protected IEnumerator<Wait> FetchPid() => Game.Backend.GetPlayerId(request => Pid = request.PlayerId ?? Pid);

    protected void LoadMatch(MultiplayerParams online, RoomInfo? room)
    {
        IsLoading = true;
        Game.Debug.Log($"start multiplayer {Pid}");
        Game.PlayerSettings.Model.MultiplayerMatchPlayed = true;
        Game.PlayerSettings.Save();
        Game.ScreenNavigation.LoadMultiplayerMatch(online, room);
    }

    protected void TellNoInternet(string text) => Tell("No internet connection", text, Close);

    protected void TellNoServer(Action then)
    {
        Disconnect();
        Tell("No server connection", "Couldn't connect to the server", then);
    }

    private void Tell(string title, string text, Action then) => Game.Dialog.ShowOk(title, text, "Ok", _ =>
    {
        Game.Dialog.Close();
        then();
    });

    private void Hear(RelayNotice notice)
    {
        if (IsLoading)
            return;
        if (notice == RelayNotice.PeerJoined)
            exchange = StartTask(ExchangeIntros());
        else if (notice == RelayNotice.PeerLeft)
            Restart();
        else
            OnNotice(notice);
    }

    /// <summary>It reads nothing beyond the rival's introduction: what follows is for the match.</summary>
    private IEnumerator<Wait> ExchangeIntros()
    {
        OnRivalFound();
        if (Pid.Length == 0)
            yield return Wait.For(FetchPid());
        if (Pid.Length == 0)
        {
            TellNoServer(Close);
            yield break;
        }

        // Wins are claimed under the private room's name, so every pairing gets a new one.
        var own = Introduction.Create(Game, Pid, introTimeStamp, RoomName + Guid.NewGuid()) with { Position = OwnPosition };
        own.Send(Network);
        var deserializer = new StandardDeserializer { OnIntro = other => Accept(own, other) };
        var deadline = Game.Clock.RealTime + SecondsForIntro;
        while (Rival is null && Game.Clock.RealTime < deadline)
        {
            yield return Wait.NextFrame;
            Network.PollMessage(deserializer);
        }

        if (Rival is null)
            Restart();
        else
            OnRivalAccepted(Rival);
    }

    private void Accept(MIntro own, MIntro other)
    {
        Rival = Introduction.Conclude(Game, own, other);
        // A rival speaks for his own place only.
        if (MIntro.HasPlayerPosition(other.Version) && other.Position?.PlayerId == Rival.Player2Pid)
            Game.LeaderboardPositions.AddPlayerPositionFromExternalSource(other.Position);
    }
}
