namespace Vantaro;

public sealed partial class PlainMenuLayer
{
    private void ConnectTiles()
    {
        // The older ladder.

        // Beside the ladder.

        // Goods and gifts.
        tiles.DailyGift = Add(new PresentButton()).Button;

        // Online play.

        // Leagues.
    }
}
