/*
 * Keeps a ball in flight so that its look can be judged and adjusted. A callback in each frame
 * counts secondsLeft down and calls Shoot at zero; Shoot changes ends, restarts the countdown and
 * launches the ball.
 */
namespace Vantaro.Workbench;

/// <summary>A ball that flies to and fro between two players: trail, shadow, star, fire, and how it shines through a back.</summary>
public sealed class BallLookBench : Bench
{
    private const float SecondsBetweenShots = 0.8f;

    private float side = 1;
    /// <summary>
    /// Starts at zero, so the first frame already shoots.
    /// </summary>
    private float secondsLeft;

    public override void Build(Game game)
    {
        var ball = game.Scene.Add(new PhysicsBall());
        var look = game.Scene.Add(new BallLook(ball));
        game.Scene.Add(new Hall()).Umpire.Watched = ball.Transform;
        ArenaBench.AddPlayers(game);
        game.Scene.Add(new EachFrame(() =>
        {
            secondsLeft -= game.Clock.Delta;
            if (secondsLeft <= 0)
                Shoot(game, look);
        }));

        Button("Green", () => look.SetTrailColor(Color.Hex(0x7CFF6B)));
        Button("Fire", () => look.IsOnFire ^= true);
        Button("Close", () => game.Scene.Camera.Place(new(2.2f, 1.4f, -1.8f), new(0, 0.9f, -0.2f), 35));
        Button("Drifting balls", () => AddDriftingBalls(game));
        Slider("Trail seconds", 0, 0.6f, look.Trail.Seconds, seconds => look.Trail.Seconds = seconds);
        Slider("Speed", 0.05f, 1, 1, speed => game.GameTime.GameTimescale = speed);
    }

    private void Shoot(Game game, BallLook look)
    {
        side = -side;
        // Slow motion stretches the wait as well: at speed 0.5 it is 1.6 seconds. The slider ends
        // at 0.05, which keeps the divisor above zero.
        secondsLeft = SecondsBetweenShots / game.GameTime.GameTimescale;
        // The x and z parts carry the side and the heights don't, so each shot mirrors the last: z
        // 1.6 with -6.2 becomes -1.6 with 6.2.
        var start = new FlightParams(new(-0.45f * side, 1.02f, 1.6f * side), new(1.2f * side, 1.5f, -6.2f * side), new(-20 * side, 0, 0));
        look.Ball.Launch(new(start, game.ShotSearch.SymFlight));
        look.ShowContact(start.Position, start.Velocity.Length());
    }

    private static void AddDriftingBalls(Game game)
    {
        // Each press adds another twelve around a new middle.
        var middle = game.Scene.Add(new Component { Transform = { Position = new(0, 1.6f, 0) } });
        for (var i = 0; i < 12; i++)
            middle.Add(new Drifter { InitVelocityRange = 0.8f, Reach = new(3.5f, 1.4f) }).Add(new BallModel { HasShadow = false });
    }
}
