/*
 * Keeps up a growing number of matches, each of two connections in one room, and measures how long
 * their messages travel. GrowTo adds matches, and every connection then sends and reads in the
 * background until it fails, is refused or the load is disposed. The readers put delays into a
 * shared queue, which Listen replaces at the start of each measurement.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;

namespace Vantaro.Server;

/// <summary>Pairs of connections that send as much as games in a match do. Each message carries the time at which it was sent.</summary>
public sealed class MatchLoad(Uri server, BareClient[] clients, CancellationToken stop) : IAsyncDisposable
{
    private const int PayloadBytes = 48;

    /// <summary>A match is 33 messages a second.</summary>
    private static readonly TimeSpan Period = TimeSpan.FromMilliseconds(60);

    /// <summary>
    /// Cancelled by the caller's token or by DisposeAsync; either way, connections that end
    /// afterwards do not count as lost.
    /// </summary>
    private readonly CancellationTokenSource ending = CancellationTokenSource.CreateLinkedTokenSource(stop);
    private readonly ConcurrentBag<Task> connections = [];
    private ConcurrentQueue<double> delays = new();
    private int matches;
    private int lost;

    /// <summary>Connections that have ended by themselves, or could not be made.</summary>
    public int Lost => lost;

    public async Task GrowTo(int count)
    {
        var parallel = new ParallelOptions { MaxDegreeOfParallelism = 50, CancellationToken = ending.Token };
        // Only the missing matches are connected: from 100 to 1000 these are matches 100 to 999,
        // with clients 200 to 1999. There must be two clients for each match.
        await Parallel.ForAsync(matches, count, parallel, async (match, _) =>
        {
            await Connect(clients[2 * match], $"match-{match}");
            await Connect(clients[2 * match + 1], $"match-{match}");
        });
        matches = count;
    }

    /// <summary>The way from game to game, in milliseconds, of every message that arrives in this time.</summary>
    public async Task<double[]> Listen(TimeSpan duration)
    {
        // A fresh queue leaves out what arrived before, such as messages from the settling time.
        delays = new();
        await Task.Delay(duration, ending.Token);
        return [.. delays];
    }

    public async ValueTask DisposeAsync()
    {
        await ending.CancelAsync();
        // The connections still use the token, so its source is disposed only after all of them
        // have ended.
        await Task.WhenAll(connections);
        ending.Dispose();
    }

    private async Task Connect(BareClient client, string room)
    {
        // Without this option, the reader's SetResult could run the rest of GrowTo inside the
        // reading loop.
        var seated = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var playing = Play(client, room, seated);
        connections.Add(playing);
        // Play may end before a seat is given, so waiting for the seat alone could hang.
        await Task.WhenAny(seated.Task, playing);
    }

    private async Task Play(BareClient client, string room, TaskCompletionSource seated)
    {
        try
        {
            using var socket = await client.Dial(server, $"v={RelayFrames.Version}&label=bench&link=1");
            await Send(socket, new RelayRequest(RelayFrame.JoinOrCreate, room).ToFrame());
            // The outer await rethrows the error of whichever loop ended first. Sending ends only
            // by an exception, so the next line is reached when reading has ended normally.
            // Leaving the method disposes the socket, which also ends the other loop.
            await await Task.WhenAny(KeepSending(socket), KeepReading(socket, seated));
            Interlocked.Increment(ref lost);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            if (!ending.IsCancellationRequested)
                Interlocked.Increment(ref lost);
        }
    }

    private async Task KeepSending(WebSocket socket)
    {
        var frame = RelayFrames.Of(RelayFrame.Loose, new byte[PayloadBytes]);
        // A random start within the period keeps the connections from sending all at the same
        // moment.
        await Task.Delay(Period * Random.Shared.NextDouble(), ending.Token);
        using var timer = new PeriodicTimer(Period);
        while (await timer.WaitForNextTickAsync(ending.Token))
        {
            // Bytes 1 to 8, behind the frame's type, take the timestamp that KeepReading takes out
            // again. Both ends run in this process, so they share one clock.
            BitConverter.TryWriteBytes(frame.AsSpan(1), Stopwatch.GetTimestamp());
            await Send(socket, frame);
        }
    }

    /// <summary>Ends when the relay closes the connection or refuses it a room. The echo answers a request with the request.</summary>
    private async Task KeepReading(WebSocket socket, TaskCompletionSource seated)
    {
        var frame = new byte[RelayFrames.MaxLength];
        while (await socket.ReceiveAsync(frame.AsMemory(), CancellationToken.None) is { MessageType: WebSocketMessageType.Binary })
        {
            switch ((RelayFrame)frame[0])
            {
                case RelayFrame.Loose:
                    delays.Enqueue(Stopwatch.GetElapsedTime(BitConverter.ToInt64(frame, 1)).TotalMilliseconds);
                    break;
                case RelayFrame.Entered or RelayFrame.JoinOrCreate:
                    seated.SetResult();
                    break;
                case RelayFrame.Refused:
                    return;
            }
        }
    }

    private static ValueTask Send(WebSocket socket, byte[] frame)
        => socket.SendAsync(frame.AsMemory(), WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);
}
