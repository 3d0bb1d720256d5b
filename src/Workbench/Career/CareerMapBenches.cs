/*
 * Brings a career to a chosen point by booking results through SampleCareer, then shows the map or
 * the stage dialog. OpenMap does the shared work: it erases the old career, plays up to the wanted
 * stage and pushes the career layer. The small benches differ only in the number of stages passed,
 * and the dialog's bench builds on the same map.
 */
namespace Vantaro.Workbench;

/// <summary>The career map with a number of stages passed, and buttons that move the career on.</summary>
public abstract class MapBench(int passed) : Bench
{
    public static PlayerCareerLayer OpenMap(Game game, int passed)
    {
        MenuBench.MakeRegular(game);
        SampleCareer.Erase(game);
        // The stars follow from the stages reached: 0 gives 3, 1 gives 2, 2 gives 1, then 3 and 2,
        // and so on in fives. They never fall to 0, which would book a loss and not move the
        // career on.
        while (game.Career.MaxStageReached < passed)
            SampleCareer.Play(game, game.Career.CurrentStage, stars: 3 - game.Career.MaxStageReached * 7 % 5 / 2);
        game.Stages.TakeOpenedStage();
        game.Scene.Add(new TableTennisMainNavigation()).PushCareer();
        return game.Navigation.Layer<PlayerCareerLayer>();
    }

    public override void Build(Game game)
    {
        var screen = OpenMap(game, passed);
        Button("Win", () => Play(stars: 2));
        Button("Lose", () => Play(stars: 0));
        // Counts from the map's destination, not from where it is now, so quick presses add up.
        Button("Scroll up", () => screen.Map.ScrollTo(screen.Map.Destination - 556));
        Button("Scroll down", () => screen.Map.ScrollTo(screen.Map.Destination + 556));

        void Play(int stars)
        {
            SampleCareer.Play(game, game.Career.CurrentStage, stars);
            // The screen has to read the career again after a result is booked.
            screen.Init();
        }
    }
}

public sealed class CareerStartBench() : MapBench(passed: 0);

public sealed class CareerMapBench() : MapBench(passed: 12);

public sealed class CareerCupBench() : MapBench(passed: 19);

public sealed class CareerEndBench() : MapBench(passed: 30);

/// <summary>The stage dialog in each of its states. Its play button only closes it.</summary>
public sealed class StageDialogBench : Bench
{
    public override void Build(Game game)
    {
        MapBench.OpenMap(game, passed: 13);
        var stages = game.Career.Ladder.Stages;
        var next = game.Career.CurrentStage;
        // The copy leaves the ladder's own stage without these overrides.
        var equipped = next.GameParams with { RacketOverride = new("Spin"), ShoeOverride = new("Sprint") };

        Button("New", () => Show(next));
        // This and the next button rest on the stars given by OpenMap: stage 1 was won with two,
        // stage 0 with three.
        Button("Played", () => Show(stages[1]));
        Button("Mastered", () => Show(stages[0]));
        Button("Equipment", () => Show(next with { GameParams = equipped }));
        Button("Cup", () => Show(stages[14]));
        Button("Targets", () => Show(stages[12]));
        Button("Returns", () => Show(stages[7]));
        Button("Waiting", () =>
        {
            // The start must be on record for a timeout to run from it; 95 minutes also give a
            // wait of more than an hour.
            game.Stages.RecordStart(next);
            Show(next with { GameParams = next.GameParams with { TimeoutMinutes = 95 } });
        });
        Button("No energy", () => game.Energy.SetEnergy(4.3f));
        Show(next);

        void Show(StageDefinition stage) => game.Navigation.Layer<PlayerCareerDialog>().Show(stage, () => game.Navigation.Pop());
    }
}
