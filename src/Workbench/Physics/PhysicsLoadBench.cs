/*
 * Shows live what a PhysicsEngineMemoryTest in the scene costs a frame, and lets its load be
 * changed meanwhile. Build has it cast and step from the start; a callback in each frame copies
 * its latest time, bytes and statistics into two labels, and the sliders and switches write
 * straight into its properties.
 */
namespace Vantaro.Workbench;

/// <summary>What casts and steps of the rigid-body world cost, in time and in memory.</summary>
public sealed class PhysicsLoadBench : Bench
{
    public override void Build(Game game)
    {
        var load = game.Scene.Add(new PhysicsEngineMemoryTest { SphereCastOnUpdate = true, UpdateWorld = true });
        var cost = new Label("", TextStyles.Display(44));
        var work = new Label("", TextStyles.Body());
        game.Scene.Add(new WidgetView(new Column(16) { new Label("Rigid-body load", TextStyles.Title), cost, work }.At(60, 240, 980, 240)));
        game.Scene.Add(new EachFrame(() =>
        {
            cost.Text = $"{load.NumBodies} bodies:  {load.LastTime.TotalMilliseconds:0.000} ms and {load.LastBytes} bytes a frame";
            work.Text = load.World.Stats.Describe(withSorting: true);
            // Cleared after each reading, so that the next text counts only the work done since
            // this one.
            load.World.Stats.Clear();
        }));

        Slider("Bodies", 1, 1000, load.NumBodies, count =>
        {
            // The count goes in first, since InitWithBodies takes no argument.
            load.NumBodies = (int)count;
            load.InitWithBodies();
        });
        Switch("Cast", load.SphereCastOnUpdate, isOn => load.SphereCastOnUpdate = isOn);
        Slider("Casts a frame", 1, 20, load.SphereCastTimes, count => load.SphereCastTimes = (int)count);
        Switch("Step", load.UpdateWorld, isOn => load.UpdateWorld = isOn);
        Slider("Steps a frame", 1, 3, load.UpdateTimes, count => load.UpdateTimes = (int)count);
    }
}
