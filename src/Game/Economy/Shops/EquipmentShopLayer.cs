/*
 * Two carousel pages, rackets and shoes, stand under one tab controller, beside a button that
 * opens the food shop. Show picks the page before it pushes the layer; FittingRoom then opens
 * whichever page is active.
 */
namespace Vantaro;

/// <summary>The shop for rackets and shoes.</summary>
public sealed class EquipmentShopLayer : FittingRoom
{
    private ImmutableArray<UITabButton> pages;

    /// <summary>For a type that it doesn't sell, the tab stays as it was.</summary>
    public void Show(ItemType itemType)
    {
        // The cast holds because Build puts only ShopItemTab pages into this array; a page of
        // another kind would throw here.
        if (pages.FirstOrDefault(page => ((ShopItemTab)page.Layer).ItemType == itemType) is { } tab)
            Tabs.SelectTab(tab);
        Navigation.Push(this);
    }

    protected override Widget Build()
    {
        pages =
        [
            CreateTab(new Tab("Rackets", "racket"), new ShopItemTab(Game, ItemType.Racket)),
            CreateTab(new Tab("Shoes", "shoe"), new ShopItemTab(Game, ItemType.Shoe)),
        ];
        Tabs = new UITabController(pages);
        var food = new Button("Food", () => Navigation.Open(new ItemShopRequest(ItemType.Food)), ButtonKind.Teal, "Banana");
        return new Widget { Veil.FromRight(1000), Veil.FromTop(), new ScreenHeader("SHOP") }
            .With(pages.Select(page => page.Layer))
            .With(Tabs.At(680, 92, 340, 56), food.At(1036, 92, 140, 51));
    }
}
