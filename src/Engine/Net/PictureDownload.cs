namespace Vantaro.Engine;

/// <summary>Fetches a picture from an address that somebody else has named.</summary>
public static class PictureDownload
{
    public const int LargestBytes = 2 * 1024 * 1024;

    private static TimeSpan Timeout => TimeSpan.FromSeconds(15);

    /// <returns>Null when the address is not http or https, can't be reached, or holds no picture of an allowed size.</returns>
    public static async Task<ReceivedImage?> FetchAsync(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            return null;

        using var client = new HttpClient { MaxResponseContentBufferSize = LargestBytes, Timeout = Timeout };
        try
        {
            using var reply = await client.GetAsync(uri).ConfigureAwait(false);
            return reply.IsSuccessStatusCode ? ReceivedImage.From(await reply.Content.ReadAsByteArrayAsync().ConfigureAwait(false)) : null;
        }
        catch (Exception failure) when (failure is HttpRequestException or IOException or OperationCanceledException or UriFormatException)
        {
            return null;
        }
    }
}
