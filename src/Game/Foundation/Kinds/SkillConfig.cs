using static Vantaro.SkillType;

namespace Vantaro;

/// <summary>A skill's name, and the skills of which it is the mean, if any.</summary>
public sealed record SkillDescription(string Name, params ImmutableArray<SkillType> CompositeList)
{
    public bool IsComposite => !CompositeList.IsDefaultOrEmpty;
}

/// <summary>How the skills hang together, and which of them screens show, in their order.</summary>
public sealed record SkillConfig(FrozenDictionary<SkillType, SkillDescription> Config, ImmutableArray<SkillType> DisplaySkills)
{
    /// <summary>Attack is trained as one skill, and every stroke follows it.</summary>
    public static SkillConfig OriginalPlayerConfig { get; } = new(
        new Dictionary<SkillType, SkillDescription>
        {
            [进攻] = new("Attack"),
            [上旋] = new("Topspin", 进攻),
            [下旋] = new("Backspin", 进攻),
            [发球] = new("Serve", 进攻),
            [防守] = new("Defense"),
            [球拍] = new("Racket"),
            [速度] = new("Speed"),
        }.ToFrozenDictionary(),
        [进攻, 防守, 球拍, 速度]);

    /// <summary>The strokes are trained one by one, and attack is their mean.</summary>
    public static SkillConfig ExtendedPlayerConfig { get; } = new(
        new Dictionary<SkillType, SkillDescription>
        {
            [进攻] = new("Attack", 上旋, 下旋, 发球),
            [上旋] = new("上旋"),
            [下旋] = new("下旋"),
            [发球] = new("发球"),
            [防守] = new("防守"),
            [球拍] = new("球拍"),
            [速度] = new("速度"),
        }.ToFrozenDictionary(),
        [上旋, 下旋, 发球, 防守, 球拍, 速度]);

    public SkillDescription? GetSkillDescrption(SkillType skill) => Config.GetValueOrDefault(skill);

    /// <summary>What a skill is good for, in the player's words; empty for those that need no explaining.</summary>
    public static string DescriptionForSkillType(SkillType skill) => skill switch
    {
        进攻 => "Attack Skill - harder for your opponent to return your ball!",
        防守 => "Defense Skill - easier for you to return the opponents ball!",
        _ => "",
    };
}
