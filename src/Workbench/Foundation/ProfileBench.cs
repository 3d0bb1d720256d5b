/*
 * Puts a ProfilePage in the scene and adds buttons that run ProfileActions. Offer makes those
 * buttons: at a press it runs the action and hands the returned sentence to the page. Refusals are
 * sentences too, so they show up in the same place.
 */
namespace Vantaro.Workbench;

/// <summary>Everything that the game remembers of a player, with buttons to earn, spend, train, wait and load it again.</summary>
public sealed class ProfileBench : Bench
{
    public override void Build(Game game)
    {
        var page = game.Scene.Add(new ProfilePage());
        var actions = new ProfileActions(game);

        Offer("Win a stage", actions.WinStage);
        Offer("Win an event round", actions.WinEventRound);
        Offer("Earn 1000 coins", actions.EarnCoins);
        Offer("Collect gifts", actions.CollectGifts);
        // The lambda looks up the racket in use at the press, so a press after a purchase goes on
        // from the new one.
        Offer("Buy a racket", () => actions.BuyNext(game.Store.UsedRacket));
        Offer("Buy shoes", () => actions.BuyNext(game.Store.UsedShoe));
        Offer("Train attack", () => actions.Train(SkillType.进攻));
        Offer("Train defence", () => actions.Train(SkillType.防守));
        Offer("Go to the gym", actions.GoToGym);
        Offer("Wait an hour", actions.WaitAnHour);
        Offer("Reload", actions.Reload);

        void Offer(string text, Func<string> act) => Button(text, () => page.Report(act()));
    }
}
