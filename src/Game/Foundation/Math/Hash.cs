using System.Security.Cryptography;
using System.Text;

namespace Vantaro;

public static class Hash
{
    /// <summary>The SHA-256 digest of the text's UTF-8 bytes, in Base64.</summary>
    public static string GetHashSha256(string text) => Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
