using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Vantaro.Server;

/// <summary>The TLS certificate: the operator's, or one that the server makes once and keeps in its data folder.</summary>
public sealed record ServerCertificate(X509Certificate2 Own, X509Certificate2Collection Chain)
{
    /// <summary>The SHA-256 by which games trust a certificate that nobody vouches for. Empty for one of an authority.</summary>
    public string Fingerprint => Own.Subject == Own.Issuer ? Own.GetCertHashString(HashAlgorithmName.SHA256) : "";

    public static ServerCertificate Load(ServerOptions options)
    {
        var file = options.CertificateFile ?? Path.Combine(options.DataFolder, "certificate.pem");
        try
        {
            if (options.CertificateFile is null && !File.Exists(file))
                Make(file, options.Time.GetUtcNow());

            var chain = new X509Certificate2Collection();
            chain.ImportFromPemFile(file);
            // Windows' TLS refuses a key that is only in memory, as one from PEM is. With the default flags PKCS #12 gives it a file
            // there and on macOS, which goes when the certificate is disposed of.
            using var pem = X509Certificate2.CreateFromPemFile(file, options.KeyFile);
            return new(X509CertificateLoader.LoadPkcs12(pem.Export(X509ContentType.Pkcs12), password: null), chain);
        }
        catch (Exception error) when (error is CryptographicException or ArgumentException || SafeFile.IsDiskTrouble(error))
        {
            throw new StartException($"The certificate {file} can't be used: {error.Message}");
        }
    }

    /// <summary>Certificate and key share one file. It lasts for good, since a new one would lock every player out.</summary>
    private static void Make(string file, DateTimeOffset now)
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var request = new CertificateRequest("CN=Vantaro server", key, HashAlgorithmName.SHA256);
        using var certificate = request.CreateSelfSigned(now.AddDays(-1), now.AddYears(100));

        var unfinished = file + ".tmp";
        PrivateFiles.Touch(unfinished);
        File.WriteAllText(unfinished, $"{certificate.ExportCertificatePem()}\n{key.ExportPkcs8PrivateKeyPem()}\n");
        File.Move(unfinished, file);
    }
}
