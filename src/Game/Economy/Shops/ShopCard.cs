/*
 * Lays out what the shop cards have in common, with all measures taken from the card's size and
 * the plate's colours from its light. Derived cards decide when to call ShowPriceOr; until they
 * do, the price tag is blank.
 */
namespace Vantaro;

/// <summary>A card of the shops: the thing in a light above, its name and its price or a mark on navy below.</summary>
public abstract class ShopCard : Card
{
    private const float Radius = 26;

    private readonly PriceTag priceTag;
    private readonly Row ownedMark;
    private readonly Label ownedText = new("", TextStyles.Display(24).Colored(Palette.Energy));

    protected ShopCard(StoreItem item, Vector2 size, Color light) : base(style: Boxes.Glass.Rounded(Radius))
    {
        Item = item;
        Size = size;
        // For a card of 216 by 308, stage is 200 and line is (308 - 200 - 14) / 2 = 47. The price
        // then gets size 29 and the name 31.
        var (width, stage) = (size.X, MathF.Round(size.Y * 0.65f));
        var line = (size.Y - stage - 14) / 2;
        var plate = new BoxStyle(Color.Lerp(light, Color.White, 0.72f), Color.Lerp(light, Color.White, 0.3f), Radius);
        priceTag = new PriceTag(MathF.Round(line * 0.4f + 10));
        ownedMark = new Row(6) { new Sprite("check") { Color = Palette.Energy }.Sized(26), ownedText };
        Picture = new Sprite(item.PreviewSpriteName).Around(width / 2, stage * 0.48f, stage * 0.8f, stage * 0.8f);
        this.With(
            new Box(plate with { BottomRadius = 0 }).At(0, 0, width, stage),
            new Sprite("glow") { Alpha = 0.8f }.Around(width / 2, stage / 2, stage, stage),
            new Sprite("glow") { Color = Palette.Shadow, IsStretched = true }.Around(width / 2, stage * 0.9f, stage * 0.8f, stage * 0.14f),
            Picture,
            new Label(item.Name, TextStyles.Display(MathF.Round(line * 0.4f + 12))).At(8, stage + 7, width - 16, line),
            new Widget { priceTag, ownedMark }.At(8, stage + 4 + line, width - 16, line));
    }

    public StoreItem Item { get; }

    public Sprite Picture { get; }

    /// <param name="mark">Stands in the price's place; null shows the price.</param>
    protected void ShowPriceOr(string? mark)
    {
        // Price and mark share one place on the card, so the two visibilities must stay opposite.
        // The price is filled in even while it is hidden.
        priceTag.Init(Item.Cost, Item.Currency);
        priceTag.IsVisible = mark is null;
        ownedMark.IsVisible = mark is not null;
        ownedText.Text = mark ?? "";
    }
}
