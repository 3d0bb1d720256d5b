namespace Vantaro;

/// <summary>A name, a number, and a bar for the way to the next number. Its owner fills them.</summary>
public sealed class StatsLabel : Row
{
    public StatsLabel() : base(gap: 8)
        => this.With(Icon, NameLabel.Sized(68, 0), ValueLabel.Sized(42, 0), SkillProgress.Sized(0, 14).Growing()).Sized(0, 40);

    public Sprite Icon { get; } = new Sprite().Sized(28).Hidden();
    public Label NameLabel { get; } = new("", TextStyles.Display(25).Colored(Palette.Pale), Align.Start);
    public Label ValueLabel { get; } = new("", TextStyles.Display(32));
    public Bar SkillProgress { get; } = new(Boxes.BlueFill);
}
