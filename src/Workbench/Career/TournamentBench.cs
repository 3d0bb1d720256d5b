/*
 * Brings the career to the first cup, books the rounds that a button lists and shows the cup's
 * layer. The last number tells the state: 3, 2, 0 loses the third round, 3, 2, 2 wins it.
 */
namespace Vantaro.Workbench;

/// <summary>The first cup in each of its states.</summary>
public sealed class TournamentBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        game.Scene.Add(new TableTennisMainNavigation());
        var cup = SampleCareer.FirstCup(game);

        // Without results no round is booked, so the cup is untouched.
        Button("New", () => Show());
        Button("Waiting", () => Show(2));
        Button("Final", () => Show(3, 1));
        Button("Lost in the final", () => Show(3, 2, 0));
        Button("Won", () => Show(3, 2, 2));
        // Acts on the clock, which the erasing in Show does not set back.
        Button("Wait out", () => game.Clock.ShiftCalendar(TimeSpan.FromMinutes(3)));
        Button("No coins", () => game.Wallet.BuyItemCoins(game.Wallet.CurrencyCount(CurrencyType.Coins)));
        Button("Summary", () => game.Navigation.Layer<TournamentCareerDialog>().Show(cup, () => game.Navigation.Pop()));
        Show(2);

        void Show(params int[] results)
        {
            SampleCareer.Erase(game);
            SampleCareer.Reach(game, cup);
            foreach (var stars in results)
                SampleCareer.Play(game, cup, stars);
            game.Navigation.Layer<TournamentLayer>().Show(cup);
        }
    }
}
