/*
 * Renders a hall with the named arena, and with its umpire switched off, into an offscreen texture
 * sized for a room card. The texture can be taken before OnCreate has built the hall.
 */
namespace Vantaro;

/// <summary>A still of an arena's boards and stands, to stand behind a figure.</summary>
public sealed class ArenaPicture(Game game, string arenaName) : GameComponent
{
    private readonly OffscreenView view = CreateView(game);

    public Texture Texture => view.Texture;

    protected override void OnCreate()
    {
        var hall = Add(view).Add(new Hall { Preset = Game.Config.Get<LightingPresets>().Match });
        hall.Umpire.IsEnabled = false;
        hall.ShowArena(arenaName);
    }

    private static OffscreenView CreateView(Game game)
    {
        // At a scale of 1.5, a picture of 272 by 250 becomes 408 by 375 pixels.
        var pixels = RoomSelectButton.PictureSize * game.Screen.Scale;
        var view = new OffscreenView((int)pixels.X, (int)pixels.Y);
        view.Camera.DesignAspect = 0;
        view.Camera.Place(new(1.6f, 1.7f, -3.6f), new(0, 1.25f, 2), 34);
        return view;
    }
}
