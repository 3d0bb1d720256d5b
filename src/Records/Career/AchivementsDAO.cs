/*
 * Wraps a list of achievements, each with its name and its step counts; the gameplay achievements
 * have a separate record, GameplayAchievementsDAO.
 */
namespace Vantaro.Records;

/// <summary>The steps done in the story achievements.</summary>
public sealed class AchivementsDAO : IRecord<AchivementsDAO>
{
    public List<AchivementDAO> Achivements { get; init; } = [];

    public static FieldList<AchivementsDAO> Fields => new()
    {
        { 1, r => r.Achivements },
    };
}

public sealed class AchivementDAO : IRecord<AchivementDAO>
{
    /// <summary>
    /// The counts of steps completed, reported and synchronised are stored side by side and none is
    /// derived from another, so code that moves one must see to the others.
    /// </summary>
    public int NumStepsCompleted { get; set; }
    public int NumStepsReported { get; set; }
    public string? Name { get; set; }
    public int NumStepsSync { get; set; }

    public static FieldList<AchivementDAO> Fields => new()
    {
        { 1, r => r.NumStepsCompleted, (r, v) => r.NumStepsCompleted = v },
        { 2, r => r.NumStepsReported, (r, v) => r.NumStepsReported = v },
        { 3, r => r.Name, (r, v) => r.Name = v },
        { 4, r => r.NumStepsSync, (r, v) => r.NumStepsSync = v },
    };
}
