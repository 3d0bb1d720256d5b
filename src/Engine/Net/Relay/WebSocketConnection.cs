/*
 * Carries frames between the game's thread and a WebSocket through two queues, so that the game
 * never waits for the network. RunAsync connects, then reads, writes and pings side by side; the
 * end of reading cancels the other two. Send fills the outbox and rings the bell for the writer,
 * while Receive empties the inbox. NoteFrame must be called regularly, or the pings stop.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Vantaro.Engine;

/// <summary>One connection of a <see cref="WebSocketLine"/>, from dialling to its end.</summary>
internal sealed class WebSocketConnection(Pings pings)
{
    private readonly FrameQueue inbox = new();
    private readonly FrameQueue outbox = new();

    /// <summary>Wakes the writer; completed when the game hangs up.</summary>
    private readonly Channel<bool> bell = Channel.CreateBounded<bool>(1);

    /// <summary>
    /// In seconds; the game's thread writes it and the ping task reads it, hence the Volatile
    /// calls.
    /// </summary>
    private double lastGameFrame = Now;
    private volatile bool hasEnded;

    /// <summary>
    /// Frames that came before the end are still handed out first.
    /// </summary>
    public bool IsBroken => hasEnded && inbox.IsEmpty;
    public RelayClose? CloseCode { get; private set; }

    private static double Now => (double)Stopwatch.GetTimestamp() / Stopwatch.Frequency;
    private static TimeSpan Silence => TimeSpan.FromSeconds(RelayCore.SilenceSeconds);

    public void NoteFrame() => Volatile.Write(ref lastGameFrame, Now);

    public int Receive(Span<byte> buffer) => inbox.Take(buffer);

    public void HangUp() => bell.Writer.TryComplete();

    public void Send(ReadOnlySpan<byte> frame)
    {
        // A full bell loses nothing, as one ring makes the writer empty the whole outbox. A full
        // outbox ends the connection.
        if (outbox.TryAdd(frame))
            bell.Writer.TryWrite(true);
        else
            HangUp();
    }

    public async Task RunAsync(Func<CancellationToken, Task<WebSocket>> connect)
    {
        // The limit of 5 s covers connecting too; ReadAsync starts it anew with each whole
        // message.
        using var life = new CancellationTokenSource(Silence);
        await UntilItFails(async () =>
        {
            using var socket = await connect(life.Token).ConfigureAwait(false);
            var writing = UntilItFails(() => WriteAsync(socket, life.Token));
            var pinging = UntilItFails(() => PingAsync(life.Token));
            await UntilItFails(() => ReadAsync(socket, life)).ConfigureAwait(false);
            await life.CancelAsync().ConfigureAwait(false);
            await Task.WhenAll(writing, pinging).ConfigureAwait(false);
        }).ConfigureAwait(false);
        // Set last, so whoever sees it also sees the final CloseCode.
        hasEnded = true;
    }

    /// <summary>Whatever the network does, the game only learns that its line is broken.</summary>
    private static async Task UntilItFails(Func<Task> work)
    {
        try
        {
            await work().ConfigureAwait(false);
        }
        catch (Exception end) when (end is WebSocketException or IOException or OperationCanceledException or ObjectDisposedException)
        {
        }
    }

    private async Task ReadAsync(WebSocket socket, CancellationTokenSource life)
    {
        var buffer = new byte[RelayFrames.MaxLength];
        // Pieces add up in the buffer until a message ends. One that fills all 1025 bytes without
        // ending stops the loop.
        for (var length = 0; length < buffer.Length;)
        {
            var piece = await socket.ReceiveAsync(buffer.AsMemory(length), life.Token).ConfigureAwait(false);
            if (piece.MessageType != WebSocketMessageType.Binary)
                break;
            length += piece.Count;
            if (!piece.EndOfMessage)
                continue;
            if (length == 0 || !TryTakeIn(buffer.AsSpan(0, length)))
                break;
            length = 0;
            life.CancelAfter(Silence);
        }
        // Skipped when receiving throws, as after a silence, so the code stays null then.
        CloseCode = (RelayClose?)socket.CloseStatus;
    }

    private bool TryTakeIn(ReadOnlySpan<byte> frame)
    {
        // The connection before this one may still be closing.
        lock (pings)
            return pings.TryTake(frame, Now) || inbox.TryAdd(frame);
    }

    private async Task WriteAsync(WebSocket socket, CancellationToken cancel)
    {
        var buffer = new byte[RelayFrames.MaxLength];
        while (await bell.Reader.WaitToReadAsync(cancel).ConfigureAwait(false))
        {
            // Taken before the outbox is emptied, so a frame added meanwhile rings again.
            bell.Reader.TryRead(out _);
            while (outbox.Take(buffer) is > 0 and var length)
                await socket.SendAsync(buffer.AsMemory(0, length), WebSocketMessageType.Binary, true, cancel).ConfigureAwait(false);
        }
        // Reached after a hang-up, once the frames already rung for are sent.
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancel).ConfigureAwait(false);
    }

    private async Task PingAsync(CancellationToken cancel)
    {
        while (true)
        {
            if (Now - Volatile.Read(ref lastGameFrame) < Pings.FrozenSeconds)
                Send(Pings.Ping(Now));
            await Task.Delay(TimeSpan.FromSeconds(Pings.IntervalSeconds), cancel).ConfigureAwait(false);
        }
    }
}
