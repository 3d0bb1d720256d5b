/*
 * Keeps a saved list of opponents with the time of each match, so that OnlineStakes can ask
 * IsGamePlayed first and record the match with OnGamePlayed only if the answer is no.
 */
using static Vantaro.Records.PlayedGamesTracker;

namespace Vantaro;

/// <summary>The rivals against whom a paid match has counted for the leaderboards during the last day.</summary>
public sealed class PlayedGamesManager(Game game)
{
    public static TimeSpan TimeSpanTillResetPlayedGame => TimeSpan.FromDays(1);

    private SavedRecord<PlayedGamesTracker> Saved => field ??= new(game, SavedFiles.PlayedGames) { CreateStart = () => new() };
    private List<PlayedGame> Games => Saved.Value.PlayedGames;

    /// <summary>
    /// A null or empty id finds nothing, so IsGamePlayed is false for it.
    /// </summary>
    public PlayedGame? GetGameForOpponentId(string? opponentId)
        => string.IsNullOrEmpty(opponentId) ? null : Games.Find(played => played.OpponentId == opponentId);

    public bool IsGamePlayed(string? playerId) => GetGameForOpponentId(playerId) is { } played && IsTimeOk(played);

    /// <summary>It is less than a day old.</summary>
    public bool IsTimeOk(PlayedGame played) => played.TimePlayed > (game.Clock.UtcNow - TimeSpanTillResetPlayedGame).Ticks;

    public void OnGamePlayed(string? opponentId, MultiplayerRoomType room)
    {
        // Dropping expired entries and this opponent's old one keeps the list short, with one
        // entry per opponent and the newest time.
        Games.RemoveAll(played => !IsTimeOk(played) || played.OpponentId == opponentId);
        Games.Add(new() { OpponentId = opponentId, Room = (int)room, TimePlayed = game.Clock.UtcNow.Ticks });
        Saved.Save();
    }
}

public partial class Game
{
    public PlayedGamesManager PlayedGames => field ??= new(this);
}
