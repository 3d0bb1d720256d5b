namespace Vantaro.Engine;

/// <summary>All that a game takes from the machine it runs on. Two games with different options share nothing.</summary>
public sealed record AppOptions
{
    /// <summary>Where saved files and crash reports go.</summary>
    public required string DataFolder { get; init; }

    /// <summary>Whether saved files are made to outlast a power cut. A game that is thrown away spares the disk that work.</summary>
    public bool FlushesSaves { get; init; } = true;

    public required int Seed { get; init; }

    public string ContentFolder { get; init; } = ContentFiles.FindFolder();

    /// <summary>The date (UTC) at which the calendar starts, to move on with the frames alone. Without one it is the machine's.</summary>
    public DateTime? StartDate { get; init; }

    public Action<string>? WriteLog { get; init; }

    /// <summary>Opens the sockets of the local network. Without it every port is taken.</summary>
    public BindDatagramSocket? BindDatagramSocket { get; init; }

    /// <summary>Carries every HTTP call, and stays its giver's to dispose. Without one all calls fail.</summary>
    public HttpMessageHandler? HttpHandler { get; init; }

    /// <summary>The way to the relay of online matches. Without it every connection fails.</summary>
    public IRelayLine? RelayLine { get; init; }

    /// <summary>Tells at once whether the device is on a network. Without it, it is on none.</summary>
    public Func<bool>? HasNetwork { get; init; }
}
