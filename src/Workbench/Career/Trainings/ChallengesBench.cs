namespace Vantaro.Workbench;

/// <summary>The tree of special skills with two of them passed, the third challenge, and the bands around its drills.</summary>
public sealed class ChallengesBench : Bench
{
    public override void Build(Game game)
    {
        MenuBench.MakeRegular(game);
        var items = game.Challenges.Tree.Skills;
        Play(game, items[0], 3, 3, 3);
        Play(game, items[1], 2, 2, 1);
        Play(game, items[2], 2);
        var menu = game.Scene.Add(new TableTennisMainNavigation());
        game.Scene.Add(new TargetAim(game.Scene.Add(new ScriptedPlayer())));
        menu.Push(menu.Layer<PlayerSkillsScreen>());

        var overlay = menu.Layer<SkillMatchLoading>();
        var drills = items[2].Substages;
        Button("Challenge", () => menu.Layer<PlayerSkillTrainLayer>().Show(items[2]));
        Button("Lost in the second", () =>
        {
            menu.Layer<PlayerSkillTrainLayer>().Close();
            Play(game, items[2], 2, 0);
            menu.Layer<PlayerSkillTrainLayer>().Show(items[2]);
        });
        Button("Announce", () => overlay.Show(drills[1], 1.5f, overlay.Hide));
        Button("Win", () => overlay.ShowWin(drills[^1], 3, 1, overlay.Hide));
        Button("Lose", () => overlay.ShowLose(drills[^1], "挑战失败.\n[FFFF00]3 距目标剩余[-]", "Failed: 3 more to hit", 1, overlay.Hide));
    }

    /// <summary>Books a new run with so many stars in each drill, without playing it. Without a star a drill is lost.</summary>
    public static void Play(Game game, SkillItem item, params int[] results)
    {
        var run = game.Challenges.RunOf(item);
        run.Progress.Reset();
        foreach (var (substage, stars) in item.Substages.Zip(results))
        {
            var rules = substage.GameParams;
            int[] scores = [0, rules.PointDifferenceOneStars, rules.PointDifferenceTwoStars, rules.PointDifferenceTreeStars];
            run.RecordStart(substage);
            run.RecordResult(substage, scores[stars]);
        }
    }
}
