using System.Net;

namespace Vantaro.Server;

public sealed record ServerOptions
{
    public const string DatabaseVariable = "VANTARO_DATABASE";

    public string DataFolder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "VantaroServer");

    /// <summary>A connection string. Without one the database is a file in the data folder.</summary>
    public string? Postgres { get; init; }

    public ListenAddress Listen { get; init; } = new("localhost", ListenAddress.DefaultPort, UsesTls: false);
    public string? CertificateFile { get; init; }
    public string? KeyFile { get; init; }

    /// <summary>The only caller that is believed when it says whom it speaks for.</summary>
    public IPAddress? Proxy { get; init; }

    /// <summary>Where games reach this very instance, when that isn't where it listens.</summary>
    public Uri? RelayAddress { get; init; }

    public int RelayUsers { get; init; } = RelayCore.DefaultMaxUsers;

    public bool AcceptsTestPlayers { get; init; }
    public int PasswordRounds { get; init; } = 220_000;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Called from any thread. It never throws: a full disk under the log must not break what is only told there.</summary>
    public Action<string> Log
    {
        get;
        init => field = line =>
        {
            try
            {
                value(line);
            }
            catch (Exception)
            {
                // There is nowhere left to tell it.
            }
        };
    } = _ => { };

    public string DatabaseFile => Path.Combine(DataFolder, "vantaro.db");
    public string AdBundleFile => Path.Combine(DataFolder, "ads.tar");

    /// <summary>In Unix seconds.</summary>
    public long Now => Time.GetUtcNow().ToUnixTimeSeconds();
}
