using System.Buffers.Binary;
using System.Net;

namespace Vantaro.Tests;

/// <summary>A server that says what ours never would, and when the test wants it to.</summary>
public sealed class CannedNetwork : HttpMessageHandler
{
    private readonly List<Action> held = [];

    public Func<Uri, byte[]> Answer { get; set; } = _ => [];
    public HttpStatusCode Status { get; set; } = HttpStatusCode.OK;

    /// <summary>Replies wait for <see cref="Release"/>.</summary>
    public bool IsHolding { get; set; }

    public List<(Uri Address, string? Key, CancellationToken Abort)> Sent { get; } = [];

    /// <summary>The header of a square picture, filled up or cut off to a length.</summary>
    public static byte[] Png(int side = 64, int length = 100)
    {
        var file = new byte[Math.Max(length, 24)];
        Convert.FromHexString("89504E470D0A1A0A0000000D49484452").CopyTo(file, 0);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), side);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), side);
        return file[..length];
    }

    public TestGame CreateGame(string address = "localhost:1", Func<bool>? hasNetwork = null)
    {
        var game = new TestGame(connect: options => options with { HttpHandler = this, HasNetwork = hasNetwork });
        game.Server.Name(ServerAddress.Parse(address));
        return game;
    }

    /// <summary>Lets the oldest replies go. They have arrived when it returns.</summary>
    public void Release(int count = int.MaxValue)
    {
        var due = held.Take(count).ToArray();
        held.RemoveRange(0, due.Length);

        // Under the test runner's context a continuation would be queued for another thread, not run here.
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        Array.ForEach(due, release => release());
        SynchronizationContext.SetSynchronizationContext(context);
    }

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var address = request.RequestUri!;
        Sent.Add((address, request.Headers.Authorization?.Parameter, cancellationToken));
        var reply = new TaskCompletionSource<HttpResponseMessage>();
        held.Add(() => reply.SetResult(new(Status) { Content = new StreamContent(new MemoryStream(Answer(address))) }));
        if (!IsHolding)
            Release();
        return reply.Task;
    }
}
