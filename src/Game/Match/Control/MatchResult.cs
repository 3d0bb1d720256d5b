namespace Vantaro;

public enum MatchEnd { PlayedOut, TimeOuts, Disconnect }

/// <summary>How a match has ended, as the local player sees it.</summary>
/// <param name="IsWon">A drill has nobody to lose to: it says yes, and its listener judges the grade.</param>
/// <param name="Grade">What stars are given for: the lead in points of a classic match, the score of a drill.</param>
/// <param name="Score">For the results screen; empty where none is kept.</param>
/// <param name="End">Why it is over.</param>
public readonly record struct MatchResult(bool IsWon, int Grade = 0, string Score = "", MatchEnd End = MatchEnd.PlayedOut);

/// <summary>Whoever has started a match. It books the result at the last point, and shows it afterwards.</summary>
public interface MatchEventsDelegate
{
    void StartMatch(TableTennisMatchController match) { }

    /// <summary>Comes once, as the match is decided. Save here: the game may be closed before anything is shown.</summary>
    void BookResult(TableTennisMatchController match, MatchResult result) { }

    /// <summary>Comes once, after the last banner.</summary>
    void MatchComplete(TableTennisMatchController match, MatchResult result);
}

/// <summary>Whoever has started a match of the first generation. It hears of it once, at the last point.</summary>
public interface GameDoneListener
{
    void OnGameDone(MatchResult result);
}
