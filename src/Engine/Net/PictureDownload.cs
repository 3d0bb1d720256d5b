namespace Vantaro.Engine;

/// <summary>Fetches a picture from an address that somebody else has named.</summary>
public static class PictureDownload
{
    public const int LargestBytes = 2 * 1024 * 1024;

    /// <returns>Null when the address is not http or https, can't be reached, or holds no picture of an allowed size.</returns>
    public static async Task<ReceivedImage?> FetchAsync(HttpMessageHandler? handler, string address)
    {
        if (handler is null || !Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return null;

        var reply = await new HttpCall(uri) { LargestReply = LargestBytes }.SendAsync(handler, CancellationToken.None).ConfigureAwait(false);
        return reply.IsSuccess ? ReceivedImage.From(reply.Bytes) : null;
    }
}
