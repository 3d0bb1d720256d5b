namespace Vantaro;

/// <summary>How often each ad was shown and clicked, and when the ad service was last asked.</summary>
public sealed class InAppAdLog(Game game)
{
    private readonly SavedRecord<InAppAdsLogModel> saved = new(game, SavedFiles.AdLog) { CreateStart = () => new() };

    public long LastSuccessfullPollUnixTimestamp
    {
        get => saved.Value.LastSuccessfullsuccessPollUnixTimestamp;
        set
        {
            // The plain save: a poll is no progress, and must not make this device's saved game differ from the cloud's.
            saved.Value.LastSuccessfullsuccessPollUnixTimestamp = value;
            game.ProtoIO.SaveToFile(SavedFiles.AdLog, saved.Value);
        }
    }

    public AdLogModel LogForAd(AdConfigModel ad) => LogFor(ad.ActionLink);

    public AdLogModel LogForAd(MessageAdConfigModel ad) => LogFor(ad.AdUID);

    public void Save() => saved.Save();

    private AdLogModel LogFor(string? link)
    {
        if (saved.Value.AdLog.Find(entry => entry.AdLink == link) is { } known)
            return known;
        saved.Value.AdLog.Add(new AdLogModel { AdLink = link });
        return saved.Value.AdLog[^1];
    }
}
