/*
 * Measures planning a shot, recording its flight and the memory used while balls fly. The local
 * functions share the same random shots, and the plans that SearchAll leaves behind are what
 * RecordAll works on. The figures must therefore be read in order.
 */
namespace Vantaro.Workbench;

public sealed class FlightBenchmark : Benchmark
{
    private const int ShotCount = 200;
    private const int Runs = 25;
    private const int FramesOfFlight = 10_000;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        // Drawn once, outside the timing, so each run plans the same shots.
        var shots = Enumerable.Range(0, ShotCount).Select(_ => TrialShot.RandomReturn(game.Random)).ToArray();
        var plans = new PlannedShot[ShotCount];
        // One sequence is filled again for each plan, so the runs don't time the making of new
        // ones.
        var sequence = new FlightSequence();

        // A run covers all 200 shots, so the median of 25 runs is divided by 200 to give the time
        // of one.
        yield return new("shot.search.ms", MedianMilliseconds(Runs, SearchAll) / ShotCount, "ms");
        yield return new("shot.record.ms", MedianMilliseconds(Runs, RecordAll) / ShotCount, "ms");

        var ball = game.Scene.Add(new PhysicsBall());
        // A full flight beforehand keeps allocations that happen just once, at first use, out of
        // the count.
        WarmUp(Fly);
        yield return new("flight.step.bytes", AllocatedBytes(Fly), "bytes");

        void SearchAll()
        {
            for (var index = 0; index < ShotCount; index++)
                plans[index] = shots[index].Plan(game.ShotSearch);
        }

        void RecordAll()
        {
            foreach (var plan in plans)
                game.FlightSimulator.FillFlightSequence(sequence, plan.Simulation);
        }

        // Whole frames, with the search and the recording of each next shot, and the sounds of its bounces.
        void Fly()
        {
            for (var frame = 0; frame < FramesOfFlight; frame++)
            {
                // A new shot starts when the last flight has ended. The remainder keeps the index
                // within the array: frame 1,450 takes shot 50.
                if (!ball.FlightSequence.IsActive)
                    ball.Launch(shots[frame % ShotCount].Plan(game.ShotSearch).Simulation);
                game.Frame(ScratchGame.FrameSeconds);
            }
        }
    }
}
