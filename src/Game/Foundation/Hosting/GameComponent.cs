namespace Vantaro;

/// <summary>A component that reaches the game's services.</summary>
public abstract class GameComponent : Component
{
    public Game Game => (Game)App;
}
