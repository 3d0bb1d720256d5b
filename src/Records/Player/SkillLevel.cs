namespace Vantaro.Records;

/// <summary>The points that a player has gathered in one skill or attribute.</summary>
public sealed class SkillLevel : IRecord<SkillLevel>
{
    public SavedSkillType Type { get; set; }
    public float Level { get; set; }

    /// <summary>The index of the skill or attribute, and the key of this entry in its list.</summary>
    public int SkillTypeInt { get; set; }

    public static FieldList<SkillLevel> Fields => new()
    {
        { 1, r => r.Type, (r, v) => r.Type = v },
        { 2, r => r.Level, (r, v) => r.Level = v },
        { 3, r => r.SkillTypeInt, (r, v) => r.SkillTypeInt = v },
    };
}

/// <summary>Part of the file format only. Its numbers are not those of the skills in play: never cast one to the other.</summary>
public enum SavedSkillType
{
    Serve = 0,
    Defence = 1,
    Setup = 2,
    Attack = 3,
}
