using System.Security.Cryptography;

namespace Vantaro.Server;

/// <summary>Numbers that let a call count once, however often it arrives. Each holds its time, so issuing one stores nothing.</summary>
public static class Nonces
{
    private const int RandomBits = 31;
    private const int GoodSeconds = 60;

    public static Endpoint[] Endpoints => [new(ServerPaths.Nonce, Needs.Nothing, call => Task.FromResult(Reply.Text($"{Draw(call.Now)}")))];

    /// <summary>A random number that is greater than all of earlier seconds.</summary>
    public static long Draw(long now) => now << RandomBits | (long)RandomNumberGenerator.GetInt32(int.MaxValue);

    public static void Spend(Sql sql, Call call)
    {
        var nonce = call.Number("nonce");
        // One from the near future comes from an instance whose clock is ahead. For the same reason spent ones are kept twice as long.
        var isFresh = Math.Abs(call.Now - (nonce >> RandomBits)) <= GoodSeconds;
        if (!isFresh || sql.Run("insert into nonces values (@Player, @nonce) on conflict do nothing", new { call.Player, nonce }) == 0)
            throw new RefusalException(Status409Conflict, "The nonce is spent or too old.");

        var stale = (call.Now - 2 * GoodSeconds) << RandomBits;
        sql.Run("delete from nonces where player = @Player and nonce < @stale", new { call.Player, stale });
    }
}
