/*
 * Checks how a racket's settings turn a swipe into a shot, and how a pointer trail yields the
 * speed of that swipe. Simple settings blend depth and clearance by speed, whereas range settings
 * pick a band. The RacketSwipe values are built by hand with the ball at a fixed place on the near
 * side, so HitBall needs no game. The last test feeds PointerTrail its own samples and clock.
 */
namespace Vantaro.Tests;

public sealed class RacketSettingsTests
{
    private static readonly Vector3 Ball = new(0, 1, -1.5f);

    private static readonly RacketSettings.Racket Simple = new() { HeightOverNet = new(0.3f, 0.1f), DownSpin = new(0, 2) };

    /// <summary>
    /// The bands meet at a speed of 2. Two marker hits select Super instead, whatever the speed.
    /// </summary>
    private static readonly RacketSettings.Racket Banded = new()
    {
        Type = RacketSettings.SettingsType.RangeSettings,
        AreaMarkerHits = 2,
        Ranges = [new() { FingerSpeedRange = new(0, 2), Rebound = 0.1f }, new() { FingerSpeedRange = new(2, 4), Rebound = 0.2f }],
        Super = new() { Rebound = 0.9f },
    };

    /// <summary>
    /// A speed of 3.5 lies in the middle of both ranges: depth 0.55 between 0.3 and 0.8, clearance
    /// 0.2 between 0.3 and 0.1. A speed of 9 stops at the far end.
    /// </summary>
    [Theory]
    [InlineData(1, 0.3f, 0.3f)]
    [InlineData(3.5f, 0.55f, 0.2f)]
    [InlineData(-3.5f, 0.55f, 0.2f)] // away from the net is the same shot
    [InlineData(9, 0.8f, 0.1f)]
    public void A_faster_swipe_goes_deeper_and_flatter(float lengthsPerSecond, float depth, float clearance)
    {
        var shot = Simple.HitBall(new(Vector3.UnitZ * lengthsPerSecond * Table.Length, Ball, TableSide: -1));

        Near.Equal(new(0, Table.TabletopY, depth * Table.HalfLength), shot.LandingPosition);
        Assert.Equal(Table.NetHeight + clearance, shot.HeightAboveNet, 0.001f);
    }

    [Theory]
    [InlineData(false, 0.8f, 0.8f)]
    [InlineData(false, 1.25f, 0.9f)]   // a near miss is forgiven
    [InlineData(false, -1.75f, -1.05f)] // a wide one isn't
    [InlineData(true, 1.1f, 0.9f)]
    [InlineData(true, 1.3f, 1.3f)]
    public void An_aim_beside_the_table_is_pulled_in_a_little(bool isBanded, float aimedHalfWidths, float landedHalfWidths)
    {
        // The ball is 1.5 from the net. The banded racket's aim is measured at the net, the simple
        // one's at its depth for a slow swipe, 0.3 of a half length beyond.
        var way = isBanded ? 1.5f : 1.5f + 0.3f * Table.HalfLength;
        var slant = aimedHalfWidths * Table.HalfWidth / way;
        // The forward part makes this a vector of length 1, so the swipe stays slow and its depth
        // doesn't move with the slant.
        var swipe = new RacketSwipe(new(slant, 0, MathF.Sqrt(1 - slant * slant)), Ball, TableSide: -1);

        Assert.Equal(landedHalfWidths * Table.HalfWidth, (isBanded ? Banded : Simple).HitBall(swipe).LandingPosition.X, 0.001f);
    }

    [Fact]
    public void A_sideways_swipe_goes_straight_on_with_side_spin()
    {
        var swipe = new RacketSwipe(new(5, 0, 1), Ball with { X = 0.3f }, TableSide: -1);

        // The sideways speed doesn't aim here: the ball lands at its own x of 0.3, and the 5 comes
        // back as side spin with its sign reversed.
        Assert.All([Simple.HitBall(swipe), Banded.HitBall(swipe)], shot => Assert.Equal((0.3f, -5), (shot.LandingPosition.X, shot.Spinx)));
    }

    [Theory]
    [InlineData(1, 0, 0.1f)]
    [InlineData(3, 1, 0.2f)]
    [InlineData(9, 0, 0.2f)] // above all bands
    [InlineData(1, 2, 0.9f)] // the fire shot, at any speed
    public void The_speed_chooses_the_band(float lengthsPerSecond, int markerHits, float reboundOfBand)
    {
        var swipe = new RacketSwipe(Vector3.UnitZ * lengthsPerSecond * Table.Length, Ball, TableSide: -1, MarkerHits: markerHits);

        Assert.Equal(reboundOfBand, Banded.HitBall(swipe).Rebound);
    }

    /// <summary>
    /// In the last row the final third of a second holds 0.1 s at 10 and about 0.23 s at 2, which
    /// averages about 4.4 and lies within the tolerance.
    /// </summary>
    [Theory]
    [InlineData(0, 10)]   // from a rest
    [InlineData(-4, 10)] // from a back-swing, of which one step counts
    [InlineData(2, 4.5f)] // from a slow start, over the last third of a second
    public void A_swipe_is_measured_back_to_its_beginning(float speedBefore, float expected)
    {
        const float step = 0.002f;
        // Pixels map straight to x and z, so the speeds fed in can be compared with the result
        // without a camera.
        var trail = new PointerTrail(pixel => new Vector3(pixel.X, 0, pixel.Y));
        var (z, time) = (0f, 0.0);
        trail.Add(Vector2.Zero, 0);
        // At 2 ms a step this is 0.4 s at the earlier speed followed by 0.1 s at 10.
        foreach (var speed in Enumerable.Repeat(speedBefore, 200).Concat(Enumerable.Repeat(10f, 50)))
            trail.Add(new(0, z += speed * step), time += step);

        Assert.Equal(expected, trail.VelocityAt(time, tableSide: -1).Z, 0.3f);
        // A pointer that has sent nothing for 0.1 s counts as resting, so its old speed must not
        // reach a later hit.
        Assert.Equal(Vector3.Zero, trail.VelocityAt(time + 0.1, tableSide: -1));
    }
}
