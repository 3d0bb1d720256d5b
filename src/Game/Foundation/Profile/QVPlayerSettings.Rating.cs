namespace Vantaro;

public sealed partial class QVPlayerSettings
{
    private const int NewcomerMatches = 4;
    private const int NewcomerLobbyDivisor = 10;

    private int EloCap => game.ConfigBase.EloCap;

    public static int GetDisplayEloRatingInt(float eloRating) => (int)MathF.Floor(eloRating);

    /// <summary>Also puts the value that it tells into the record, without saving.</summary>
    public float GetEloRating() => Model.EloRating = Math.Min(EloRating.FromStored(Model.EloRating), EloCap);

    public int GetDisplayEloRatingInt() => GetDisplayEloRatingInt(GetEloRating());

    public string GetDisplayEloRating() => GetDisplayEloRating(GetEloRating());

    public string GetDisplayEloRating(float eloRating) => eloRating >= EloCap ? $"{EloCap}(max)" : $"{GetDisplayEloRatingInt(eloRating)}";

    /// <summary>What the lobby pairs players by. Newcomers stand far below everybody else, and so meet each other.</summary>
    public int GetLobbyEloRating()
        => MultiplayerMatchesPlayed() < NewcomerMatches ? GetDisplayEloRatingInt() / NewcomerLobbyDivisor : GetDisplayEloRatingInt();

    /// <summary>The score is 1 for a win and 0 for a loss. The opponent's rating is what the other player claims.</summary>
    public void UpdateEloRating(float score, float opponentEloRating)
    {
        if (!float.IsFinite(opponentEloRating))
            return;

        var opponent = Math.Clamp(opponentEloRating, EloRating.Floor, EloCap);
        var previous = EloRating.FromStored(Model.EloRating);
        var rating = EloRating.AfterMatch(previous, opponent, score, KFactorAt(previous));
        Model.EloRating = Math.Max(rating, EloRating.Floor);
        Save();
        game.Debug.Log($"SCORE {score} opponentELO {opponent} prevElo {previous} newElo {rating}");
    }

    private float KFactorAt(float rating)
    {
        if (game.Config.Get<MultiplayerRooms>().GetKFactorRange(rating, MultiplayerMatchesPlayed()) is not { } range)
            return EloRating.DefaultKFactor;
        game.Debug.Trace($"KFactor {range.K}");
        return range.K;
    }
}
