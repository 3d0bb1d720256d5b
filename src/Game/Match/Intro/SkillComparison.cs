namespace Vantaro;

/// <summary>Two players' skills side by side, as they count in their match.</summary>
/// <param name="Online">Without it all skills count as they are.</param>
public sealed record SkillComparison(SkillProvider Left, SkillProvider Right, OnlineSkillScale? Online = null)
{
    /// <summary>Beginners' skills are drawn on at least this range, so that a small lead looks small.</summary>
    private static readonly FloatRange LeastRange = new(-0.7f, 3);

    private static readonly FloatRange Fills = new(0.1f, 0.9f);

    public float GetScaledSkillValue(SkillType skill, SkillProvider provider)
        => Online?.Scale(skill, provider.GetSkillValue(skill)) ?? provider.GetSkillValue(skill);

    /// <summary>Above 0 where the left player is the better one.</summary>
    public float Lead(SkillType skill) => GetScaledSkillValue(skill, Left) - GetScaledSkillValue(skill, Right);

    /// <summary>How much of its bar one side's skill fills. Trained skills share one scale, equipment has its own.</summary>
    public float Fill(SkillType skill, SkillProvider provider)
        => Fills.Lerp(RangeOf(skill).InverseLerp(GetScaledSkillValue(skill, provider)));

    private static bool IsEquipment(SkillType skill) => skill is SkillType.球拍 or SkillType.速度;

    private FloatRange RangeOf(SkillType skill)
    {
        if (IsEquipment(skill))
            return new(0, 1);
        float[] values =
        [
            LeastRange.Min,
            LeastRange.Max,
            .. Left.DisplaySkills.Append(skill)
                .Where(each => !IsEquipment(each))
                .SelectMany(each => new[] { GetScaledSkillValue(each, Left), GetScaledSkillValue(each, Right) }),
        ];
        return new(values.Min(), values.Max());
    }
}

/// <summary>An online match lets only a part of skills and equipment count.</summary>
public sealed record OnlineSkillScale(MatchParams SetUp, RoomInfo? Room, StoreItemsConfig Catalogue)
{
    public float Scale(SkillType skill, float value) => skill switch
    {
        SkillType.速度 => Room?.BlendShoe(Catalogue.FirstOfType(ItemType.Shoe).NormalizedVisualSpeed, value) ?? value,
        SkillType.球拍 => Room?.BlendRacket(Catalogue.FirstOfType(ItemType.Racket).NormalizedVisualSpeed, value) ?? value,
        _ => SetUp.SkillPointsOffset + value * SetUp.SkillPointsScale,
    };
}
