using System.Diagnostics.CodeAnalysis;

namespace Vantaro;

/// <summary>Where a server is: behind TLS, or on this machine. Equal addresses are the same server.</summary>
public sealed record ServerAddress
{
    public const int MaxLength = 300;

    private const int FingerprintLength = 64;

    private ServerAddress(Uri root, string? fingerprint) => (Root, Fingerprint) = (root, fingerprint);

    /// <summary>Ends with "/", so that a path is simply appended.</summary>
    public Uri Root { get; }

    /// <summary>The SHA-256 of the server's own certificate, in hex; none when it has one that machines trust.</summary>
    public string? Fingerprint { get; }

    /// <summary>Host and port, to name the server to the player.</summary>
    public string DisplayName => Root.IsDefaultPort ? Root.IdnHost : $"{Root.IdnHost}:{Root.Port}";

    /// <exception cref="FormatException">With the words of <see cref="TryParse"/>.</exception>
    public static ServerAddress Parse(string text)
        => TryParse(text, out var address, out var fault) ? address : throw new FormatException(fault);

    /// <param name="text">As the server prints it. The scheme may be left out.</param>
    /// <param name="fault">What is wrong, in words for the player.</param>
    public static bool TryParse(string text, [NotNullWhen(true)] out ServerAddress? address, [NotNullWhen(false)] out string? fault)
    {
        var uri = ToUri(text.Trim());
        var fingerprint = uri?.Fragment.TrimStart('#').ToUpperInvariant() ?? "";
        fault = uri switch
        {
            not { Scheme: "http" or "https", UserInfo: "", Query: "", Port: > 0 } => "That isn't a server's address.",
            { Scheme: "http", IsLoopback: false } => "Another machine's address must begin with https://",
            _ when fingerprint.Length > 0 && (fingerprint.Length != FingerprintLength || !fingerprint.All(char.IsAsciiHexDigit))
                => $"After the # come {FingerprintLength} digits and letters, as the server prints them.",
            _ => null,
        };
        address = fault is null
            ? new(new Uri(uri!.GetLeftPart(UriPartial.Path).TrimEnd('/') + "/"), fingerprint.Length > 0 ? fingerprint : null)
            : null;
        return address is not null;
    }

    public string UrlOf(string path) => Root.AbsoluteUri + path;

    public override string ToString() => Fingerprint is null ? Root.AbsoluteUri : $"{Root.AbsoluteUri}#{Fingerprint}";

    private static Uri? ToUri(string text)
    {
        if (text.Length > MaxLength)
            return null;
        if (text.Contains("://"))
            return Uri.TryCreate(text, UriKind.Absolute, out var whole) && HasValidHost(whole) ? whole : null;
        return ToUri($"http://{text}") is { IsLoopback: true } local && !text.Contains('#') ? local : ToUri($"https://{text}");
    }

    /// <summary>A name with letters that no host may have is only found out when it is turned into ASCII.</summary>
    private static bool HasValidHost(Uri uri)
    {
        try
        {
            return uri.IdnHost.Length > 0;
        }
        catch (UriFormatException)
        {
            return false;
        }
    }
}
