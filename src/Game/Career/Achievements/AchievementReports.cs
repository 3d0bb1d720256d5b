/*
 * Turns finished matches and gains into reports for the achievements and the story goals.
 * BookAndReport marks its match as booked while the match's delegate books the result, so gains
 * that arrive through ReportCollected in that time carry the match and add to the winnings. Gains
 * at other times carry no match. The achievements, and after them the story, hear of the match
 * itself only when the booking is over.
 */
namespace Vantaro;

/// <summary>The one place from which achievements and story goals hear of matches and gains.</summary>
public sealed class AchievementReports(Game game)
{
    /// <summary>The match whose result is being booked: what is gained meanwhile was gained in it.</summary>
    private MatchParams? booked;

    private int winnings;

    private QVStoryAchivementsController Registry => game.Achievements;

    /// <summary>Has the match's listener book the result, and reports the match with all that it has brought.</summary>
    /// <returns>What it has done for the story's next goal.</returns>
    public MissionProgress BookAndReport(TableTennisMatchController match, MatchResult result)
    {
        // Stars and level are read before the booking, which may change both.
        var starsBefore = game.Career.TotalNumberOfStars();
        var levelBefore = game.PlayerSettings.Level();
        booked = match.Params;
        winnings = 0;
        match.Params.EventsDelegate.BookResult(match, result);
        // The stars are worked out as a difference, and reported while the match is still marked,
        // so that they carry it too.
        ReportCollected(CollectionType.Stars, game.Career.TotalNumberOfStars() - starsBefore);
        booked = null;
        if (game.PlayerSettings.Level() > levelBefore)
            game.Analytics.PlayerReachedNewLevel(game.PlayerSettings.Level());

        // Other matches have been booked and their gains reported by now, but they count neither
        // as matches for achievements nor for the story.
        if (match is not { GameType: TableTennisClassic, Params.MatchType: MatchType.SinglePlayer or MatchType.MultiPlayer })
            return default;
        // The lead in the direction of the result: a loss with grade -3 gives 3, a win with grade
        // 2 gives 2. A grade whose sign contradicts the result gives 0.
        var lead = Math.Max(0, result.IsWon ? result.Grade : -result.Grade);
        ImmutableArray<WinType> winTypes = EndsTournament(match.Params) ? [WinType.Games, WinType.Tournaments] : [WinType.Games];
        Registry.UpdateAchievements(new UpdateAchievementOnMatchResultParams(match.Params, result.IsWon, lead, winTypes));
        return ReportToStory(new GameFinishedParams(match.Params, result.IsWon, winnings));
    }

    public void ReportCollected(CurrencyType currency, int amount)
    {
        // Currencies are added one for one: 10 coins and 2 diamonds make 12.
        if (booked is not null && currency != CurrencyType.QVDollars)
            winnings += Math.Max(0, amount);
        var type = currency switch
        {
            CurrencyType.Coins => CollectionType.Coins,
            CurrencyType.Diamonds => CollectionType.Tokens,
            _ => CollectionType.QVDollars,
        };
        ReportCollected(type, amount);
    }

    public void ReportCollected(CollectionType type, int amount)
    {
        // Only gains are reported, so spending never lowers a collector's score.
        if (amount > 0)
            Registry.UpdateAchievements(new UpdateAchievementResourceCollected(booked, amount, type));
    }

    public void ReportSetupFinished()
    {
        foreach (var goal in Registry.Story)
            goal.ReportSetupFinished();
    }

    /// <summary>
    /// Asked after the booking, so that the event or the cup already includes this match. A season
    /// event is looked at before the cup.
    /// </summary>
    private bool EndsTournament(MatchParams match) => match switch
    {
        { SeasonEvent: { } seasonEvent } => game.CareerStats.GetActiveEvent(seasonEvent.NamedEventId) is { IsFinished: true },
        { EventsDelegate: StageMatch { Stage: { HasSubStages: true } cup } }
            => game.Career.GetStageProgress(cup.StageId).IsOver(cup.SubStages.Length),
        _ => false,
    };

    private MissionProgress ReportToStory(GameFinishedParams finished)
    {
        // The goal is chosen before the reports, since this match may finish it; its progress
        // before and after then belongs to the same goal.
        var next = Registry.Story.FirstOrDefault(goal => goal is { IsFinished: false } and not GenericAchivement { Type: GoalType.Setup });
        var before = next?.Progress ?? 0;
        foreach (var goal in Registry.Story)
            goal.ReportGameFinished(finished);
        return next is null ? default : new(next.GetDescription(), before, next.Progress);
    }
}
