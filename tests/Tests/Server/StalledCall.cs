using System.Net.Sockets;
using System.Text;

namespace Vantaro.Tests;

/// <summary>A call that never sends its body, and reads no more than the first line of the reply.</summary>
public sealed class StalledCall
{
    /// <summary>Makes a connection of a call to the relay, and changes no other.</summary>
    private const string Upgrade = "Connection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Version: 13\r\n"
        + "Sec-WebSocket-Key: AAAAAAAAAAAAAAAAAAAAAA==\r\n";

    private readonly NetworkStream stream;

    /// <param name="start">Method and target.</param>
    /// <param name="address">That the server's proxy tells.</param>
    public StalledCall(TestServer server, string start, TestPlayer player, string address, int bodyLength)
    {
        var client = new TcpClient { ReceiveTimeout = (int)RelaySocket.Patience.TotalMilliseconds };
        client.Connect(server.Address.Host, server.Address.Port);
        stream = client.GetStream();
        // The server answers "100 Continue" as it begins to read the body: the call is open from there on.
        var more = bodyLength > 0 ? $"Content-Length: {bodyLength}\r\nExpect: 100-continue\r\n" : Upgrade;
        stream.Write(Encoding.ASCII.GetBytes(
            $"{start} HTTP/1.1\r\nHost: x\r\nAuthorization: Bearer {player.Client.Key}\r\nX-Forwarded-For: {address}\r\n{more}\r\n"));
        var line = new byte["HTTP/1.1 100".Length];
        stream.ReadExactly(line);
        Status = Encoding.ASCII.GetString(line)[^3..];
    }

    public string Status { get; }

    /// <summary>Reads on until the server closes the connection. False when it doesn't.</summary>
    public bool Ends()
    {
        var rest = new byte[64 * 1024];
        try
        {
            while (stream.Read(rest) > 0)
            {
            }
            return true;
        }
        catch (IOException error)
        {
            return error.InnerException is SocketException { SocketErrorCode: SocketError.ConnectionReset };
        }
    }
}
