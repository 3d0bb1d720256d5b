/*
 * Lets the player browse, buy and put on one type of equipment. FollowCarousel runs on each Update
 * and, when another card becomes the centred one, makes it active, refreshes the texts and raises
 * OnItemShown. The button acts on that active card: it uses what is owned and offers to buy what
 * isn't. Buying ends in Use, which raises OnItemTaken.
 */
namespace Vantaro;

/// <summary>The carousel of one type of equipment, with the bar and the button of the item in its middle. It covers a screen.</summary>
public sealed class ShopItemTab : Widget
{
    private const float BarSeconds = 0.25f;

    private readonly Game game;
    private readonly Carousel carousel;
    private readonly Label statName = new("", TextStyles.Display(24));
    private readonly Bar stat = new(Boxes.GoldFill);
    private readonly Label gain = new("", TextStyles.Display(24).Colored(Palette.Energy));
    private readonly Button button;
    /// <summary>
    /// The card that the button and the bar speak of; null until the page is first opened or
    /// updated.
    /// </summary>
    private UIShopItem? active;

    public ShopItemTab(Game game, ItemType itemType)
    {
        this.game = game;
        ItemType = itemType;
        // Withdrawn items are included so that a card's position equals its item's Index, which
        // counts them too. Open and OnClickOnItem scroll by Index and would stop at the wrong card
        // otherwise.
        carousel = new Carousel([.. game.Store.Catalogue.GetItemsForType(itemType, ignoreAvailability: true).Select(CreateCard)]);
        button = new BrowsingButton(OnButton, Browse) { IsDefault = true };
        var statLine = new Row(12) { statName, stat.Sized(0, 18).Growing(), gain.Sized(48, 0) };
        this.With(
            carousel.At(420, 150, 860, 376, Hang.Wide),
            new Panel(20) { statLine.Padded(20, 0) }.At(650, 532, 400, 56),
            button.At(650, 602, 400, 88));
    }

    /// <summary>Another item has come to the middle.</summary>
    public event Action<StoreItem>? OnItemShown;

    public event Action? OnItemTaken;

    public ItemType ItemType { get; }

    /// <summary>Reads anew what is owned, and starts at the item in use. The page must be on the screen.</summary>
    public void Open()
    {
        // Forgetting the active card makes FollowCarousel treat the centred one as new, even if it
        // is the same as before: it is refreshed and shown again, without the tab sound.
        active = null;
        carousel.CenterOn(game.Store.GetUsedItem(ItemType)?.Index ?? 0, atOnce: true);
        FollowCarousel();
    }

    public void OnButton()
    {
        if (active is not { Item: var item } card || game.Store.IsUsed(item))
            return;
        if (game.Store.IsOwned(item))
            Use(card);
        else if (!game.Wallet.CanBuyItemWithPrice(item.Price))
            game.Dialog.ShowNotEnoughCoins(item.Cost, item.Currency);
        else
            game.Dialog.ShowYesNo("Confirm Buy", $"Buy {item.Name} for {item.Cost} {item.CurrencyString}?", "Buy", "Later", OnAnswer);

        // Works on the card that was active when the button was pressed, even if the carousel has
        // moved on since.
        void OnAnswer(bool buys)
        {
            game.Dialog.Close();
            if (buys)
                Buy(card);
        }
    }

    protected override void Update(float seconds) => FollowCarousel();

    private UIShopItem CreateCard(StoreItem item) => new(game, item) { OnPress = () => OnClickOnItem(item) };

    private void OnClickOnItem(StoreItem item)
    {
        // A press on a card at the side only brings it to the middle, as active changes later, in
        // FollowCarousel. A press on the active card counts as the button.
        carousel.CenterOn(item.Index);
        if (item == active?.Item)
            OnButton();
    }

    /// <summary>
    /// Centered follows the destination, not the present position, so two quick presses to the
    /// right from card 2 can reach card 4.
    /// </summary>
    private void Browse(int step) => carousel.CenterOn(carousel.Centered + step);

    private void FollowCarousel()
    {
        var centered = carousel.Cards[carousel.Centered];
        if (centered == active)
            return;
        if (active is not null)
            game.Audio.Play("tab");
        active = centered;
        Refresh(centered.Item);
        OnItemShown?.Invoke(centered.Item);
    }

    private void Buy(UIShopItem card)
    {
        // A purchase that the store turns down changes nothing: the item isn't put on, and no
        // sound or coins follow.
        if (!game.Store.Buy(card.Item))
            return;
        Use(card);
        game.Audio.Play("purchase");
        game.Menu?.GetCoinControlForCurrency(card.Item.Currency).AnimateSpendMoney(card, card.Item.Cost);
    }

    private void Use(UIShopItem card)
    {
        game.Store.Use(card.Item);
        Refresh(card.Item);
        card.Picture.Pop(1.3f, 0.4f);
        OnItemTaken?.Invoke();
    }

    private void Refresh(StoreItem item)
    {
        // Every card is refreshed, because using one item takes the "In use" mark from another.
        foreach (var card in carousel.Cards)
            card.Refresh();
        var (isUsed, isOwned) = (game.Store.IsUsed(item), game.Store.IsOwned(item));
        button.Text = isUsed ? "使用中" : isOwned ? "使用" : "购买";
        button.Icon = isUsed ? "check" : isOwned ? "swap" : "bag";
        button.Kind = isUsed ? ButtonKind.Green : ButtonKind.Orange;
        ShowStat(item.StatBar ?? ("", 0), game.Store.GetUsedItem(ItemType)?.StatBar?.Fill ?? 0);
    }

    /// <summary>What the item has over the one in use is green.</summary>
    private void ShowStat((string Label, float Fill) shown, float inUse)
    {
        // The animation starts from what the bar shows now, so a change in the middle of a move
        // doesn't make it jump.
        var (fillBefore, gainBefore) = (stat.Fill, stat.Gain);
        // With fills of 0.84 for the item and 0.52 for the one in use, the text is "+32". An equal
        // or weaker item gives 0 or less, and no text.
        var points = (int)MathF.Round(100 * (shown.Fill - inUse));
        statName.Text = shown.Label;
        gain.Text = points > 0 ? $"+{points}" : "";
        stat.Animate(nameof(stat.Fill), BarSeconds, share =>
        {
            // Fill ends at the smaller value and Gain at the item's own: 0.52 and 0.84 in that
            // case, the stretch between being the lead. For a weaker item both end at the same
            // point.
            stat.Fill = float.Lerp(fillBefore, Math.Min(shown.Fill, inUse), share);
            stat.Gain = float.Lerp(gainBefore, shown.Fill, share);
        }, Ease.Out);
    }

    /// <summary>Left and right turn the carousel, so that the keys never have to leave the button.</summary>
    private sealed class BrowsingButton(Action onPress, Action<int> browse) : Button("", onPress)
    {
        protected override bool OnKey(Key key)
        {
            if (key is not (Key.Left or Key.Right))
                return base.OnKey(key);
            browse(key == Key.Left ? -1 : 1);
            return true;
        }
    }
}
