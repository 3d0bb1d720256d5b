/*
 * Books the results that a button names and opens the win dialog on the last of them. Each press
 * starts from an erased career, so no press depends on an earlier one.
 */
namespace Vantaro.Workbench;

/// <summary>The dialog after a stage, for every way it can go. The first win with two stars or more brings a new level.</summary>
public sealed class StageResultBench : Bench
{
    public override void Build(Game game)
    {
        Hall? hall = null;
        game.Scene.Add(new NavigationManager());
        var first = game.Career.Ladder.Stages[0];
        var cup = SampleCareer.FirstCup(game);

        Button("One star", () => Show(first, 1));
        Button("Two stars", () => Show(first, 2));
        Button("Three stars", () => Show(first, 3));
        Button("Lost", () => Show(first, 0));
        Button("Played again", () => Show(first, 3, 2));
        Button("Round won", () => Show(cup, 2));
        Button("Round lost", () => Show(cup, 2, 0));
        Button("Cup won", () => Show(cup, 3, 3, 2));
        Show(first, 3);

        void Show(StageDefinition stage, params int[] results)
        {
            // Reach only moves forward, so without erasing first a career already past the stage
            // would stay there.
            SampleCareer.Erase(game);
            SampleCareer.Reach(game, stage);
            // The hall of the last press goes before its successor is added, or they would pile up
            // in the scene.
            hall?.Destroy();
            hall = game.Scene.Add(new Hall());
            hall.ShowArena(stage.ArenaName);
            // The matches are played in order, here and now; at least one result is needed for the
            // last report.
            StageReport[] reports = [.. results.Select(stars => SampleCareer.Play(game, stage, stars))];
            game.Navigation.Layer<CareerWinDialog>().Show(reports[^1]);
        }
    }
}
