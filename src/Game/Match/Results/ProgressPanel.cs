namespace Vantaro;

/// <summary>A bar with a title and a gold note: the player's level, or a mission.</summary>
public sealed class ProgressPanel : Box
{
    public ProgressPanel(BoxStyle fill) : base(Boxes.Glass.Rounded(24))
    {
        Bar = new Bar(fill);
        this.With(Title.At(22, 10, 250, 34), Note.At(276, 10, 110, 34), Bar.At(22, 48, 364, 24));
    }

    public Label Title { get; } = new("", TextStyles.Display(26), Align.Start);
    public Label Note { get; } = new("", TextStyles.Display(24).Colored(Palette.Yellow), Align.End);
    public Bar Bar { get; }

    public void Fill(string title, string note, float share)
    {
        StopTweens();
        Bar.StopTweens();
        Title.Text = title;
        Note.Text = note;
        Bar.Fill = share;
        Alpha = 1;
        Scale = 1;
    }
}
