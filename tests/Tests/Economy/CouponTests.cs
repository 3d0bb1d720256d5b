/*
 * Checks the coupon dialog from typed code to balance, with a real test server behind a network
 * that can spoil replies on the coupon path. The constructor starts the game to the menu, names
 * the server and opens the dialog through the shop, so each test begins with the field ready for
 * typing.
 */
namespace Vantaro.Tests;

public sealed class CouponTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly TestNetwork network = new() { FaultPath = ServerPaths.Coupon };
    private readonly TestGame game;

    public CouponTests()
    {
        game = new TestGame(connect: options => options with { HttpHandler = network });
        MenuBench.MakeRegular(game);
        game.StartToMenu().Server.Name(ServerAddress.Parse(server.Address.ToString()));
        game.TapAndWait("coin plus");
        game.TapAndWait("Coupon");
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// Six characters are sent whole and pay coins, even if they begin with qd. From seven on, qd
    /// or di is cut off and chooses the currency.
    /// </summary>
    [Theory]
    [InlineData("qd1234", "qd1234", CurrencyType.Coins)]
    [InlineData("qd12345", "12345", CurrencyType.QVDollars)]
    [InlineData("di12345", "12345", CurrencyType.Diamonds)]
    public void A_prefix_counts_only_in_a_long_code(string typed, string sent, CurrencyType currency)
        => Assert.Equal((sent, currency), CouponLayer.Read(typed));

    [Fact]
    public void A_coupon_pays_once_in_the_currency_of_its_prefix()
    {
        game.Type("qd" + server.NewCoupon(40));

        game.TapAndWait("Redeem");
        Assert.True(game.Shows("Coupon redeemed, added 40 QVDollars"));
        game.TapAndWait("Redeem");

        Assert.True(game.Shows("Coupon already redeemed"));
        // The balance is 40 and not 80: the second tap sent the same code again and was refused.
        game.AssertBalance(40, CurrencyType.QVDollars);
    }

    /// <summary>
    /// Without a fault the server itself rejects the unknown code. The silent case runs 15.1
    /// seconds because the request is given up only after fifteen.
    /// </summary>
    [Theory]
    [InlineData(NetworkFault.None, 1, "Wrong coupon code, please check and try again")]
    [InlineData(NetworkFault.GarbleReply, 1, CouponLayer.ErrorText)]
    [InlineData(NetworkFault.Silent, 15.1f, CouponLayer.ErrorText)]
    public void Whatever_else_the_server_does_pays_nothing_and_lets_the_player_go(NetworkFault fault, float seconds, string text)
    {
        var before = game.Coins;
        network.Fault = fault;
        game.Type("123456789012");

        game.Press(Key.Enter);
        Run.For(seconds, game);

        Assert.True(game.Shows(text));
        game.AssertTextsFit();
        game.Press(Key.Escape);
        // Escape must close the dialog and lead back to the shop below it, with the coins
        // unchanged.
        Assert.Equal((before, typeof(CurrencyPurchaseLayer)), (game.Coins, game.Top!.GetType()));
    }
}
