/*
 * Puts a shoe carousel and two pages of currency packs under one tab controller. The counters and
 * outside callers choose a page through ShowTab, while trying on and opening pages are left to
 * FittingRoom.
 */
namespace Vantaro;

/// <summary>The second menu's shop: shoes, and the packs of coins and QVDollars.</summary>
public sealed class ShopLayer : FittingRoom
{
    private ImmutableArray<UITabButton> pages;

    /// <summary>
    /// The values are indexes into pages, so their order must match the order in Build.
    /// </summary>
    public enum TabEnum
    {
        Shoes,
        Coins,
        Dollars,
    }

    /// <summary>It has counters of its own.</summary>
    public override Staging? Staging => base.Staging! with { Header = HeaderType.None };

    /// <summary>The second menu's two counters at the upper right. Each leads to its tab.</summary>
    public static Widget CreateCounters(Component owner, Action<TabEnum> open) => new Row(14, Align.End)
    {
        owner.Add(new CoinsController(() => open(TabEnum.Coins))).Pill,
        owner.Add(new QVDollarsController(() => open(TabEnum.Dollars))).Pill,
    }.At(756, 26, 500, 44, Hang.TopRight);

    public void ShowTab(TabEnum tab)
    {
        // Build must have run before this, since it fills pages.
        Tabs.SelectTab(pages[(int)tab]);
        // While the layer isn't active, only the selection changes; OnEnable opens the selected
        // page later.
        if (IsActive)
            OnTabChanged();
    }

    public void ShowShopTab() => ShowTab(TabEnum.Coins);

    protected override Widget Build()
    {
        Add(new BannerHider());
        pages =
        [
            CreateTab(new Tab("Shoes", "shoe"), new ShopItemTab(Game, ItemType.Shoe)),
            CreateTab(new Tab("Coins", "star"), PacksOf(PurchaseType.Coins)),
            CreateTab(new Tab("QVDollars", "purse"), PacksOf(PurchaseType.QVDollars)),
        ];
        Tabs = new UITabController(pages);
        return new Widget { Veil.FromRight(1000), Veil.FromTop(), new ScreenHeader("SHOP") }
            .With(pages.Select(page => page.Layer))
            .With(Tabs.At(570, 92, 560, 56), CreateCounters(this, ShowTab));
    }

    /// <summary>
    /// These pages are no ShopItemTab, so CreateTab connects no stage events to them, and OpenPage
    /// merely calls Dress.
    /// </summary>
    private CurrencyPurchaseTab PacksOf(PurchaseType type) => new CurrencyPurchaseTab(Game, type).At(520, 224, 660, 320);
}
