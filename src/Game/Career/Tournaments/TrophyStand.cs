/*
 * Renders the cup through an offscreen view into a texture and lays it over golden rays in a
 * widget that the owner places. Show fills in the rest for one stage and must be called again when
 * its stars change.
 */
namespace Vantaro;

/// <summary>The trophy at the end of a tournament's row, over the prize that it brings or the stars that it has brought.</summary>
public sealed class TrophyStand : GameComponent
{
    private readonly Game game;
    private readonly StarRow stars = new(48, middleScale: 1.22f);
    private readonly Prize prize = new("coin", 32);

    public TrophyStand(Game game)
    {
        this.game = game;
        // Twice the 260 x 360 at which the picture is laid out.
        var view = Add(new OffscreenView(520, 720));
        view.Camera.DesignAspect = 0;
        view.Camera.Place(new Vector3(0, 1.1f, 3.2f), new Vector3(0, 0.5f, 0), 20);
        view.Lighting = game.Config.Get<LightingPresets>().Studio with { Background = Color.Clear, ShadowRadius = 1 };
        view.Add(new MeshRenderer(() => TrophyMesh.Build(), new Material("metal")));

        Widget = new Widget().Sized(260, 440).With(
            new Rays(Palette.Gold.Faded(0.7f)).Around(130, 130, 330, 330),
            new Picture(view.Texture).At(0, 10, 260, 360),
            stars.At(0, 372, 260, 60),
            prize.At(0, 372, 260, 60));
    }

    public Widget Widget { get; }

    public void Show(StageDefinition stage)
    {
        stars.Count = game.Career.StarsOf(stage);
        // Stars and prize share one rectangle, so exactly one is visible: no stars shows the coins
        // for the first star, one or more hides them.
        stars.IsVisible = stars.Count > 0;
        prize.Amount = stage.GameParams.Coins1Star;
        prize.IsVisible = stars.Count == 0;
    }
}
