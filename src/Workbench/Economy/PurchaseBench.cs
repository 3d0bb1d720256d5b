/*
 * Lets packs be bought through the real menu while a LocalStore stands behind the game's
 * purchases. OpenStore runs before the buttons are made, because they need its store and because
 * the loop over the catalogue must find Treasure there. An order then waits until a button answers
 * it, unless "Fail at once" has set an answer beforehand.
 */
namespace Vantaro.Workbench;

/// <summary>Purchases from a local store, whose answers are chosen with the buttons at the lower edge.</summary>
public sealed class PurchaseBench : Bench
{
    public static InAppObject Treasure { get; } = new()
    {
        ProductId = "treasure",
        Type = PurchaseType.CoinDollarCombo,
        GetsCoins = 1500,
        GetsDollars = 20,
        GetsTokens = 100,
        StyleName = "Pack.Tokens",
    };

    /// <summary>The catalogue gets a pack that holds everything and isn't used up.</summary>
    public static LocalStore OpenStore(Game game)
    {
        // Add returns a longer collection, so a new catalogue is built around it. This happens
        // before Connect, so the store is connected to a game that already knows Treasure.
        game.Config.Change<InAppPurchase>(catalogue => new InAppPurchase { InAppProducts = catalogue.InAppProducts.Add(Treasure) });
        return (LocalStore)game.Purchases.Connect(new LocalStore(game));
    }

    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var store = OpenStore(game);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        // Made from the enum, so a new response code gets its button without a change here.
        var answers = Enum.GetValues<PurchaseResponseCode>().Select(code => new PurchaseResultSymButton(store, code).Sized(0, 48));
        game.Scene.Add(new WidgetView(new Widget { new Row().With(answers).At(0, 660, 1280, 48, Hang.Bottom) }, UiDepth.Overlay));

        foreach (var pack in game.Purchases.Catalogue.InAppProducts)
            Button($"Buy {pack.Type}", () => menu.Layer<PurchaseLayer>().PurchaseItem(pack));
        // Answers the last order, even if it was answered before, since the store keeps it. Before
        // the first order the press does nothing.
        Button("Fail", () => store.Answer(PurchaseResponseCode.Failed));
        Button("Succeed", () => store.Answer(PurchaseResponseCode.Success));
        // Null puts the store back to waiting for a button.
        Switch("Fail at once", false, fails => store.NextAnswer = fails ? PurchaseResponseCode.Failed : null);
        Button("Store with prices", () => menu.PushCurrencyStore());
        Button("Older page", () =>
        {
            var page = new PurchaseBallsTab(game, PurchaseType.Coins).At(440, 104, 400, 200);
            var card = new PackCard(Treasure, useCurrency: false).At(310, 320, 660, 194);
            game.Scene.Add(new WidgetView(new Widget { page, card }, UiDepth.Overlay));
        });
    }
}
