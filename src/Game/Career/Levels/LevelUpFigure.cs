/*
 * Renders a character in the player's outfit into a live offscreen view and wraps the result in a
 * widget. The owner adds this component to itself, places Picture among its own widgets and passes
 * gestures through Act.
 */
namespace Vantaro;

/// <summary>The player, live, with room for raised arms. Below the hips the picture melts away.</summary>
public sealed class LevelUpFigure : GameComponent
{
    private readonly StandingCharacter character;

    public LevelUpFigure(Game game)
    {
        // Twice the 560 by 520 at which the level-up overlay places the picture, in the same
        // proportions.
        var view = Add(new OffscreenView(1120, 1040) { IsLive = true });
        view.Camera.DesignAspect = 0;
        view.Camera.Place(new Vector3(0, 1.5f, 4), new Vector3(0, 1.4f, 0), 20);
        view.Lighting = game.Config.Get<LightingPresets>().Studio with
        {
            Background = Color.Clear,
            ShadowCenter = Vector3.UnitY,
            ShadowRadius = 1.4f,
        };
        character = view.Add(new StandingCharacter(game, game.Outfits.Player, Gesture.RacketUp));
        Picture = new MeltingEdge { Clips = true }.With(new Picture(view.Texture));
    }

    public Widget Picture { get; }

    public void Act(Gesture gesture) => character.Motion.Act(gesture);

    private sealed class MeltingEdge : Widget
    {
        protected override Edges ClipFade => new(0, 0, 0, 90);
    }
}
