/*
 * Stores server data by key as Base64 text, together with the moment at which each entry runs out.
 * DropExpired is the only step that removes entries by age.
 */
namespace Vantaro.Records;

/// <summary>Replies or pictures from the server, each kept until it expires.</summary>
public sealed class RequestCache : IRecord<RequestCache>, IExpiringRecord
{
    public List<Request> Requests { get; init; } = [];

    public static FieldList<RequestCache> Fields => new()
    {
        { 1, r => r.Requests },
    };

    /// <summary>
    /// The limit itself counts as expired: an entry with 1000 ticks stays at 999 and goes at 1000.
    /// A UTC time would shift every expiry by the zone's offset.
    /// </summary>
    public void DropExpired(DateTime localNow) => Requests.RemoveAll(request => request.TicksToExpire <= localNow.Ticks);

    public sealed class Request : IRecord<Request>
    {
        public string? Key { get; set; }

        /// <summary>Base64.</summary>
        public string? BytesString { get; set; }

        /// <summary>Local ticks.</summary>
        public long TicksToExpire { get; set; }

        public static FieldList<Request> Fields => new()
        {
            { 1, r => r.Key, (r, v) => r.Key = v },
            { 2, r => r.BytesString, (r, v) => r.BytesString = v },
            { 3, r => r.TicksToExpire, (r, v) => r.TicksToExpire = v },
        };
    }
}
