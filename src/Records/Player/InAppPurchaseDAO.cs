/*
 * Keeps the coins, product, time, receipt and tag of a store purchase as an entry of the profile's
 * Purchases list.
 */
namespace Vantaro.Records;

/// <summary>One completed store purchase.</summary>
public sealed class InAppPurchaseDAO : IRecord<InAppPurchaseDAO>
{
    public int Coins { get; set; }
    public bool PurchasedSomething { get; set; }
    public string? ProductId { get; set; }
    public long TimeUtc { get; set; }
    public string? Receipt { get; set; }
    public string? Tag { get; set; }

    /// <summary>
    /// Stored values are found by these numbers, so a property may be renamed but must keep its
    /// number.
    /// </summary>
    public static FieldList<InAppPurchaseDAO> Fields => new()
    {
        { 1, r => r.Coins, (r, v) => r.Coins = v },
        { 2, r => r.PurchasedSomething, (r, v) => r.PurchasedSomething = v },
        { 3, r => r.ProductId, (r, v) => r.ProductId = v },
        { 4, r => r.TimeUtc, (r, v) => r.TimeUtc = v },
        { 5, r => r.Receipt, (r, v) => r.Receipt = v },
        { 6, r => r.Tag, (r, v) => r.Tag = v },
    };
}
