using System.Buffers.Binary;
using System.Text;

namespace Vantaro.Engine;

/// <summary>What happens to a game's connection and to its room.</summary>
public enum RelayNotice
{
    /// <summary>The connection is up, or a lobby that was asked for is entered.</summary>
    JoinedLobby,
    CreatedRoom,
    JoinedRoom,
    CreateRoomFailed,
    JoinRoomFailed,
    RandomJoinFailed,
    RoomsListed,

    /// <summary>Both are told, also the one who has just come.</summary>
    PeerJoined,
    PeerLeft,
    ClaimGranted,
    ClaimRefused,

    /// <summary>The relay can't say now, and may be asked again.</summary>
    ClaimPutOff,

    /// <summary>The own connection has broken, or could not be made.</summary>
    ConnectionFailed,
    TooManyUsers,
}

/// <summary>A game's end of the relay. Each step raises what has arrived, in order, so that no leaving hides behind a joining.</summary>
/// <param name="line">Without one every connection fails.</param>
public sealed class RelayLink(IRelayLine? line)
{
    private readonly byte[] incoming = new byte[RelayFrames.MaxLength];
    private readonly byte[] outgoing = new byte[RelayFrames.MaxLength];

    /// <summary>The requests for rooms that are still to be answered. Only the answer to the last one counts.</summary>
    private int openRequests;

    private int dials;
    private RelayRequest? wanted;
    private RelayCall? call;
    private bool isJoiningLobby;

    public event Action<RelayNotice>? OnNotice;

    /// <summary>The rival's bytes, which last only as long as the call.</summary>
    public event Action<ReadOnlySpan<byte>>? OnPayload;

    /// <summary>Connected, and taking requests.</summary>
    public bool IsReady { get; private set; }

    /// <summary>None outside a room; empty in one that was found or made for a search.</summary>
    public string? RoomName { get; private set; }

    /// <summary>The player id of whoever shares the room, as the relay tells it.</summary>
    public long? PeerId { get; private set; }

    /// <summary>The first value of each waiting room of the last list.</summary>
    public ImmutableArray<int> ListedRooms { get; private set; } = [];

    public int PingMilliseconds => line?.PingMilliseconds ?? 0;

    public void Connect(RelayCall to)
    {
        Disconnect();
        call = to with { Dial = ++dials };
        line?.Dial(call);
    }

    public void Disconnect()
    {
        line?.HangUp();
        call = null;
        IsReady = false;
        isJoiningLobby = false;
        openRequests = 0;
        ForgetRoom();
    }

    /// <summary>A lobby is only a name on waiting rooms, so the relay needn't hear of it.</summary>
    public bool JoinLobby() => isJoiningLobby = IsReady;

    /// <summary>False when it could not be sent. A request for a room leaves the present one.</summary>
    public bool Ask(RelayRequest request)
    {
        if (!IsReady || !RelayRequest.IsText(request.Name) || !RelayRequest.IsText(request.Lobby))
            return false;
        if (request.Kind is not (RelayFrame.Claim or RelayFrame.List))
        {
            ForgetRoom();
            wanted = request;
            openRequests++;
        }
        line!.Send(request.ToFrame());
        return true;
    }

    public void LeaveRoom()
    {
        ForgetRoom();
        if (IsReady)
            line!.Send([(byte)RelayFrame.Leave]);
    }

    /// <summary>Without a rival nothing is sent.</summary>
    public void Send(ReadOnlySpan<byte> payload, bool isReliable)
    {
        if (PeerId is null || payload.IsEmpty)
            return;
        outgoing[0] = (byte)(isReliable ? RelayFrame.Sure : RelayFrame.Loose);
        payload.CopyTo(outgoing.AsSpan(1));
        line!.Send(outgoing.AsSpan(0, 1 + payload.Length));
    }

    public void Step(float seconds)
    {
        line?.Poll(seconds);
        if (isJoiningLobby)
        {
            isJoiningLobby = false;
            OnNotice?.Invoke(RelayNotice.JoinedLobby);
        }
        while (line?.Receive(incoming) is > 0 and var length)
            TakeIn((RelayFrame)incoming[0], incoming.AsSpan(1, length - 1));
        if (call is not null && (line?.IsBroken ?? true))
            Fail(line?.CloseCode == RelayClose.TooManyUsers ? RelayNotice.TooManyUsers : RelayNotice.ConnectionFailed);
    }

