/*
 * Checks the ad bundle, a tar archive with a protobuf model, a picture and a list of picture
 * areas, from its download to the panel in the menu, and then the weighting, promotion dates and
 * timed ads. Refresh sets the canned reply and forces a download; Archive builds a good bundle and
 * Tar any other. Most bundle tests first load a good one or none, refresh with the case in
 * question, and compare the game in memory with one started again on the same files.
 */
using System.Formats.Tar;
using System.Text;

namespace Vantaro.Tests;

public sealed class AdTests : IDisposable
{
    private readonly CannedNetwork network = new();
    private readonly TestGame game;

    public AdTests() => game = network.CreateGame(hasNetwork: () => true);

    /// <summary>
    /// Each reply fails at a different stage: no archive, an archive without entries, one cut off
    /// in the block after the first 512-byte header, a model that cannot be parsed, and a picture
    /// that is none.
    /// </summary>
    public static TheoryData<byte[]> NoBundles =>
    [
        "<html>Not found</html>"u8.ToArray(),
        Encoding.UTF8.GetBytes(new string('7', 2048)),
        Tar(),
        Archive()[..700],
        Tar(("ads.bytes", [0xFF, 0xFF]), ("ads.png", CannedNetwork.Png())),
        Tar(("ads.bytes", []), ("ads.png", "no picture"u8.ToArray())),
    ];

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_servers_bundle_fills_the_menus_panel_and_is_kept_as_one_file()
    {
        MenuBench.MakeRegular(game);
        game.StartToMenu();
        Assert.Empty(game.ShownWidgets.OfType<UIAdPanel>());

        Refresh(Archive());
        game.TapAndWait("ad-icon");

        using var next = game.StartAgain();
        var ad = Assert.Single(next.AdBundle.GetBundle().Model.AdConfig);
        Assert.Equal(1, next.AdLog.LogForAd(ad).TimesClicked);
        // The pattern also matches names that go on after ads.zip, so a leftover file beside the
        // bundle would fail the test.
        Assert.Single(Directory.GetFiles(game.DataFolder, "ads.zip*", SearchOption.AllDirectories));
    }

    [Theory]
    [MemberData(nameof(NoBundles))]
    public void A_reply_that_is_no_bundle_leaves_the_good_one_in_memory_and_on_disk(byte[] reply)
    {
        Refresh(Archive());

        Refresh(reply);

        using var next = game.StartAgain();
        // The running game shows what is in memory, the restarted one what is on disk. A bad reply
        // may replace neither.
        Assert.Single(game.AdBundle.GetBundle().Model.AdConfig);
        Assert.Single(next.AdBundle.GetBundle().Model.AdConfig);
    }

    [Theory]
    [InlineData(100, 100, true)]
    [InlineData(100_000, 100, false)]
    [InlineData(100, 1_000_000, false)]
    public void A_bundle_whose_lists_would_hold_up_the_menu_is_not_taken(int ads, int lines, bool isTaken)
    {
        // Empty entries take only a few bytes each, so the model stays small and it is the count
        // that has to be refused.
        var model = ProtoSerializer.Serialize(new InAppAdsModel { AdConfig = [.. Enumerable.Repeat(new AdConfigModel(), ads)] });

        Refresh(Tar(("ads.bytes", model), ("ads.png", CannedNetwork.Png()), ("ads.txt", [.. Enumerable.Repeat((byte)'\n', lines)])));

        Assert.Equal(isTaken ? ads : 0, game.AdBundle.GetBundle().Model.AdConfig.Count);
    }

    [Fact]
    public void A_bundle_without_an_interval_is_asked_for_again_after_twelve_hours()
    {
        Refresh(Archive());
        Assert.EndsWith("/ads/bundle?app=ads&t=0&t=0", network.Sent[0].Address.AbsoluteUri);

        // Each run of 31 seconds gives the game time to notice that a refresh is due. The first
        // must send nothing; after the shift of twelve hours the second sends one call.
        Run.For(31, game);
        Assert.Single(network.Sent);
        game.Clock.ShiftCalendar(TimeSpan.FromHours(12));
        Run.For(31, game);

        Assert.Equal(2, network.Sent.Count);
    }

    /// <summary>
    /// An http address is raised to https unless it is on this machine, and a file address is
    /// ignored in favour of the game's own server.
    /// </summary>
    [Theory]
    [InlineData("http://ads.example/b", "https://ads.example/b?")]
    [InlineData("http://localhost:9/b", "http://localhost:9/b?")]
    [InlineData("file:///etc/passwd", "http://localhost:1/ads/bundle?")]
    public void A_bundle_may_name_the_next_address(string serverUrl, string asked)
    {
        Refresh(Archive(serverUrl));

        // The reply does not matter here; this refresh only makes the game use the address that
        // the first bundle named.
        Refresh([]);

        Assert.StartsWith(asked, network.Sent[1].Address.AbsoluteUri);
        Assert.Null(network.Sent[1].Key);
    }

