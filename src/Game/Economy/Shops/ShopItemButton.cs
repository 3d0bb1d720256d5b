/*
 * Sells one catalogue item straight from its card. A press goes through ClickToBuyItem, which
 * refuses, leads to the coin store, buys, or asks whether to buy or use. Nothing there redraws the
 * card: Update compares the inventory's count with the one last shown and catches up by itself.
 */
namespace Vantaro;

/// <summary>A card of the grid shop. What it sells is owned under its name.</summary>
public sealed class ShopItemButton : ShopCard
{
    private static readonly ImmutableArray<Color> Lights = [Palette.Blue, Palette.Green, Palette.Orange, Color.Hex(0xB06BFF)];

    private readonly Game game;
    private readonly Pill held = new("", "", 32) { Style = Boxes.Yours.Rounded(16) };
    /// <summary>
    /// Null until the first Update, so that even a count of 0 differs from it and the card gets its
    /// first price or mark.
    /// </summary>
    private int? shownUnits;

    /// <summary>
    /// The lights repeat after four items: Index 5 takes Lights[1], the green one.
    /// </summary>
    public ShopItemButton(Game game, StoreItem item) : base(item, new Vector2(200, 250), Lights[item.Index % Lights.Length])
    {
        this.game = game;
        IsGuarded = true;
        OnPress = ClickToBuyItem;
        var energy = new Pill("bolt", $"+{item.EnergyGain}", 32) { IsVisible = item.EnergyGain > 0, Icon = { Color = Palette.Energy } };
        this.With(new Row(0, Align.Start) { energy }.At(8, 8, 184, 32), new Row(0, Align.End) { held }.At(8, 8, 184, 32));
    }

    private int Units => game.Inventory.GetNumberOfItemsOwned(Item.Name);
    private bool IsStockpilable => game.Store.Catalogue.IsStockpilable(Item.Type);

    /// <summary>Tokens buy nothing here.</summary>
    public bool HasMoneyToBuyItem()
        => Item.Currency == CurrencyType.Diamonds ? Item.Cost <= 0 : game.Wallet.CanBuyItemWithPrice(Item.Price);

    public void ClickToBuyItem()
    {
        // Ownership is checked before money, so that a player who already has a single-unit item
        // isn't sent to the coin store for it. Past both checks, a first unit is bought without a
        // question.
        if (!IsStockpilable && Units > 0)
            game.Dialog.ShowOk("Already Owned", "You already own this item.", "Ok");
        else if (!HasMoneyToBuyItem())
            game.Dialog.ShowNotEnoughCoins(Item.Cost, Item.Currency);
        else if (Units == 0)
            BuyItem();
        else
            AskWhatToDo();
    }

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        if (shownUnits == Units)
            return;
        shownUnits = Units;
        held.IsVisible = IsStockpilable && Units > 0;
        held.Label.Text = $"{Units}x";
        ShowPriceOr(IsStockpilable || Units == 0 ? null : "Owned");
    }

    private void AskWhatToDo()
    {
        var name = QVFormat.SingularPlural(Item.Name, Item.Name + "s", Units);
        var text = $"You already own {Units} {name}. (Dismiss using top corner cancel button)";
        game.Dialog.ShowChoice("Already Owned", text, "Buy more", "Use item", buysMore =>
        {
            // Closes the question first, because buying and using each open a dialog of their own.
            game.Dialog.Close();
            if (buysMore)
                BuyItem();
            else
                UseItem();
        });
    }

    private void BuyItem()
    {
        // Units looks the item up by name, so the purchase must be booked under the name too.
        game.Store.Buy(Item, ownedAs: Item.Name);
        game.Audio.Play("purchase");
        game.Dialog.ShowOk("Congrats", $"Congrats! You bought a {Item.Name}", "Ok");
    }

    private void UseItem()
    {
        // If nothing was eaten, there is neither sound nor message.
        if (!game.Food.Eat(Item))
            return;
        game.Audio.Play("energy");
        game.Dialog.ShowOk("Congrats", $"Congrats! You used a {Item.Name}", "Ok");
    }
}
