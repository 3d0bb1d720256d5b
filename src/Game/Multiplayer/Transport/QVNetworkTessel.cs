using System.Globalization;

namespace Vantaro;

/// <summary>The transport in use: frames and rooms over the relay of the named server.</summary>
public sealed class QVNetworkTessel : QVNetworkFramed, ISteppedService, IDisposable
{
    private static readonly FloatRange SimulatedDelay = new(0.5f, 1.5f);

    private readonly RelayLink link;
    private readonly Queue<(byte[] Frame, float Delay)> unsentMessages = new();
    private float waitedSeconds;
    private long? linkNumber;

    public QVNetworkTessel(Game game, IRelayLine? line) : base(game)
    {
        link = new(line);
        link.OnPayload += Receive;
        link.OnNotice += OnLinkNotice;
    }

    /// <summary>For debugging: above 0, each message waits about a second after the one before it.</summary>
    public float Lag { get; set; }

    public override bool IsReady => link.IsReady;
    public override bool IsClientServerCapable => true;
    public override int PingMilliseconds => link.PingMilliseconds;
    public override string? RoomName => link.RoomName;
    public override string? OpponentId => link.PeerId?.ToString(CultureInfo.InvariantCulture);
    public override ImmutableArray<int> ListedRooms => link.ListedRooms;

    public override int ConnectedPlayers() => link.PeerId is null ? 0 : 1;

    /// <summary>The server must know this install's key, so the player id has to be fetched once before.</summary>
    public override bool Start(string name)
    {
        var server = Game.Server;
        linkNumber ??= Game.Random.NextInt64();
        link.Connect(new(server.Address?.Root, name, linkNumber.Value) { Key = server.Key, Fingerprint = server.Address?.Fingerprint });
        return true;
    }

    /// <summary>There is one relay, so it is also the fastest.</summary>
    public override void StartToServer(string name, ServerType type) => Start(name);

    public override void StartServer(string name) => Start(name);
    public override void StopServer() => link.Disconnect();
    public override bool JoinLobby(string name) => link.JoinLobby();
    public override bool ListRooms(string lobbyName) => link.Ask(new(RelayFrame.List, Lobby: lobbyName));
    public override bool JoinRoom(string roomName) => link.Ask(new(RelayFrame.Join, roomName));
    public override bool JoinOrCreateRoom(string roomName) => link.Ask(new(RelayFrame.JoinOrCreate, roomName));
    public override void LeaveRoom() => link.LeaveRoom();
    public override bool Claim(string matchName) => link.Ask(new(RelayFrame.Claim, matchName));

    /// <summary>Every room of the relay has two seats.</summary>
    public override bool CreateRoom(string name, string levelName, int maxPlayers, bool isVisible)
    {
        if (levelName.Length > 0)
            Game.Debug.Log($"Creating room {levelName}");
        return link.Ask(new(RelayFrame.Create, name, levelName, isVisible));
    }

    public override bool JoinRandomRoom(string levelName)
    {
        if (levelName.Length > 0)
            Game.Debug.Log($"Joining room {levelName}");
        return link.Ask(new(RelayFrame.JoinRandom, Lobby: levelName));
    }

    public override bool JoinRandomRoomWithFilter(string roomName, string sqlFilter)
        => RoomFilter.Parse(sqlFilter) is { } ranges && link.Ask(new(RelayFrame.JoinRandom, Lobby: roomName) { Numbers = ranges });

    public override bool CreateRoomForFilter(string roomName, ImmutableArray<int> properties)
        => link.Ask(new(RelayFrame.Create, Lobby: roomName, IsVisible: true) { Numbers = properties });

    /// <summary>One line carries all channels, in order.</summary>
    public override void Send(bool reliable, byte channel)
    {
        if (Lag > 0)
            unsentMessages.Enqueue((WrittenFrame.ToArray(), SimulatedDelay.Random(Game.Random)));
        else
            link.Send(WrittenFrame, reliable);
    }

    public void Step()
    {
        link.Step(Game.Clock.RealDelta);
        if (!unsentMessages.TryPeek(out var oldest) || (waitedSeconds += Game.Clock.Delta) <= oldest.Delay)
            return;
        waitedSeconds = 0;
        link.Send(unsentMessages.Dequeue().Frame, isReliable: true);
    }

    public void Dispose() => link.Disconnect();

    private void OnLinkNotice(RelayNotice notice)
    {
        // What an earlier rival has left unread must not pass for this one's.
        if (notice == RelayNotice.PeerJoined)
            ClearBuffers();
        Game.Debug.Trace($"Relay: {notice}");
        Notify(notice);
    }
}
