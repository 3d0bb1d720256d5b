namespace Vantaro;

/// <summary>A character with experience and skills of its own, unlike the opponents of the <see cref="PlayerDB"/>.</summary>
public sealed record GameCharacter(string Name, int Flag, long Experience, int Level, ImmutableArray<GameCharacter.SkillData> Skills)
{
    public readonly record struct SkillData(int SkillId, float SkillLevel);
}

/// <summary>What each <see cref="GameCharacter"/> starts with.</summary>
public sealed record GameCharactersDB(ImmutableArray<GameCharactersDB.CharacterDefinition> Characters)
{
    public sealed record CharacterDefinition(string Name, int Flag, ImmutableArray<Skill> Skills);

    public readonly record struct Skill(SkillType SkillType, float StartSkill);
}
