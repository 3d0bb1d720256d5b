using System.Net.Sockets;
using Microsoft.AspNetCore.Connections.Features;
using Microsoft.AspNetCore.Http;

namespace Vantaro.Server;

/// <summary>Turns a call with a known key into a connection of the relay.</summary>
public sealed class RelayEndpoint(Switchboard switchboard)
{
    /// <summary>For Kestrel and the socket each. Larger buffers would hide a slow game from its outbox.</summary>
    public const int WriteBufferBytes = 32 * 1024;

    public Endpoint[] Endpoints => [new(ServerPaths.Relay, Needs.KnownKey, Connect)];

    /// <summary>With no ping of the WebSocket's own: games send theirs.</summary>
    public static Task<System.Net.WebSockets.WebSocket> Accept(HttpContext http)
    {
        try
        {
            http.Features.Get<IConnectionSocketFeature>()?.Socket.SendBufferSize = WriteBufferBytes;
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The game has hung up already. The connection's first read tells so, as of any other.
        }
        return http.WebSockets.AcceptWebSocketAsync(new WebSocketAcceptContext { KeepAliveInterval = TimeSpan.Zero });
    }

    private async Task<Reply> Connect(Call call)
    {
        if (call.Number("v") != RelayFrames.Version)
            throw new RefusalException(Status400BadRequest, "The relay speaks another version.");
        if (!call.Http.WebSockets.IsWebSocketRequest)
            throw Call.Malformed("upgrade to a WebSocket");

        var label = RelayRequest.IsText(call.Text("label")) ? call.Text("label") : throw Call.Malformed("label");
        var link = call.Number("link");
        var dial = call.Number("dial", otherwise: 0, min: 0, max: int.MaxValue);
        using var peer = new SocketPeer(await Accept(call.Http));
        await Attend(peer, switchboard.Connect(peer, call.Player, label, link, dial), wasMoved: call.Has("moved"));
        return Reply.Text("");
    }

    /// <summary>The first request of a game that was moved here isn't moved on. Without a seat the peer is closed already.</summary>
    private Task Attend(SocketPeer peer, Seat? seat, bool wasMoved)
    {
        return peer.Run(Receive, ended: () => switchboard.Disconnect(seat));

        Task Receive(ReadOnlyMemory<byte> frame)
        {
            if (switchboard.Receive(seat!, frame.Span) is not { } request)
                return Task.CompletedTask;

            var mayMove = !wasMoved;
            wasMoved = false;
            return switchboard.Answer(seat!, request, mayMove);
        }
    }
}