    private void TakeIn(RelayFrame kind, ReadOnlySpan<byte> rest)
    {
        switch (kind)
        {
            case RelayFrame.Sure or RelayFrame.Loose when PeerId is not null:
                OnPayload?.Invoke(rest);
                break;
            case RelayFrame.Welcome:
                OnWelcome();
                break;
            case RelayFrame.Entered when rest is [var hasCreated] && IsAwaitedAnswer():
                RoomName = wanted!.Name;
                OnNotice?.Invoke(hasCreated != 0 ? RelayNotice.CreatedRoom : RelayNotice.JoinedRoom);
                break;
            case RelayFrame.Refused when rest is [var request, _]:
                OnRefused((RelayFrame)request);
                break;
            case RelayFrame.Moved when IsAwaitedAnswer():
                Move(Encoding.UTF8.GetString(rest));
                break;
            case RelayFrame.PeerJoined when rest.Length == sizeof(long) && RoomName is not null:
                PeerId = BinaryPrimitives.ReadInt64LittleEndian(rest);
                OnNotice?.Invoke(RelayNotice.PeerJoined);
                break;
            case RelayFrame.PeerLeft:
                OnPeerLeft();
                break;
            case RelayFrame.Verdict when rest is [var isGranted]:
                OnNotice?.Invoke(isGranted != 0 ? RelayNotice.ClaimGranted : RelayNotice.ClaimRefused);
                break;
            case RelayFrame.Rooms when rest is [var count, .. var values] && values.Length == count * sizeof(int):
                OnListed([.. values.ToArray().Chunk(sizeof(int)).Select(value => BinaryPrimitives.ReadInt32LittleEndian(value))]);
                break;
        }
    }

    private bool IsAwaitedAnswer() => openRequests > 0 && --openRequests == 0 && wanted is not null;

    /// <summary>The game notices nothing of a move: its request is simply asked again.</summary>
    private void OnWelcome()
    {
        IsReady = true;
        if (call is not { IsMoved: true })
            OnNotice?.Invoke(RelayNotice.JoinedLobby);
        else if (wanted is { } request)
            Ask(request);
    }

    private void OnRefused(RelayFrame request)
    {
        if (request == RelayFrame.Claim)
            OnNotice?.Invoke(RelayNotice.ClaimPutOff);
        else if (request == RelayFrame.List)
            OnListed([]);
        else if (IsAwaitedAnswer())
        {
            OnNotice?.Invoke(request switch
            {
                RelayFrame.Create => RelayNotice.CreateRoomFailed,
                RelayFrame.JoinRandom => RelayNotice.RandomJoinFailed,
                _ => RelayNotice.JoinRoomFailed,
            });
        }
    }

    private void OnListed(ImmutableArray<int> rooms)
    {
        ListedRooms = rooms;
        OnNotice?.Invoke(RelayNotice.RoomsListed);
    }

    private void OnPeerLeft()
    {
        line!.Send([(byte)RelayFrame.Seen]);
        if (PeerId is null)
            return;
        PeerId = null;
        OnNotice?.Invoke(RelayNotice.PeerLeft);
    }

    /// <summary>The key goes along, so only TLS will do, unless both instances are on this machine.</summary>
    private void Move(string address)
    {
        var isLocal = call!.Server is { IsLoopback: true };
        var isSafe = Uri.TryCreate(address, UriKind.Absolute, out var instance)
            && (instance.Scheme == Uri.UriSchemeHttps || (isLocal && instance is { Scheme: "http", IsLoopback: true }));
        if (!isSafe)
        {
            Fail(RelayNotice.ConnectionFailed);
            return;
        }
        var request = wanted;
        Connect(call with { Server = new Uri(instance!.GetLeftPart(UriPartial.Path).TrimEnd('/') + "/"), IsMoved = true });
        wanted = request;
    }

    private void Fail(RelayNotice why)
    {
        Disconnect();
        OnNotice?.Invoke(why);
    }

    private void ForgetRoom()
    {
        wanted = null;
        RoomName = null;
        PeerId = null;
    }
}
