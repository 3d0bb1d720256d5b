/*
 * Shows one skill of a character, with a possible gain laid over it. Init binds the row to a
 * character and skill and can be called again to rebind it. SetGainFill then moves only the gain
 * and the number; the base fill stays as Init left it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Vantaro;

/// <summary>A row with a skill's name, bar and value. A gain shows in bright green behind the present value.</summary>
public sealed class SkillLevelDisplay : Row
{
    private const float LeastFill = 0.05f;

    private readonly Label nameLabel = new("", TextStyles.Body(22), Align.Start);
    private readonly Label countLabel = new("", TextStyles.Display(26), Align.End);
    private float shownValue;

    public SkillLevelDisplay(SkillProvider character, SkillType skillType) : base(12)
    {
        this.With(nameLabel.Sized(100, 0), Bar.Sized(0, 16).Growing(), countLabel.Sized(64, 0));
        Init(character, skillType);
    }

    public SkillProvider Character { get; private set; }
    public SkillType SkillType { get; private set; }
    public Bar Bar { get; } = new(Boxes.BlueFill);

    [MemberNotNull(nameof(Character))]
    public void Init(SkillProvider character, SkillType skillType)
    {
        Character = character;
        SkillType = skillType;
        nameLabel.Text = character.SkillConfig.GetSkillDescrption(skillType)?.Name ?? skillType.ToString();
        Bar.Fill = FillWith(0);
        Bar.Gain = 0;
        // NaN equals nothing, not even itself, so the next ShowCount writes the text even if the
        // new skill has the old one's value.
        shownValue = float.NaN;
        ShowCount(0);
    }

    /// <summary>May be called in every frame.</summary>
    public void SetGainFill(float gain)
    {
        Bar.Gain = FillWith(gain);
        ShowCount(gain);
    }

    /// <summary>
    /// Maps progress 0 to 1 onto 0.05 to 1, so an empty skill still shows a stub: progress 0.5
    /// fills 0.525.
    /// </summary>
    private float FillWith(float gain) => MathEx.Lerp(LeastFill, 1, Character.GetFillProgress(SkillType, gain));

    private void ShowCount(float gain)
    {
        var value = Character.GetSkillValue(SkillType) + gain;
        if (value == shownValue)
            return;
        shownValue = value;
        countLabel.Text = Character.GetSkillValueCountString(SkillType, gain);
    }
}
