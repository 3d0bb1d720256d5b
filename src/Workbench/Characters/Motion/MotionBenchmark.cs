/*
 * Measures how well the drawn bodies follow the play and what posing one costs. The first two
 * figures come from a single simulated match of 1000 hits, watched by MatchWatch; the third times
 * WalkAndStrike, which drives a BodyMotion without any match.
 */
namespace Vantaro.Workbench;

public sealed class MotionBenchmark : Benchmark
{
    private const int FramesOfStroke = 80;
    private const int FrameOfContact = 40;

    public override IEnumerable<Figure> Measure(IBenchmarkHost host)
    {
        using var game = new ScratchGame();
        var watch = MatchWatch.OverHits(game, 1000);
        // The 99th percentile lets one hit in a hundred be worse without moving the figure. The
        // factor turns metres into centimetres.
        yield return new("contact.gap.cm", 100 * Percentile(watch.Gaps, 0.99), "cm");

        // Of points that are fixed to the foot's bones. The skin that is drawn over them bends, and isn't followed.
        yield return new("sole.slide.cm", 100 * Percentile(watch.Slides, 0.99), "cm");

        var motion = new BodyMotion(game.Motions, new Random(1));
        var stroke = game.Motions.Stroke(nameof(HitAnimationsStateEnum.ForehandTopspin1));
        // Each of the 200 runs poses 80 frames, so the median is divided by 80 to give the cost of
        // one.
        yield return new("body.pose.ms", MedianMilliseconds(200, () => WalkAndStrike(motion, stroke)) / FramesOfStroke, "ms");
    }

    private static void WalkAndStrike(BodyMotion motion, Stroke stroke)
    {
        var travel = motion.Travel;
        // The same motion serves all runs, so each has to begin by going back to the start;
        // otherwise later runs would find the body already at its goal.
        motion.PlaceAt(new(0, 0, -2), Quaternion.Identity);
        (travel.Goal, travel.Speed) = (new(0.5f, 0, -2), 1);
        for (var frame = 0; frame < FramesOfStroke; frame++)
        {
            travel.Root += (travel.Goal - travel.Root).AtMost(travel.Speed * ScratchGame.FrameSeconds);
            // The time left reaches 0 at frame 40 and is negative after that, so the run also
            // covers the follow-through. The contact lies 0.1 below the stroke's own ball place,
            // so the pose has to be adapted.
            motion.Expect(stroke, travel.Goal + stroke.Ball - 0.1f * Vector3.UnitY, (FrameOfContact - frame) * ScratchGame.FrameSeconds);
            if (motion.SecondsToContact < 0.25f)
                motion.Swing();
            motion.Update(ScratchGame.FrameSeconds);
        }
    }
}
