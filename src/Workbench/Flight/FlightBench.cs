/*
 * Ties sliders and buttons to the one shot that a ShotRange holds, while a ShotSheet draws from
 * the same range. Each control replaces range.Shot with a changed copy. Sliders start from the
 * current shot and keep what the others have set, but the buttons start from Return and drop it.
 */
namespace Vantaro.Workbench;

/// <summary>One shot from the side and from above: its planned path with the stages, and the ball that plays it again and again.</summary>
public sealed class FlightBench : Bench
{
    /// <summary>
    /// The starting shot, and the source of the sliders' first values.
    /// </summary>
    private static readonly TrialShot Return =
        new(new(0.3f, 1, -1.9f), new(-0.3f, 0, 0.7f), HeightAboveNet: 0.6f, Spin: 25, Strength: 0.6f);
    private static readonly Vector3 ServeContact = new(0.3f, 1.2f, -1.63f);

    public override void Build(Game game)
    {
        var range = game.Scene.Add(new ShotRange(Return));
        game.Scene.Add(new ShotSheet(range));

        // Only X is taken from the slider. The rest of the aim comes from Return, where it is the
        // same for all of the shots here.
        Slider("Aim", -1.2f, 1.2f, Return.Aim.X, x => range.Shot = range.Shot with { Aim = Return.Aim with { X = x } });
        Slider("Height", -0.3f, 2.2f, Return.HeightAboveNet, height => range.Shot = range.Shot with { HeightAboveNet = height });
        Slider("Spin", -40, 60, Return.Spin, spin => range.Shot = range.Shot with { Spin = spin });
        Slider("Strength", -0.8f, 1.4f, Return.Strength, strength => range.Shot = range.Shot with { Strength = strength });
        Button("Return", () => range.Shot = Return);
        // Changes the fields that make a serve and keeps the aim and strength of Return.
        Button("Serve", () => range.Shot = Return with { From = ServeContact, HeightAboveNet = -0.2f, Spin = 0, IsServe = true });
        Button("Net ball", () => range.Shot = Return with { Strength = -0.12f });
        Button("Slow motion", () => game.Clock.TimeScale.SlowMotion = game.Clock.TimeScale.SlowMotion is null ? 0.2f : null);
    }
}
