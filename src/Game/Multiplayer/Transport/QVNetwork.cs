namespace Vantaro;

/// <summary>The transport to an online rival. This half is its connection and its rooms; one that has none keeps the defaults.</summary>
public abstract partial class QVNetwork(Game game)
{
    public enum ServerType { MainServer, FastestServer }

    /// <summary>Raised at the start of a frame, in the order of events. Subscribe in <c>OnEnable</c>.</summary>
    public event Action<RelayNotice>? OnNotice;

    /// <summary>Connected, and taking requests for rooms.</summary>
    public virtual bool IsReady => true;

    public virtual bool IsInError => false;
    public virtual bool IsClientServerCapable => false;

    /// <summary>The round trip to the relay, not to the rival.</summary>
    public virtual int PingMilliseconds => 0;

    /// <summary>None outside a room; empty in one that was found or made for a search.</summary>
    public virtual string? RoomName => null;

    /// <summary>The rival's player id. It comes from the relay, so it can be believed.</summary>
    public virtual string? OpponentId => null;

    /// <summary>The first value of each waiting room, once <see cref="ListRooms"/> has been answered.</summary>
    public virtual ImmutableArray<int> ListedRooms => [];

    protected Game Game => game;

    /// <summary>The other players in the room.</summary>
    public virtual int ConnectedPlayers() => 0;

    /// <param name="name">The game's version label.</param>
    public virtual bool Start(string name) => true;

    public virtual void StartToServer(string name, ServerType type) { }
    public virtual void StartServer(string name) { }
    public virtual void StartClient(string name) { }

    /// <summary>Disconnects, without a notice.</summary>
    public virtual void StopServer() { }

    // Requests tell whether they could be sent. Their outcome comes as a notice.
    public virtual bool JoinLobby(string name) => false;
    public virtual bool ListRooms(string lobbyName) => false;
    public virtual bool CreateRoom(string name, string levelName, int maxPlayers, bool isVisible) => false;
    public virtual bool JoinRoom(string roomName) => false;
    public virtual bool JoinOrCreateRoom(string roomName) => false;
    public virtual bool JoinRandomRoom(string levelName) => false;
    public virtual bool JoinRandomRoomWithFilter(string roomName, string sqlFilter) => false;
    public virtual bool CreateRoomForFilter(string roomName, ImmutableArray<int> properties) => false;
    public virtual void LeaveRoom() { }

    /// <summary>Asks to be the winner of a match. Only the first who asks is granted that.</summary>
    public virtual bool Claim(string matchName) => false;

    protected void Notify(RelayNotice notice) => OnNotice?.Invoke(notice);
}
