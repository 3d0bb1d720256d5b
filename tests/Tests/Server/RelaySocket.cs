using System.Net.WebSockets;
using System.Text;

namespace Vantaro.Tests;

/// <summary>A bare connection to the real relay. What it hears is told in words: "Entered 01", "closed Flood".</summary>
public sealed class RelaySocket(WebSocket socket) : IDisposable
{
    /// <summary>Only a test that is failing anyway waits so long.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    public static async Task<RelaySocket> Open(TestPlayer player, Uri address, string more = "link=1")
    {
        var connection = new RelaySocket(await player.Client.Dial(address, $"v=1&label=v1&{more}"));
        Assert.Equal("Welcome", await connection.Hear());
        return connection;
    }

    public Task Send(byte[] frame, WebSocketMessageType type = WebSocketMessageType.Binary)
        => socket.SendAsync(frame, type, endOfMessage: true, CancellationToken.None);

    public async Task<string> Ask(RelayRequest request)
    {
        await Send(request.ToFrame());
        return await Hear();
    }

    public async Task<string> Hear()
    {
        var frame = new byte[RelayFrames.MaxLength];
        var part = await socket.ReceiveAsync(frame, CancellationToken.None).WaitAsync(Patience);
        if (part.CloseStatus is { } code)
            return $"closed {(RelayClose)code}";

        var rest = frame[1..part.Count];
        return (RelayFrame)frame[0] switch
        {
            RelayFrame.Moved => $"Moved {Encoding.UTF8.GetString(rest)}",
            RelayFrame.PeerJoined => $"PeerJoined {BitConverter.ToInt64(rest)}",
            RelayFrame.Refused => $"Refused {(RelayRefusal)rest[1]}",
            var kind => $"{kind} {Convert.ToHexString(rest)}".TrimEnd(),
        };
    }

    public void Dispose() => socket.Dispose();
}
