namespace Vantaro;

public partial class Game
{
    public FoodManager Food => field ??= new(this);

    public EnergyDialog EnergyDialog => Navigation.Layer<EnergyDialog>();
    public EnergyRefillDialog EnergyRefillDialog => Navigation.Layer<EnergyRefillDialog>();
}
