namespace Vantaro.Workbench;

/// <summary>The two views of a shot, and its figures beside them.</summary>
public sealed class ShotSheet(ShotRange range) : UiComponent(UiDepth.Screen)
{
    private readonly Label figures = new("", TextStyles.Body(20), Align.Start) { VerticalAlign = Align.Start };
    private readonly Column stages = new(4, Align.Start);

    protected override Widget Build() => new Widget
    {
        new Drawing((canvas, area) => canvas.Fill(area, Palette.Night)),
        new Box(Boxes.Glass).At(16, 16, 1016, 352).With(new ShotSideView(range), Heading("FROM THE SIDE")),
        new Box(Boxes.Glass).At(16, 380, 1016, 324).With(new ShotTopView(range), Heading("FROM ABOVE")),
        new Box(Boxes.Glass).At(1044, 16, 220, 528).With(Heading("SHOT"), figures.At(20, 56, 184, 432, Hang.TopLeft)),
        new Box(Boxes.Glass).At(1044, 556, 220, 148).With(Heading("STAGES"), stages.At(20, 42, 184, 100, Hang.TopLeft)),
    };

    protected override void OnEnable()
    {
        range.OnPlanned += Refresh;
        Refresh();
    }

    protected override void OnDisable() => range.OnPlanned -= Refresh;

    private static Label Heading(string text)
        => new Label(text, TextStyles.Display(22).Colored(Palette.Quiet), Align.Start).At(20, 12, 180, 28, Hang.TopLeft);

    private void Refresh()
    {
        var (shot, plan) = (range.Shot, range.Plan);
        figures.Text = $"""
            Aim  {shot.Aim.X:0.00} m
            Height  {shot.HeightAboveNet:0.00} m
            Spin  {shot.Spin:0} turns/s
            Strength  {shot.Strength:0.00}

            Angle  {shot.Angle:0.0}°
            Speed  {plan.Simulation.StartParams.Velocity.Length():0.00} m/s

            {(plan.CanLandIn ? $"Lands in from\n{plan.Speeds.Min:0.00} to {plan.Speeds.Max:0.00} m/s" : "[FF5A5A]No speed lands in[-]")}
            """;

        stages.Clear();
        foreach (var stage in range.Ball.FlightSequence.Stages)
        {
            var style = TextStyles.Display(20).Colored(ShotView.StageColor(stages.Children.Count));
            stages.Add(new Label($"{stage.HitObjectTag} at {stage.EndTime:0.00} s", style, Align.Start));
        }
    }
}
