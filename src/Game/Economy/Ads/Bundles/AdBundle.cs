/*
 * Polls for a newer bundle and hands out the one in force. Step and the menu call
 * TryToRefreshBundle, which runs one AdBundleRequest at a time, and Take puts its result in place.
 * GetBundle loads lazily, so the cache is read at the first use and not again.
 */
namespace Vantaro;

/// <summary>Keeps the publisher's own ads: the bundle that was downloaded last, or else the one that ships with the game.</summary>
public sealed partial class AdBundle(Game game) : ISteppedService
{
    private const float SecondsBetweenChecks = 30;
    private const long UsualSecondsTillPoll = 43200;

    private Bundle? bundle;
    private bool inRequest;
    private float timeToNextPoll = SecondsBetweenChecks;

    public string CampaignName => GetBundle().Model.CampaignName is { Length: > 0 } name ? name : "camp";

    public int ColumnsTip => GetBundle().Model.ColumnsTip;

    private string CachedFilename => game.ConfigBase.InAppAdsName + SavedFiles.AdArchiveEnding;

    private long UnixTimestampNow => UnixTimestamp(game.Clock.Now);

    /// <summary>
    /// The shipped bundle has no picture, so FindSprite finds nothing in it and UIAdPanel stays
    /// hidden until an archive is there.
    /// </summary>
    public Bundle GetBundle() => bundle ??= LoadBundleFromCache() ?? new Bundle(game.Config.Get<InAppAdsConfig>().ToProtoModel(), null, "");

    /// <param name="force">Asks even when the bundle's interval hasn't passed.</param>
    /// <param name="onComplete">Always told, and at once when nobody is asked.</param>
    public void TryToRefreshBundle(bool force = false, Action? onComplete = null)
    {
        if (inRequest || !game.Server.IsNamed || !game.SupportMenu.IsNetworkConnected() || !(force || IsPollDue()))
        {
            onComplete?.Invoke();
            return;
        }

        // Set before the call starts and cleared first thing in Take, so a second refresh can't
        // overlap this one.
        inRequest = true;
        var cachedAt = game.FileIO.FileExists(CachedFilename) ? UnixTimestamp(game.FileIO.LastWriteTimeUtc(CachedFilename)) : 0;
        game.Backend.Run(new AdBundleRequest(game, GetBundle().Model.ServerURL, cachedAt), request =>
        {
            Take(request);
            onComplete?.Invoke();
        });
    }

    public void Step()
    {
        // Only looks every 30 seconds whether a poll is due; the bundle's own interval decides in
        // IsPollDue.
        timeToNextPoll -= game.Clock.Delta;
        if (timeToNextPoll > 0)
            return;
        timeToNextPoll = SecondsBetweenChecks;
        TryToRefreshBundle();
    }

    private static long UnixTimestamp(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalSeconds;

    private bool IsPollDue()
    {
        // With an interval of 43200 and a last poll at 100000, the next is due from 143200 on. An
        // interval of 0 or less falls back to the usual one.
        var interval = GetBundle().Model.SecondsTillPoll is > 0 and var seconds ? seconds : UsualSecondsTillPoll;
        var (last, now) = (game.AdLog.LastSuccessfullPollUnixTimestamp, UnixTimestampNow);
        // Without this, a clock that was set back would hold up polls until it had caught up with
        // the saved time.
        var wasClockAhead = last > now;
        return wasClockAhead || last <= now - interval;
    }

    /// <summary>A poll that has failed counts too, and leaves the old bundle in force.</summary>
    private void Take(AdBundleRequest request)
    {
        inRequest = false;
        game.AdLog.LastSuccessfullPollUnixTimestamp = UnixTimestampNow;
        if (request.Bundle is null)
            return;
        // Replaced before the write, so the new ads are used in this run even when the disk
        // refuses them.
        bundle = request.Bundle;
        try
        {
            game.FileIO.Write(CachedFilename, request.Archive);
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Debug.Log($"Can't keep the ads: {exception.Message}");
        }
    }

    private Bundle? LoadBundleFromCache()
    {
        try
        {
            return game.FileIO.FileExists(CachedFilename)
                ? Bundle.FromArchive(game.FileIO.Folder.Read(CachedFilename, Bundle.LargestArchive))
                : null;
        }
        catch (Exception exception) when (FileFolder.IsFailure(exception))
        {
            game.Debug.Log($"Can't read the ads: {exception.Message}");
            return null;
        }
    }
}
