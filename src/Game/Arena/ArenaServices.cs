/*
 * Creates the scenery store on first use and returns that same one afterwards.
 */
namespace Vantaro;

public partial class Game
{
    public SceneryStore Scenery => field ??= new(this);
}
