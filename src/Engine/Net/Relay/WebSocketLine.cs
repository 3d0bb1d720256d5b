using System.Net.WebSockets;

namespace Vantaro.Engine;

/// <summary>The line to a real relay. It reads, writes and pings on tasks of its own, so a scene that loads costs no connection.</summary>
/// <param name="connect">Opens the socket; it throws as sockets do.</param>
public sealed class WebSocketLine(Func<RelayCall, CancellationToken, Task<WebSocket>> connect) : IRelayLine
{
    private readonly Pings pings = new();
    private WebSocketConnection? connection;

    public int PingMilliseconds => pings.Milliseconds;
    public bool IsBroken => connection is { IsBroken: true };
    public RelayClose? CloseCode => connection?.CloseCode;

    public void Dial(RelayCall call)
    {
        HangUp();
        var next = connection = new WebSocketConnection(pings);
        _ = Task.Run(() => next.RunAsync(cancel => connect(call, cancel)));
    }

    public void HangUp()
    {
        connection?.HangUp();
        connection = null;
    }

    public void Poll(float seconds) => connection?.NoteFrame();

    public void Send(ReadOnlySpan<byte> frame) => connection?.Send(frame);

    public int Receive(Span<byte> buffer) => connection?.Receive(buffer) ?? 0;
}
