namespace Vantaro;

public sealed partial class MainMenuLayer
{
    private void ConnectTiles()
    {
        // The ladder and its trainings.
        tiles.Career.OnPress = () => Game.Menu?.PushCareer();
        tiles.Training.OnPress = () => Game.Menu?.PushProfile();

        // Beside the ladder.

        // Goods and gifts.
        tiles.FreeTokens = Add(new FreeCoinsButton()).Button;

        // Online play.

        // Leagues and friends.
    }
}
