namespace Vantaro.Records;

/// <summary>The inventory. An item that is held three times has three entries.</summary>
public sealed class OwnedItemsDAO : IRecord<OwnedItemsDAO>
{
    public List<OwnedItemDAO> OwnedItems { get; init; } = [];

    public static FieldList<OwnedItemsDAO> Fields => new()
    {
        { 1, r => r.OwnedItems },
    };
}

public sealed class OwnedItemDAO : IRecord<OwnedItemDAO>
{
    public string? Name { get; set; }

    public static FieldList<OwnedItemDAO> Fields => new()
    {
        { 1, r => r.Name, (r, v) => r.Name = v },
    };
}
