/*
 * Collects the outfits of coach, umpire, player and all opponents in one array and gives every
 * group of four a button that shows it in the line-up. Spectators have a button of their own, with
 * another gesture and the crowd's detail.
 */
namespace Vantaro.Workbench;

/// <summary>The outfits of all opponents, of the coach and of the umpire, four at a time.</summary>
public sealed class OutfitsBench : Bench
{
    private const int OutfitsAtOnce = 4;

    public override void Build(Game game)
    {
        var opponents = game.Config.Get<AILooksDB>().Looks.Select(look => game.Outfits.Opponent(look.LookName));
        Outfit[] everybody = [game.Outfits.Coach, game.Outfits.Umpire, game.Outfits.Player, .. opponents];
        var lineUp = game.Scene.Add(new LineUp());
        lineUp.Show(everybody.Take(OutfitsAtOnce));

        // Page 0 holds the three fixed outfits and the first opponent. The last page may be
        // shorter: 13 outfits make pages of 4, 4, 4 and 1, and the last then names the same outfit
        // twice.
        foreach (var (page, outfits) in everybody.Chunk(OutfitsAtOnce).Index())
            Button(page == 0 ? "Staff" : $"{outfits[0].Name} to {outfits[^1].Name}", () => lineUp.Show(outfits));
        Button("Spectators", () => lineUp.Show(Enumerable.Range(0, 6).Select(game.Outfits.Spectator), Gesture.Clap, BodyDetail.Crowd));
        Button("Turn", () => lineUp.Turn(45));
        Button("Close up", lineUp.ToggleCloseUp);
    }
}
