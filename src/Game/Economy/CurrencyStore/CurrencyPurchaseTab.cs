namespace Vantaro;

/// <summary>The packs of one kind, one below the other. Each time that it is shown it has the store's prices fetched anew.</summary>
public sealed class CurrencyPurchaseTab : Widget
{
    public CurrencyPurchaseTab(Game game, PurchaseType itemType)
    {
        var packs = game.Purchases.Catalogue.GetItemsForType(itemType).Select(pack => new CurrencyPurchaseButton(game, pack));
        var view = new ScrollView(new Column(16, Align.Start).With(packs));
        this.With(view, new Opener(view));
    }

    private sealed class Opener(ScrollView view) : WidgetBehaviour
    {
        protected override void OnShown()
        {
            Game.Purchases.QueryInventory();
            if (view.Position > 0)
                view.ScrollTo(0);
        }

        protected override void Step(float seconds)
        {
        }
    }
}
