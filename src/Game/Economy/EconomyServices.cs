namespace Vantaro;

public partial class Game
{
    public WalletManager Wallet => field ??= new(this);
    public PlayerInventory Inventory => field ??= new(this);
    public StoreManager Store => field ??= new(this);
}
