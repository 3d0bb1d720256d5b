namespace Vantaro;

/// <summary>What the player owns: a bag of names with one entry for each unit. What a name means is up to whoever wrote it.</summary>
public sealed class PlayerInventory(Game game)
{
    private readonly SavedRecord<OwnedItemsDAO> saved = new(game, SavedFiles.Inventory) { CreateStart = () => new() };

    /// <summary>Entitlements. They are saved by name, so a member must never be renamed.</summary>
    public enum Item
    {
        EasyModeItem,
        MediumModeItem,
        HardModeItem,
        NoAds,
        Trainer,
    }

    private List<OwnedItemDAO> Owned => saved.Value.OwnedItems;

    public bool IsOwned(Item item) => IsOwned(Enum.GetName(item)!);

    public bool IsOwned(string name) => Find(name) is not null;

    public int GetNumberOfItemsOwned(string name)
    {
        var count = 0;
        foreach (var entry in Owned)
        {
            if (entry.Name == name)
                count++;
        }

        return count;
    }

    public bool BuyItem(Item item, bool canStockpile = false) => BuyItem(Enum.GetName(item)!, canStockpile);

    /// <summary>Adds one unit and takes no money. False when the only possible unit is already owned.</summary>
    public bool BuyItem(string name, bool canStockpile = false)
    {
        if (!canStockpile && IsOwned(name))
            return false;
        Owned.Add(new() { Name = name });
        saved.Save();
        return true;
    }

    /// <summary>False when there was no unit to take.</summary>
    public bool RemoveSingleItem(string name)
    {
        if (Find(name) is not { } unit)
            return false;
        Owned.Remove(unit);
        saved.Save();
        return true;
    }

    private OwnedItemDAO? Find(string name) => Owned.FindBy(entry => entry.Name, name);
}
