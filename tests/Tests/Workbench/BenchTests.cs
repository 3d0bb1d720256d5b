/*
 * Opens every bench in turn as its own test case, works its controls and drags across the picture,
 * letting the game run between steps. Success means nothing throws and no recent log line starts
 * with "Error".
 */
namespace Vantaro.Tests;

public sealed class BenchTests
{
    public static TheoryData<string> Names => [.. Bench.CreateAll().Select(bench => bench.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_bench_runs_on_after_each_of_its_controls_and_its_picture_were_used(string name)
    {
        using var game = new TestGame();
        var bench = Bench.Named(name)!;
        bench.Open(game);
        Run.For(0.2f, game);

        // Iterates over a copy, since using a control may change the list.
        foreach (var control in bench.Controls.ToArray())
        {
            (control as BenchButton)?.Press();
            if (control is BenchSwitch toggle)
                toggle.Change(!toggle.IsOn);
            if (control is BenchSlider slider)
            {
                slider.Change(slider.Min);
                // Lets the minimum take effect before the maximum replaces it.
                Run.For(0.1f, game);
                slider.Change(slider.Max);
            }
            Run.For(0.2f, game);
        }
        game.Drag(new(640, 200), new(640, 180));
        Run.For(2, game);

        Assert.DoesNotContain(game.Log.Recent, line => line.StartsWith("Error"));
    }
}
