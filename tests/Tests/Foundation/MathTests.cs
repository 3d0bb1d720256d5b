/*
 * Pins the number helpers: range mapping, angles, roots of a parabola, the inverse of a curve,
 * ranges around zero, rotations and a digest. No test needs a game. Fixed cases cover the borders,
 * and only the curve test draws its input at random.
 */
namespace Vantaro.Tests;

public sealed class MathTests
{
    /// <summary>
    /// Values outside the source range are clamped, so 15 gives 200. In the range from 10 down to
    /// 0, 2.5 is three quarters of the way and gives 175. A range without width gives the start of
    /// the target, not a division by zero.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 15, 200)]
    [InlineData(0, 10, -5, 100)]
    [InlineData(10, 0, 2.5f, 175)]  // a range may run downwards
    [InlineData(3, 3, 7, 100)]      // or have no width
    public void Mapping_stays_inside_the_target_range(float from, float to, float value, float expected)
        => Assert.Equal(expected, MathEx.MapFromRangeToRange(from, to, 100, 200, value));

    /// <summary>
    /// The result is first minus second, brought into the half turn: 350 - 10 = 340 becomes -20.
    /// </summary>
    [Theory]
    [InlineData(350, 10, -20)]
    [InlineData(10, 350, 20)]
    [InlineData(90, 30, 60)]
    public void Angles_differ_the_short_way_round(float first, float second, float expected)
        => Assert.Equal(expected, MathEx.SubstractAngle(first, second));

    /// <summary>
    /// With a = 0 the equation is a line: 2x - 4 = 0 has the one root 2, given as both Min and Max.
    /// For a negative a, Min is still the smaller root. Without roots both are 0.
    /// </summary>
    [Theory]
    [InlineData(1, -2, 1, 2, 1, 1)]  // a double root is listed twice
    [InlineData(1, 0, 1, 0, 0, 0)]
    [InlineData(0, 2, -4, 1, 2, 2)]
    [InlineData(-1, 1, 6, 2, -2, 3)]
    public void A_parabola_gives_its_roots(float a, float b, float c, int count, float min, float max)
    {
        var roots = MathEx.FindParabolaNullPoints(a, b, c);

        Assert.Equal((count, min, max), (roots.Count, roots.Min, roots.Max));
        // OnlyPositive drops a negative root, so of -2 and 3 it keeps 3 as its Min.
        Assert.Equal(min < 0 ? max : min, roots.OnlyPositive.Min);
    }

    [Fact]
    public void The_inverse_of_a_curve_leads_back_to_the_searched_value()
    {
        // The fixed seed makes a failure repeatable.
        var random = new Random(1);
        for (var trial = 0; trial < 1000; trial++)
        {
            var (speed, start) = (random.Range(-8, -1), random.Range(0.8f, 1.5f));
            // A fall under gravity, 4.9 being half of 9.8. With a starting speed of -1 or less the
            // height sinks over all four samples, so each searched height is met just once.
            float Height(float time) => start + speed * time - 4.9f * time * time;
            var p1 = Height(-0.1f);
            var p2 = Height(0);
            var p3 = Height(0.1f);
            var p4 = Height(0.2f);
            // p3 is the later and therefore lower height, which makes it the lower bound.
            var searched = random.Range(p3, p2);

            var t = MathEx.CatmullRomInverseLerp(p1, p2, p3, p4, searched, 0.5f);

            // The heights are compared, not the times: t is right when the curve leads back to the
            // searched value.
            Assert.Equal(searched, MathEx.CatmullRomLerp(p1, p2, p3, p4, t), 0.0001f);
        }
    }

    /// <summary>
    /// A flat curve has no slope to step along and never reaches 1, so the guess 0.3 must come back
    /// unchanged.
    /// </summary>
    [Fact]
    public void The_inverse_of_a_flat_curve_keeps_its_guess() => Assert.Equal(0.3f, MathEx.CatmullRomInverseLerp(0, 0, 0, 0, 1, 0.3f));

    /// <summary>
    /// In the range from -2 to 4, a share of -0.5 is half of -2 and a share of 0.5 is half of 4.
    /// </summary>
    [Theory]
    [InlineData(-0.5f, -1)]
    [InlineData(0, 0)]  // zero, not the middle of the range
    [InlineData(0.5f, 2)]
    [InlineData(1, 4)]
    public void A_range_around_zero_scales_each_side_by_its_own_end(float share, float value)
    {
        var range = new FloatRange(-2, 4);

        Assert.Equal(value, range.LerpMinMax(share));
        Assert.Equal(share, range.InverseLerpZeroCenter(value));
    }

    [Theory]
    [InlineData(0, 5, true)]
    [InlineData(2, 3, true)]  // touching is enough
    [InlineData(2.1f, 3, false)]
    public void Ranges_intersect(float min, float max, bool expected)
        => Assert.Equal(expected, new FloatRange(1, 2).IsIntersecting(new(min, max)));

    [Fact]
    public void Turns_are_those_of_a_left_handed_world()
    {
        Near.Equal(Vector3Ex.Right, QuaternionEx.AngleAxis(90, Vector3Ex.Up).Rotate(Vector3Ex.Forward));
        // This pins the order of the turns: about x first, which takes up to forward, then about
        // y, which takes forward to right. The other order would end at forward.
        Near.Equal(Vector3Ex.Right, QuaternionEx.Euler(new(90, 90, 0)).Rotate(Vector3Ex.Up));
    }

    [Fact]
    public void A_digest_is_written_in_Base64() => Assert.Equal("ungWv48Bz+pBQUDeXa4iI7ADYaOWF3qctBD/YfIAFa0=", Hash.GetHashSha256("abc"));
}
