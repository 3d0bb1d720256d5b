/*
 * Mirrors the state of PlayerTraining by asking it every frame instead of listening for its event.
 * The question isn't free of effects: reading the time left can pull back a finish time that lies
 * too far ahead and save the profile.
 */
namespace Vantaro;

/// <summary>Whether a timed training runs, and for how long.</summary>
public sealed class TrainingTimer : Box
{
    private readonly PlayerTraining training;
    private readonly Label title = new("", TextStyles.Display(26), Align.Start);
    private readonly Label timer = new("", TextStyles.Display(30), Align.End);
    private readonly CountdownText countdown = new();

    public TrainingTimer(PlayerTraining training) : base(Boxes.Well)
    {
        this.training = training;
        Add(new Row(12) { new Sprite("clock").Sized(32), title.Growing(), timer.Sized(160, 0) }.Padded(20, 0));
        UpdateTimer();
    }

    protected override void Update(float seconds) => UpdateTimer();

    private void UpdateTimer()
    {
        var isRunning = !training.IsTrainingFinished;
        title.Text = isRunning ? "Active Training" : "No Active Training";
        timer.Text = countdown.For(training.TimeTillTrainingFinished);
        Style = isRunning ? Boxes.Yours : Boxes.Well;
        // The first child is the row added in the constructor.
        Children[0].Color = isRunning ? Color.White : Palette.Quiet;
    }
}
