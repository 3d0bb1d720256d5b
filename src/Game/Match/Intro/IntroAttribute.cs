namespace Vantaro;

/// <summary>Any two values as bars that grow outwards from a name. The larger value fills its bar, unless both are small.</summary>
public sealed class IntroAttribute : VersusRow
{
    private const float LeastFullSpeed = 2;
    private const float LeastFullSkill = 10;

    public void ShowForSkill(SkillType skill, SkillProvider left, SkillProvider right, float duration)
    {
        var leastFull = skill == SkillType.速度 ? LeastFullSpeed : LeastFullSkill;
        ShowForFloat(skill.ToString(), left.GetSkillValue(skill), right.GetSkillValue(skill), leastFull, duration);
    }

    /// <param name="leastFull">No smaller value fills a bar.</param>
    /// <param name="duration">Of the name's entrance.</param>
    public void ShowForFloat(string name, float left, float right, float leastFull, float duration)
    {
        var full = MathF.Max(leastFull, MathF.Max(left, right));
        Aim(name, left / full, right / full);
        (LeftBar.FillStyle, RightBar.FillStyle) = left < right ? (Boxes.RedFill, Boxes.GreenFill) : (Boxes.GreenFill, Boxes.RedFill);
        NameLabel.Alpha = 0;
        NameLabel.Animate(nameof(ShowForFloat), duration,
            share => (NameLabel.Alpha, NameLabel.Stretch) = (share, new Vector2(1, 2 - share)));
        StartFilling();
    }
}
