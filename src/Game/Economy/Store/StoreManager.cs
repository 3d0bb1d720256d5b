namespace Vantaro;

/// <summary>The catalogue as it applies to this player: owning, buying, choosing and eating its items.</summary>
public sealed class StoreManager(Game game)
{
    public StoreItemsConfig Catalogue => game.Config.Get<StoreItemsConfig>();

    public StoreItem UsedRacket => GetUsedItem(ItemType.Racket) ?? Catalogue.FirstOfType(ItemType.Racket);

    public StoreItem UsedShoe => GetUsedItem(ItemType.Shoe) ?? Catalogue.FirstOfType(ItemType.Shoe);

    /// <summary>The chosen item, or a default one when the choice has left the catalogue.</summary>
    public StoreItem? GetUsedItem(ItemType type)
    {
        StoreItem? fallback = null;
        foreach (var item in Catalogue.StoreItems)
        {
            if (item.Type != type)
                continue;
            if (IsUsed(item))
                return item;
            if (item.DefaultItem)
                fallback = item;
        }

        return fallback;
    }

    public bool IsUsed(StoreItem item)
    {
        var usedId = game.PlayerSettings.IdOfUsedItem(item.Type);
        return string.IsNullOrEmpty(usedId) ? item.DefaultItem : usedId == item.Id;
    }

    public void Use(StoreItem item) => game.PlayerSettings.SetUsedItem(item.Type, item.Id);

    public bool IsOwned(StoreItem item) => item.DefaultItem || game.Inventory.IsOwned(item.Id);

    /// <summary>Adds a unit and pays for it; false, and free, when it is owned already. Callers ask the wallet first.</summary>
    /// <param name="ownedAs">The name under which the unit is kept; the item's id if none is given.</param>
    public bool Buy(StoreItem item, string? ownedAs = null)
    {
        game.Debug.Trace($"Buy {item.Id}");
        // The item is saved before its price, so a game that dies in between has cost the player nothing.
        if (!game.Inventory.BuyItem(ownedAs ?? item.Id, Catalogue.IsStockpilable(item.Type)))
            return false;
        game.Wallet.BuyItem(item.Price);
        return true;
    }

    /// <summary>Gives the energy of a food. Taking the unit out of the inventory is the caller's part.</summary>
    public void ApplyItem(string name)
    {
        var food = Catalogue.FindItemForName(name) ?? throw new ArgumentException($"The store has no item named {name}.", nameof(name));
        game.Energy.GainEnergy(food.EnergyGain);
    }
}
