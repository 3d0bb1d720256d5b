namespace Vantaro;

/// <summary>The listener of lessons that are no stage of the career: they pay nothing, and end in the menu.</summary>
public sealed class FreeLessons : MatchEventsDelegate
{
    public void MatchComplete(TableTennisMatchController match, MatchResult result) => match.Leave();
}
