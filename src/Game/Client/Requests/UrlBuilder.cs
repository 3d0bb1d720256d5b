/*
 * Collects a base address, parameters and a body through chained calls, then writes them out as
 * one signed address. The constructor adds the time first, and SignAndToString comes last, because
 * the signature covers everything gathered before it. Values are escaped only when the text is
 * written, so callers pass them raw.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantaro;

/// <summary>Puts a call's address together: the time, the single values, the public key, the lists, and the signature last.</summary>
public sealed partial class UrlBuilder
{
    public const string TimestampName = "timestamp";
    public const string SignatureName = "sig";

    /// <summary>
    /// Keeps the order of adding, which the signed text depends on. Adding a name twice throws.
    /// </summary>
    private readonly OrderedDictionary<string, string> paramPairs = [];
    private readonly OrderedDictionary<string, IEnumerable<string>> paramListPairs = [];
    private string urlBase;
    private string data = "";

    public UrlBuilder(string hostName, DateTime utcNow)
    {
        urlBase = hostName;
        AddParams(TimestampName, utcNow.ToString("G", CultureInfo.InvariantCulture));
    }

    [GeneratedRegex("https?://[^/]+")]
    private static partial Regex SchemeAndHost { get; }

    public UrlBuilder AddPath(string path)
    {
        urlBase += path;
        return this;
    }

    public UrlBuilder AddParams(string name, string value)
    {
        paramPairs.Add(name, value);
        return this;
    }

    public UrlBuilder AddParams(string name, int value) => AddParams(name, value.ToString(CultureInfo.InvariantCulture));

    public UrlBuilder AddParams(string name, IEnumerable<string> values)
    {
        paramListPairs.Add(name, values);
        return this;
    }

    public UrlBuilder AddUnlessEmpty(string name, string value) => value.Length > 0 ? AddParams(name, value) : this;

    /// <summary>
    /// Zero is still sent; only values below it are left out.
    /// </summary>
    public UrlBuilder AddUnlessNegative(string name, int value) => value >= 0 ? AddParams(name, value) : this;

    /// <summary>The body, which is signed but is no part of the address.</summary>
    public UrlBuilder AddData(string body)
    {
        data = body;
        return this;
    }

    public string SignAndToString(string publicKey, string privateKey)
    {
        // Adds to the builder itself, so a second call would throw on the repeated name.
        var url = AddParams("ap", publicKey).ToString();
        // Signs the path and query without scheme and host, such as "/a?x=1", together with the
        // body.
        var signature = RequestSignature.Compute(SchemeAndHost.Replace(url, ""), data, privateKey);
        return url + RequestSignature.Marker + Uri.EscapeDataString(signature);
    }

    public override string ToString()
    {
        var url = new StringBuilder(urlBase);
        // A list repeats its name for each value: "id" with 3 and 4 becomes id=3&id=4, and an
        // empty list adds nothing.
        var listed = paramListPairs.SelectMany(list => list.Value.Select(value => KeyValuePair.Create(list.Key, value)));
        foreach (var (name, value) in paramPairs.Concat(listed))
            url.Append(url.Length == urlBase.Length ? '?' : '&').Append(name).Append('=').Append(Uri.EscapeDataString(value));
        return url.ToString();
    }
}
