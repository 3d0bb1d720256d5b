namespace Vantaro;

/// <summary>Everything the shop sells. What the player owns and uses of it is <see cref="StoreManager"/>'s business.</summary>
public sealed record StoreItemsConfig
{
    /// <summary>The types of which a player may hold several units.</summary>
    public required ImmutableArray<ItemType> StockpilableItems { get; init; }

    /// <summary>Items added in this iteration or later are also of the type New, which no shop lists.</summary>
    public required int CurrentIteration { get; init; }

    /// <summary>In the order of the shop. The first racket and the first shoe are the base of all online blending.</summary>
    public required ImmutableArray<StoreItem> StoreItems { get; init => field = RankedWithinTypes(value); }

    public static bool IsInventoryItem(ItemType type) => type != ItemType.Food;

    public bool IsStockpilable(ItemType type) => StockpilableItems.Contains(type);

    public StoreItem? FindItemWithId(string? id) => StoreItems.FindBy(item => item.Id, id);

    public StoreItem? FindItemForName(string? name) => StoreItems.FindBy(item => item.Name, name);

    public StoreItem FirstOfType(ItemType type)
        => StoreItems.FindBy(item => item.Type, type) ?? throw new InvalidOperationException($"The store has no {type}.");

    /// <summary>The items of one tab of the shop.</summary>
    public ImmutableArray<StoreItem> GetItemsForType(ItemType type, bool ignoreAvailability = false)
        => [.. StoreItems.Where(item => (item.IsAvailable || ignoreAvailability) && IsListedUnder(type, item))];

    public FloatRange VisualSpeedRange(ItemType type) => VisualSpeedRange(StoreItems.Where(item => item.Type == type));

    private bool IsListedUnder(ItemType type, StoreItem item)
        => type == ItemType.New ? item.AddedAtIteration >= CurrentIteration : item.Type == type;

    private static FloatRange VisualSpeedRange(IEnumerable<StoreItem> items)
    {
        var speeds = items.Select(item => item.VisualSpeed).DefaultIfEmpty().ToList();
        return new(speeds.Min(), speeds.Max());
    }

    private static ImmutableArray<StoreItem> RankedWithinTypes(ImmutableArray<StoreItem> items) =>
    [
        .. items.Select((item, position) => item with
        {
            Index = items.Take(position).Count(other => other.Type == item.Type),
            NormalizedVisualSpeed = VisualSpeedRange(items.Where(other => other.Type == item.Type)).InverseLerp(item.VisualSpeed),
        }),
    ];
}
