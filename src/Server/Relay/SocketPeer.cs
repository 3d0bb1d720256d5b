using System.Net.WebSockets;
using System.Threading.Channels;

namespace Vantaro.Server;

/// <summary>One game's WebSocket. What is sent to it waits in a bounded outbox, so that a slow game holds up nobody else.</summary>
public sealed class SocketPeer(WebSocket socket) : IPeer, IDisposable
{
    private const int OutboxFrames = 256;
    private const int LooseBehindFrames = 8;

    /// <summary>How long the other side has to take a close before the socket is aborted.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(1);

    private readonly Channel<byte[]> outbox
        = Channel.CreateBounded<byte[]>(new BoundedChannelOptions(OutboxFrames) { SingleReader = true });

    /// <summary>One byte more than any frame, so that a longer one shows.</summary>
    private readonly byte[] inbox = new byte[RelayFrames.MaxLength + 1];

    private readonly CancellationTokenSource aborting = new();
    private int closeCode;

    public bool IsClosed => closeCode != 0;

    public void Send(ReadOnlySpan<byte> frame)
    {
        if ((RelayFrame)frame[0] == RelayFrame.Loose && outbox.Reader.Count >= LooseBehindFrames)
            return;
        if (!outbox.Writer.TryWrite(frame.ToArray()))
            Close(RelayClose.TooSlow);
    }

    public void Close(RelayClose why) => Close((int)why);

    /// <summary>Reads and writes until the connection has ended, and tells of that as soon as it is known.</summary>
    /// <param name="receive">Gets each frame in turn, which is good only until its task ends.</param>
    public async Task Run(Func<ReadOnlyMemory<byte>, Task> receive, Action ended)
    {
        using var abort = aborting.Token.Register(socket.Abort);
        var writing = Write();
        try
        {
            await Read(receive);
        }
        catch (Exception error) when (IsBreak(error))
        {
            // To the rival a broken connection is a leave like any other.
        }
        finally
        {
            ended();
            Close((int)WebSocketCloseStatus.NormalClosure);
            await writing;
        }
    }

    public void Dispose()
    {
        socket.Dispose();
        aborting.Dispose();
    }

    private static bool IsBreak(Exception error)
        => error is WebSocketException or IOException or OperationCanceledException or ObjectDisposedException;

    private void Close(int code)
    {
        if (Interlocked.CompareExchange(ref closeCode, code, 0) != 0)
            return;

        aborting.CancelAfter(Grace);
        outbox.Writer.Complete();
    }

    /// <summary>After our close it reads on and drops all: a socket left with unread bytes is reset, and the close code lost.</summary>
    private async Task Read(Func<ReadOnlyMemory<byte>, Task> receive)
    {
        var length = 0;
        while (true)
        {
            var part = await socket.ReceiveAsync(inbox.AsMemory(length), CancellationToken.None);
            if (part.MessageType == WebSocketMessageType.Close)
                return;

            length += part.Count;
            if (part.MessageType != WebSocketMessageType.Binary || length > RelayFrames.MaxLength)
                Close(RelayClose.Malformed);
            if (part.EndOfMessage && !IsClosed)
                await receive(inbox.AsMemory(0, length));
            if (part.EndOfMessage || IsClosed)
                length = 0;
        }
    }

    private async Task Write()
    {
        try
        {
            while (await outbox.Reader.WaitToReadAsync())
            {
                while (outbox.Reader.TryRead(out var frame))
                    await socket.SendAsync(frame.AsMemory(), WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);
            }
            await socket.CloseOutputAsync((WebSocketCloseStatus)closeCode, null, CancellationToken.None);
        }
        catch (Exception error) when (IsBreak(error))
        {
            socket.Abort();
        }
    }
}
