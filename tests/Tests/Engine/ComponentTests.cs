/*
 * Checks the life of components and their tasks: the order of hooks and turns, scene changes, and
 * waits on world or real time. `Witness` components and the `Story` task write what happens to
 * them into the one list `calls`, and the tests compare that list with the expected order. Nothing
 * moves on until a test runs frames, apart from what a call does at once, such as a task's first
 * step.
 */
namespace Vantaro.Tests;

public sealed class ComponentTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> calls = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void Hooks_come_in_the_order_of_a_life()
    {
        var group = game.Scene.Add(new Component());
        // The witness hangs below a group, so switching the group off and on, and destroying it,
        // has to reach a child. `start` appears once although the witness is enabled twice.
        group.Add(new Witness("a", calls));
        Run.Frames(1, game);
        game.SetSuspended(true);
        group.IsEnabled = false;
        Run.Frames(1, game);
        group.IsEnabled = true;
        Run.Frames(1, game);
        group.Destroy();
        Run.Frames(1, game);

        Assert.Equal("create enable start update animate late pause disable enable update animate late disable destroy",
            string.Join(' ', calls).Replace("a.", ""));
    }

    [Fact]
    public void Turns_go_by_order_and_then_by_age()
    {
        game.Scene.Add(new Witness("first", calls));
        game.Scene.Add(new Witness("camera", calls, FrameOrder.Cameras));
        game.Scene.Add(new Witness("second", calls));
        game.Scene.Add(new Witness("ball", calls, FrameOrder.Ball));
        Run.Frames(1, game);

        // Ball comes before the default order 0 and cameras after it. The two witnesses of order 0
        // keep the order in which they were added, although the camera came between them.
        Assert.Equal(["ball.update", "first.update", "second.update", "camera.update"], calls.Where(call => call.EndsWith("update")));
    }

    [Fact]
    public void A_scene_changes_after_its_frame_and_spares_what_is_kept()
    {
        // The change is asked for in the middle of a frame, yet the old witness still gets its
        // late update before it is disabled and destroyed. The pause set below does not outlive
        // the change either: the time scale is back at 1.
        game.Scene.Add(new EachFrame(() => game.LoadScene(new GameScene())));
        game.Scene.Add(new Witness("old", calls));
        var kept = game.Kept.Add(new Component());
        game.Clock.TimeScale.IsPaused = true;
        Run.Frames(1, game);

        Assert.Equal(["old.late", "old.disable", "old.destroy"], calls.TakeLast(3));
        Assert.True(kept.IsActive);
        Assert.Equal(1, game.Clock.TimeScale.Value);
    }

    [Fact]
    public void A_task_starts_at_once_and_waits_on_the_clock_it_names()
    {
        game.Scene.StartTask(Story());
        Assert.Equal(["begun"], calls);

        game.Clock.TimeScale.IsPaused = true;
        // Five seconds under pause are enough for the wait on real time; the world second that
        // follows it has not moved at all.
        Run.For(5, game);
        Assert.Equal(["begun", "real second over"], calls);

        game.Clock.TimeScale.IsPaused = false;
        game.Clock.TimeScale.SlowMotion = 0.5f;
        // At half speed one world second takes two real ones, 120 frames: after 119 it must still
        // be waiting, and one more ends it.
        Run.Frames(119, game);
        Assert.DoesNotContain("world second over", calls);
        Run.Frames(1, game);
        Assert.Equal(["world second over", "cleaned up"], calls.TakeLast(2));
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("disable the parent")]
    [InlineData("change the scene")]
    [InlineData("end the game")]
    public void A_task_cleans_up_once_however_it_ends(string end)
    {
        var parent = game.Scene.Add(new Component());
        // The task belongs to a child, so disabling the parent must stop it through the tree.
        var task = parent.Add(new Component()).StartTask(Story());
        Run.Frames(1, game);

        if (end == "stop")
            task.Stop();
        else if (end == "disable the parent")
            parent.IsEnabled = false;
        else if (end == "change the scene")
            game.OpenScene(new GameScene());
        else
            game.Dispose();
        // Three seconds would be enough for the inner wait to finish. Neither its line nor a
        // second clean-up may show up, even when the game has been disposed.
        Run.For(3, game);

        Assert.Equal(["begun", "cleaned up"], calls);
    }

    [Fact]
    public void A_task_may_switch_its_own_component_off()
    {
        var owner = game.Scene.Add(new Component());
        owner.StartTask(SwitchOff());
        Run.For(3, game);

        Assert.Equal(["cleaned up"], calls);

        IEnumerator<Wait> SwitchOff()
        {
            try
            {
                // This stops the task while its own body is running. The iterator can be disposed
                // only once it has yielded, so `finally` runs after the yield below and the line
                // behind it is never reached.
                owner.IsEnabled = false;
                yield return Wait.NextFrame;
                calls.Add("went on");
            }
            finally
            {
                calls.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void Two_games_side_by_side_keep_their_own_time_and_input()
    {
        using var other = new TestGame();
        game.Clock.TimeScale.IsHeld = true;
        other.Input.Post(InputEvent.KeyDown(Key.Space));
        // One call drives both games over the same second, so a clock or key state shared between
        // them would show in the held one.
        Run.For(1, game, other);

        Assert.Equal((0, false), (game.Clock.Time, game.Input.IsHeld(Key.Space)));
        Assert.Equal((1, true), (Math.Round(other.Clock.Time, 3), other.Input.IsHeld(Key.Space)));
    }

    private IEnumerator<Wait> Story()
    {
        // Stopping a task has to dispose its iterator for `finally` to run; merely dropping it
        // would lose the clean-up.
        try
        {
            calls.Add("begun");
            // Waits for a nested task to end, so stopping the story must also end the inner wait.
            yield return Wait.For(RealSecond());
            yield return Wait.Seconds(1);
            calls.Add("world second over");
        }
        finally
        {
            calls.Add("cleaned up");
        }
    }

    private IEnumerator<Wait> RealSecond()
    {
        yield return Wait.RealSeconds(1);
        calls.Add("real second over");
    }

    /// <summary>
    /// Logs each hook as name.hook. Its order is a constructor argument, so that a test can place
    /// it within the frame.
    /// </summary>
    private sealed class Witness(string name, List<string> calls, int order = 0) : Component
    {
        protected override int Order => order;

        protected override void OnCreate() => calls.Add($"{name}.create");
        protected override void OnEnable() => calls.Add($"{name}.enable");
        protected override void OnStart() => calls.Add($"{name}.start");
        protected override void Update() => calls.Add($"{name}.update");
        protected override void Animate() => calls.Add($"{name}.animate");
        protected override void LateUpdate() => calls.Add($"{name}.late");
        protected override void OnPause(bool isPaused) => calls.Add($"{name}.pause");
        protected override void OnDisable() => calls.Add($"{name}.disable");
        protected override void OnDestroy() => calls.Add($"{name}.destroy");
    }
}
