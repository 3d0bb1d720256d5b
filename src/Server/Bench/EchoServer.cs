using System.Net.WebSockets;
using Microsoft.AspNetCore.Http;

namespace Vantaro.Server;

/// <summary>The least that a WebSocket server can do, on the same Kestrel: what the relay's cost is measured against.</summary>
public static class EchoServer
{
    public static async Task Run(ServerOptions options, TextWriter output)
    {
        using var interruption = new Interruption();
        using var limits = new Limits();
        await using var web = new WebServer(options, limits, Echo);
        await web.Start();
        output.WriteLine(web.Address);
        await interruption.Wait();
    }

    private static async Task Echo(HttpContext http)
    {
        using var socket = await RelayEndpoint.Accept(http);
        var buffer = new byte[RelayFrames.MaxLength].AsMemory();
        while (await socket.ReceiveAsync(buffer, CancellationToken.None) is { MessageType: WebSocketMessageType.Binary } part)
            await socket.SendAsync(buffer[..part.Count], part.MessageType, part.EndOfMessage, CancellationToken.None);
    }
}
