/*
 * Stands in for the platform's store by choosing the answers to a purchase, and checks what the
 * game pays, records and shows. The constructor opens a local store on a game without money, and
 * xUnit builds both anew for each test case. A test either reports a finished purchase directly or
 * sets NextAnswer before it asks for an item.
 */
namespace Vantaro.Tests;

public sealed class PurchaseTests : IDisposable
{
    private readonly TestGame game = TestGame.WithMoney(0);
    private readonly LocalStore store;

    public PurchaseTests() => store = PurchaseBench.OpenStore(game);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("vantaro_bucket_of_coins", 700, 2)]
    [InlineData("treasure", 1500, 1)] // isn't used up, so the second delivery is a restore
    [InlineData("unknown", 0, 0)]
    public void A_product_that_is_delivered_twice_pays_twice_only_when_it_is_consumable(string productId, int coins, int records)
    {
        store.PurchaseFinished(productId, PurchaseResponseCode.Success);
        // A cancelled answer between two deliveries must change nothing. The bucket pays 350
        // twice, the treasure 1500 once, and ads stay on only while no purchase is recorded.
        store.PurchaseFinished(productId, PurchaseResponseCode.Canceled);
        store.PurchaseFinished(productId, PurchaseResponseCode.Success);

        Assert.Equal((coins, records, records == 0), (game.Coins, game.PlayerSettings.GetPurchases().Count, game.Ads.ShouldShowAds));
    }

    [Fact]
    public void A_store_that_keeps_failing_is_asked_again_only_by_the_player_and_the_pack_comes_once()
    {
        store.NextAnswer = PurchaseResponseCode.Failed;
        game.Navigation.Layer<PurchaseLayer>().PurchaseItem(PurchaseBench.Treasure);
        for (var retry = 0; retry < 5; retry++)
        {
            Assert.True(game.Shows("Error happened. Please retry or contact us for assistance!"));
            game.TapAndWait("Retry");
        }
        // Syncing is held back as long as the purchase is unsettled, and is allowed again once it
        // has been paid.
        Assert.False(game.SnapshotSyncManager.CanSync);

        // With null the store stays silent, so 5.1 seconds without an answer bring up the time-out
        // message.
        store.NextAnswer = null;
        game.Tap("Retry");
        Run.For(5.1f, game);
        Assert.True(game.Shows("Response timed out. Please retry or contact us for assistance!"));
        game.AssertTextsFit();

        // An answer that comes after the time-out still counts: it pays the pack and closes the
        // screen.
        store.Answer(PurchaseResponseCode.Success);
        Run.Until(() => game.Top is MainMenuLayer, game);
        game.AssertBalance(1500);
        Assert.Equal((HeaderType.CoinsCashEnergy, true), (game.Menu!.GetActiveHeaderType(), game.SnapshotSyncManager.CanSync));
    }

    [Fact]
    public void A_cancelled_purchase_closes_the_screen_at_once()
    {
        store.NextAnswer = PurchaseResponseCode.Canceled;

        game.Navigation.Layer<PurchaseLayer>().PurchaseItem(PurchaseBench.Treasure);

        // Checked without running a frame, so the screen must close within the call itself.
        Assert.IsType<MainMenuLayer>(game.Top);
    }
}
