using System.Net;
using System.Net.Http.Headers;

namespace Vantaro.Engine;

/// <summary>One HTTP exchange: a GET, or a POST when it has a text to send. Whatever the network does, it ends in a reply.</summary>
public sealed record HttpCall(Uri Address)
{
    /// <summary>Tells the handler the <see cref="Fingerprint"/> of a request.</summary>
    public static HttpRequestOptionsKey<string> FingerprintOption => new("fingerprint");

    public string? Text { get; init; }

    public string? BearerKey { get; init; }

    /// <summary>The SHA-256 of the one certificate to trust, in hex. Without it the machine's own list decides.</summary>
    public string? Fingerprint { get; init; }

    public required int LargestReply { get; init; }

    /// <summary>It has no time limit of its own: the caller counts the game's seconds, and cancels.</summary>
    public async Task<HttpReply> SendAsync(HttpMessageHandler? handler, CancellationToken cancel)
    {
        if (handler is null)
            return HttpReply.Failed("There is no network.");

        using var invoker = new HttpMessageInvoker(handler, disposeHandler: false);
        using var request = CreateRequest();
        try
        {
            using var reply = await invoker.SendAsync(request, cancel).ConfigureAwait(false);
            await reply.Content.LoadIntoBufferAsync(LargestReply, cancel).ConfigureAwait(false);
            return new(reply.StatusCode, await reply.Content.ReadAsByteArrayAsync(cancel).ConfigureAwait(false));
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException or OperationCanceledException)
        {
            return HttpReply.Failed(failure.Message);
        }
    }

    private HttpRequestMessage CreateRequest()
    {
        var request = new HttpRequestMessage(Text is null ? HttpMethod.Get : HttpMethod.Post, Address);
        if (Text is not null)
            request.Content = new StringContent(Text, new MediaTypeHeaderValue("text/plain"));
        if (BearerKey is not null)
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", BearerKey);
        if (Fingerprint is not null)
            request.Options.Set(FingerprintOption, Fingerprint);
        return request;
    }
}

/// <param name="Status">None when no whole answer came; <paramref name="Failure"/> then tells why.</param>
public sealed record HttpReply(HttpStatusCode? Status, byte[] Bytes, string? Failure = null)
{
    public bool IsSuccess => Status is >= HttpStatusCode.OK and < HttpStatusCode.MultipleChoices;

    public static HttpReply Failed(string why) => new(null, [], why);
}
