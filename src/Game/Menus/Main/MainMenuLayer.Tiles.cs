/*
 * Gives the main menu's tiles their actions, news checks and feature widgets. Build must call
 * ConnectTiles before it builds the tiles, because a tile without an action, or a slot without a
 * widget, is left out of the layout. Layers are looked up inside the actions, thus on the press
 * and not while the menu is built.
 */
namespace Vantaro;

public sealed partial class MainMenuLayer
{
    private void ConnectTiles()
    {
        // The ladder and its trainings.
        tiles.Career.OnPress = () => Game.Menu?.PushCareer();
        tiles.Training.OnPress = () => Game.Menu?.PushProfile();

        // Beside the ladder.
        tiles.Season.OnPress = () => Navigation.Push(Navigation.Layer<CareerSeasonLayer>());
        tiles.Awards.OnPress = () => Navigation.Push(Navigation.Layer<GameplayAchievementsLayer>());
        tiles.Story.OnPress = () => Navigation.Push(Navigation.Layer<AchivementsLayer>());
        tiles.Story.HasNews = () => AchivementsLayer.HasNews(Game);

        // Goods and gifts.
        tiles.Looks.OnPress = () => Game.Menu?.PushCustomisation();
        tiles.Shop.OnPress = () => Game.Menu?.PushEquipmentShop();
        tiles.Ads = Add(new MenuAds()).Panel;
        tiles.FreeTokens = Add(new FreeCoinsButton()).Button;
        tiles.DailyGift = Add(new DailyGiftButton(() => Game.Menu?.PushDailyGift())).Button;

        // Inbox and team.
        tiles.Inbox.OnPress = () => ServerDialog.Require(Game, () => Navigation.Push(Navigation.Layer<MessageDisplayController>()));
        tiles.Inbox.HasNews = Add(new InboxAlert()).IsLit;
        tiles.Friends.OnPress = () => Navigation.Open(new MyTeamRequest());

        // Leagues.
        competition = Add(new LeaderboardsInfoButton(across: tiles.Career));
        // The component is kept in a field as well, since OnEnter calls its Init on each entry.
        tiles.Competition = competition.Panel;

        // Online play.
        tiles.Multiplayer.OnPress = () => MultiplayerSelectLayer.Open(Game);
    }
}
