namespace Vantaro;

/// <summary>How much must have been played since the last prompt to rate the game.</summary>
public sealed record RateConfig
{
    public required SettingsBeforeAsk AskFirstTime { get; init; }
    public required SettingsBeforeAsk AskAgain { get; init; }

    /// <summary>After the player has said that the game isn't enjoyed.</summary>
    public required SettingsBeforeAsk AskNotLike { get; init; }

    /// <summary>Below 1 there is no limit.</summary>
    public required int MaxAskTimes { get; init; }

    public bool IsDue(AppRateDAO record)
    {
        var wasShown = record.TimesRateShown > 0;
        if ((wasShown && record.UserRatedApp) || (MaxAskTimes >= 1 && record.TimesRateShown >= MaxAskTimes))
            return false;
        var needed = !wasShown ? AskFirstTime : record.IsUserEnjoying ? AskAgain : AskNotLike;
        return record.PlayerGamesSinceLastRate >= needed.GamesPlayedBeforeAsk
            && record.StagesPassedSinceLastRate >= needed.StagesPassedBeforeAsk;
    }
}

public sealed record SettingsBeforeAsk
{
    public int GamesPlayedBeforeAsk { get; init; } = 5;
    public int StagesPassedBeforeAsk { get; init; } = -1;
}
