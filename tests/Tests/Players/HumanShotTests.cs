/*
 * Checks the steps that turn a swipe into a human shot, without playing a match: the aim, the
 * error to the side, the change of a topspin into a loop, and the marker that shows where the ball
 * lands. The tests call ShotAim, HumanShot and BallMarker directly with a fixed contact point and
 * a drawn topspin, which they vary with record copies. The test game supplies configuration,
 * random numbers, shot search and scene, and is disposed after each test.
 */
namespace Vantaro.Tests;

public sealed class HumanShotTests : IDisposable
{
    private static readonly Vector3 Contact = new(0, 1, -1.9f);

    private readonly TestGame game = new();

    /// <summary>
    /// Each read draws again from a new generator with the same seed, so the result doesn't change.
    /// Quality 3 and no shots in the point keep chance from drawing a miss.
    /// </summary>
    private HitParams GreatTopspin
        => game.Config.Get<HitParamsDB>().GetHit(HitParamsDB.HitType.TopspinHit).GetHitParams(0, 3, 0, new(new(1)));

    /// <summary>
    /// From z = -1.9 a slant of 0.1 over a length of about 3.03 gives 0.303. A slant of 0.6 would
    /// give about 1.82 and is pulled in to 0.755, while -1 would give about -3.03 and is held at
    /// -1.51. In the last two rows the result has the opposite sign to x.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(0.1f, 1, 0.303f)]
    [InlineData(0.6f, 1, 0.755f)]       // pulled onto the side line
    [InlineData(-1, 1, -1.51f)]         // too far aside for that
    [InlineData(-1, 0, 0.604f)]         // level or back, the slant on the screen aims
    [InlineData(0.35f, -0.937f, -0.302f)]
    public void A_swipe_aims_by_its_direction(float x, float z, float expectedX)
    {
        var swipe = new GestureTracker();
        swipe.AddPos(new(Vector3.Zero, Vector2.Zero, 0, 0));
        // The screen point takes -z because screen y grows downwards, so both points describe the
        // same swipe.
        swipe.AddPos(new(new(x, 0, z), new Vector2(x, -z) * 100, 0, 0));
        var aim = new ShotAim(game.Config.Get<HumanPlayerConfig>(), tableSide: -1, xTableRangeMult: 1);

        Assert.Equal(expectedX, aim.GetPositionToAimFor(Contact, GreatTopspin, swipe, keys: default).X, 0.005f);
    }

    /// <summary>
    /// Luck saves an aim of 1.2 by placing it on the side line, but not a shot already drawn as a
    /// miss. A wide ball ends at no more than 1.5 half widths.
    /// </summary>
    [Theory]
    [InlineData(0.7f, 0, false, AimOutcome.OnTable, Table.HalfWidth)]   // the error never carries a good aim off the table
    [InlineData(1.2f, 100, false, AimOutcome.Lucky, Table.HalfWidth)]
    [InlineData(1.2f, 0, false, AimOutcome.Wide, 1.5f * Table.HalfWidth)]
    [InlineData(1.2f, 100, true, AimOutcome.Wide, 1.5f * Table.HalfWidth)]
    public void Only_an_aim_beside_the_table_goes_wide(float x, float luck, bool isDrawnAsMiss, AimOutcome outcome, float expectedX)
    {
        var shot = GreatTopspin with { XRandomRange = 0.3f, ShouldMissShot = isDrawnAsMiss };

        Assert.Equal((expectedX, outcome), ShotAim.WithSideError(x, shot, luck, game.Random));
    }

    [Theory]
    [InlineData(25, false, false, 55)]
    [InlineData(-25, false, false, -25)]
    [InlineData(25, true, false, 25)]
    [InlineData(25, false, true, 25)]
    public void Only_a_rally_topspin_that_lands_becomes_a_loop(float spin, bool isServe, bool misses, float expectedSpin)
    {
        var shot = new HumanShot(GreatTopspin with { Spin = spin, ShouldMissShot = misses }, Contact, AttackPoints: 3, isServe)
            .With(new StoreRacket(game.Store.UsedRacket), new LoopParams { UseAttackPointMult = true, AttackPointMult = 2 });

        // A loop gets 30 more spin and, with the multiplier of 2, six attack points instead of
        // three. Backspin, serves and misses keep both values.
        Assert.Equal((expectedSpin, shot.IsLoop ? 6 : 3), (shot.Drawn.Spin, shot.AttackPoints));
    }

    [Fact]
    public void A_flashed_marker_closes_in_fades_and_hides_itself()
    {
        var marker = game.Scene.Add(new BallMarker());

        marker.ShowOnPos(Vector3.Zero, Palette.Green, 0.5f);
        Assert.Equal(2, marker.Sprite.Transform.LocalScale.X);
        // After 0.27 of the 0.5 s the ring has shrunk from 2 to 1 and begun to fade. The next 0.3
        // s carry it past its end, when it must disable itself.
        Run.For(0.27f, game);
        Assert.Equal(1, marker.Sprite.Transform.LocalScale.X);
        Assert.InRange(marker.Sprite.Alpha, 0.7f, 0.81f);
        Run.For(0.3f, game);

        Assert.False(marker.IsEnabled);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]  // so deep that it would bounce next behind the table
    public void A_marker_shows_the_landing_and_a_second_bounce_on_the_table(float strength, bool showsSecond)
    {
        var ball = game.Scene.Add(new PhysicsBall());
        var lob = GreatTopspin with { HeightAboveNet = 1.1f, Spin = -25, Strength = 0.8f * strength };
        // A high ball with backspin, struck 0.8 from the net. Only the strength differs between
        // the cases, and it decides whether the second bounce is still on the table.
        var shot = new HumanShot(lob, Contact with { Z = -0.8f }, AttackPoints: 0, IsServe: false) { Target = Vector3.UnitZ };
        ball.Launch(new(shot.FindLaunch(game.ShotSearch), game.ShotSearch.SymFlight));
        var rebound = ball.FlightSequence.GetStageThatStartsFromTableSide(1)!;
        var marker = game.Scene.Add(new BallMarker());

        marker.Show(ball.FlightSequence, rebound);

        Near.Equal(rebound.StartParams.Position, marker.Transform.Position, 0.05f);
        Assert.Equal(showsSecond, marker.SecondRebound.IsEnabled);
    }

    public void Dispose() => game.Dispose();
}
