namespace Vantaro;

/// <summary>A racket or a pair of shoes in the carousel, lit in its own colour.</summary>
public sealed class UIShopItem : ShopCard
{
    public const float Width = 216;

    private readonly Game game;
    private float nearness;

    public UIShopItem(Game game, StoreItem item) : base(item, new Vector2(Width, 308), ColorOf(game, item))
    {
        this.game = game;
        IsFocusable = false;
        Sound = null;
    }

    public void Refresh() => ShowPriceOr(game.Store.IsUsed(Item) ? "In use" : game.Store.IsOwned(Item) || Item.Cost == 0 ? "Owned" : null);

    /// <param name="cards">From the middle of the row, where it is large and framed.</param>
    public void ShowAtDistance(float cards)
    {
        nearness = Math.Max(0, 1 - cards);
        Scale = float.Lerp(1, 1.14f, nearness);
        Color = Color.Lerp(Color.Hex(0xC4C8E6), Color.White, nearness);
    }

    protected override void DrawOverChildren(Canvas canvas)
        => canvas.Box(Area.Grown(4), BoxStyle.Ring(Color.White.Faded(nearness), 5, Style.Radius + 4));

    private static Color ColorOf(Game game, StoreItem item)
    {
        var type = item.Type == ItemType.Racket ? LookSetType.Racket : LookSetType.Shoes;
        var look = game.Config.Get<CustomisationConfig>().GetLookForTypeAndName(type, item.CustomisationLookName);
        return Color.Lerp(look?.LookProperties[0].ColourRed ?? Palette.Blue, Palette.Blue, 0.15f);
    }
}
