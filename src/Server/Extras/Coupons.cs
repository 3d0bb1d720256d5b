/*
 * Issues coupon codes and redeems them for the calling player. Both ways go through HashOf, so a
 * code is found by its hash alone. Redeem answers "no" for an unknown code, the amount for the
 * first redemption and "redeemed" for any later one.
 */
using System.Security.Cryptography;
using System.Text;

namespace Vantaro.Server;

/// <summary>Codes that the operator hands out; each pays one player, once.</summary>
public sealed class Coupons(Database database)
{
    private const int Digits = 12;

    public Endpoint[] Endpoints => [new(ServerPaths.Coupon, Needs.KnownKey, Redeem) { IsScarce = true }];

    /// <returns>The code. Only its hash is kept.</returns>
    public Task<string> Issue(int amount) => database.Write(sql =>
    {
        var code = RandomNumberGenerator.GetString("0123456789", Digits);
        sql.Run("insert into coupons (code_hash, amount) values (@hash, @amount)", new { hash = HashOf(code), amount });
        return code;
    });

    private Task<Reply> Redeem(Call call) => database.Write(sql =>
    {
        var coupon = new { hash = HashOf(call.Text("code").Trim()), call.Player };
        if (sql.One<long?>("select amount from coupons where code_hash = @hash", coupon) is not { } amount)
            return Reply.Text("no");

        // Check and claim are one statement, so of two calls for the same code only one changes a
        // row. The same player asking again also gets "redeemed".
        var isFirst = sql.Run("update coupons set redeemed_by = @Player where code_hash = @hash and redeemed_by is null", coupon) == 1;
        return Reply.Text(isFirst ? $"{amount}" : "redeemed");
    });

    private static byte[] HashOf(string code) => SHA256.HashData(Encoding.UTF8.GetBytes(code));
}
