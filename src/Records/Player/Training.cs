/*
 * Describes a boost by a kind, an index within that kind and an amount; StatIndex means nothing
 * without TrainingType.
 */
namespace Vantaro.Records;

/// <summary>One boost of the running training.</summary>
public sealed class Training : IRecord<Training>
{
    public TrainingType TrainingType { get; set; }
    public int StatIndex { get; set; }
    public float StatVal { get; set; }

    public static FieldList<Training> Fields => new()
    {
        { 1, r => r.TrainingType, (r, v) => r.TrainingType = v },
        { 2, r => r.StatIndex, (r, v) => r.StatIndex = v },
        { 3, r => r.StatVal, (r, v) => r.StatVal = v },
    };
}

public enum TrainingType
{
    /// <summary>
    /// A new Training starts as this, because 0 is the enum's default.
    /// </summary>
    Attribute = 0,
    Skill = 1,
}
