namespace Vantaro.Records;

/// <summary>The medals of each kind of tournament. Part of the format; no file or reply carries it.</summary>
public sealed class TournamentScoreDAO : IRecord<TournamentScoreDAO>
{
    public List<ScoreDAO> Participants { get; init; } = [];

    public static FieldList<TournamentScoreDAO> Fields => new()
    {
        { 1, r => r.Participants },
    };
}

public sealed class ScoreDAO : IRecord<ScoreDAO>
{
    public int TournamentType { get; set; }
    public int Gold { get; set; }
    public int Silver { get; set; }
    public int Bronze { get; set; }

    public static FieldList<ScoreDAO> Fields => new()
    {
        { 1, r => r.TournamentType, (r, v) => r.TournamentType = v },
        { 2, r => r.Gold, (r, v) => r.Gold = v },
        { 3, r => r.Silver, (r, v) => r.Silver = v },
        { 4, r => r.Bronze, (r, v) => r.Bronze = v },
    };
}
