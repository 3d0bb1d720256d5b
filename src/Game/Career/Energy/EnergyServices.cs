/*
 * Gives the game access to its two energy dialogs through Navigation.
 */
namespace Vantaro;

public partial class Game
{
    public EnergyDialog EnergyDialog => Navigation.Layer<EnergyDialog>();
    public EnergyRefillDialog EnergyRefillDialog => Navigation.Layer<EnergyRefillDialog>();
}
