namespace Vantaro;

/// <summary>One skill of two players. The better one's bar is green and the other's red; equals are both yellow.</summary>
public sealed class SkillDifferenceDisplay : VersusRow
{
    /// <summary>Empties the bars. Without <paramref name="canFill"/> they wait for <see cref="VersusRow.StartFilling"/>.</summary>
    public void Init(SkillType skill, SkillComparison skills, bool canFill = true)
    {
        Aim(skill.ToString(), skills.Fill(skill, skills.Left), skills.Fill(skill, skills.Right));
        NameIcon.SpriteName = skill.SpriteName;
        NameIcon.IsVisible = true;
        (LeftBar.FillStyle, RightBar.FillStyle) = (StyleFor(skills.Lead(skill)), StyleFor(-skills.Lead(skill)));
        if (canFill)
            StartFilling();
    }

    private static BoxStyle StyleFor(float lead) => lead switch
    {
        > 0 => Boxes.GreenFill,
        < 0 => Boxes.RedFill,
        _ => Boxes.GoldFill,
    };
}

/// <summary>A row for each skill that is shown. The rows share its height.</summary>
public sealed class SkillTable() : Column(gap: 0)
{
    public ImmutableArray<SkillDifferenceDisplay> Rows { get; private set; } = [];

    public void Show(SkillProvider left, SkillProvider right) => Show(new SkillComparison(left, right), canFill: true);

    public void Show(SkillComparison skills, bool canFill)
    {
        Clear();
        foreach (var skill in skills.Left.DisplaySkills)
        {
            var row = new SkillDifferenceDisplay().Growing();
            row.Init(skill, skills, canFill);
            Add(row);
        }
        Rows = [.. Children.Cast<SkillDifferenceDisplay>()];
    }
}
