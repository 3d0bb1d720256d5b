namespace Vantaro;

/// <summary>The food in the player's inventory.</summary>
public sealed class FoodManager(Game game)
{
    private readonly ImmutableArray<StoreItem> kinds = game.Store.Catalogue.GetItemsForType(ItemType.Food, ignoreAvailability: true);

    public bool IsAnyOwned
    {
        get
        {
            foreach (var kind in kinds)
            {
                if (game.Inventory.IsOwned(kind.Name))
                    return true;
            }
            return false;
        }
    }

    /// <summary>Each unit by itself, in the order of the catalogue.</summary>
    public List<StoreItem> Owned()
        => [.. kinds.SelectMany(kind => Enumerable.Repeat(kind, game.Inventory.GetNumberOfItemsOwned(kind.Name)))];

    /// <returns>False when none was left; then it gives no energy.</returns>
    public bool Eat(StoreItem food)
    {
        if (!game.Inventory.IsOwned(food.Name))
            return false;

        // Two files change. Given first, so that a game which dies between them has taken nothing for nothing.
        game.Store.ApplyItem(food.Name);
        game.Inventory.RemoveSingleItem(food.Name);
        return true;
    }
}
