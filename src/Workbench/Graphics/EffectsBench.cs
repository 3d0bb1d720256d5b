/*
 * Sets a trail and three particle sources in a studio, with controls to try them. A callback for
 * each frame moves the trail and the fire along closed paths, while sparks and confetti wait for
 * their buttons. Callback and controls reach the objects through their closures.
 */
namespace Vantaro.Workbench;

/// <summary>Trails and particles: a ribbon on a looping way, a steady fire, and bursts.</summary>
public sealed class EffectsBench : Bench
{
    public override void Build(Game game)
    {
        var scene = game.Scene;
        var styles = game.Config.Get<BallLookConfig>();
        scene.Add(new Studio());
        scene.Camera.Place(new(0, 1.6f, 4.5f), new(0, 1.1f, 0), 35);

        var trail = scene.Add(new Trail { Seconds = 0.8f, Width = 0.1f, TailColor = Color.Hex(0x23D0C0) });
        var fire = scene.Add(new Particles(styles.Fire) { PerSecond = styles.FirePerSecond });
        var sparks = scene.Add(new Particles(styles.Sparks));
        var confetti = scene.Add(new Particles(game.Config.Get<HallConfig>().Confetti));
        scene.Add(new EachFrame(() =>
        {
            // Three radians a second, so a lap takes 2π / 3, about 2.1 s.
            var turn = (float)game.Clock.Time * 3;
            // The height swings twice for one swing sideways, which draws a lying figure of eight
            // 3 m wide.
            trail.Transform.Position = new(1.5f * MathF.Sin(turn), 1.4f + 0.5f * MathF.Sin(2 * turn), 0);
            fire.Transform.Position = new(MathF.Cos(turn), 0.4f, MathF.Sin(turn));
        }));

        Button("Sparks", () => sparks.Burst(Vector3.UnitY, 40, scale: 2));
        Button("Confetti", () => confetti.Burst(Vector3.UnitY * 3, 600));
        Slider("Trail seconds", 0, 2, trail.Seconds, seconds => trail.Seconds = seconds);
    }
}
