namespace Vantaro;

/// <summary>A price in groups of three digits, on a plate. What is free has none.</summary>
public sealed class ItemPriceDisplay(float height = 44) : Pill("coin", "", height)
{
    public void UpdatePrice(int price, CurrencyType currency)
    {
        IsVisible = price > 0;
        Label.Text = QVFormat.FormatPrice(price);
        Icon.SpriteName = currency.SpriteName;
    }
}
