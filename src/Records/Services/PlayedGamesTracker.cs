/*
 * Lists paid online games with their opponent, stake currency, room, result and time. The record
 * doesn't drop old games itself, so the window of one day depends on the code that handles the
 * list.
 */
namespace Vantaro.Records;

/// <summary>The opponents met in paid online rooms during the last day.</summary>
public sealed class PlayedGamesTracker : IRecord<PlayedGamesTracker>
{
    public List<PlayedGame> PlayedGames { get; init; } = [];

    public static FieldList<PlayedGamesTracker> Fields => new()
    {
        { 1, r => r.PlayedGames },
    };

    /// <summary>
    /// Nothing makes OpponentId unique: two games against the same opponent are two entries.
    /// </summary>
    public sealed class PlayedGame : IRecord<PlayedGame>
    {
        public string? OpponentId { get; set; }
        public int Currency { get; set; }
        public bool IsWon { get; set; }

        /// <summary>UTC ticks.</summary>
        public long TimePlayed { get; set; }

        public int Room { get; set; }

        public static FieldList<PlayedGame> Fields => new()
        {
            { 1, r => r.OpponentId, (r, v) => r.OpponentId = v },
            { 2, r => r.Currency, (r, v) => r.Currency = v },
            { 3, r => r.IsWon, (r, v) => r.IsWon = v },
            { 4, r => r.TimePlayed, (r, v) => r.TimePlayed = v },
            { 5, r => r.Room, (r, v) => r.Room = v },
        };
    }
}
