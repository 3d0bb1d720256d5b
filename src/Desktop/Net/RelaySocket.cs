using System.Net.WebSockets;

namespace Vantaro.Desktop;

/// <summary>Opens the WebSocket to a relay, with the proxy and the trust of the game's other calls.</summary>
public static class RelaySocket
{
    public static IRelayLine CreateLine(InternetHandler internet)
        => new WebSocketLine((call, cancel) => ConnectAsync(internet, call, cancel));

    private static async Task<WebSocket> ConnectAsync(InternetHandler internet, RelayCall call, CancellationToken cancel)
    {
        var address = call.SocketAddress ?? throw new WebSocketException("No server is named.");

        // The line pings by itself. A socket that fails to connect disposes of itself.
        var socket = new ClientWebSocket { Options = { KeepAliveInterval = TimeSpan.Zero } };
        socket.Options.SetRequestHeader("Authorization", $"Bearer {call.Key}");
        await socket.ConnectAsync(address, internet.PoolFor(call.Fingerprint), cancel).ConfigureAwait(false);
        return socket;
    }
}
