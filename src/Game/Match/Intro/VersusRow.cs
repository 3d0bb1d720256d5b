/*
 * Animates a pair of bars towards targets that a subclass sets. Aim stores the targets and empties
 * the bars, StartFilling lets them go, and Update then moves them frame by frame. Aim has to come
 * first, because it also stops the filling.
 */
namespace Vantaro;

/// <summary>A name, and two bars that grow outwards from it. It is as wide as its area.</summary>
public abstract class VersusRow : Row
{
    private const float FillSpeed = 5;
    private const float BarHeight = 24;
    private static readonly BoxStyle Track = Boxes.Track.Lined(Color.White.Faded(0.16f), 1.5f);

    private float leftFillValue;
    private float rightFillValue;
    private bool isFilling;

    protected VersusRow() : base(gap: 8)
    {
        var middle = new Row(6) { NameIcon, NameLabel }.Sized(112, 36);
        this.With(LeftBar.Sized(BarHeight).Growing(), middle, RightBar.Sized(BarHeight).Growing());
    }

    /// <summary>
    /// Reversed, so that it grows leftwards from the name.
    /// </summary>
    public Bar LeftBar { get; } = new() { IsReversed = true, TrackStyle = Track };
    public Bar RightBar { get; } = new() { TrackStyle = Track };

    protected Label NameLabel { get; } = new("", TextStyles.Outlined(28));
    protected Sprite NameIcon { get; } = new Sprite().Sized(28).Hidden();

    public void StartFilling() => isFilling = true;

    /// <summary>Empties the bars, which then wait for <see cref="StartFilling"/>.</summary>
    protected void Aim(string name, float leftFill, float rightFill)
    {
        NameLabel.Text = name;
        leftFillValue = leftFill;
        rightFillValue = rightFill;
        LeftBar.Fill = 0;
        RightBar.Fill = 0;
        isFilling = false;
    }

    protected override void Update(float seconds)
    {
        if (!isFilling)
            return;
        // Covers a share of the remaining gap, so the bar starts fast and slows down. With a
        // target of 0.8 and frames of 0.02 s the share is 0.1, and the fill goes 0, 0.08, 0.152.
        LeftBar.Fill = MathEx.Lerp(LeftBar.Fill, leftFillValue, FillSpeed * seconds);
        RightBar.Fill = MathEx.Lerp(RightBar.Fill, rightFillValue, FillSpeed * seconds);
    }
}
