/*
 * Pages through the looks of one look set, dressing a persona of each gender in each look shown.
 * The fields remember the set, the position and the detail, so that every button can change one of
 * them and call the local Show again. Show turns them into outfits through Wearing and hands these
 * to the line-up, which keeps its own turn and close-up.
 */
namespace Vantaro.Workbench;

/// <summary>Every look of the catalogue on both bodies, two looks at a time.</summary>
public sealed class LooksBench : Bench
{
    private const int LooksAtOnce = 2;

    private readonly LineUp lineUp = new();
    private LookSet set = null!;
    private int first;
    private BodyDetail detail = BodyDetail.Menu;

    public override void Build(Game game)
    {
        var sets = game.Config.Get<CustomisationConfig>().LookSets;
        // Has to come before the first Show, which needs the line-up to be part of a scene.
        game.Scene.Add(lineUp);
        Show(sets.First(candidate => candidate.Type == LookSetType.Hair), 0);

        foreach (var chosen in sets)
            Button(chosen.LookSetName, () => Show(chosen, 0));
        Button("Next", () => Show(set, first + LooksAtOnce));
        Button("Eight on", () => Show(set, first + 8));
        Button("Turn", () => lineUp.Turn(45));
        Button("Close up", lineUp.ToggleCloseUp);
        Button("Cheer", () => lineUp.Act(Gesture.Cheer));
        Button("Racket up", () => lineUp.Act(Gesture.RacketUp));
        Button("Detail", () =>
        {
            // Steps down one value at a time and goes back to Menu after Crowd.
            detail = detail == BodyDetail.Crowd ? BodyDetail.Menu : detail - 1;
            Show(set, first);
        });

        void Show(LookSet shown, int from)
        {
            (set, first) = (shown, from);
            // The order is position first, then gender, so the same position's looks stand next to
            // each other. Wearing reads the field set, which is why the fields are assigned before
            // this.
            var outfits = Enumerable.Range(first, LooksAtOnce).SelectMany(_ => Enum.GetValues<Gender>(), Wearing);
            lineUp.Show(outfits, detail: detail);
        }

        Outfit Wearing(int position, Gender gender)
        {
            var persona = new Persona(game, gender);
            var looks = set.GetLooksApplicableForPersona(persona);
            // The position grows without end and wraps here: with 10 looks, position 11 shows look
            // 1. The genders may have lists of different length and then wrap at different points.
            // An empty list would fail on the division by zero.
            persona.ChangeLook(looks[position % looks.Count]);
            return Outfits.Human(persona, looks[position % looks.Count].LookName);
        }
    }
}
