/*
 * Describes a league by its level, times and match count, with its members as nested records. The
 * table holds no ranking of its own: the wins, points and previous rank are kept in each member.
 */
namespace Vantaro.Records;

/// <summary>A league table. Part of the format; no file or reply carries it.</summary>
public sealed class LeagueDAO : IRecord<LeagueDAO>
{
    /// <summary>
    /// The field table has only a getter for it, so reading can't swap the list but has to fill
    /// this one, which therefore must not be null.
    /// </summary>
    public List<LeagueMemberDAO> Participants { get; init; } = [];
    public int MachesPlayed { get; set; }
    public long NextMatchActiveTime { get; set; }
    public long CreationTime { get; set; }
    public int LeagueLevel { get; set; }

    public static FieldList<LeagueDAO> Fields => new()
    {
        { 1, r => r.Participants },
        { 2, r => r.MachesPlayed, (r, v) => r.MachesPlayed = v },
        { 3, r => r.NextMatchActiveTime, (r, v) => r.NextMatchActiveTime = v },
        { 4, r => r.CreationTime, (r, v) => r.CreationTime = v },
        { 5, r => r.LeagueLevel, (r, v) => r.LeagueLevel = v },
    };
}

/// <summary>
/// TournamentDAO stores its participants as this type too, so a changed field number here alters
/// both formats.
/// </summary>
public sealed class LeagueMemberDAO : IRecord<LeagueMemberDAO>
{
    public string? Name { get; set; }
    public bool IsHuman { get; set; }
    public int Flag { get; set; }
    public int Wins { get; set; }
    public int Points { get; set; }
    public int Difficulty { get; set; }
    public int PrevRank { get; set; }

    public static FieldList<LeagueMemberDAO> Fields => new()
    {
        { 1, r => r.Name, (r, v) => r.Name = v },
        { 2, r => r.IsHuman, (r, v) => r.IsHuman = v },
        { 3, r => r.Flag, (r, v) => r.Flag = v },
        { 4, r => r.Wins, (r, v) => r.Wins = v },
        { 5, r => r.Points, (r, v) => r.Points = v },
        { 6, r => r.Difficulty, (r, v) => r.Difficulty = v },
        { 7, r => r.PrevRank, (r, v) => r.PrevRank = v },
    };
}
