/*
 * Offers the trainer for sale and shows whether he is owned already. Init reads the inventory into
 * the card; a press leads through OnClick to a question and on to OnBuy, which grants the item and
 * pays. The owner's onHired runs at the end and is expected to call Init again, since nothing here
 * refreshes itself.
 */
namespace Vantaro;

/// <summary>The offer of the trainer, who doubles every training from then on. A row of 624 x 100.</summary>
public sealed class BuyTrainerButton : Card
{
    private readonly Game game;
    private readonly Action onHired;
    private readonly Label title = new("", TextStyles.Outlined(30), Align.Start);
    private readonly Button available;
    private readonly Widget hired = new Box(Boxes.Yours.Rounded(30)) { new Sprite("check").Sized(38) }.Named("hired");

    /// <param name="trainer">A square picture of him.</param>
    public BuyTrainerButton(Game game, Texture trainer, Action onHired) : base(style: Boxes.Violet.Rounded(22))
    {
        this.game = game;
        this.onHired = onHired;
        OnPress = OnClick;
        // Shares the card's handler but takes no focus, so the keys stop only at the card.
        available = new Button("", OnClick, ButtonKind.Green) { IsFocusable = false };
        this.With(
            new Picture(trainer).At(12, 2, 96, 96),
            title.At(122, 0, 210, 100),
            new Label("2 x", TextStyles.Word(50, Palette.Yellow)).At(336, 0, 84, 100),
            available.At(436, 16, 172, 62),
            hired.At(540, 20, 60, 60));
    }

    private int Cost => game.Config.Get<TrainingOffersConfig>().TrainerCost;
    private bool IsHired => game.Inventory.IsOwned(PlayerInventory.Item.Trainer);

    public void Init()
    {
        title.Text = IsHired ? "Your Trainer" : "Hire Trainer";
        available.Text = $"{Cost} (Cash)";
        available.IsVisible = !IsHired;
        hired.IsVisible = IsHired;
        IsEnabled = !IsHired;
    }

    private void OnClick()
    {
        // A dialog on top means that a question may be open already, so a second press mustn't
        // stack another.
        if (IsHired || game.Navigation.TopLayer is DialogLayer)
            return;
        const string text = "[FFFF00]Double[-] improvement % of all trainings? 30% = 60% Improvement with a Trainer!";
        game.Dialog.ShowYesNo("Hire Trainer", text, $"Hire {Cost} (Cash)", "No", OnBuy);
    }

    private void OnBuy(bool yes)
    {
        game.Dialog.Close();
        // Ownership is checked again, since time has passed between the question and the answer.
        if (!yes || IsHired)
            return;
        if (!game.Wallet.CanBuyItemWithPrice(Cost, CurrencyType.QVDollars))
        {
            game.Dialog.ShowNotEnoughCoins(Cost, CurrencyType.QVDollars);
            return;
        }
        game.Inventory.BuyItem(PlayerInventory.Item.Trainer);
        game.Analytics.MoneySpentOnTrainer();
        // Pay takes the money without checking it, hence the test above. With no energy due it
        // goes straight to the money.
        new Payment(Energy: 0, Cost, CurrencyType.QVDollars).Pay(game, available, onHired);
    }
}
