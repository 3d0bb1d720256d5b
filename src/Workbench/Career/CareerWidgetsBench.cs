/*
 * Lays out the career widgets on one page, with the player's card beside that of a player from the
 * configuration. The widgets are filled before the page is added; afterwards only the slider
 * changes anything.
 */
namespace Vantaro.Workbench;

/// <summary>The level plate, a row of level stars, and the cards of two competitors.</summary>
public sealed class CareerWidgetsBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var opponent = game.Config.Get<PlayerDB>().GetPlayer(9);
        var skills = opponent.GetSkills(game.Store.Catalogue);
        var own = new CompetitorCard().At(200, 280, 400, 300);
        var rival = new CompetitorCard().At(680, 280, 400, 300);
        var stars = new StarsTable(40).At(680, 160, 400, 64);
        // Each card takes its own side's skills first and the other's second, so the two calls
        // mirror each other.
        own.Init(game.PlayerSettings.GetName(), game.PlayerSettings.Model.Flag, game.Stats, skills);
        rival.Init(opponent.PlayerName, (int)opponent.Flag, skills, game.Stats);
        stars.InitWithStars(5);

        var rank = game.Scene.Add(new StarRankControl());
        game.Scene.Add(new WidgetView(new Widget { new Veil(1), rank.Plate.At(241, 160, 318, 64), stars, own, rival }));
        // Starts at the 5 stars set above; the cast drops fractions, so 4.7 shows 4.
        Slider("Stars", 0, 9, stars.NumStars, count => stars.InitWithStars((int)count));
    }
}
