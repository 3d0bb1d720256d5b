/*
 * Creates the interface on first use and then keeps it.
 */
namespace Vantaro.Engine;

public partial class App
{
    public UserInterface Ui => field ??= new(this);
}
