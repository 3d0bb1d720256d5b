/*
 * Gives the game one Outfits, made on first use and kept.
 */
namespace Vantaro;

public partial class Game
{
    public Outfits Outfits => field ??= new(this);
}
