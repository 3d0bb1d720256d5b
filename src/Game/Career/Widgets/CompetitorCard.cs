namespace Vantaro;

/// <summary>A player's name, flag and skills. A level is green where it is above the opponent's and red where it is below.</summary>
public sealed class CompetitorCard : Panel
{
    private readonly Label nameLabel = new("", TextStyles.Display(32), Align.Start) { ObeysMarks = false };
    private readonly Sprite flagSprite = new Sprite().Sized(45, 30);
    private readonly Column stats = new(12, Align.Start);

    public CompetitorCard() : base(26)
        => this.Padded(22, 18).Add(new Column(14) { new Row(12) { flagSprite, nameLabel.Growing() }.Sized(0, 44), stats.Growing() });

    public void Init(string name, int flag, SkillProvider skillProvider, SkillProvider opponentSkillProvider)
    {
        nameLabel.Text = name;
        flagSprite.SpriteName = GameConstants.CountryForFlag(flag).SpriteName;
        stats.Clear();
        foreach (var skill in skillProvider.DisplaySkills)
            stats.Add(SkillRow(skill, skillProvider.GetSkillValue(skill), opponentSkillProvider.GetSkillValue(skill)).Growing());
    }

    private static StatsLabel SkillRow(SkillType skill, float value, float opponentValue)
    {
        // Rackets and shoes have no levels: the best are a full bar.
        var level = skill is SkillType.球拍 or SkillType.速度 ? 0 : (int)MathF.Floor(value);
        var color = value > opponentValue ? Palette.Green : value < opponentValue ? Palette.Red : Color.White;
        return new StatsLabel
        {
            Icon = { SpriteName = skill.SpriteName, IsVisible = true },
            NameLabel = { Text = $"{skill}: " },
            ValueLabel = { Text = $"{level}", Style = TextStyles.Display(32).Colored(color) },
            SkillProgress = { Fill = value - level },
        };
    }
}
