/*
 * Opens the shops and the customisation screen, by direct call or by routed request.
 * OpenForBusiness, called from Init, registers the routes and queries the purchases.
 */
namespace Vantaro;

public sealed partial class TableTennisMainNavigation
{
    private const int StagesWithoutInterstitials = 3;

    public CustomisationSelectLayer Customisation => Layer<CustomisationSelectLayer>();

    public void PushItemShop(ItemType activeType) => Layer<ItemShopLayer>().Show(activeType);

    public void PushEquipmentShop(ItemType activeType = ItemType.Racket) => Layer<EquipmentShopLayer>().Show(activeType);

    public void PushCustomisation() => Push(Customisation);

    private void OpenForBusiness()
    {
        Route<ItemShopRequest>(request => PushItemShop(request.Type));
        Route<EquipmentShopRequest>(request => PushEquipmentShop(request.Type));
        // With a highest stage of 0 to 2 no interstitial is created; from 3 on, one is asked for
        // whenever this navigation is set up.
        if (Game.Career.MaxStageReached >= StagesWithoutInterstitials)
        {
            Game.Ads.CreateInterstitial();
            Game.Ads.ShowInterstitial();
        }
        Game.Purchases.QueryInventory();
    }
}
