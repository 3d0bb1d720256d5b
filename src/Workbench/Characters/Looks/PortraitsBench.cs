/*
 * Fills one page with portrait cards: five large ones that show the framings with different
 * gestures, and below them a small head for each player in the roster. The local Card makes both
 * kinds; it adds a portrait to the scene and returns a widget that shows the portrait's texture.
 * The page itself is added once all cards are on it.
 */
namespace Vantaro.Workbench;

/// <summary>Pictures for panels: every framing, and the heads of the whole roster.</summary>
public sealed class PortraitsBench : Bench
{
    private const int HeadsInRow = 12;

    public override void Build(Game game)
    {
        var roster = game.Config.Get<PlayerDB>().Players;
        var page = new Widget
        {
            Card(game.Outfits.Player, PortraitFraming.Head, Gesture.Calm, 24, 24, 200, 200),
            Card(game.Outfits.Umpire, PortraitFraming.Head, Gesture.Calm, 24, 240, 200, 200),
            Card(game.Outfits.Coach, PortraitFraming.Bust, Gesture.Explain, 240, 24, 360, 416),
            Card(game.Outfits.Opponent(roster[^4]), PortraitFraming.HalfLength, Gesture.RacketUp, 616, 24, 400, 416),
            Card(game.Outfits.Opponent(roster[^1]), PortraitFraming.Whole, Gesture.Cheer, 1032, 24, 224, 416),
        };
        foreach (var (i, player) in roster.Index())
        {
            // Player 13 gives row 1, column 1, and so lands at x = 127, y = 582. Steps of 103 and
            // 112 leave gaps of 5 and 14 around cards of 98.
            var (row, column) = Math.DivRem(i, HeadsInRow);
            page.Add(Card(game.Outfits.Opponent(player), PortraitFraming.Head, Gesture.Calm, 24 + column * 103, 470 + row * 112, 98, 98));
        }
        game.Scene.Add(new WidgetView(page));

        Widget Card(Outfit outfit, PortraitFraming framing, Gesture gesture, int x, int y, int width, int height)
        {
            // The texture has twice the card's size in each direction, so a head of 98 is drawn at
            // 196 by 196 and stays sharp when the page is scaled up.
            var portrait = game.Scene.Add(new CharacterPortrait(game, outfit, framing, 2 * width, 2 * height, gesture));
            return new Widget { new Panel(16), new Picture(portrait.Texture, 16) }.At(x, y, width, height);
        }
    }
}
