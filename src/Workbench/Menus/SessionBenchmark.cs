/*
 * Plays round after round in a single game and reports by how many megabytes the managed heap has
 * grown. A round goes through a match, the menu, the shop and a skill training, running frames and
 * drawing once at each stop.
 */
namespace Vantaro.Workbench;

/// <summary>Whether a long evening of play leaves anything behind.</summary>
public sealed class SessionBenchmark : Benchmark
{
    private const int FirstRound = 10;
    private const int LastRound = 60;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        MenuBench.MakeRegular(game);
        var heap = 0L;
        for (var round = 1; round <= LastRound; round++)
        {
            PlayRound(host, game);
            // The first ten rounds may fill caches and aren't counted. Both readings force a full
            // collection, so only memory still in use makes a difference.
            if (round == FirstRound)
                heap = GC.GetTotalMemory(forceFullCollection: true);
        }
        yield return new("session.growth.mb", (GC.GetTotalMemory(forceFullCollection: true) - heap) / 1e6, "MB");
    }

    private static void PlayRound(IBenchmarkHost host, Game game)
    {
        var match = MatchParams.CreateAgainst(game, 0);
        match.SkipsIntro = true;
        game.OpenScene(new MatchScene(match));
        game.Scene.Add(new ScriptedPlayer());
        Show(10);

        game.OpenScene(new MenuScene());
        Show(0.5f);
        game.Menu!.PushEquipmentShop();
        Show(0.5f);

        game.Energy.SetEnergy(50);
        game.Menu.Layer<GameScreen>().Show(game.Config.Get<TrainingConfig>().SkillTrainings[0]);
        game.TrainerDialog.OnOk();
        // The first scripted player belonged to the match scene, which the menu has replaced.
        game.Scene.Add(new ScriptedPlayer());
        Show(4);

        void Show(float seconds)
        {
            for (var frame = 0; frame < seconds / ScratchGame.FrameSeconds; frame++)
                game.Frame(ScratchGame.FrameSeconds);
            host.Draw(game);
        }
    }
}
