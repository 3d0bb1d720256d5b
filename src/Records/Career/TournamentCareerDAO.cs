/*
 * Two kinds of data live here: lasting statistics in two lists, and the one interval in play with
 * its events. The interval owns its events, and an event may carry a performance record of the
 * same type as those in the lasting list. Nothing here moves a result from the interval to the
 * statistics, so the code that ends an event must do that.
 */
namespace Vantaro.Records;

/// <summary>The season interval being played, and the statistics of all tournaments.</summary>
public sealed class TournamentCareerDAO : IRecord<TournamentCareerDAO>
{
    public List<GenericEventStats> GenericTournamentStats { get; init; } = [];
    public List<NamedEventPerformance> NamedTournamentPerformances { get; init; } = [];
    /// <summary>
    /// Null when no interval is stored. Replacing it also drops its CurrentEvents, with their flags
    /// and stages won.
    /// </summary>
    public ActiveInterval? ActiveSeasonInterval { get; set; }

    public static FieldList<TournamentCareerDAO> Fields => new()
    {
        { 1, r => r.GenericTournamentStats },
        { 2, r => r.NamedTournamentPerformances },
        { 3, r => r.ActiveSeasonInterval, (r, v) => r.ActiveSeasonInterval = v },
    };

    /// <summary>Counts over all events that share one definition.</summary>
    public sealed class GenericEventStats : IRecord<GenericEventStats>
    {
        public int EventId { get; set; }
        /// <summary>
        /// Stored, not computed from wins and losses, so code that records a game must keep the
        /// three counts in step.
        /// </summary>
        public int TimesPlayed { get; set; }
        public int NumberOfWins { get; set; }
        public int NumberOfLosses { get; set; }

        public static FieldList<GenericEventStats> Fields => new()
        {
            { 1, r => r.EventId, (r, v) => r.EventId = v },
            { 2, r => r.TimesPlayed, (r, v) => r.TimesPlayed = v },
            { 3, r => r.NumberOfWins, (r, v) => r.NumberOfWins = v },
            { 4, r => r.NumberOfLosses, (r, v) => r.NumberOfLosses = v },
        };
    }

    /// <summary>
    /// Keyed by the id of a named event, where GenericEventStats goes by the id of a definition;
    /// the two ids aren't interchangeable.
    /// </summary>
    public sealed class NamedEventPerformance : IRecord<NamedEventPerformance>
    {
        public int NamedEventId { get; set; }
        public int Score { get; set; }

        public static FieldList<NamedEventPerformance> Fields => new()
        {
            { 1, r => r.NamedEventId, (r, v) => r.NamedEventId = v },
            { 2, r => r.Score, (r, v) => r.Score = v },
        };
    }

    public sealed class ActiveInterval : IRecord<ActiveInterval>
    {
        public int SeasonId { get; set; }
        public int SeasonIntervalId { get; set; }
        /// <summary>
        /// Starts empty and is never null by default, so an interval without events can be looped
        /// over as it is.
        /// </summary>
        public List<ActiveEvent> CurrentEvents { get; init; } = [];

        public static FieldList<ActiveInterval> Fields => new()
        {
            { 1, r => r.SeasonId, (r, v) => r.SeasonId = v },
            { 2, r => r.SeasonIntervalId, (r, v) => r.SeasonIntervalId = v },
            { 3, r => r.CurrentEvents },
        };

        public sealed class ActiveEvent : IRecord<ActiveEvent>
        {
            /// <summary>
            /// Null until it is set, so check it before reading the event's id or score.
            /// </summary>
            public NamedEventPerformance? EventInfo { get; set; }
            /// <summary>
            /// This and IsFinished are independent flags, both false in a new event; setting one
            /// doesn't touch the other.
            /// </summary>
            public bool IsStarted { get; set; }
            public bool IsFinished { get; set; }

            /// <summary>The number of the event's stages won so far.</summary>
            public int StageIndex { get; set; }

            /// <summary>
            /// StageIndex has a zero-based reading too: after two wins it is 2, the index of the
            /// third stage.
            /// </summary>
            public static FieldList<ActiveEvent> Fields => new()
            {
                { 1, r => r.EventInfo, (r, v) => r.EventInfo = v },
                { 2, r => r.IsStarted, (r, v) => r.IsStarted = v },
                { 3, r => r.IsFinished, (r, v) => r.IsFinished = v },
                { 4, r => r.StageIndex, (r, v) => r.StageIndex = v },
            };
        }
    }
}
