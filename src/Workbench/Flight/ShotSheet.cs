/*
 * Shows a ShotRange's shot from the side and from above, with text for its choice, launch and
 * stages. Build lays out the widgets, while Refresh fills the labels from the range's Shot, Plan
 * and ball. OnEnable subscribes Refresh to OnPlanned and OnDisable takes it off again, so the
 * range holds no handler of a disabled sheet.
 */
namespace Vantaro.Workbench;

/// <summary>The two views of a shot, with its figures and its stages above them.</summary>
public sealed class ShotSheet(ShotRange range) : UiComponent(UiDepth.Screen)
{
    private readonly Label choice = new("", TextStyles.Body(20), Align.Start);
    private readonly Label launch = new("", TextStyles.Body(20), Align.Start);
    private readonly Row stages = new(28, Align.Start);

    protected override Widget Build() => new Widget
    {
        new Drawing((canvas, area) => canvas.Fill(area, Palette.Night)),
        new Box(Boxes.Glass).At(16, 16, 1248, 352)
            .With(new ShotSideView(range), Heading("FROM THE SIDE"), Line(choice, 0), Line(launch, 1)),
        new Box(Boxes.Glass).At(16, 380, 1248, 324).With(new ShotTopView(range), Heading("FROM ABOVE"), Line(stages, 0)),
    };

    protected override void OnEnable()
    {
        range.OnPlanned += Refresh;
        // Plans made while the sheet was disabled did not reach it, so the text is brought up to
        // date at once.
        Refresh();
    }

    protected override void OnDisable() => range.OnPlanned -= Refresh;

    private static Label Heading(string text)
        => new Label(text, TextStyles.Display(22).Colored(Palette.Quiet), Align.Start).At(20, 12, 180, 28, Hang.TopLeft);

    private static Widget Line(Widget content, int number) => content.At(500, 12 + 26 * number, 728, 28, Hang.TopLeft);

    private void Refresh()
    {
        var (shot, plan) = (range.Shot, range.Plan);
        var landing = plan.CanLandIn ? $"in from {plan.Speeds.Min:0.00} to {plan.Speeds.Max:0.00} m/s" : "[FF5A5A]no speed lands in[-]";
        choice.Text = $"Aim {shot.Aim.X:0.00} m  ·  height {shot.HeightAboveNet:0.00} m"
            + $"  ·  spin {shot.Spin:0}  ·  strength {shot.Strength:0.00}";
        launch.Text = $"Launched at {shot.Angle:0.0}° with {plan.Simulation.StartParams.Velocity.Length():0.00} m/s  ·  {landing}";

        stages.Clear();
        foreach (var stage in range.Ball.FlightSequence.Stages)
        {
            // The count before the add is this stage's index, so the label takes the colour of the
            // same stage's path in the views.
            var style = TextStyles.Display(20).Colored(ShotView.StageColor(stages.Children.Count));
            stages.Add(new Label($"{stage.HitObjectTag} at {stage.EndTime:0.00} s", style));
        }
    }
}
