/*
 * Settles what happens to looks that are worn but not owned when the player buys, undoes or
 * leaves. The public methods pick a question by the state of Wardrobe.Basket and the wallet, Ask
 * shows it, and the answer runs a private step that buys, reverts or opens the store. The ways out
 * end in ExitScreen, which saves and then closes the screen or, on the first visit, moves on to
 * the next menus.
 */
namespace Vantaro;

// Buying, taking back and leaving, with their questions.
public sealed partial class CustomisationSelectLayer
{
    private int costMoneyTimes;

    public void OnBuyItems()
    {
        var basket = Wardrobe.Basket;
        // The tutorial is checked first, so this button buys nothing there. Otherwise one currency
        // that can't be paid holds up the whole purchase, and an empty basket does nothing.
        if (IsInTutorial)
            ExplainPrices();
        else if (basket.FindTooDear(Game.Wallet) is { } sum)
            OfferStore(sum, "还原\nUndo all", ReinitialiseLooks);
        else if (!basket.IsEmpty)
            Ask("购买外观", $"您有未购买的商品!\n共计: {basket.AmountText}", ("购买\nBuy", BuyAndStay), ("还原\nUndo all", ReinitialiseLooks));
    }

    public void OnCancelPurchases()
    {
        if (IsInTutorial)
            ExplainPrices();
        else
            Ask("恢复外观?", "你想要恢复外观吗?", ("恢复\nUndo all", ReinitialiseLooks), ("取消\nKeep", null));
    }

    public void OnNavigateAway()
    {
        var basket = Wardrobe.Basket;
        if (basket.FindTooDear(Game.Wallet) is { } sum)
            OfferStore(sum, "离开\nDon't buy", RevertAndExit);
        else if (!basket.IsEmpty)
            Ask("购买外观?", "您有未购买的商品", ("购买\nBuy", BuyAndExit), ("离开\nDon't buy", RevertAndExit));
        else
            ExitScreen();
    }

    private void Ask(string title, string text, (string Text, Action Act) yes, (string Text, Action? Act) no)
        => Game.Dialog.ShowYesNo(title, text, yes.Text, no.Text, answer =>
        {
            // Closed before the act, because the act may open a dialog of its own, as OpenStore
            // does.
            Game.Dialog.Close();
            (answer ? yes.Act : no.Act)?.Invoke();
        });

    private void OfferStore(SingleCurrencyPrice tooDear, string no, Action onNo)
    {
        var text = $"您有未购买的商品，但资金不足!\n共计: {Wardrobe.Basket.AmountText}";
        Ask("资金不足", text, ("获取资金\nGet more money", OpenStore), (no, onNo));

        void OpenStore() => Game.Dialog.ShowNotEnoughCoins(tooDear.Cost, tooDear.Currency);
    }

    private void ExplainPrices()
    {
        var (title, text) = (TextOf("Customization.Intro.NotEnoughCoins.Title"), TextOf("Customization.Intro.NotEnoughCoins.Text"));
        // The count goes out before it is raised, so the first report says 0.
        Game.Analytics.DemoUsedClothesThatCostMoney(costMoneyTimes++);
        Game.TrainerDialog.ShowOk(title, text, "Ok", _ =>
        {
            Game.TrainerDialog.Close();
            ReinitialiseLooks();
        });
    }

    private void ReinitialiseLooks()
    {
        Wardrobe.Revert();
        UpdateCustomisationView();
    }

    private void BuyAndStay()
    {
        // Taken before Buy: it keeps the looks it was made with, so the sums below are still those
        // just paid.
        var basket = Wardrobe.Basket;
        Wardrobe.Buy();
        Game.Analytics.MoneySpentOnClothes($"C{basket.Total(CurrencyType.Coins)}");
        App.Audio.Play("purchase");
        Stage?.Character.Motion.ActOnce(Gesture.Cheer);
        UpdateCustomisationView();
        // Comes after Buy, since the counter runs from the balance plus the cost down to the
        // balance: 120 spent out of 500 shows 500 to 380.
        foreach (var sum in basket.Prices)
            Game.Menu?.GetCoinControlForCurrency(sum.Currency).AnimateSpendMoney(count, sum.Cost);
    }

    private void BuyAndExit()
    {
        Wardrobe.Buy();
        App.Audio.Play("purchase");
        ExitScreen();
    }

    private void RevertAndExit()
    {
        Wardrobe.Revert();
        ExitScreen();
    }

    /// <summary>What is free or owned is kept without a question. The first visit goes on to the name, and from there to the map.</summary>
    private void ExitScreen()
    {
        Wardrobe.SaveIfChanged();
        if (!IsInTutorial || Game.Menu is not { } menu)
        {
            Close();
            return;
        }
        Game.PlayerSettings.Model.ShownMainMenuTutorial = true;
        Game.PlayerSettings.Save();
        var career = menu.Layer<PlayerCareerLayer>();
        career.ShouldShowFreeAppWelcome = Game.Ads.IsPromotedUser;
        // The career layer goes in first without being activated, and the name menu is then pushed
        // over it.
        menu.ReplaceOnTop(career, activate: false);
        menu.PushNameAndFlagMenu();
        Game.Analytics.DemoEnd();
    }
}
