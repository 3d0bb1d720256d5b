namespace Vantaro;

/// <summary>A tile of 120 x 88 that opens the friend picker for one gift: its icon, its price and its name.</summary>
public sealed class FriendMultiselectorInvokeButton : Card
{
    public FriendMultiselectorInvokeButton(Game game, FriendDisplayAction action, FbObjectType giftType, string text, string icon)
        : base(() => game.Menu?.ShowFriendPicker(action, giftType))
    {
        GiftType = giftType;
        Price = game.Config.Get<QVMessageConfig>().GetGiftForType(giftType)?.CoinCost ?? 0;
        this.Sized(120, 88).With(
            new Sprite(icon).Around(60, 34, 46, 46),
            new Label(text, TextStyles.Body(19).Colored(Color.White)).At(4, 58, 112, 24),
            new Row(0, Align.End) { new Pill("coin", QVFormat.FormatPrice(Price), 28).Padded(6, 0) }.At(0, -12, 126, 28));
    }

    public FbObjectType GiftType { get; }
    public int Price { get; }
}
