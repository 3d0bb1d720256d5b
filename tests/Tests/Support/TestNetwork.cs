using System.Net;

namespace Vantaro.Tests;

public enum NetworkFault
{
    None,

    /// <summary>The call fails at once and reaches nobody.</summary>
    Fail,

    /// <summary>The call reaches nobody and never ends by itself.</summary>
    Silent,

    /// <summary>The server does its work, and then the call fails.</summary>
    LoseReply,

    /// <summary>The server does its work, and the connection breaks in the middle of the reply's body.</summary>
    CutReply,

    /// <summary>The server does its work, and a web page arrives in place of its reply, as behind a hotel's login.</summary>
    GarbleReply,
}

/// <summary>One game's HTTP. Stepped time outruns real sockets, so every exchange is complete when the call returns.</summary>
public sealed class TestNetwork() : DelegatingHandler(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false })
{
    private Task delay = Task.CompletedTask;

    public NetworkFault Fault { get; set; }

    /// <summary>The only path that the fault hits, such as "cs/update"; null for all.</summary>
    public string? FaultPath { get; set; }

    /// <summary>Calls to any other address fail, such as one that random input has typed; null lets all through.</summary>
    public Uri? OnlyServer { get; set; }

    /// <summary>Every address that was asked for, also in vain.</summary>
    public List<Uri> Sent { get; } = [];

    /// <summary>Those of them that fetch or upload the saved game.</summary>
    public IEnumerable<Uri> SaveCalls => Sent.Where(address => address.AbsolutePath[1..] is ServerPaths.GetSave or ServerPaths.UpdateSave);

    /// <summary>The server does its work at once, but its replies arrive only after all that happens meanwhile.</summary>
    public void HoldRepliesWhile(Action meanwhile)
    {
        var release = new TaskCompletionSource();
        delay = release.Task;
        meanwhile();

        // Under the test runner's context, those who await the replies would go on in the thread pool, at any time.
        var bare = new Thread(release.SetResult);
        bare.Start();
        bare.Join();
    }

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        Sent.Add(request.RequestUri!);
        var fault = FaultPath is null || request.RequestUri!.AbsolutePath == "/" + FaultPath ? Fault : NetworkFault.None;
        if (fault == NetworkFault.Silent)
            return new TaskCompletionSource<HttpResponseMessage>().Task.WaitAsync(cancellationToken);
        try
        {
            var reply = Exchange(request, fault, cancellationToken);
            return delay.ContinueWith(_ => reply, cancellationToken, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        }
        catch (HttpRequestException error)
        {
            return Task.FromException<HttpResponseMessage>(error);
        }
    }

    private HttpResponseMessage Exchange(HttpRequestMessage request, NetworkFault fault, CancellationToken cancel)
    {
        if (fault == NetworkFault.Fail || OnlyServer?.IsBaseOf(request.RequestUri!) == false)
            throw new HttpRequestException("The network is down.");

        var reply = Send(request, cancel);
        var bytes = new MemoryStream();
        reply.Content.CopyTo(bytes, null, cancel);
        reply.Content = fault switch
        {
            NetworkFault.LoseReply => throw new HttpRequestException("The reply was lost."),
            NetworkFault.CutReply => new StreamContent(new CutStream(bytes.ToArray())),
            NetworkFault.GarbleReply => new StringContent("<html>Please log in to our network.</html>"),
            _ => new ByteArrayContent(bytes.ToArray()),
        };
        if (fault == NetworkFault.GarbleReply)
            reply.StatusCode = HttpStatusCode.OK;
        return reply;
    }

    private sealed class CutStream(byte[] whole) : MemoryStream(whole, 0, whole.Length / 2)
    {
        public override int Read(byte[] buffer, int offset, int count)
            => base.Read(buffer, offset, count) is > 0 and var read ? read : throw new HttpIOException(HttpRequestError.ResponseEnded);
    }
}
