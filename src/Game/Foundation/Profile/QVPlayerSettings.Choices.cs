/*
 * Looks up the player's chosen item and look by type with a linear search through the profile's
 * lists, and adds an entry when none matches. A mere read can therefore lengthen those lists.
 */
namespace Vantaro;

public sealed partial class QVPlayerSettings
{
    /// <summary>Empty while the type's default item is in use.</summary>
    public string IdOfUsedItem(ItemType type) => GetUsedItemProperty(type).ActiveId ?? "";

    public void SetUsedItem(ItemType type, string itemId)
    {
        GetUsedItemProperty(type).ActiveId = itemId;
        Save();
    }

    public UsedItemProperty GetUsedItemProperty(ItemType type)
    {
        foreach (var item in Model.UsedItems)
        {
            if (item.Type == (int)type)
                return item;
        }

        // Not saved here: SetUsedItem saves once it has filled the entry in, and after a plain
        // read it waits for the next save.
        var added = new UsedItemProperty { Type = (int)type, ActiveId = "" };
        Model.UsedItems.Add(added);
        return added;
    }

    public void SaveLookProperty(int activeIndex, LookSetType type)
    {
        LookPropertyForType(type).ActiveIndex = activeIndex;
        Save();
    }

    public CharacterLookProperty LookPropertyForType(LookSetType type)
    {
        foreach (var look in Model.Look)
        {
            if (look.Type == (int)type)
                return look;
        }

        var added = new CharacterLookProperty { Type = (int)type };
        Model.Look.Add(added);
        Save();
        return added;
    }
}
