namespace Vantaro;

/// <summary>A scene that reaches the game's services.</summary>
public class GameScene : Scene
{
    public Game Game => (Game)App;
}
