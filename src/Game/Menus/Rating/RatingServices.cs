/*
 * Gives Game its RateSettings, created on first use and then kept.
 */
namespace Vantaro;

public partial class Game
{
    public RateSettings RateSettings => field ??= new(this);
}
