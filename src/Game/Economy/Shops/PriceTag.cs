/*
 * Shows an icon and a number scaled from one size, both blank until Init is called.
 */
namespace Vantaro;

/// <summary>A currency's icon and a price in plain digits.</summary>
public sealed class PriceTag : Row
{
    private readonly Sprite icon = new();
    private readonly Label priceLabel;

    /// <summary>
    /// A size of 20 gives a gap of 5 and an icon of 23.
    /// </summary>
    public PriceTag(float size) : base(size / 4)
    {
        priceLabel = new Label("", TextStyles.Display(size).Colored(Color.Hex(0xFFE9A0)));
        this.With(icon.Sized(size * 1.15f), priceLabel);
    }

    public void Init(int price, CurrencyType currency)
    {
        priceLabel.Text = $"{price}";
        icon.SpriteName = currency.SpriteName;
    }
}
