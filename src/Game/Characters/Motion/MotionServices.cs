/*
 * Creates the motion library from the game's content on first use, then keeps it.
 */
namespace Vantaro;

public partial class Game
{
    public MotionLibrary Motions => field ??= new(Content);
}
