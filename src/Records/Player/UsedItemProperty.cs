namespace Vantaro.Records;

/// <summary>The store item in use for one item type.</summary>
public sealed class UsedItemProperty : IRecord<UsedItemProperty>
{
    public int Type { get; set; }

    /// <summary>Empty while the type's default item is in use.</summary>
    public string? ActiveId { get; set; }

    public static FieldList<UsedItemProperty> Fields => new()
    {
        { 1, r => r.Type, (r, v) => r.Type = v },
        { 2, r => r.ActiveId, (r, v) => r.ActiveId = v },
    };
}
