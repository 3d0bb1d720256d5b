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
        tiles.DailyGift = Add(new PresentButton()).Button;

        // Online play.

        // Leagues.
    }
}
