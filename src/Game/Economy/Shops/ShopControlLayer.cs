namespace Vantaro;

/// <summary>A page of the grid shop: a card for each item of one type that is on offer.</summary>
public sealed class ShopControlLayer : ScrollView
{
    public ShopControlLayer(Game game, ItemType type) : base(new Row(12).Padded(18, 0), ScrollAxis.Horizontal)
        => Content.With(game.Store.Catalogue.GetItemsForType(type).Select(item => new ShopItemButton(game, item)));

    public void GeneratePage()
    {
        ScrollTo(0, atOnce: true);
        Content.OfType<ShopItemButton>().FirstOrDefault()?.Focus();
    }
}
