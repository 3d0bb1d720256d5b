namespace Vantaro;

/// <summary>The most that one match can move a rating, for the players whom this range fits. All bounds are included.</summary>
public sealed record KFactorRange
{
    public float K { get; init; } = 32;
    public int Priority { get; init; }
    public bool IsDefault { get; init; }
    public float MinRating { get; init; }
    public float MaxRating { get; init; } = 10000;
    public bool UseMultiplayerMatchesRange { get; init; }
    public int MinMatchesPlayed { get; init; }
    public int MaxMatchesPlayed { get; init; }

    public bool CanUse(float rating, int numberOfMatchesPlayed)
    {
        var fitsMatches = numberOfMatchesPlayed >= MinMatchesPlayed && numberOfMatchesPlayed <= MaxMatchesPlayed;
        return rating >= MinRating && rating <= MaxRating && (fitsMatches || !UseMultiplayerMatchesRange);
    }
}
