namespace Vantaro;

/// <summary>The shop for what is used up: a grid for each type of which several units can be held.</summary>
public sealed class ItemShopLayer() : MenuScreen("Food")
{
    private readonly Label hint = new("", TextStyles.Body(24)) { Wraps = true };
    private ImmutableArray<ShopTabButton> pages;
    private UITabController tabs = null!;

    /// <summary>For a type that it doesn't sell, the tab stays as it was.</summary>
    public void Show(ItemType activeType)
    {
        if (pages.FirstOrDefault(page => page.Type == activeType) is { } page)
            tabs.SelectTab(page.Button);
        Navigation.Push(this);
    }

    protected override Widget Build()
    {
        pages = [.. Game.Store.Catalogue.StockpilableItems.Select(type => new ShopTabButton(Game, type))];
        tabs = new UITabController([.. pages.Select(page => page.Button)]) { IsVisible = pages.Length > 1 };
        hint.Text = "Food gives energy at once, even beyond a full bar.\nPress the bolt at the top to eat.";
        return new Widget { Veil.FromRight(1000), Veil.FromTop(), new ScreenHeader("FOOD SHOP"), tabs.At(680, 92, 340, 56) }
            .With(pages.Select(page => page.Page.At(396, 170, 876, 290)))
            .With(new Panel { new Row(16) { new Sprite("energy").Sized(56), hint.Growing() }.Padded(24, 0) }.At(514, 484, 640, 100));
    }

    protected override void OnEnable()
    {
        foreach (var page in pages)
            page.Page.GeneratePage();
    }

    /// <summary>A tab and the grid of its type.</summary>
    private sealed class ShopTabButton
    {
        public ShopTabButton(Game game, ItemType type)
        {
            Type = type;
            Page = new ShopControlLayer(game, type);
            Button = new UITabButton($"{type}", Page);
        }

        public ItemType Type { get; }
        public ShopControlLayer Page { get; }
        public UITabButton Button { get; }
    }
}
