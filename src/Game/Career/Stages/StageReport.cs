namespace Vantaro;

/// <summary>All that the dialog after a stage's match tells.</summary>
/// <param name="Title">The stage, or the tournament's match.</param>
/// <param name="ShowScreen">Where the menu opens afterwards.</param>
public sealed record StageReport(string Title, string Headline, string Text, StageReward Reward, MenuParams.ShowScreen ShowScreen)
{
    /// <summary>Where the player stood before the new stars.</summary>
    public LevelProgressInfo? LevelBefore { get; init; }

    /// <summary>What to go for next; it stands under the stars unless all three are lit.</summary>
    public string Advice { get; init; } = "";

    public bool IsCupWon { get; init; }

    public bool IsWon => Reward.ActiveStars > 0;
}
