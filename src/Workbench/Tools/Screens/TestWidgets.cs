namespace Vantaro.Workbench;

/// <summary>Writes its name into the log at every tap.</summary>
public sealed class ButtonClickTest(Game game, string name) : Button(name)
{
    protected override void OnPressed()
    {
        game.Log.Info(Text);
        base.OnPressed();
    }
}

/// <summary>Wastes time in every frame, to show how the game does on a slow machine.</summary>
public sealed class FramerateSlowDown : GameComponent
{
    public int MinLoopIterations { get; set; }
    public int MaxLoopIterations { get; set; }

    /// <summary>Every frame is then as slow as the slowest; without it they are uneven.</summary>
    public bool UseConstMax { get; set; }

    protected override void Update()
    {
        var most = Math.Max(MinLoopIterations, MaxLoopIterations);
        Thread.SpinWait(UseConstMax ? most : Random.Shared.Next(MinLoopIterations, most));
    }
}

/// <summary>A match on a machine that is made slow.</summary>
public sealed class SlowMachineBench : PlayBench
{
    private const int IterationsPerStep = 10_000;

    protected override void SetUp()
    {
        Start(opponent: 0);
        var brake = Game.Scene.Add(new FramerateSlowDown());
        var rate = new Label("", TextStyles.Outlined(26));
        Game.Scene.Add(new WidgetView(new Widget { rate.At(540, 96, 200, 40, Hang.Top) }));
        Game.Scene.Add(new EachFrame(() => rate.Text = $"{Game.Clock.RealDelta * 1000:0} ms a frame"));

        Slider("Least load", 0, 30, 0, steps => brake.MinLoopIterations = (int)steps * IterationsPerStep);
        Slider("Most load", 0, 100, 0, steps => brake.MaxLoopIterations = (int)steps * IterationsPerStep);
        Switch("Always the most", false, isOn => brake.UseConstMax = isOn);
        Button("No load", () => brake.MinLoopIterations = brake.MaxLoopIterations = 0);
    }
}
