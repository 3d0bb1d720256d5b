using System.Security.Cryptography;
using System.Text;

namespace Vantaro.Records;

/// <summary>The last parameter of a signed call. It shows that the call came whole from a game, not who sent it.</summary>
public static class RequestSignature
{
    public const string Marker = "&sig=";

    /// <param name="target">Path and query as they are sent, from the first "/" up to the marker.</param>
    public static string Compute(string target, string body, string privateKey)
        => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(target + body + privateKey)));
}
