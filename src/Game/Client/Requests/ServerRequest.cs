using System.Net;
using System.Text;

namespace Vantaro;

public enum RequestStatus
{
    Success,
    Error,
    NotSent,
}

/// <summary>Where a reply is kept.</summary>
public enum CacheStategy
{
    DontCache,

    /// <summary>In memory.</summary>
    GetFromCache,

    CacheToFile,
}

/// <summary>When a kept reply is used.</summary>
public enum CacheGetStrategy
{
    GetFromCache,
    GetFromCacheOnlyIfRequestFails,
}

/// <summary>One call to the named server, and afterwards its outcome. The backend client or the limiter runs it.</summary>
public abstract partial class ServerRequest(Game game)
{
    public const string OfflineMessage = "Not Connected to internet! Please connect and try again";

    /// <summary>A refusal is a few words. More than this is somebody else's page.</summary>
    private const int LongestRefusal = 200;

    /// <summary>Only the limiter calls it; the backend client is handed its callback.</summary>
    public Action<ServerRequest>? OnComplete { get; set; }

    /// <summary>For <see cref="QVRequestLimitter.StopRequestsWithGroup"/>.</summary>
    public int GroupId { get; set; }

    /// <summary>In real time.</summary>
    public float TimeoutSec { get; set; } = 15;

    public RequestStatus Status { get; private set; } = RequestStatus.NotSent;

    public bool IsSuccess => Status == RequestStatus.Success;

    /// <summary>The words of a refusal, fit to stand in a label; empty when no answer came.</summary>
    public string ErrorMessage { get; private set; } = "";

    /// <summary>The HTTP status, when the server has answered at all.</summary>
    public HttpStatusCode? HttpStatus { get; private set; }

    protected Game Game => game;

    protected QVServerConstants Constants => game.ServerConstants;

    protected virtual ServerAddress? Server => game.Server.Address;

    /// <summary>With one the call is a POST.</summary>
    protected virtual string? Body => null;

    /// <summary>Whether the call says who is asking.</summary>
    protected virtual bool SendsKey => true;

    protected virtual int LargestReply => RecordLimits.MaxBytes;

    /// <summary>Empty when there is nothing to call.</summary>
    public abstract string GetUrl();

    /// <summary>Takes one step a frame. Ending it early aborts the transfer.</summary>
    public IEnumerator<Wait> RequestCotask()
    {
        if (Server is not { } server || GetUrl() is not { Length: > 0 } url)
        {
            Status = RequestStatus.Error;
            yield break;
        }

        var isOnline = server.Root.IsLoopback || game.SupportMenu.IsNetworkConnected();
        if ((!isOnline || CacheGetStrategy == CacheGetStrategy.GetFromCache) && TryGetFromCache(url))
            yield break;
        if (!isOnline)
        {
            Fail(OfflineMessage);
            yield break;
        }

        using var transfer = new Transfer(game, CreateQuery(server, url));
        var elapsed = 0f;
        while (transfer.Reply is null)
        {
            yield return Wait.NextFrame;
            elapsed += game.Clock.RealDelta;

            // What a server says after another has been named counts no more.
            if (elapsed >= TimeoutSec || !ReferenceEquals(Server, server))
            {
                TakeFailure(url, HttpReply.Failed("TIMEOUT"));
                yield break;
            }
        }
        TakeReply(url, transfer.Reply);
    }

    /// <summary>False when the bytes are no such reply.</summary>
    protected abstract bool ParseResponse(byte[] bytes);

    protected UrlBuilder CreateUrl(string path) => new UrlBuilder(Server?.Root.AbsoluteUri ?? "", game.Clock.UtcNow).AddPath(path);

    protected void Succeed() => Status = RequestStatus.Success;

    private HttpCall CreateQuery(ServerAddress server, string url) => new(new Uri(url))
    {
        Text = Body,
        BearerKey = SendsKey ? game.Server.Key : null,
        Fingerprint = server.Fingerprint,
        LargestReply = LargestReply,
    };

    private void TakeReply(string url, HttpReply reply)
    {
        HttpStatus = reply.Status;
        if (reply.IsSuccess && ParseResponse(reply.Bytes))
        {
            Succeed();
            PutIntoCache(url, reply.Bytes);
        }
        else
        {
            TakeFailure(url, reply.IsSuccess ? HttpReply.Failed("failed to load") : reply);
        }
    }

    private void TakeFailure(string url, HttpReply reply)
    {
        var refusal = reply.Bytes.Length > LongestRefusal ? "" : Encoding.UTF8.GetString(reply.Bytes);
        refusal = string.Concat(refusal.Where(letter => !char.IsControl(letter) && letter is not ('[' or ']')));
        game.Debug.Trace($"Request Failed: {GetType().Name}, {reply.Failure ?? $"ERROR: {refusal}"}");
        if (CacheGetStrategy != CacheGetStrategy.GetFromCacheOnlyIfRequestFails || !TryGetFromCache(url))
            Fail(refusal);
    }

    private void Fail(string message) => (Status, ErrorMessage) = (RequestStatus.Error, message);
}
