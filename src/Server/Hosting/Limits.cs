using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;

namespace Vantaro.Server;

/// <summary>Rate limits for each caller's address, on this instance. Loopback is free.</summary>
public sealed class Limits : IDisposable
{
    public Limit Calls { get; } = new(burst: 200, refill: 20, TimeSpan.FromSeconds(1), "Too many calls. Please slow down.");
    public Limit ScarceCalls { get; } = new(burst: 10, refill: 10, TimeSpan.FromMinutes(1), "Too many tries. Please wait a minute.");
    public Limit NewPlayers { get; } = new(burst: 30, refill: 30, TimeSpan.FromHours(1), "Too many new players from this address.");

    public void Dispose()
    {
        Calls.Dispose();
        ScarceCalls.Dispose();
        NewPlayers.Dispose();
    }
}

public sealed class Limit(int burst, int refill, TimeSpan period, string refusal) : IDisposable
{
    private readonly PartitionedRateLimiter<IPAddress> buckets = PartitionedRateLimiter.Create<IPAddress, IPAddress>(
        address => RateLimitPartition.GetTokenBucketLimiter(
            address, _ => new() { TokenLimit = burst, TokensPerPeriod = refill, ReplenishmentPeriod = period }));

    /// <summary>Counts the call, and refuses it when it is one too many.</summary>
    public void Count(Call call)
    {
        var address = call.Http.Connection.RemoteIpAddress!;
        if (address.IsIPv4MappedToIPv6)
            address = address.MapToIPv4();
        if (IPAddress.IsLoopback(address))
            return;

        using var lease = buckets.AttemptAcquire(HouseholdOf(address));
        if (!lease.IsAcquired)
            throw new RefusalException(Status429TooManyRequests, refusal);
    }

    public void Dispose() => buckets.Dispose();

    /// <summary>With IPv6 every household has a whole /64.</summary>
    private static IPAddress HouseholdOf(IPAddress address)
        => address.AddressFamily == AddressFamily.InterNetworkV6 ? new([.. address.GetAddressBytes()[..8], .. new byte[8]]) : address;
}
