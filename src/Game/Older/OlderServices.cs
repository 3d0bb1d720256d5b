/*
 * Builds the ladder on first access and hands out that same instance afterwards.
 */
namespace Vantaro;

public partial class Game
{
    public OlderLadder OlderLadder => field ??= new(this);
}
