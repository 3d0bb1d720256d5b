/*
 * Renders each configured arena with a character into an offscreen view of its own and lays the
 * pictures out as a grid over a hall. The first view is set live, and the Redraw button calls
 * Redraw on them all. Arenas, views and captions are matched by index, so their order must stay
 * the same.
 */
namespace Vantaro.Workbench;

/// <summary>3D pictures in panels: each arena with a champion, one of them live, over a scene that can be blurred.</summary>
public sealed class ViewsBench : Bench
{
    public override void Build(Game game)
    {
        game.Scene.Add(new Hall());
        var still = game.Scene.Add(new BlurredStill());
        var blurred = new Picture(still.Texture);
        var arenas = game.Config.Get<ArenaCustomizations>().Arenas;
        // ToArray runs AddView once for each arena; a lazy query would add new views to the scene
        // whenever it was enumerated.
        var views = arenas.Select((arena, index) => AddView(game, arena.LookName, index)).ToArray();
        views[0].IsLive = true;

        var page = new Widget { blurred };
        foreach (var (index, view) in views.Index())
        {
            // Four to a row: index 5 gives column 1 and row 1, so x = 344 and y = 368.
            var (x, y) = (40 + index % 4 * 304, 24 + index / 4 * 344);
            page.Add(new Picture(view.Texture, radius: 22).At(x, y, 288, 288));
            page.Add(new Label(arenas[index].LookName, TextStyles.Outlined(26)).At(x, y + 292, 288, 36));
        }
        game.Scene.Add(new WidgetView(page));

        // The assignment yields the flipped value, so the still and the picture that shows it
        // switch together.
        Button("Blur", () => blurred.IsVisible = still.IsEnabled ^= true);
        Button("Redraw", () => Array.ForEach(views, view => view.Redraw()));
    }

    private static OffscreenView AddView(Game game, string arena, int index)
    {
        var view = game.Scene.Add(new OffscreenView(288, 288));
        var hall = view.Add(new Hall());
        hall.ShowArena(arena);
        hall.Preset = game.Config.Get<LightingPresets>().Menu with { BackdropBlur = 0.6f };
        view.Camera.Place(new(0, 1.7f, 5.6f), new(-0.15f, 1.05f, 2), 34);

        // The views ask for players 0, 3, 6 and so on, so no two of them ask for the same one.
        var outfit = game.Outfits.Opponent(game.Config.Get<PlayerDB>().GetPlayer(index * 3));
        view.Add(new StandingCharacter(game, outfit, Gesture.RacketUp, BodyDetail.Match)).Transform.Position = new(-0.45f, 0, 2.3f);
        return view;
    }
}
