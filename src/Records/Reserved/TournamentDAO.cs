/*
 * Describes a tournament by its participants, type and stage, along with the names shown for its
 * rounds. The participants are the same records that a league table uses.
 */
namespace Vantaro.Records;

/// <summary>A knock-out tournament. Part of the format; no file or reply carries it.</summary>
public sealed class TournamentDAO : IRecord<TournamentDAO>
{
    public List<LeagueMemberDAO> Participants { get; init; } = [];
    public int MachesPlayed { get; set; }
    public int TournamentType { get; set; }
    /// <summary>
    /// Text, like the names below it, and not an index into Participants: nothing here ties the
    /// stage to the match count.
    /// </summary>
    public string? Stage { get; set; }
    public string? SemiName { get; set; }
    public string? QuarterName { get; set; }
    public string? TirdPlaceName { get; set; }
    public string? FinalsName { get; set; }
    public string? ButtonName { get; set; }

    /// <summary>
    /// Numbers are unique within this table only; the participants bring their own.
    /// </summary>
    public static FieldList<TournamentDAO> Fields => new()
    {
        { 1, r => r.Participants },
        { 2, r => r.MachesPlayed, (r, v) => r.MachesPlayed = v },
        { 3, r => r.TournamentType, (r, v) => r.TournamentType = v },
        { 4, r => r.Stage, (r, v) => r.Stage = v },
        { 5, r => r.SemiName, (r, v) => r.SemiName = v },
        { 6, r => r.QuarterName, (r, v) => r.QuarterName = v },
        { 7, r => r.TirdPlaceName, (r, v) => r.TirdPlaceName = v },
        { 8, r => r.FinalsName, (r, v) => r.FinalsName = v },
        { 9, r => r.ButtonName, (r, v) => r.ButtonName = v },
    };
}
