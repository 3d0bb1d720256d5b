/*
 * Runs two counters side by side, one waiting in game time and one in real time, so that their
 * drift shows what each control of the time scale does. Both sit under one group, which a single
 * button switches off and on. A third label reads the scale in every frame and so follows
 * whichever control changed it.
 */
namespace Vantaro.Workbench;

/// <summary>Two tasks that count seconds, one of the world's and one real, and what pauses, holds and switches do to them.</summary>
public sealed class ClocksBench : Bench
{
    public override void Build(Game game)
    {
        var scale = game.Clock.TimeScale;
        var world = new Counter("World", Wait.Seconds(1));
        var real = new Counter("Real", Wait.RealSeconds(1));
        var group = game.Scene.Add(new Component());
        group.Add(world);
        group.Add(real);

        var speed = new Label("", TextStyles.Body());
        game.Scene.Add(new WidgetView(new Widget { WidgetsBench.Backdrop(), new Column(24) { world.Label, real.Label, speed } }));
        game.Scene.Add(new EachFrame(() => speed.Text = $"Time scale {scale.Value:0.00}"));

        // Pause and hold are separate flags, so ending one leaves the other in force.
        Button("Pause", () => scale.IsPaused ^= true);
        Button("Hold", () => scale.IsHeld ^= true);
        // Null means no slow motion, so the button switches between 0.35 and none.
        Button("Slow motion", () => scale.SlowMotion = scale.SlowMotion is null ? 0.35f : null);
        Button("Switch off or on", () => group.IsEnabled ^= true);
        Slider("Base speed", 0.1f, 3, 1, value => scale.BaseSpeed = value);
    }

    private sealed class Counter(string name, Wait second) : Component
    {
        public Label Label { get; } = new("", TextStyles.Display(64));

        /// <summary>
        /// Each switching on starts a new task, and as the seconds are local to it, the count
        /// begins again at 0.
        /// </summary>
        protected override void OnEnable() => StartTask(Count());

        private IEnumerator<Wait> Count()
        {
            try
            {
                for (var seconds = 0; ; seconds++)
                {
                    Label.Text = $"{name}: {seconds} s";
                    yield return second;
                }
            }
            finally
            {
                // The loop has no end of its own, so this text shows that the task was disposed of
                // when its component was switched off.
                Label.Text = $"{name}: cleaned up";
            }
        }
    }
}
