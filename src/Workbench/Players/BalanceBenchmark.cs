/*
 * Has scripted persons of different skill, kit and timing play 300 points each from the same seed,
 * and turns the counts into figures. The trials run in parallel and are all finished before the
 * first figure is yielded.
 */
namespace Vantaro.Workbench;

/// <summary>Who wins how often, and how the points go. A change of the hit tables or of the roster shows here.</summary>
public sealed class BalanceBenchmark : Benchmark
{
    private const int Points = 300;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host) => Measure(seed: 1);

    public static IEnumerable<Figure> Measure(int seed)
    {
        (string Name, Trial Trial)[] trials =
        [
            ("newcomer", Trial.InKit(1, "Tom", 0.12f)),
            ("skill3", new("Lin", 0.08f, Skill: 3, Items: 4)),
            ("skill7", new("Lin", 0.08f, Skill: 7, Items: 4)),
            ("final", Trial.InKit(6, "Wei", 0.08f)),
            ("expert", Trial.InKit(6, "Wei", 0.03f)),
            ("masher", Trial.InKit(4, "Lin", 0.08f) with { Prepare = script => script.MashSeconds = 0.12f }),
        ];
        // AsOrdered keeps the counts in the order of the trials, on which both the pairing by Zip
        // and the cut of the last one below depend.
        var counts = trials.AsParallel().AsOrdered().Select(each => each.Trial.Play(Points, seed)).ToArray();
        foreach (var ((name, _), count) in trials.Zip(counts))
        {
            yield return new($"balance.{name}.share", Math.Round(count.PercentWon), "%");
            if (name == "final")
                yield return new("balance.final.rally", Math.Round(count.ShotsPerPoint, 1), "shots");
        }

        // Leaves out the last trial, the masher, whose rally hits aren't timed. A new timed trial
        // must go before it.
        var timed = counts[..^1];
        yield return new("rally.net.share", Percent(timed.Sum(count => count.NetFaults), timed.Sum(count => count.Faults)), "%");
        yield return new("rally.smash.share", Percent(timed.Sum(count => count.SmashChances), timed.Sum(count => count.Points)), "%");
    }

    /// <summary>
    /// Halves go to the even number: 1 of 8 is 12.5 and gives 12.
    /// </summary>
    private static double Percent(int part, int whole) => Math.Round(100.0 * part / whole);
}
