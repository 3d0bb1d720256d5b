/*
 * Turns the command line into server options, the benchmark's player count and the remaining
 * words, which name the command. Parse takes the words from a queue one by one, and each option
 * that needs a value takes the next word as well. The record is replaced at every step, so a
 * repeated option keeps its last value. Input that does not fit ends in a StartException whose
 * text tells the user what is expected.
 */
using System.Net;

namespace Vantaro.Server;

/// <param name="Words">What is no option: the command and its argument.</param>
public sealed record CommandLine(ServerOptions Options, ImmutableList<string> Words)
{
    public static string Usage => $"""
        {ProgramNames.Server,-27}run the server on http://localhost:8470
          --data DIR               keep the database, the certificate and the ad bundle in this folder
          --listen HOST:PORT       where to listen; beyond loopback, and behind https://, with TLS
          --certificate FILE       the TLS certificate with its chain (PEM); without it the server makes its own
          --key FILE               its private key (PEM), unless the same file holds it
          --proxy ADDRESS          the IP address of a proxy in front, whose X-Forwarded-For is believed
          --relay-users N          the most connections that the relay takes, two for a match; 2000 without it
          --relay-address URL      with several instances: where games reach this very one
          --test-players           accept the made-up players of the tool that fills a league
        {ProgramNames.Server} COMMAND
          backup FILE              write a whole copy of the SQLite database, also while the server runs
          coupon AMOUNT            print the code of a new coupon
          feedback                 print the players' suggestions and bug reports
          bench [NAME]             print measured figures, from a throw-away database: all, or those of 'server' or 'relay'
            --players N            among so many players; 1000000 without it

        With a connection string in VANTARO_DATABASE all of these use PostgreSQL. The repository's docs/server.md tells more.
        """;

    /// <summary>
    /// Parsing goes on after --help, so a wrong option behind it still throws.
    /// </summary>
    public bool WantsHelp { get; init; }

    /// <summary>For the benchmark.</summary>
    public int Players { get; init; } = 1_000_000;

    /// <summary>
    /// For example, "--data d bench relay --players 5000" gives the data folder "d", the words
    /// "bench" and "relay", and 5000 players.
    /// </summary>
    public static CommandLine Parse(IEnumerable<string> arguments, ServerOptions defaults)
    {
        var line = new CommandLine(defaults, []);
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var option))
        {
            var options = line.Options;
            // The order of the last two cases matters: anything with two dashes that was not
            // matched above is refused, and only then does the rest count as a word. A word with a
            // single dash, other than -h, is therefore kept as a word.
            line = option switch
            {
                "--help" or "-h" => line with { WantsHelp = true },
                "--data" => With(options with { DataFolder = Value() }),
                "--listen" => With(options with { Listen = ListenAddress.Parse(Value()) }),
                "--certificate" => With(options with { CertificateFile = Value() }),
                "--key" => With(options with { KeyFile = Value() }),
                "--proxy" => With(options with { Proxy = ParseProxy(Value()) }),
                "--relay-users" => With(options with { RelayUsers = Number(option, Value(), 2, 1_000_000) }),
                "--relay-address" => With(options with { RelayAddress = ParseRelayAddress(Value()) }),
                "--test-players" => With(options with { AcceptsTestPlayers = true }),
                "--players" => line with { Players = Number(option, Value(), Benchmarks.MinPlayers, 10_000_000) },
                ['-', '-', ..] => throw new StartException($"There is no option '{option}'. {ProgramNames.Server} --help lists them."),
                _ => line with { Words = line.Words.Add(option) },
            };

            CommandLine With(ServerOptions changed) => line with { Options = changed };

            // A following option is not taken for a value, so "--data --listen" complains about
            // --data instead of using a folder named "--listen".
            string Value() => rest.TryDequeue(out var value) && value.Length > 0 && !value.StartsWith("--")
                ? value
                : throw new StartException($"{option} needs a value.");
        }
        // Done after the loop, because --key may come before --certificate.
        return line with { Options = Completed(line.Options) };
    }

    /// <summary>
    /// Both limits are allowed. A number too large for an int fails to parse and gets the same
    /// message as one out of range.
    /// </summary>
    public static int Number(string name, string text, int min, int max)
        => int.TryParse(text, out var number) && number >= min && number <= max
            ? number
            : throw new StartException($"{name} needs a number from {min} to {max}, not '{text}'.");

    private static IPAddress ParseProxy(string text)
        => IPAddress.TryParse(text, out var ip) ? ip : throw new StartException($"--proxy needs an IP address, not '{text}'.");

    /// <summary>
    /// Takes only a bare address, with no path, query or user name. Plain http passes for loopback
    /// alone; any other host needs https.
    /// </summary>
    private static Uri ParseRelayAddress(string text) => Uri.TryCreate(text, UriKind.Absolute, out var uri)
        && uri is { PathAndQuery: "/", UserInfo: "" } and ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true })
            ? uri
            : throw new StartException($"--relay-address needs an address like https://a.example.org:8470, not '{text}'.");

    /// <summary>
    /// The first case also covers a certificate together with a key, so the second is reached only
    /// by a key alone. A certificate turns TLS on even when the server listens on loopback.
    /// </summary>
    private static ServerOptions Completed(ServerOptions options) => options switch
    {
        { CertificateFile: not null } => options with { Listen = options.Listen with { UsesTls = true } },
        { KeyFile: not null } => throw new StartException("--key needs --certificate."),
        _ => options,
    };
}
