/*
 * Opens the conflict dialog over the main navigation with a snapshot from a second, made-up
 * career. The choice is only logged, so the question can be asked again and again.
 */
namespace Vantaro.Workbench;

/// <summary>The question that is asked when the saved game has changed both here and on another device.</summary>
public sealed class CloudConflictBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        Ask();
        Button("Ask again", Ask);

        void Ask() => menu.Layer<CloudConflictDialog>().Ask(OtherDevice(), takesCloud => game.Log.Info(takesCloud ? "Cloud" : "Local"));
    }

    private static CloudSnapshot OtherDevice()
    {
        // A game of its own keeps this progress out of the running one. The files are read into
        // the dictionary before it is disposed.
        using var other = new ScratchGame();
        SampleCareer.Reach(other, other.Career.Ladder.Stages[17]);
        other.Wallet.AddCurrency(CurrencyType.Coins, 4200);
        other.Wallet.AddCurrency(CurrencyType.Diamonds, 12_340);
        other.PlayerSettings.SetName("Mei Lindqvist");
        return new(1, "other", ProgressFile.All.ToDictionary(file => file.Name, file => file.ReadChecked(other)));
    }
}
