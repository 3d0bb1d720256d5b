/*
 * Lays out one menu-detail head for each face mood in rows of five, each with another opponent's
 * look. The two sliders then change blink and gaze on all the models at once, on top of the mood
 * that each was given.
 */
namespace Vantaro.Workbench;

/// <summary>Every mood on a face of its own.</summary>
public sealed class FacesBench : Bench
{
    private const int Columns = 5;
    private const float Spacing = 0.46f;

    public override void Build(Game game)
    {
        game.Scene.Lighting = game.Config.Get<LightingPresets>().Studio with { ShadowRadius = 0 };
        game.Scene.Camera.Place(new(0, 1.17f, 8), new(0, 1.17f, 0), 9.4f);
        var wearers = game.Config.Get<AILooksDB>().Looks;
        var models = new List<CharacterModel>();
        foreach (var (i, mood) in Enum.GetValues<FaceMood>().Index())
        {
            // Mood 7 gives row 1, column 2, and so stands at x = 0, y = -0.62, z = 0.4. Lower rows
            // also come nearer to the camera.
            var (row, column) = Math.DivRem(i, Columns);
            var model = game.Scene.Add(new CharacterModel(BodyDetail.Menu) { Face = game.Motions.Expression(mood) });
            // Counts from the end and leaves out the last look: mood 0 wears the last but one. The
            // catalogue therefore needs at least one look more than there are moods.
            model.Dress(game.Outfits.Opponent(wearers[^(i + 2)].LookName));
            model.Transform.LocalPosition = new((Columns / 2 - column) * Spacing, -0.62f * row, 0.4f * row);
            models.Add(model);
        }

        // Only Blink is replaced, so the mood and the gaze set by the other slider stay.
        Slider("Blink", 0, 1, 0, blink => models.ForEach(model => model.Face = model.Face with { Blink = blink }));
        Slider("Gaze", -1, 1, 0, gaze => models.ForEach(model => model.Face = model.Face with { Gaze = new(gaze, 0) }));
    }
}
