/*
 * Runs a bench as a scene, building it first because that fills the controls the panel needs.
 */
namespace Vantaro.Workbench;

public sealed class BenchScene(Bench bench) : GameScene
{
    public override string Name => bench.Name;

    protected override void OnCreate()
    {
        bench.Build(Game);
        if (bench.Controls.Count > 0)
            Add(new BenchPanel(bench));
    }
}
