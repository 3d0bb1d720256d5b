/*
 * Shows the menu's header and gives each change of energy or coins a button. The amounts are set
 * in the game's energy and wallet first, and the header's animation then only plays the change.
 * Dialogs are opened after the stock they depend on is set.
 */
namespace Vantaro.Workbench;

/// <summary>The menu's header with all that can happen to its counters, and the dialogs that give energy.</summary>
public sealed class EnergyBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        game.Energy.SetEnergy(7);
        var header = game.Scene.Add(new TableTennisMainNavigation()).Header;
        // A widget of one unit that only marks a place on the page, for the animations to take as
        // their cause.
        var cause = new Widget().Around(224, 312, 1, 1, Hang.Left);
        game.Scene.Add(new WidgetView(cause));

        Button("Drink", () => OpenDialog(drinks: 2));
        Button("No drink", () => OpenDialog(drinks: 0));
        Button("Food", () =>
        {
            // Names that come twice are bought twice: six purchases of four kinds, with two
            // bananas and two rice bowls.
            foreach (var food in new[] { "Water", "Banana", "Banana", "Energy bar", "Rice bowl", "Rice bowl" })
                game.Inventory.BuyItem(food, canStockpile: true);
            header.Energy.PushRefillMenu();
        });
        Button("Spend energy", () =>
        {
            // Sets the energy left after spending; the animation is given the 10 as already spent
            // and must not be relied on to take them.
            game.Energy.SetEnergy(30);
            header.Energy.AnimateSpendEnergyAlreadySpent(cause, 10);
        });
        Button("Win coins", () =>
        {
            game.Wallet.AddCurrency(CurrencyType.Coins, 350);
            header.Coins.AnimateGetMoney(cause, 350);
        });
        Button("Pay coins", () =>
        {
            game.Wallet.BuyItemCoins(300);
            header.Coins.AnimateSpendMoney(cause, 300);
        });
        // The price is always 1250 above what the wallet holds: with 400 coins it is 1650.
        Button("Too dear", () => game.Dialog.ShowNotEnoughCoins(game.Wallet.CurrencyCount(CurrencyType.Coins) + 1250));
        Button("Video", () => game.OpenAD.ADVideo("WatchEnergy", () => { }));
        Button("Converter", () =>
        {
            game.Energy.SetEnergy(25);
            var converter = game.Scene.Add(new EnergyToCoinsConverter(() => 40));
            game.Scene.Add(new WidgetView(new Widget { converter.Button.At(448, 624, 240, 64, Hang.Bottom) }));
        });

        void OpenDialog(int drinks)
        {
            // Has to be set before the dialog is shown, so that it opens with this number.
            game.PlayerSettings.Model.EnergyDrinkCount = drinks;
            game.EnergyDialog.Show();
        }
    }
}
