/*
 * Holds what a full-screen ad shows, where it leads, and the limits on when and how often it may
 * appear. The limits are bare numbers here, and the code that picks an ad has to apply them.
 */
namespace Vantaro.Records;

/// <summary>An ad that fills the screen.</summary>
public sealed class MessageAdConfigModel : IRecord<MessageAdConfigModel>
{
    public string? ActionLink { get; set; }
    public ActionLinkType LinkType { get; set; }
    public string? IconImage { get; set; }
    public string? ScreenshotImage { get; set; }
    public int MinVersion { get; set; }
    public int PlayedGamesBeforeShow { get; set; }
    public int MaxNumShows { get; set; }
    public int PlayedGamesBeforeShowAgain { get; set; }
    /// <summary>
    /// Can be null, so code that counts shows per ad must allow for an ad without an id.
    /// </summary>
    public string? AdUID { get; set; }
    public string? Title { get; set; }
    public string? Subtitle { get; set; }
    public string? Message { get; set; }

    /// <summary>
    /// Numbers 1 to 3 mean the same as in AdConfigModel, but 4 is the screenshot here and the badge
    /// there, so the two tables can't stand in for each other.
    /// </summary>
    public static FieldList<MessageAdConfigModel> Fields => new()
    {
        { 1, r => r.ActionLink, (r, v) => r.ActionLink = v },
        { 2, r => r.LinkType, (r, v) => r.LinkType = v },
        { 3, r => r.IconImage, (r, v) => r.IconImage = v },
        { 4, r => r.ScreenshotImage, (r, v) => r.ScreenshotImage = v },
        { 5, r => r.MinVersion, (r, v) => r.MinVersion = v },
        { 6, r => r.PlayedGamesBeforeShow, (r, v) => r.PlayedGamesBeforeShow = v },
        { 7, r => r.MaxNumShows, (r, v) => r.MaxNumShows = v },
        { 8, r => r.PlayedGamesBeforeShowAgain, (r, v) => r.PlayedGamesBeforeShowAgain = v },
        { 9, r => r.AdUID, (r, v) => r.AdUID = v },
        { 10, r => r.Title, (r, v) => r.Title = v },
        { 11, r => r.Subtitle, (r, v) => r.Subtitle = v },
        { 12, r => r.Message, (r, v) => r.Message = v },
    };
}
