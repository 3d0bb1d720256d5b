namespace Vantaro;

/// <summary>How well a swipe was timed.</summary>
/// <param name="Seconds">From the ideal moment; early is negative.</param>
/// <param name="MaxTiming">The seconds that the player had at all.</param>
/// <param name="SkillDifference">It has widened or narrowed the bands.</param>
/// <param name="Band">Gives the word and the colour.</param>
/// <param name="Quality">From 0 to 3.</param>
public readonly record struct SwipeTiming(float Seconds, float MaxTiming, float SkillDifference, TimingRange Band, float Quality)
{
    public bool IsGreat => Quality > 2;
    public bool IsGood => Quality >= 1;
}
