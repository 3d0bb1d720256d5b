namespace Vantaro;

/// <summary>A card of 202 x 100 with the whole level of one of the player's skills, and the way to the next.</summary>
public sealed class SkillInfo : Card
{
    private readonly SkillProvider skills;
    private readonly SkillType skillType;
    private readonly Label level = new("", TextStyles.Display(30).Colored(Palette.Yellow), Align.End);
    private int shownLevel = -1;

    public SkillInfo(Game game, SkillType skillType, Action<SkillType> onSelectTraining) : base(() => onSelectTraining(skillType))
    {
        skills = game.Stats;
        this.skillType = skillType;
        this.With(
            new Label(skillType.ToString(), TextStyles.Display(26), Align.Start).At(18, 18, 110, 38),
            level.At(132, 18, 52, 38),
            TrainingSlider.At(18, 69, 166, 12));
        Refresh();
    }

    public Bar TrainingSlider { get; } = new();

    protected override void Update(float seconds)
    {
        base.Update(seconds);
        Refresh();
    }

    private void Refresh()
    {
        var value = skills.GetSkillValue(skillType);
        TrainingSlider.Fill = value % 1;
        if (shownLevel == (int)value)
            return;
        shownLevel = (int)value;
        level.Text = $"{shownLevel}";
    }
}