    /// <summary>
    /// Two clicks lead from 5 down to 1, so each takes (5 - 1) / 2 = 2: one click leaves 3, and
    /// three clicks stop at 1.
    /// </summary>
    [Theory]
    [InlineData("com.example.game", 1, 3)]
    [InlineData("com.example.game", 3, 1)] // never below the least weight
    [InlineData("file:///bin/sh", 1, 5)]   // no id: neither opened nor counted
    public void Clicks_wear_an_ad_down_also_after_the_saved_game_was_reloaded(string link, int clicks, float weight)
    {
        var ad = new AdConfigModel { ActionLink = link, Weight = 5, MinWeight = 1, ClicksToMinWeight = 2 };
        // Looks the ad up once before the records are reloaded, so the clicks that follow must be
        // written to the reloaded record to survive the restart.
        game.AdBundle.GetWeight(ad);
        game.SavedRecords.ReloadAll();

        for (var click = 0; click < clicks; click++)
            game.AdBundle.ReportAdClick(ad);

        using var next = game.StartAgain();
        Assert.Equal(weight, next.AdBundle.GetWeight(ad));
    }

    [Fact]
    public void An_ad_comes_first_as_often_as_its_weight_says()
    {
        AdConfigModel[] ads = [new() { ActionLink = "light", Weight = 1 }, new() { ActionLink = "heavy", Weight = 3 }];

        var heavyFirst = Enumerable.Range(0, 1000).Count(_ => game.AdBundle.ChooseAdsToDisplay(ads)[0] == ads[1]);

        // The heavy ad should lead with a chance of 3 / (1 + 3), about 750 times in 1000; the
        // range leaves room for chance.
        Assert.InRange(heavyFirst, 700, 800);
    }

    /// <summary>
    /// The moment asked about is noon on the first of January. A start at that same noon is
    /// therefore not yet in the promotion, and a date that cannot be read means no promotion.
    /// </summary>
    [Theory]
    [InlineData("2030-01-01", "2030-01-02", true)]
    [InlineData("2030-01-01 12:00", "2030-01-02", false)] // both ends are left out
    [InlineData("soon", "2030-01-02", false)]
    public void A_promotion_holds_between_its_dates(string start, string end, bool isPromoted)
    {
        game.Config.Change<ConfigBase>(config => config with { NoAdsOnPromotionDay = true, PromotionStart = start, PromotionEnd = end });

        Assert.Equal(isPromoted, game.Ads.GetIsPromotedUser(new DateTime(2030, 1, 1, 12, 0, 0)));
    }

    [Fact]
    public void The_timed_ad_counts_the_worlds_time_and_runs_only_once()
    {
        var asked = new List<string>();
        game.OpenAD.OnTimedAd += asked.Add;
        game.Kept.Add(new Add30AD { ShowTime = 1 });
        game.Kept.Add(new Add30AD { ShowTime = 1 });

        Run.For(2.5f, game);
        game.Clock.TimeScale.IsPaused = true;
        Run.For(2, game);

        // One entry for each of the two ads. A timer that repeated every second would have given
        // four within 2.5 seconds.
        Assert.Equal(["Show30s", "Show30s"], asked);
    }

    /// <summary>
    /// The name ad-icon ties three things together: the model's icon, the area in ads.txt and the
    /// widget that a test taps. One entry has a folder in its name and must still be found.
    /// </summary>
    private static byte[] Archive(string? serverUrl = null)
    {
        var ad = new AdConfigModel { ActionLink = "com.example.game", IconImage = "ad-icon", Weight = 1 };
        var model = ProtoSerializer.Serialize(new InAppAdsModel { AdConfig = [ad], ServerURL = serverUrl });
        return Tar(("../ads.bytes", model), ("ads.png", CannedNetwork.Png()), ("ads.txt", "ad-icon 0 0 64 64\r\n"u8.ToArray()));
    }

    private static byte[] Tar(params (string Name, byte[] Bytes)[] entries)
    {
        using var stream = new MemoryStream();
        // The writer is disposed before the bytes are taken, because only then does it write the
        // blocks that end the archive.
        using (var writer = new TarWriter(stream, TarEntryFormat.Ustar, leaveOpen: true))
        {
            foreach (var (name, bytes) in entries)
                writer.WriteEntry(new UstarTarEntry(TarEntryType.RegularFile, name) { DataStream = new MemoryStream(bytes) });
        }
        return stream.ToArray();
    }

    /// <summary>
    /// The callback has to come after a bad reply as well, or the wait would not end. One more
    /// frame lets the game act on the result.
    /// </summary>
    private void Refresh(byte[] reply)
    {
        var isDone = false;
        network.Answer = _ => reply;
        game.AdBundle.TryToRefreshBundle(force: true, () => isDone = true);
        Run.Until(() => isDone, game);
        Run.Frames(1, game);
    }
}
