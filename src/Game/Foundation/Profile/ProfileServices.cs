/*
 * Builds the player's settings on first access and keeps that one object.
 */
namespace Vantaro;

public partial class Game
{
    public QVPlayerSettings PlayerSettings => field ??= new(this);
}
