namespace Vantaro;

/// <summary>One skill of two players: its name, and two bars that grow outwards from it. It is as wide as its area.</summary>
public sealed class SkillDifferenceDisplay : Row
{
    private const float FillSpeed = 5;
    private const float BarHeight = 24;
    private static readonly BoxStyle Track = Boxes.Track.Lined(Color.White.Faded(0.16f), 1.5f);

    private readonly Label skillName = new("", TextStyles.Outlined(28));
    private float leftFillValue;
    private float rightFillValue;
    private bool canStartFilling;

    public SkillDifferenceDisplay() : base(gap: 8)
        => this.With(LeftBar.Sized(BarHeight).Growing(), skillName.Sized(96, 36), RightBar.Sized(BarHeight).Growing());

    public Bar LeftBar { get; } = new() { IsReversed = true, TrackStyle = Track };
    public Bar RightBar { get; } = new() { TrackStyle = Track };

    /// <summary>Empties the bars. Without <paramref name="canFill"/> they wait for <see cref="StartFilling"/>.</summary>
    public void Init(SkillType skill, SkillComparison skills, bool canFill = true)
    {
        skillName.Text = skill.ToString();
        (leftFillValue, rightFillValue) = (skills.Fill(skill, skills.Left), skills.Fill(skill, skills.Right));
        (LeftBar.FillStyle, RightBar.FillStyle) = (StyleFor(skills.Lead(skill)), StyleFor(-skills.Lead(skill)));
        (LeftBar.Fill, RightBar.Fill, canStartFilling) = (0, 0, canFill);
    }

    public void StartFilling() => canStartFilling = true;

    protected override void Update(float seconds)
    {
        if (!canStartFilling)
            return;
        LeftBar.Fill = MathEx.Lerp(LeftBar.Fill, leftFillValue, FillSpeed * seconds);
        RightBar.Fill = MathEx.Lerp(RightBar.Fill, rightFillValue, FillSpeed * seconds);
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
