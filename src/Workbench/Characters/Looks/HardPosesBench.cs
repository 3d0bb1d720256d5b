/*
 * Stands four dressed characters in a row and poses them at four moments of the same clip. Each
 * clip has a button that calls the local Show, which writes the pose straight into the bones;
 * nothing moves between presses.
 */
namespace Vantaro.Workbench;

/// <summary>Four moments of any clip side by side, in the match's detail: do skin and cloth hold?</summary>
public sealed class HardPosesBench : Bench
{
    private static readonly ImmutableArray<string> Wearers = ["Tom", "Ana", "Nils", "Mei"];

    public override void Build(Game game)
    {
        game.Scene.Add(new Studio());
        game.Scene.Camera.Place(new(0, 1.7f, 8), new(0, 0.9f, 0), 18);
        // ToList matters: a lazy query would add four new characters to the scene each time it was
        // walked.
        var models = Wearers.Select(_ => game.Scene.Add(new CharacterModel(BodyDetail.Match))).ToList();
        foreach (var (i, model) in models.Index())
        {
            model.Dress(game.Outfits.Opponent(Wearers[i]));
            // Centred on x = 0: four models stand at 1.65, 0.55, -0.55 and -1.65. The 2f keeps the
            // half that integer division would drop.
            model.Transform.LocalPosition = new(((models.Count - 1) / 2f - i) * 1.1f, 0, 0);
        }

        Show(game.Motions.Clips.Values.First());
        Button("Turn", () => models.ForEach(model => model.Transform.LocalRotation *= QuaternionEx.AngleAxis(90, Vector3.UnitY)));
        foreach (var (name, clip) in game.Motions.Clips)
            Button(name, () => Show(clip));

        void Show(MotionClip clip)
        {
            // With four models the moments are 20, 40, 60 and 80 % of the clip, so its very start
            // and end are left out.
            foreach (var (i, model) in models.Index())
                Rig.Solve(clip.At(clip.Length * (i + 1) / (models.Count + 1)), model.Bones);
        }
    }
}
