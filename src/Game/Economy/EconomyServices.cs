/*
 * Creates each economy service when it is first asked for and keeps it, so FoodManager can reach
 * the Store while it is being built.
 */
namespace Vantaro;

public partial class Game
{
    public WalletManager Wallet => field ??= new(this);
    public PlayerInventory Inventory => field ??= new(this);
    public FoodManager Food => field ??= new(this);
    public StoreManager Store => field ??= new(this);
    public PurchaseManager Purchases => field ??= new(this);
    public Ads Ads => field ??= new(this);
    public AdBundle AdBundle => field ??= Stepped.Add(new AdBundle(this));
    public InAppAdLog AdLog => field ??= new(this);
}
