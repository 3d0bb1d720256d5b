namespace Vantaro;

/// <summary>The rules of the online rating.</summary>
public static class EloRating
{
    public const float Start = 1200;
    public const float Floor = 300;
    public const float OfOldProfiles = 600;
    public const float DefaultKFactor = 24;

    /// <summary>A lead of this many points makes a win ten times as likely as a loss.</summary>
    private const float Scale = 400;

    /// <summary>What a saved value stands for; 0 is a player without a rating.</summary>
    public static float FromStored(float stored) => stored == 0 || !float.IsFinite(stored) ? Start : Math.Max(stored, Floor);

    /// <summary>The score is 1 for a win and 0 for a loss. The result may lie below the floor.</summary>
    public static float AfterMatch(float rating, float opponentRating, float score, float kFactor)
    {
        var expectedScore = 1 / (1 + MathF.Pow(10, (opponentRating - rating) / Scale));
        return rating + kFactor * (score - expectedScore);
    }
}
