/*
 * The saved side of the career, as a tree: the career holds groups, and a group holds its
 * counters, its stages and two lists of game scores. The records carry no logic, so opening a
 * group, counting a game or starting a wait is done by the code that changes them. Every level has
 * its own numbered table, and a parent's table refers to its children as a list.
 */
namespace Vantaro.Records;

/// <summary>The ladder of opponent groups. Groups and opponents are matched to their definitions by position.</summary>
public sealed class CareerDAO : IRecord<CareerDAO>
{
    /// <summary>
    /// The order is part of the data. If a definition were inserted at index 1, the progress saved
    /// at index 1 would count for the new group and all later ones would shift by one; adding at
    /// the end keeps the old matches.
    /// </summary>
    public List<CareerGroupDAO> Groups { get; init; } = [];

    public static FieldList<CareerDAO> Fields => new()
    {
        { 1, r => r.Groups },
    };
}

public sealed class CareerGroupDAO : IRecord<CareerGroupDAO>
{
    public int PlayedGames { get; set; }
    public int WonGames { get; set; }
    public int BestWonGames { get; set; }
    public int TimesWon { get; set; }
    public long StartWaitTime { get; set; }
    public long WaitDuration { get; set; }
    public List<GameScoreDAO> Scores { get; init; } = [];
    /// <summary>
    /// A list of its own beside Scores. Copy the entries when taking over a run, because
    /// GameScoreDAO is a class and a shared entry would change in both lists.
    /// </summary>
    public List<GameScoreDAO> BestScores { get; init; } = [];
    public int Id { get; set; }

    /// <summary>The group is open.</summary>
    public bool IsActive { get; set; }

    public List<CareerGroupStageDAO> Stages { get; init; } = [];

    public static FieldList<CareerGroupDAO> Fields => new()
    {
        { 1, r => r.PlayedGames, (r, v) => r.PlayedGames = v },
        { 2, r => r.WonGames, (r, v) => r.WonGames = v },
        { 3, r => r.BestWonGames, (r, v) => r.BestWonGames = v },
        { 4, r => r.TimesWon, (r, v) => r.TimesWon = v },
        { 5, r => r.StartWaitTime, (r, v) => r.StartWaitTime = v },
        { 6, r => r.WaitDuration, (r, v) => r.WaitDuration = v },
        { 7, r => r.Scores },
        { 8, r => r.BestScores },
        { 9, r => r.Id, (r, v) => r.Id = v },
        { 10, r => r.IsActive, (r, v) => r.IsActive = v },
        { 11, r => r.Stages },
    };
}

public sealed class CareerGroupStageDAO : IRecord<CareerGroupStageDAO>
{
    public int TimesPlayed { get; set; }
    public int Stars { get; set; }

    public static FieldList<CareerGroupStageDAO> Fields => new()
    {
        { 1, r => r.TimesPlayed, (r, v) => r.TimesPlayed = v },
        { 2, r => r.Stars, (r, v) => r.Stars = v },
    };
}

/// <summary>
/// One game's result for both sides, with points and games kept apart for each player.
/// </summary>
public sealed class GameScoreDAO : IRecord<GameScoreDAO>
{
    public int Player1Pts { get; set; }
    public int Player1Games { get; set; }
    public int Player2Pts { get; set; }
    public int Player2Games { get; set; }

    public static FieldList<GameScoreDAO> Fields => new()
    {
        { 1, r => r.Player1Pts, (r, v) => r.Player1Pts = v },
        { 2, r => r.Player1Games, (r, v) => r.Player1Games = v },
        { 3, r => r.Player2Pts, (r, v) => r.Player2Pts = v },
        { 4, r => r.Player2Games, (r, v) => r.Player2Games = v },
    };
}
