namespace Vantaro;

/// <summary>A level's number and name, and the bar that leads to the next.</summary>
public sealed class LevelStrip : Row
{
    private const float FillSeconds = 0.6f;

    private readonly Pill number = new Pill("", "", 32) { Style = Boxes.Violet.Rounded(10) };
    private readonly Label name = new("", TextStyles.Body());
    private readonly Bar bar = new Bar(Boxes.GoldFill).Sized(0, 16).Growing();
    private LevelProgressInfo shown;

    public LevelStrip() : base(12) => this.With(number, name, bar);

    public void Show(LevelProgressInfo level)
    {
        shown = level;
        number.Label.Text = LevelProgressInfo.Caption(level.LevelIndex);
        name.Text = level.LevelName;
        bar.StopTweens();
        bar.Fill = level.Fraction;
    }

    /// <summary>Stops at the bar's end: a new level has a screen of its own.</summary>
    public void FillTo(LevelProgressInfo level) => bar.FillTo(Math.Min(level.LevelProgress - shown.LevelIndex, 1), FillSeconds);
}
