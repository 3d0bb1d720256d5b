using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Vantaro.Server;

/// <summary>What each caller's address may do on this instance, where loopback is free, and what all callers may do together.</summary>
public sealed class Limits : IDisposable
{
    /// <summary>In bytes. The saves and boards of an ordinary game are shorter by far.</summary>
    private const int LargeBytes = 64 * 1024;

    private const string Busy = "The server is busy. Please try again later.";

    private readonly ConcurrencyLimiter largeCalls = new(new() { PermitLimit = 16 });

    /// <summary>A password takes a core for a tenth of a second. The other cores are for the matches.</summary>
    private readonly ConcurrencyLimiter signIns
        = new(new() { PermitLimit = Math.Max(1, Environment.ProcessorCount / 2), QueueLimit = 100 });

    public Limit Calls { get; } = Limit.Rate(burst: 200, refill: 20, TimeSpan.FromSeconds(1), "Too many calls. Please slow down.");
    public Limit OpenCalls { get; } = Limit.AtOnce(16, "Too many calls at once. Please slow down.");

    /// <summary>Idle ones take memory too. A game has a few, one of them to the relay.</summary>
    public Limit Connections { get; } = Limit.AtOnce(256);

    public Limit ScarceCalls { get; }
        = Limit.Rate(burst: 10, refill: 10, TimeSpan.FromMinutes(1), "Too many tries. Please wait a minute.");

    public Limit NewPlayers { get; }
        = Limit.Rate(burst: 30, refill: 30, TimeSpan.FromHours(1), "Too many new players from this address.");

    /// <summary>Serves a connection until it ends. One too many is closed without a word.</summary>
    /// <param name="proxy">It speaks for many, and is free.</param>
    public async Task Admit(ConnectionContext connection, IPAddress? proxy, ConnectionDelegate serve)
    {
        var address = ((IPEndPoint)connection.RemoteEndPoint!).Address;
        using var place = address.MapToIPv6().Equals(proxy?.MapToIPv6()) ? null : Connections.Take(address);
        if (place is null or { IsAcquired: true })
            await serve(connection);
    }

    /// <summary>Bounds the memory that any number of addresses can take. Calls with little to carry always pass.</summary>
    /// <param name="bytes">Of the call's body, or of its reply.</param>
    public void CountLarge(Call call, long bytes)
    {
        if (bytes <= LargeBytes || call.IsLarge)
            return;

        call.IsLarge = true;
        Limit.Hold(call, largeCalls.AttemptAcquire(), Busy);
    }

    /// <summary>Waits for a turn among the sign-ins of all callers, which lasts until it is disposed of.</summary>
    public async Task<IDisposable> TakeTurnToSignIn()
    {
        var turn = await signIns.AcquireAsync();
        return turn.IsAcquired ? turn : throw new RefusalException(Status429TooManyRequests, Busy);
    }

    public void Dispose()
    {
        largeCalls.Dispose();
        signIns.Dispose();
        Calls.Dispose();
        OpenCalls.Dispose();
        Connections.Dispose();
        ScarceCalls.Dispose();
        NewPlayers.Dispose();
    }
}

public sealed class Limit(Func<IPAddress, RateLimitPartition<IPAddress>> limiterOf, string refusal) : IDisposable
{
    private readonly PartitionedRateLimiter<IPAddress> limiters = PartitionedRateLimiter.Create(limiterOf);

    public static Limit Rate(int burst, int refill, TimeSpan period, string refusal)
        => new(address => RateLimitPartition.GetTokenBucketLimiter(
            address, _ => new() { TokenLimit = burst, TokensPerPeriod = refill, ReplenishmentPeriod = period }), refusal);

    public static Limit AtOnce(int most, string refusal = "")
        => new(address => RateLimitPartition.GetConcurrencyLimiter(address, _ => new() { PermitLimit = most }), refusal);

    /// <summary>Keeps the lease until the reply has been written, or refuses the call.</summary>
    public static void Hold(Call call, RateLimitLease lease, string refusal)
    {
        call.Http.Response.RegisterForDispose(lease);
        if (!lease.IsAcquired)
            throw new RefusalException(Status429TooManyRequests, refusal);
    }

    /// <summary>Counts the call, and refuses it when it is one too many.</summary>
    public void Count(Call call)
    {
        if (Take(call.Http.Connection.RemoteIpAddress!) is { } lease)
            Hold(call, lease, refusal);
    }

    /// <returns>Null for loopback, which is free.</returns>
    public RateLimitLease? Take(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6)
            address = address.MapToIPv4();
        return IPAddress.IsLoopback(address) ? null : limiters.AttemptAcquire(HouseholdOf(address));
    }

    public void Dispose() => limiters.Dispose();

    /// <summary>With IPv6 every household has a whole /64.</summary>
    private static IPAddress HouseholdOf(IPAddress address)
        => address.AddressFamily == AddressFamily.InterNetworkV6 ? new([.. address.GetAddressBytes()[..8], .. new byte[8]]) : address;
}
