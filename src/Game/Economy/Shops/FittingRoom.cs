/*
 * Keeps the menu's character in step with the active tab. CreateTab connects a carousel's events
 * to the stage, and both a tab change and enabling the screen go through OpenPage. A derived class
 * must set Tabs in Build, as it is null until then.
 */
namespace Vantaro;

/// <summary>A shop in which the menu's character holds or wears whatever the player is looking at.</summary>
public abstract class FittingRoom() : MenuScreen("Shop")
{
    protected UITabController Tabs { get; set; } = null!;

    public override Staging? Staging
        => Tabs.ActiveTab.Layer is ShopItemTab { ItemType: ItemType.Shoe } ? StagingNamed("Shoes") : base.Staging;

    protected UITabButton CreateTab(Tab tab, Widget page)
    {
        if (page is ShopItemTab carousel)
        {
            carousel.OnItemShown += item => Stage?.TryOn(item);
            carousel.OnItemTaken += () => Stage?.Character.Motion.ActOnce(Gesture.Cheer);
        }
        var button = new UITabButton(tab, page);
        button.OnSelected += _ => OnTabChanged();
        return button;
    }

    protected void OnTabChanged()
    {
        OpenPage();
        Restage();
        Tabs.ActiveTab.Layer.SlideIn(new Vector2(40, 0));
    }

    protected override void OnEnable() => OpenPage();

    protected override void OnDisable() => Stage?.Dress();

    private void OpenPage()
    {
        // Dress has to come first: Open raises OnItemShown, which tries on the item in the middle.
        Stage?.Dress();
        (Tabs.ActiveTab.Layer as ShopItemTab)?.Open();
    }
}
