namespace Vantaro.Engine;

/// <summary>Whom a line dials, and as who.</summary>
/// <param name="Server">Its root address; none while the player has named no server.</param>
/// <param name="Label">The game's version. Unequal labels never meet.</param>
/// <param name="Link">A random number of this run of the game.</param>
public sealed record RelayCall(Uri? Server, string Label, long Link)
{
    /// <summary>Counts the link's tries to connect, so that the relay can tell an old one that comes late.</summary>
    public int Dial { get; init; }

    public string? Key { get; init; }

    /// <inheritdoc cref="HttpCall.Fingerprint"/>
    public string? Fingerprint { get; init; }

    /// <summary>Another instance has sent the game here.</summary>
    public bool IsMoved { get; init; }

    public Uri? SocketAddress => Server is null ? null : new UriBuilder(new Uri(Server, "relay"))
    {
        Scheme = Server.Scheme == Uri.UriSchemeHttp ? Uri.UriSchemeWs : Uri.UriSchemeWss,
        Port = Server.Port,
        Query = $"v={RelayFrames.Version}&label={Uri.EscapeDataString(Label)}&link={Link}&dial={Dial}{(IsMoved ? "&moved=1" : "")}",
    }.Uri;
}

/// <summary>Carries frames between one game and a relay, over one connection at a time, and keeps that alive with pings.</summary>
public interface IRelayLine
{
    /// <summary>The round trip to the relay; 0 until the first answer.</summary>
    int PingMilliseconds { get; }

    /// <summary>The connection has ended by itself, or never came about, and all that it brought has been taken.</summary>
    bool IsBroken { get; }

    /// <summary>Of a broken line, if the relay has given a reason.</summary>
    RelayClose? CloseCode { get; }

    /// <summary>Hangs up first.</summary>
    void Dial(RelayCall call);

    /// <summary>What has been sent still goes out; what has arrived is dropped.</summary>
    void HangUp();

    /// <summary>Once in every frame of the game, with its real seconds.</summary>
    void Poll(float seconds);

    void Send(ReadOnlySpan<byte> frame);

    /// <returns>The length of the frame that it has put into the buffer, or 0 when none is waiting.</returns>
    int Receive(Span<byte> buffer);
}
