/*
 * Remembers when the player was last asked to rate the game, how often, and what was answered, so
 * that this outlives a restart. It only stores values and makes no decision about the prompt.
 */
namespace Vantaro.Records;

/// <summary>The counters and answers of the prompt to rate the game.</summary>
public sealed class AppRateDAO : IRecord<AppRateDAO>
{
    /// <summary>UTC ticks.</summary>
    public long TimestampWhenAskedForRate { get; set; }

    /// <summary>
    /// A plain counter, like StagesPassedSinceLastRate: a new TimestampWhenAskedForRate doesn't
    /// reset either of them.
    /// </summary>
    public int PlayerGamesSinceLastRate { get; set; }
    public int TimesRateShown { get; set; }
    public bool IsUserEnjoying { get; set; }
    public bool UserRatedApp { get; set; }
    public int StagesPassedSinceLastRate { get; set; }

    public static FieldList<AppRateDAO> Fields => new()
    {
        { 1, r => r.TimestampWhenAskedForRate, (r, v) => r.TimestampWhenAskedForRate = v },
        { 2, r => r.PlayerGamesSinceLastRate, (r, v) => r.PlayerGamesSinceLastRate = v },
        { 3, r => r.TimesRateShown, (r, v) => r.TimesRateShown = v },
        { 4, r => r.IsUserEnjoying, (r, v) => r.IsUserEnjoying = v },
        { 5, r => r.UserRatedApp, (r, v) => r.UserRatedApp = v },
        { 6, r => r.StagesPassedSinceLastRate, (r, v) => r.StagesPassedSinceLastRate = v },
    };
}
