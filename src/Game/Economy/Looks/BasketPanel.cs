/*
 * Lists one row for each currency that the basket costs, above the buy button, and hides itself
 * when the basket is empty.
 */
namespace Vantaro;

/// <summary>The sums of the basket over the button that buys it. It grows upwards with each currency.</summary>
public sealed class BasketPanel : Column
{
    private readonly Column sums = new(6) { Align = Align.Start };

    public BasketPanel(Action onBuy) : base(0, Align.End)
    {
        var buy = new Button("购买", onBuy, ButtonKind.Orange).Sized(240, 88);
        var top = new Row(20, Align.Start) { new Sprite("basket").Sized(48), sums }.Padded(8, 0);
        Add(new Panel(26) { new Column(16) { top, buy } }.Padded(16, 22));
    }

    /// <summary>
    /// A Basket gathers its looks once, when it is made, so after a change of looks or ownership
    /// this needs a new one.
    /// </summary>
    public void Show(Basket basket)
    {
        IsVisible = !basket.IsEmpty;
        sums.Clear();
        foreach (var sum in basket.Prices)
        {
            var amount = new Label(QVFormat.FormatPrice(sum.Cost), TextStyles.Display(32), Align.Start);
            sums.Add(new Row(10, Align.Start) { new Sprite(sum.Currency.SpriteName).Sized(40), amount });
        }
    }
}
