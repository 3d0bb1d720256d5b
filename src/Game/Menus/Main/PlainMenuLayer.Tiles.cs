/*
 * Connects the plain menu's tiles to their screens and fills the slots for free tokens, the daily
 * gift and the competition. Career leads straight to the older ladder's layer here.
 */
namespace Vantaro;

public sealed partial class PlainMenuLayer
{
    private void ConnectTiles()
    {
        // The older ladder.
        tiles.Career.OnPress = () => Navigation.Push(Navigation.Layer<CareerLayer>());

        // Beside the ladder.
        tiles.Story.OnPress = () => Navigation.Push(Navigation.Layer<AchivementsLayer>());
        tiles.Story.HasNews = () => AchivementsLayer.HasNews(Game);

        // Goods and gifts.
        tiles.Shop.OnPress = () => OpenShop(ShopLayer.TabEnum.Shoes);
        tiles.FreeTokens = Add(new PresentButton()).Button;
        // Does nothing on a press if the root isn't a MenuNavigation.
        tiles.DailyGift = Add(new DailyGiftButton(() => (Navigation as MenuNavigation)?.PushDailyGift())).Button;

        // Online play.
        tiles.Multiplayer.OnPress = () => MultiplayerSelectLayer.Open(Game);

        // Leagues.
        tiles.Competition = Add(new CompetitionButton()).Button;
    }
}
