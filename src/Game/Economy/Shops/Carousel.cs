namespace Vantaro;

/// <summary>A row of cards that comes to rest with one of them in the middle.</summary>
public sealed class Carousel : ScrollView
{
    private const float Gap = 34;

    public Carousel(IReadOnlyList<UIShopItem> cards) : base(new Row(Gap).With(cards), ScrollAxis.Horizontal)
    {
        Cards = cards;
        SnapStep = UIShopItem.Width + Gap;
        FadeLength = 28;
    }

    public IReadOnlyList<UIShopItem> Cards { get; }

    /// <summary>The card on which it will come to rest.</summary>
    public int Centered => Math.Clamp((int)MathF.Round(Destination / SnapStep), 0, Cards.Count - 1);

    /// <summary>The row must be on the screen.</summary>
    public void CenterOn(int index, bool atOnce = false) => ScrollTo(index * SnapStep, atOnce);

    protected override void ArrangeChildren()
    {
        Content.Padding = new Edges((Bounds.Width - UIShopItem.Width) / 2, 0);
        for (var index = 0; index < Cards.Count; index++)
            Cards[index].ShowAtDistance(Math.Abs(index - Position / SnapStep));
        base.ArrangeChildren();
    }
}
