/*
 * Describes a career with its flag and name, and nests a record with the results of each stage.
 * The stages are reached through the list, and their order is that of the list, since a stage has
 * no number of its own.
 */
namespace Vantaro.Records;

/// <summary>A career as a list of named stages. Part of the format; no file or reply carries it.</summary>
public sealed class CarrerDAO : IRecord<CarrerDAO>
{
    public List<CarrerStageDAO> Stages { get; init; } = [];
    public int Flag { get; set; }
    public string? Name { get; set; }

    public static FieldList<CarrerDAO> Fields => new()
    {
        { 1, r => r.Stages },
        { 2, r => r.Flag, (r, v) => r.Flag = v },
        { 3, r => r.Name, (r, v) => r.Name = v },
    };
}

/// <summary>
/// Its field numbers are counted apart from those of CarrerDAO, so 1 is the name here and the stage
/// list there.
/// </summary>
public sealed class CarrerStageDAO : IRecord<CarrerStageDAO>
{
    public string? Name { get; set; }
    public int Stars { get; set; }
    public int BestScore { get; set; }
    public int TimesPlayed { get; set; }

    public static FieldList<CarrerStageDAO> Fields => new()
    {
        { 1, r => r.Name, (r, v) => r.Name = v },
        { 2, r => r.Stars, (r, v) => r.Stars = v },
        { 3, r => r.BestScore, (r, v) => r.BestScore = v },
        { 4, r => r.TimesPlayed, (r, v) => r.TimesPlayed = v },
    };
}
