namespace Vantaro;

public sealed partial class PlainMenuLayer
{
    private void ConnectTiles()
    {
        // The older ladder.
        tiles.Career.OnPress = () => Navigation.Push(Navigation.Layer<CareerLayer>());

        // Beside the ladder.

        // Goods and gifts.
        tiles.DailyGift = Add(new PresentButton()).Button;

        // Online play.

        // Leagues.
    }
}
